import { act, render, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../../../test/servers';
import { Lib } from '../../../lib/Lib';
import { Store } from '../../../lib/Store';
import { Onboarding } from './Onboarding';

const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));
const press = async (name: string) => {
  await userEvent.press(screen.getByRole('button', { name }));
  await wait(1);
};
const known = { id: 1, gender: 'male', birth_year: 1990, birthday: '1990-01-01' };

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Program.current = { slug: 'gleam-play' };
  Lib.Targeting.data = undefined;
  Lib.Event.tracked = {};
  jest.spyOn(Lib.Router, 'goHome').mockReset();
  jest.spyOn(Lib.Modals, 'alert').mockReset();
});

async function open() {
  render(<Onboarding />);
  await wait(5);
}

test('the home screen opens even if no server responds', async () => {
  Lib.Member.current = known;
  jest.spyOn(Lib.Feature, 'checkIOSLive').mockReturnValueOnce(new Promise(() => {}));
  await open();
  expect(Lib.Router.goHome).toHaveBeenCalledTimes(1);
});

test('without a response the answers can be saved again, after a refusal the onboarding goes on', async () => {
  Lib.Member.current = { id: 1 };
  await open();
  await press('Save');
  expect(screen.getByText('Gender required')).toBeOnTheScreen();
  await userEvent.press(screen.getByRole('radio', { name: 'Female' }));
  await userEvent.press(screen.getByLabelText('Birth Year'));
  await userEvent.press(screen.getByLabelText('1990'));
  await press('Save');
  servers.answer('PUT /api/v2/members/pii.json', { error: 'Later' }, 422);
  await press('Save');
  expect(Lib.Modals.alert).toHaveBeenCalledWith('Later', 'Try Again?');
  await press('Continue');
  expect(Lib.Router.goHome).toHaveBeenCalledTimes(1);
  expect(Lib.Member.current).toMatchObject({ gender: 'Female', birthday: '1990-01-01' });
});

test('saved answers cause no error when the new record does not load', async () => {
  Lib.Member.current = { id: 1 };
  servers.answer('PUT /api/v2/members/pii.json', { status: 'success' });
  jest.spyOn(Lib.Member, 'load').mockReturnValueOnce(new Promise(() => {}));
  await open();
  await userEvent.press(screen.getByRole('radio', { name: 'Female' }));
  await userEvent.press(screen.getByLabelText('Birth Year'));
  await userEvent.press(screen.getByLabelText('1990'));
  await press('Save');
  await wait(10);
  screen.getByText('Continue');
  expect(Lib.Modals.alert).not.toHaveBeenCalled();
});

test.each([
  ['2015-01-29T23:00:00Z', true],
  ['2015-01-30T00:00:00Z', false],
])(
  'a player of %s joins the club of a game edition without a question: %s',
  async (date, joins) => {
    Lib.Program.current = { slug: 'swap3-perks' };
    Lib.Member.current = { ...known, player_created_at: date };
    await open();
    expect(screen.queryByText('Swap 3 Perks Club') === null).toBe(joins);
    if (!joins) await userEvent.press(screen.getByText('Get a $5 Gift Card'));
    expect(Lib.Router.goHome).toHaveBeenCalledTimes(1);
  },
);

test.each([
  ['a new member', {}, '', 'home_feed6', false],
  ['a developer', { developer: true }, '', 'home_feed7', false],
  [
    'a member from before',
    { account_age: 8, player_created_at: '2018-03-14' },
    '',
    'tab_navigator',
    false,
  ],
  ['a member of an older test', {}, 'tabs', 'tab_navigator', true],
])('%s goes home to the right feed', async (_case, fields, variant, feed, isLed) => {
  Store.set('test_onboarding', variant);
  Lib.Member.onboarding = false;
  Lib.Member.current = { ...known, ...fields };
  await open();
  expect(Lib.Router.homeRoute).toBe(feed);
  expect(Lib.Member.onboarding).toBe(isLed);
});
