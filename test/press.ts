import { act, screen, userEvent } from '@testing-library/react-native';
import { answered } from './services';

/** Presses the text on screen, and waits for what servers answer to it. Needs fake timers. */
export async function press(text: string) {
  await userEvent.press(screen.getByText(text));
  await act(answered);
}
