import { act, screen, userEvent } from '@testing-library/react-native';
import { answered } from './services';

/**
 * Presses the text on screen when it has settled, and waits for what servers answer to it. Needs fake
 * timers.
 */
export async function press(text: string) {
  await act(() => jest.advanceTimersByTimeAsync(300));
  await userEvent.press(screen.getByText(text));
  await act(answered);
}
