import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from '../account/Colors';
import { Lib } from '../lib/Lib';
import { Throttle } from '../lib/Throttle';
import { type EventName, Trigger } from '../lib/Trigger';
import { TimeHelper } from '../lib/time/TimeHelper';
import { Button } from '../ui/Button';
import { Countdown } from '../ui/Countdown';
import { Empty } from '../ui/Empty';
import { Image } from '../ui/Image';
import { onPage } from '../ui/onPage';
import { Text } from '../ui/Text';
import { CardTile } from '../ui/tiles/CardTile';

/** The parameters come from the text of a route, so all of them are texts. */
interface Props {
  /** The number of days after which the member sees the other route. */
  min_age?: string;
  /** The route to show after that time. */
  route?: string;
  /** The name of the message that reminds the member, and that is sent when the day has come. */
  message?: string;
  /** The events to track and to fire when the day has come. */
  event?: string;
  trigger?: string;
  title?: string;
  image?: string;
}

/** Hides a step until the member has had the account for `min_age` days. */
export function ComeBack({
  min_age = '1',
  route = '',
  message,
  event,
  trigger,
  title = 'Come back tomorrow',
  image,
}: Props) {
  const isDue = Lib.Member.age() >= Number(min_age);
  useEffect(() => {
    if (!message) return;
    if (isDue) complete(message, event, trigger);
    else remind(message);
  }, [isDue, message, event, trigger]);

  if (isDue) return route ? Lib.Router.renderStringRoute(route) : <Empty {...arrived} />;
  const midnight = TimeHelper.beginning_of_tomorrow();
  return (
    <CardTile style={styles.card} testID="ComeBack">
      {image && <Image source={{ uri: image }} resizeMode="contain" style={styles.image} />}
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Countdown key={midnight.getTime()} end_at={midnight} style={styles.countdown} />
      <Button
        text="Play games while you wait"
        buttonType="blue"
        style={styles.button}
        onPress={() => Lib.Router.goto('more_apps')}
      />
    </CardTile>
  );
}

/** Shown if there is no other route. */
const arrived = {
  icon: 'pika|star',
  message: 'Welcome back!',
  action: { text: 'Back to Home', onPress: () => Lib.Router.goHome() },
} as const;

/** The `route` of a screen is its entry in the stack, whose parameters contain the other route. */
type ScreenProps = Omit<Props, 'route'> & { route?: string | { params?: Props } };

export const ComeBackScreen = onPage(({ route, ...props }: ScreenProps) => (
  <ComeBack {...props} route={typeof route === 'object' ? route.params?.route : route} />
));

function complete(name: string, event?: string, trigger?: string) {
  Throttle.once(`ComeBack.due.${name}`, () => {
    if (event) Lib.Event.track(event);
    if (trigger) Trigger.fire(trigger as EventName);
  });
  Lib.Message.once(`ComeBack.complete.${name}`, { name });
}

const remind = (name: string) =>
  Lib.Message.once(`ComeBack.reminder.${name}`, {
    name,
    send_at: TimeHelper.isoWithOffset(TimeHelper.tomorrow()),
  });

const styles = StyleSheet.create({
  card: { alignSelf: 'center' },
  image: { width: 200, height: 200, marginTop: 15 },
  title: {
    marginTop: 20,
    marginBottom: 10,
    color: Colors.green3,
    fontSize: 26,
    lineHeight: 32,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  countdown: { color: Colors.gray6, fontSize: 20 },
  button: { width: 250 },
});
