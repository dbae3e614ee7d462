/*
 * Each entry is a button that opens one modal when pressed, so modals appear one at a time and not
 * as soon as the entries are rendered. Most go through `Modals`, either with plain text or with a
 * component to show. The last two hand an `Overlay` straight to the modal handle.
 */
import { View } from 'react-native';
import { handles } from '../../../src/lib/handles';
import { Lib } from '../../../src/lib/Lib';
import { Button } from '../../../src/ui/Button';
import { DescriptionModal } from '../../../src/ui/DescriptionModal';
import { Modals } from '../../../src/ui/Modals';
import { OptionsModal } from '../../../src/ui/OptionsModal';
import { Overlay } from '../../../src/ui/Overlay';
import { Text } from '../../../src/ui/Text';
import type { Shelf } from '../Shelf';

/**
 * Works in three stages: the call while the module loads only stores `open`, the returned function
 * renders the button, and the press runs `open`. Elements written inside `open` are therefore
 * created anew on each press.
 */
const opens = (open: () => void) => () => <Button text="Open" onPress={open} />;
/**
 * Carries both a `theme` and a `buttonType`, so that the same option can be drawn as either kind
 * of button.
 */
const option = (text: string, theme: string) => ({
  text,
  theme,
  buttonType: 'blue',
  onPress: () => {},
});

/**
 * The long texts come from `repeat`: 17 characters times 200 make an alert of 3,400, and 36 times
 * 80 a description of 2,880. They are meant to outgrow the screen, while their short counterparts
 * fit. The card entries at the end use an optional call, so a press does nothing while no modal
 * handle is set.
 */
export const modals: Shelf = {
  alert: opens(() => Modals.alert('Your points are on their way.', 'Thank you')),
  'alert, long': opens(() => Modals.alert({ error: 'It did not work. '.repeat(200) }, 'Oh')),
  confirm: opens(() => Modals.confirm('This prize costs 5,000 points.', 'Redeem it?')),
  fork: opens(() =>
    Modals.fork('Why did it fail?', 'Tell us what went wrong.', [
      { title: 'It did not open' },
      { title: 'It is another app' },
      { title: 'I changed my mind' },
    ]),
  ),
  'modal, then alerts': opens(() =>
    Modals.fork('Delete it?', 'It cannot be brought back.', [
      {
        title: 'Delete',
        // Asks for three modals in a row, without waiting for any of them to close, while the one
        // that was tapped may still be open. 'Third' is different: it is requested only when the
        // callback of 'Second' runs. The entry thus depends on how `Modals` orders requests that
        // overlap.
        callback: () => {
          Modals.fork('Really?', '', [{ title: 'Yes' }]);
          Modals.alert('First');
          Modals.confirm('Second', '', () => Modals.alert('Third'));
        },
      },
    ]),
  ),
  'next step': opens(() => Lib.Guide.transition('Play Trivia', 'Install an app')),
  description: opens(() =>
    Modals.component(
      <DescriptionModal
        title="Daily goal"
        body="Reach 5,000 points in a day, five days in a row."
        icon="star"
        iconType="star"
        activityType="goal"
      />,
    ),
  ),
  'description, long': opens(() =>
    Modals.component(
      <DescriptionModal
        title="Castle Builders"
        body={'Build a castle, defend it, and win. '.repeat(80)}
        icon="http://gallery.test/icon.png"
      />,
    ),
  ),
  app: opens(() =>
    Modals.component(
      <DescriptionModal
        title="Castle Builders"
        body="Play for 10 minutes to earn your points."
        icon="http://gallery.test/icon.png"
      />,
    ),
  ),
  options: opens(() =>
    Modals.component(
      <OptionsModal
        title="Track your apps?"
        subtitle="We look for apps that you already have, so that you earn with them too."
        disclaimer="You can change this at any time."
        options={[option('Allow', 'primary'), option('Not now', 'decline')]}
      />,
    ),
  ),
  'options, small': opens(() =>
    Modals.component(
      <OptionsModal
        isSmall
        title="App usage in progress"
        icon="http://gallery.test/icon.png"
        subtitle="You should be using Castle Builders until 3:15 PM."
        options={[option('Cancel', 'decline'), option('Resume', 'primary')]}
      />,
    ),
  ),
  'options, raised': opens(() => {
    // Set on press, before the modal is created, so that the first render already sees it. The
    // value is not put back afterwards, so modals opened later in the same session see it as well.
    Lib.Mentorix.feedAssignment = '8.1';
    Modals.component(
      <OptionsModal
        title="Sorry"
        icon="http://gallery.test/card.png"
        iconType="card"
        subtitle="This gift card is not available at the moment."
        options={[option('Choose another one', 'primary'), option('Go home', 'decline')]}
      />,
    );
  }),
  overtake: opens(() =>
    Modals.overTake(<Button text="Back" style={{ margin: 30 }} onPress={() => Modals.close()} />),
  ),
  panel: opens(() =>
    Modals.component(
      <View style={{ padding: 30 }}>
        <Text>{'A long story. '.repeat(200)}</Text>
      </View>,
    ),
  ),
  'short panel': opens(() =>
    Modals.component(
      <View style={{ padding: 30 }}>
        <Text>A short story.</Text>
      </View>,
    ),
  ),
  'alert card': opens(() =>
    handles.rnModal?.showModal(<Overlay type="alert" headline="Well done" text="You made it." />),
  ),
  'confirm card': opens(() =>
    handles.rnModal?.showModal(
      <Overlay type="confirm" headline="Sure?" text="It takes a while." />,
    ),
  ),
};
