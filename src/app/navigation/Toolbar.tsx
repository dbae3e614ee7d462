import type { ParamListBase, Route } from '@react-navigation/native';
import { memo, type ReactElement, useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Colors } from '../../account/Colors';
import { Theme } from '../../account/Theme';
import { handles, type Navigator } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { toPoints } from '../../lib/records/points';
import { useHandle } from '../../lib/rendering/useHandle';
import { useLive } from '../../lib/rendering/useLive';
import { useTrigger } from '../../lib/rendering/useTrigger';
import { Trigger } from '../../lib/Trigger';
import type { RootScreen } from '../../onboarding/setup/RouteSelector';
import { SettlingView } from '../../ui/SettlingView';
import { BonusStar } from './BonusStar';
import { PointsTicker } from './PointsTicker';
import { remindOfAppSession } from './sessionReminder';
import { ToolbarBackIcon } from './ToolbarBackIcon';
import { ToolbarDots, useToolbarDots } from './ToolbarDots';
import { ToolbarHomeIcon } from './ToolbarHomeIcon';
import { ToolbarMenuIcon } from './ToolbarMenuIcon';
import { ToolbarProgress } from './ToolbarProgress';
import { ToolbarStar } from './ToolbarStar';

/** The functions of the toolbar that screens can call. */
interface ToolbarHandle {
  updateToolbar(): void;
  /** Hides the progress while a screen needs its space. */
  altDisplay(isOn: boolean): void;
  setOnBackButton(onPress?: () => void): void;
  setBackCustomComponent(element?: ReactElement): void;
  showBackButton(isShown: boolean): void;
  _showProgressBar(isShown?: boolean): void;
}

declare module '../../lib/handles' {
  interface Handles {
    toolbar?: ToolbarHandle;
  }
}

declare module '../../lib/Trigger' {
  interface Events {
    'Bonus.available': undefined;
    'Navigator.back': undefined;
  }
}

interface Props {
  /** The stack that the toolbar belongs to. */
  navigation: Pick<Navigator, 'navigate'>;
  /** The screen that the toolbar belongs to. */
  route: Route<keyof ParamListBase>;
  /** Only the screen in front shows its toolbar. The others keep the state of theirs. */
  isInFront: boolean;
  /** The number of screens below this one. */
  depth?: number;
  /** The screen that back opens during the setup. It is empty for the first step. */
  backRoute?: RootScreen | '';
}

export const toolbarHeight = 60;

/** The bar above every screen, with the back button, today's progress, the member's points and the star. */
export const Toolbar = memo(function Toolbar(props: Props) {
  const { navigation, route, isInFront, depth = 0, backRoute } = props;
  useLive();
  const isSetup = backRoute !== undefined;
  const points = toPoints(Lib.Member.current.points);
  const percentToday = Lib.Member.percentToday();
  const dots = useToolbarDots(isInFront);

  /** Whether a screen has shown or hidden the progress. */
  const [progressOverride, setProgressOverride] = useState<boolean>();
  const hasProgress = progressOverride ?? (!isSetup && showsDailyProgress());
  const [isAlternative, setAlternative] = useState(false);
  const [hasBack, setBack] = useState(isSetup ? backRoute !== '' : depth > 0);
  const [customBack, setCustomBack] = useState<ReactElement>();
  const [ownBack, setOwnBack] = useState<{ press: () => void }>();

  const [toolbar] = useState<ToolbarHandle>(() => ({
    updateToolbar() {
      remindOfAppSession();
      toolbar._showProgressBar();
    },
    altDisplay: setAlternative,
    setOnBackButton: (press) => setOwnBack(press && { press }),
    setBackCustomComponent: setCustomBack,
    showBackButton: setBack,
    _showProgressBar: setProgressOverride,
  }));
  useHandle('toolbar', isInFront ? toolbar : undefined);

  useEffect(() => {
    if (isInFront) toolbar.updateToolbar();
  }, [isInFront, toolbar]);
  useTrigger(['App.resume', 'Bonus.available'], toolbar.updateToolbar);
  useEffect(() => {
    Lib.Lifecycle.performMemberChecks();
  });

  if (!isInFront) return null;

  const goBack = () => {
    if (ownBack) ownBack.press();
    else if (backRoute) navigation.navigate(backRoute, undefined, { pop: true });
    else leave(route.name);
  };
  const openMenu = (menu: 'points' | 'devTools', params?: { page: string }) => {
    if (isSetup) {
      const screen = menu === 'points' ? 'RootPoints' : 'DevTools';
      const next = route.name === screen ? Lib.RouteSelector.next() : screen;
      navigation.navigate(next, undefined, { pop: true });
    } else if (route.name === menu) Lib.Router.back();
    else Lib.Router.goto(menu, params);
  };
  const pressPoints = () => {
    Lib.Event.track('toolbar_points_pressed');
    openMenu('points', { page: 'Recent Points' });
  };
  const pressStar = () =>
    Lib.Member.isDeveloper() ? openMenu('devTools') : openMenu('points', { page: 'Daily Points' });

  return (
    <SettlingView testID="ToolBar" style={[styles.bar, barColors()]}>
      <View style={[styles.side, styles.start]}>
        {hasBack && (customBack ?? <ToolbarBackIcon onPress={goBack} />)}
        {!hasBack && !isSetup && hasMenu() && <ToolbarMenuIcon />}
        {/* A screen with its own back handler must not be left in another way. */}
        {!isSetup && depth > 1 && !ownBack && <ToolbarHomeIcon />}
      </View>
      <ToolbarDots {...dots} />
      <View style={styles.side}>
        {hasProgress && !isAlternative && (
          <ToolbarProgress
            title="5K BONUS"
            percent={percentToday}
            fillColor={Lib.Program.is('track-perks') ? Colors.getGold() : undefined}
            onPress={showHomeRoom}
            testID="5K Bonus Progress"
          />
        )}
        <Pressable
          testID="Toolbar Points"
          role="button"
          aria-label={`${points} points`}
          style={styles.points}
          onPress={pressPoints}
        >
          <PointsTicker points={points} />
        </Pressable>
        <ToolbarStar onPress={pressStar} />
      </View>
      <BonusStar />
    </SettlingView>
  );
});

function leave(screen: string) {
  const { Router } = Lib;
  if (screen === 'step_completion' || Router.getNavStack().length <= 1) {
    Router.closeAnnouncement();
    return;
  }
  Trigger.fire('Navigator.back');
  Router.back();
}

/** Returns whether the daily progress shows. Members with "feed6" always see it, others after their first reward. */
function showsDailyProgress() {
  const { Member, Mentorix } = Lib;
  if (Member.isSettingUp() || handles.toolbarDots?.count()) return false;
  return Boolean(
    Mentorix.getFeatureFlagValue('home_feed') === 'feed6' ||
      Mentorix.getFeatureFlagValue('skip_onboarding_prize') ||
      toPoints(Member.current.redemption_count) >= 1,
  );
}

const isOlderHome = () => Lib.Mentorix.getHomeRoute() === 'home_feed6';

const hasMenu = () => isOlderHome() || Lib.Member.isOnboarding();

function showHomeRoom() {
  if (isOlderHome()) Lib.Router.goHome();
  else Lib.Router.openHomeRoom();
}

function barColors() {
  const { Program } = Lib;
  if (Program.league() && Theme.isDefault()) return { backgroundColor: Colors.navyBlue };
  const [backgroundColor, borderBottomColor] = Theme.toolbar();
  return { backgroundColor, borderBottomColor, borderBottomWidth: 1 };
}

const styles = StyleSheet.create({
  bar: {
    // The star flies out of the toolbar, above the screen.
    zIndex: 1,
    height: toolbarHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
  },
  side: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // A screen can put a long element here.
  start: { flexShrink: 1 },
  points: { height: '100%', justifyContent: 'center' },
});
