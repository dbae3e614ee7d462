import { useEffect, useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { Theme } from '../../../account/Theme';
import { DevActionButton } from '../../../devtools/DevActionButton';
import { handles } from '../../../lib/handles';
import { Lib } from '../../../lib/Lib';
import { useTrigger } from '../../../lib/rendering/useTrigger';
import { Store } from '../../../lib/Store';
import { Trigger } from '../../../lib/Trigger';
import { Image } from '../../../ui/Image';
import { Page } from '../../../ui/Page';
import { Text } from '../../../ui/Text';
import { SkipLink } from '../../setup/SkipLink';
import { chooseFirstCard } from './chooseFirstCard';
import { Onboarding2Completion } from './Onboarding2Completion';
import { Onboarding2Toolbar } from './Onboarding2Toolbar';
import { onboarding2Steps } from './onboarding2Steps';

declare module '../../../lib/Trigger' {
  interface Events {
    'Onboarding.loaded': undefined;
  }
}

interface Onboarding {
  /** Called when the member has ordered the last reward. */
  complete(): void;
  scrollToTop(animated?: boolean): void;
}

declare module '../../../lib/handles' {
  interface Handles {
    /** The flow that leads a new member to the first rewards. Undefined while it is not on screen. */
    onboarding?: Onboarding;
  }
}

/** The events that may complete a step. */
const progressEvents = [
  'Prize.chosen',
  'AppUsage.completed',
  'AppUsage.added',
  'sticker_order_complete',
  'OrbexaNetwork.getInstalledApps.complete',
  'Redemption.redeemed',
  'Member.loaded',
  'App.resume',
] as const;

/** Leads a new member to the first rewards on a single screen. */
export function Onboarding2Layout() {
  const page = useRef<ScrollView>(null);
  const [isComplete, setComplete] = useState(false);
  /** The step that a developer looks at, until the next event. */
  const [chosen, choose] = useState<number>();
  useTrigger(progressEvents, () => choose(undefined));
  const [onboarding] = useState<Onboarding>(() => ({
    complete: () => setComplete(true),
    scrollToTop: (animated) => page.current?.scrollTo({ y: 1, animated }),
  }));

  useEffect(() => {
    // The listeners of this event expect that `handles.onboarding` is not set yet.
    Trigger.fire('Onboarding.loaded');
    handles.onboarding = onboarding;
    return () => leave(onboarding);
  }, [onboarding]);

  const steps = onboarding2Steps();
  const current = chosen ?? steps.findIndex((step) => !step.isComplete());
  const step = isComplete ? undefined : steps[current];
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each new step
  useEffect(() => onboarding.scrollToTop(), [onboarding, current]);

  const goHome = () => {
    leave(onboarding);
    Lib.Router.goto('home');
  };
  const skip = () => {
    chooseFirstCard();
    Store.set('opted_out_of_onboarding', true);
    goHome();
  };

  const color = { color: Theme.text() };
  return (
    <View style={styles.screen}>
      <Onboarding2Toolbar steps={steps} onChoose={choose} />
      <Page ref={page} style={styles.page} testID="Onboarding 2">
        {step ? (
          <>
            <Text role="heading" style={[styles.title, color, Theme.textShadow()]}>
              {step.title}
            </Text>
            {step.body && <Text style={[styles.body, color]}>{step.body}</Text>}
            {step.image && (
              <Image source={{ uri: step.image }} resizeMode="contain" style={styles.image} />
            )}
            <step.Screen key={step.label} />
            <View style={styles.links}>
              {Lib.Member.fbLoginEnabled() && (
                <SkipLink text="LOG IN" onPress={() => Lib.Router.goto('signin')} />
              )}
              <SkipLink
                text="SKIP ALL THESE AWESOME BONUSES"
                testID="Skip Onboarding"
                onPress={skip}
              />
            </View>
          </>
        ) : (
          <Onboarding2Completion onFinish={goHome} />
        )}
      </Page>
      {/* The button for help has the corner below it. */}
      <View style={styles.gear}>
        <DevActionButton color="grey" />
      </View>
      <Lib.SupportButton location="layout" />
    </View>
  );
}

/** Runs before the app goes home, because other screens behave differently during the flow. */
function leave(onboarding: Onboarding) {
  if (handles.onboarding === onboarding) delete handles.onboarding;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  gear: { position: 'absolute', right: 10, bottom: 80 },
  // Leaves room for the help button, so that it doesn't cover the last line.
  page: { paddingBottom: 100 },
  title: {
    marginHorizontal: 30,
    fontSize: 28,
    lineHeight: 34,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  body: { marginTop: 10, marginHorizontal: 30, fontSize: 16, lineHeight: 22, textAlign: 'center' },
  image: { width: 100, height: 100, marginTop: 15 },
  links: { alignItems: 'center', marginTop: 30 },
});
