import { Pressable, StyleSheet, View } from 'react-native';
import { AuthHelper } from '../../../account/AuthHelper';
import type { RouteName } from '../../../app/navigation/RouteRegistry';
import { Lib } from '../../../lib/Lib';
import { Ion } from '../../../ui/icons/Ion';
import { Text } from '../../../ui/Text';

interface Props {
  title?: string;
  label: string;
  /** The route of the back arrow. Without it, there is no arrow. */
  back?: RouteName;
}

/** In the older onboarding, lets members skip the choice of a reward. */
export function OnboardingHeader({ title = 'Choose your reward.', label, back }: Props) {
  const { Event, Member, Prize, Program, Router } = Lib;
  if (!Member.onboarding) return null;

  const skip = () => {
    Event.onboarding_track('prize_not_now');
    Prize.auto_choose_prize();
    AuthHelper.loginPrompt("Excellent! We've chosen a reward for you.");
  };
  const [backgroundColor, accent] = Program.colors();
  return (
    <View style={[styles.header, { backgroundColor, borderBottomColor: accent }]}>
      {back !== undefined && (
        <Pressable role="button" aria-label="Back" hitSlop={15} onPress={() => Router.goto(back)}>
          <Ion name="ios-arrow-back" size={20} color="white" />
        </Pressable>
      )}
      <View style={styles.texts}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text style={[styles.label, { color: accent }]}>{label}</Text>
      </View>
      <Text role="button" style={styles.skip} onPress={skip}>
        Skip for now
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingVertical: 30,
    paddingHorizontal: 20,
    borderBottomWidth: 2,
  },
  texts: { flex: 1 },
  title: { color: 'white', fontSize: 20, textAlign: 'center' },
  label: { fontSize: 14, fontStyle: 'italic', textAlign: 'center' },
  skip: {
    paddingVertical: 4,
    paddingHorizontal: 8,
    color: 'white',
    fontSize: 10,
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: 18,
    opacity: 0.6,
  },
});
