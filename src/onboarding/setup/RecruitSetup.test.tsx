/*
 * Answers the question about sharing once with a name and once with a refusal, and checks that the
 * step ends a single time in both cases. The step is opened as from the menu, where its end shows
 * as a call of Router.back.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { RecruitSetup } from './RecruitSetup';

const route = 'PUT /api/v3/players/share_permission';
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const press = (text: string) => userEvent.press(screen.getByText(text));

beforeEach(() => {
  jest.useFakeTimers();
  Store.set('Recruit.isAsked', true);
  jest.spyOn(Lib.Router, 'back').mockReset();
  render(<RecruitSetup fromMenu />);
});

test('the name is shared as soon as it is valid', async () => {
  servers.answer(route, { success: true });
  const name = screen.getByLabelText('First name');
  // An empty name must show the error and send nothing: the first request received below has to
  // carry "Anna".
  await press("Let's Go!");
  screen.getByText('First name required');
  await userEvent.type(name, 'Anna');
  await press("Let's Go!");
  await wait(0);
  const [call] = servers.received(route);
  expect(call?.params).toMatchObject({ share_recruit_data: 'true', first_name: 'Anna' });
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
});

test('the setup goes on when the server never responds', async () => {
  globalThis.fetch = () => new Promise(() => {});
  await press('No Thanks.');
  // This press comes while the first answer is still being sent, and must not end the step twice.
  await press('No Thanks.');
  // One second more than the step's limit of ten.
  await wait(11);
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
  expect(Lib.Recruit.shouldDisplayRecruitScreen()).toBe(false);
});
