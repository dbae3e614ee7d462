/*
 * Checks the message helpers in two ways: the alert cases read what reached alertQueue, and the
 * modal cases mount RNModal and look at the rendered screen. Time is faked, so retries and the
 * wait before a modal takes presses pass only when a test advances the clock. The alert cases
 * share the mock `loud`, and the last of them counts the calls made by the earlier ones.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { RNModal } from '../app/RNModal';
import { Trigger } from '../lib/Trigger';
import { alertQueue } from '../platform/alertQueue';
import { Modals } from './Modals';
import { OptionsModal } from './OptionsModal';
import { Text } from './Text';

const Plain = () => <Text>Plain</Text>;
/**
 * Modals.component reads `isFramed` from the element's type, so the flag sits on the function
 * itself and not in the props.
 */
const Framed = Object.assign(() => <Text>Framed</Text>, { isFramed: true });
/** Waits until the modal takes presses. */
const settle = () => act(() => jest.advanceTimersByTime(300));
const show = (open: () => void) => {
  act(open);
  settle();
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

beforeEach(() => jest.useFakeTimers());

describe('alerts', () => {
  const circular: Record<string, unknown> = { name: 'Error' };
  circular.itself = circular;
  const loud = jest.fn();

  // Each row holds a name, a call and the expected title, message and button texts, in that order.
  // A missing title stays empty in Modals.alert, but alertWithCallback turns an empty one into
  // 'Alert'.
  it.each([
    ['a message without a title', () => Modals.alert(42), ['', '42', 'OK']],
    ['data', () => Modals.alert({ error: 'No' }, 'Oh'), ['Oh', '{"error":"No"}', 'OK']],
    ['an error that holds itself', () => Modals.alert(circular), ['', '[object Object]', 'OK']],
    ['a text', () => Modals.text('Hi'), ['Alert', 'Hi', 'OK']],
    ['a callback', () => Modals.alertWithCallback('Hi', '', loud), ['Alert', 'Hi', 'OK']],
    ['a question', () => Modals.confirm('Sure?', 'Hm'), ['Hm', 'Sure?', 'Cancel', 'OK']],
    [
      'a question with answers',
      () => Modals.confirm('Sure?', 'Hm', loud, 'Yes', undefined, 'No'),
      ['Hm', 'Sure?', 'No', 'Yes'],
    ],
  ])('show %s', (_, open, texts) => {
    open();
    const alert = alertQueue.current();
    const buttons = alert?.buttons ?? [];
    expect([alert?.title, alert?.message, ...buttons.map(({ text }) => text)]).toEqual(texts);
    // The last button is the confirming one. The next row reads current() again, so this alert has
    // to be answered first.
    for (const button of buttons.slice(-1)) alertQueue.press(button);
  });

  // Two rows pass `loud`: the callback alert and the question that ends in 'Yes'. Run without
  // them, this test fails.
  it('call the callback of the pressed button', () => expect(loud).toHaveBeenCalledTimes(2));
});

describe('the modal window', () => {
  it('shows content that was requested before the window was mounted', () => {
    Modals.component(<Plain />);
    render(<RNModal />);
    expect(Modals.visible()).toBe(false);
    // With no rnModal at the time of the call, Modals.component set a timer of 100 ms to try
    // again. This step lets the retry find the mounted window.
    act(() => jest.advanceTimersByTime(100));
    expect(screen.getByText('Plain')).toBeVisible();
  });

  it('shows one modal at a time, and knows at once whether it is open', () => {
    render(<RNModal />);
    show(() => {
      Modals.component(<Text>First</Text>);
      Modals.component(<Text>Second</Text>);
      // Still inside the act that opened both, so visible() must not depend on a finished render.
      expect(Modals.visible()).toBe(true);
    });
    expect(screen.queryByText('First')).toBeNull();
    expect(screen.getByText('Second')).toBeVisible();
    show(() => Modals.close());
    expect(screen.queryByText('Second')).toBeNull();
  });

  it('adds a frame with a close button only to components that ask for it', () => {
    const onClose = jest.fn();
    render(<RNModal />);
    show(() => Modals.component(<OptionsModal title="Card" options={[]} />, onClose));
    expect(screen.queryByTestId('Close Modal Button')).toBeNull();
    expect(screen.queryByTestId('Modal Scroll')).toBeNull();
    fireEvent.press(screen.getByTestId('Close OptionsModal Button'));
    // The onClose given to Modals.component reaches only the frame's close button, and this card
    // has no frame.
    expect(onClose).not.toHaveBeenCalled();

    show(() => Modals.component(<Framed />, onClose));
    expect(screen.getByTestId('Modal Scroll')).toBeVisible();
    fireEvent.press(screen.getByTestId('Close Modal Button'));
    expect(onClose).toHaveBeenCalledTimes(1);
    expect(Modals.visible()).toBe(false);
  });

  it('closes a fork before it runs the chosen option, which may open the next modal', () => {
    render(<RNModal />);
    const next = () => Modals.fork('Next', '', []);
    // fork uses the modal window only when platformName is 'android'. Otherwise it shows an alert,
    // and visible() would stay false.
    show(() => Modals.fork('First', 'Choose', [{ title: 'Go on', callback: next }]));
    press('Go on');
    expect(screen.getByText('Next')).toBeVisible();
    // The second press of a double press.
    press('Cancel');
    // No time has passed since 'Next' opened, so it ignored the press. After settle() the same
    // press closes it.
    expect(Modals.visible()).toBe(true);
    settle();
    press('Cancel');
    expect(Modals.visible()).toBe(false);
  });

  it('runs the callback of an overtake once, but not when all modals are closed', () => {
    const onClose = jest.fn();
    const closedAll = jest.fn();
    Trigger.next('Modals.closeAll', 'test', closedAll);
    render(<RNModal />);
    show(() => Modals.overTake(<View />, onClose));
    show(() => {
      // The first close clears the stored callback before calling it, so the second finds none.
      Modals.close();
      Modals.close();
    });
    expect(onClose).toHaveBeenCalledTimes(1);

    show(() => Modals.overTake(<View />, onClose));
    show(() => {
      Modals.closeAll();
      Modals.close();
    });
    expect(closedAll).toHaveBeenCalledTimes(1);
    expect(onClose).toHaveBeenCalledTimes(1);
  });
});

describe('a card with options', () => {
  it('runs the option, and then closes unless the option has opened another modal', () => {
    const calls: string[] = [];
    const option = (text: string, skipClose = false) => ({
      text,
      skipClose,
      onPress: () => calls.push(`${text}, open: ${Modals.visible()}`),
    });
    render(<RNModal />);
    show(() =>
      Modals.component(
        <OptionsModal
          title="Choose"
          options={[option('Stay', true), option('Leave')]}
          onClose={() => calls.push('closed')}
        />,
      ),
    );
    press('Stay');
    press('Leave');
    // 'Stay' has skipClose, so the card returns before its onClose. Only 'Leave' adds 'closed',
    // after its own entry.
    expect(calls).toEqual(['Stay, open: true', 'Leave, open: true', 'closed']);
    expect(Modals.visible()).toBe(false);
  });
});
