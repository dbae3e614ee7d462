import { act, screen, userEvent } from '@testing-library/react-native';
import { answered } from './services';

/**
 * Presses a text once the screen has settled, and waits for the responses of the servers. Needs fake timers.
 */
export async function press(text: string) {
  await act(() => jest.advanceTimersByTimeAsync(300));
  await userEvent.press(screen.getByText(text));
  await act(answered);
}
