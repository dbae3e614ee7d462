import type { ParamListBase, RouteProp } from '@react-navigation/native';
import { memo, type ReactElement, useCallback, useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { handles, type Navigator } from '../../lib/handles';
import { Lib } from '../../lib/Lib';
import { useTrigger } from '../../lib/useTrigger';
import { type RootScreen, RouteSelector } from '../../onboarding/setup/RouteSelector';
import { getMember } from '../state/selectors';
import type { AppState } from '../state/store';
import { BonusStar } from './BonusStar';
import { PointsTicker } from './PointsTicker';
import { remindOfAppSession } from './sessionReminder';
import { ToolbarBackIcon } from './ToolbarBackIcon';
import { ToolbarDots } from './ToolbarDots';
import { ToolbarHomeIcon } from './ToolbarHomeIcon';
import { ToolbarMenuIcon } from './ToolbarMenuIcon';
import { ToolbarProgress } from './ToolbarProgress';
import { ToolbarStar } from './ToolbarStar';
import { useTopmost } from './useTopmost';

declare module '../../lib/Trigger' {
  interface Events {
    'Bonus.available': undefined;
  }
}

export const toolbarHeight = 60;
const dailyGoal = 5000;

interface Props {
  /** The stack that the toolbar's screen is in. */
  navigation: Pick<Navigator, 'navigate'>;
  route?: RouteProp<ParamListBase>;
  /** Whether there is a screen below this one. */
  hasPrevious?: boolean;
  /** During the setup: whether there is a way back. */
  showBack?: boolean;
  /** During the setup: the screen that back leads to. */
  backRoute?: RootScreen | '';
  onBackPress?: () => void;
}

/** What a screen can ask of its toolbar, through `handles.toolbar`. */
export interface ToolbarHandle {
  updateToolbar(): void;
  /** Leaves out the progress while a screen needs the room. */
  altDisplay(isOn: boolean): void;
  setOnBackButton(onPress?: () => void): void;
  setBackCustomComponent(element?: ReactElement): void;
  showBackButton(isShown: boolean): void;
  _showProgressBar(isShown?: boolean): void;
}

/** The bar above every screen: the way back, today's progress, the member's points and the star. */
export const Toolbar = memo(function Toolbar(props: Props) {
  const { navigation, route, showBack = true, backRoute = '' } = props;
  const isSetup = isRootScreen(route);
  const points = useSelector((state: AppState) => getMember(state).points ?? 0);

  const [isProgressShown, setProgressShown] = useState(() => !isSetup && hasDailyProgress());
  const [isAlternative, setAlternative] = useState(false);
  const [onBack, setOnBack] = useState<{ press: () => void }>();
  const [customBack, setCustomBack] = useState<ReactElement>();
  const [bar, setBar] = useState(barStyle);
  const [icons, setIcons] = useState(() => navigationIcons(props, isSetup));

  const showProgress = useCallback(
    (isShown?: boolean) => setProgressShown(isShown ?? (!isSetup && hasDailyProgress())),
    [isSetup],
  );
  const update = useCallback(() => {
    remindOfAppSession();
    showProgress();
  }, [showProgress]);

  const handle = useRef<ToolbarHandle>({
    updateToolbar: update,
    altDisplay: setAlternative,
    setOnBackButton: (press) => setOnBack(press && { press }),
    setBackCustomComponent: setCustomBack,
    showBackButton: (back) => setIcons((shown) => ({ ...shown, back })),
    _showProgressBar: showProgress,
  }).current;

  useTopmost('toolbar', handle);
  useEffect(() => handle.updateToolbar(), [handle]);

  useTrigger(['App.resume', 'Bonus.available'], update, { skipIfFired: true });
  useTrigger(['Page.changed', 'Page.reset'], () => setIcons(navigationIcons(props, isSetup)), {
    skipIfFired: true,
  });
  useTrigger('Program.set', () => setBar(barStyle()));
  useEffect(() => {
    Lib.Lifecycle.performMemberChecks();
  });

  const openMenu = (menu: 'points' | 'devTools', page?: string) => {
    if (!isSetup) {
      if (Lib.Router.getCurrentRoute() === menu) Lib.Router.back();
      else Lib.Router.goto(menu, page ? { page } : undefined);
      return;
    }
    const screen = menu === 'points' ? 'RootPoints' : 'DevTools';
    const isOpen = route?.name === screen;
    handles[menu === 'points' ? 'pointsMenuOpen' : 'devMenuOpen'] = isOpen;
    navigation.navigate(isOpen ? RouteSelector.next() : screen, undefined, { pop: true });
  };

  const onPointsPress = () => {
    Lib.Event.track('toolbar_points_pressed');
    openMenu('points', 'Recent Points');
  };
  const onStarPress = () =>
    Lib.Member.isDeveloper() ? openMenu('devTools') : openMenu('points', 'Daily Points');

  return (
    <View testID="ToolBar" style={[styles.bar, bar]}>
      <View style={styles.side}>
        {icons.back &&
          (customBack ?? (
            <ToolbarBackIcon
              navigation={navigation}
              route={route}
              isSetup={isSetup}
              visible={showBack}
              backRoute={backRoute}
              onPress={onBack?.press ?? props.onBackPress}
            />
          ))}
        {!icons.back && hasMenu() && <ToolbarMenuIcon />}
        {icons.home && <ToolbarHomeIcon />}
      </View>
      <ToolbarDots />
      <View style={styles.side}>
        {isProgressShown && !isAlternative && (
          <ToolbarProgress
            title="5K BONUS"
            percent={Math.floor(((Lib.Member.current.daily_points ?? 0) / dailyGoal) * 100)}
            fillColor={
              Lib.Program.is('track-perks') ? Lib.Colors.getGold() : Lib.Colors.contrastColor(true)
            }
            onPress={goHome}
            testID="5K Bonus Progress"
          />
        )}
        <Pressable
          testID="Toolbar Points"
          role="button"
          aria-label={`${points} points`}
          style={styles.points}
          onPress={onPointsPress}
        >
          <PointsTicker points={points} />
        </Pressable>
        <ToolbarStar onPress={onStarPress} />
      </View>
      <BonusStar />
    </View>
  );
});

/** The screens of the root stack, which all know that they come from there. */
const isRootScreen = (route?: RouteProp<ParamListBase>) =>
  Boolean((route?.params as { fromRoot?: boolean } | undefined)?.fromRoot);

function navigationIcons({ hasPrevious, showBack, backRoute }: Props, isSetup: boolean) {
  return {
    back: (isSetup ? (showBack ?? true) : hasPrevious) || backRoute === 'AgePicker',
    home: !isSetup && Lib.Router.getNavStack().length > 2,
  };
}

/** The progress to the daily bonus is for those who have the first days behind them. */
function hasDailyProgress() {
  const { Member, Mentorix } = Lib;
  if (handles.toolbarDots?.count()) return false;
  return Boolean(
    Mentorix.getFeatureFlagValue('home_feed') === 'feed6' ||
      Mentorix.getFeatureFlagValue('skip_onboarding_prize') ||
      (Member.current.redemption_count ?? 0) >= 1,
  );
}

const hasMenu = () =>
  Lib.Mentorix.getFeatureFlagValue('home_feed') === 'feed6' ||
  Lib.Feature.iosPrerelease() ||
  Lib.Member.isOnboarding();

function goHome() {
  const { Feature, Mentorix, Router } = Lib;
  if (Feature.iosPrerelease() || Mentorix.getFeatureFlagValue('home_feed') === 'feed6') {
    Router.goHome();
    return;
  }
  handles.homeRoom?.scrollTo({ x: 0, y: 0, animated: false });
  Router.goto('home_room');
}

function barStyle() {
  const { Colors, Program, Theme } = Lib;
  if (Program.league() && Theme.isDefault()) return { backgroundColor: Colors.navyBlue };
  const [backgroundColor, borderBottomColor] = Theme.toolbar();
  return { backgroundColor, borderBottomColor, borderBottomWidth: 1 };
}

const styles = StyleSheet.create({
  bar: {
    height: toolbarHeight,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
  },
  side: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  points: { height: '100%', justifyContent: 'center' },
});
