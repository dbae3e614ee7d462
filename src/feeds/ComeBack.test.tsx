/*
 * Checks a step that stays hidden until the member's account is old enough. The first test raises
 * the account age by hand and counts the messages that reach the test server. The second renders
 * the step with the props of a navigation stack, where it must show the other route and not track
 * the event.
 */
import { act, screen } from '@testing-library/react-native';
import { servers } from '../../test/servers';
import { showScreen } from '../../test/showScreen';
import { Theme } from '../account/Theme';
import { Lib } from '../lib/Lib';
import { Trigger } from '../lib/Trigger';

const route = 'come_back?min_age=1&route=play_on&message=Gift&title=Soon';
const becomes = (account_age: number) => {
  Object.assign(Lib.Member.current, { account_age });
  act(() => Trigger.fire('Member.loaded'));
};

test('a step is hidden until its day, with one reminder and one message', async () => {
  Lib.Build.init();
  Theme.set();
  servers.answer('POST /messages.json', { status: 'success' });
  const sent = () =>
    servers.received('POST /messages.json').map(({ params }) => [params.name, 'send_at' in params]);
  Lib.Member.current = { id: 1, account_age: 0 };

  for (let visit = 0; visit < 2; visit++) {
    await showScreen(Lib.Router.renderStringRoute(route));
    expect(screen.getByText('Soon')).toBeTruthy();
    screen.unmount();
  }
  expect(sent()).toEqual([['Gift', true]]);

  await showScreen(Lib.Router.renderStringRoute(route));
  // A second load past the day must not send the message again.
  becomes(1);
  becomes(2);
  expect(screen.getByText("Let's Go!")).toBeTruthy();
  // Lets pending promises settle before the messages are counted.
  await act(async () => {});
  expect(sent()).toEqual([
    ['Gift', true],
    ['Gift', false],
  ]);
});

test('a link only renders the other route', async () => {
  Lib.Build.init();
  const track = jest.spyOn(Lib.Event, 'track');
  Lib.Member.current = { id: 1, account_age: 3 };
  const params = { route: 'play_on', event: 'purchase' };
  // The props of a screen in the navigation stack.
  const props = { ...params, navigation: {}, route: { name: 'come_back', params } };
  // In these props the stack's route object has replaced the string 'play_on', which survives only
  // in route.params.
  await showScreen(Lib.RouteRegistry.renderRoute({ name: 'come_back', params: props }));
  expect(screen.getByText("Let's Go!")).toBeTruthy();
  expect(track).not.toHaveBeenCalledWith('purchase');
});
