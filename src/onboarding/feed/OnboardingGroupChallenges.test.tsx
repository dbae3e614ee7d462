import { act, screen } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { answered, replaceServices } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { Lib } from '../../lib/Lib';
import { Trigger } from '../../lib/Trigger';
import { OnboardingGroupChallenges } from './OnboardingGroupChallenges';

const path = 'GET /v2/offer_challenges.json';
const goal = (challenge_title: string, weight?: number) => ({
  guid: challenge_title,
  challenge_title,
  challenge_type: 'goal',
  total_points: 2000,
  weight,
});

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
  replaceServices({ Zendesk: { startChat: jest.fn() } });
  jest.spyOn(Lib.Member, 'isOnboarding').mockReturnValue(true);
  jest.spyOn(Lib.Mentorix, 'getFeedAssignment').mockReturnValue('8.4');
});

const show = async () => {
  await showScreen(<OnboardingGroupChallenges group_name="cg1" />);
  await act(answered);
};

test('a failed response does not remove any activity', async () => {
  servers.answer(path, {
    total_group_points: 10_000,
    offer_challenges: [goal('Light', 1), goal('Heavy', 2), goal('First')],
  });
  await show();
  const shown = () =>
    screen.getAllByText(/^(Light|Heavy|First)$/).map(({ children }) => children[0]);
  expect(shown()).toEqual(['First', 'Heavy', 'Light']);
  screen.getByText(/Finish all 3 activities to unlock 4,000 bonus points!/);

  for (const [body, status] of [
    [{ error: 'Later' }, 200],
    [{}, 200],
    ['<html>', 502],
  ] as const) {
    servers.answer(path, body, status);
    await act(async () => Trigger.fire('App.resume'));
    await act(answered);
    expect(servers.received(path).length).toBeGreaterThan(1);
    expect(shown()).toHaveLength(3);
  }
});

test.each([
  [
    'what the servers tell the member',
    { player_message: 'Back at noon', offer_challenges: [] },
    'Back at noon',
  ],
  ['that something is wrong with an empty group', { offer_challenges: [] }, /Something went wrong/],
  ['that something is wrong without a group', { error: 'Later' }, /Something went wrong/],
])('says %s, and who can help', async (_case, body, text) => {
  servers.answer(path, body);
  await show();
  screen.getByText(text);
  screen.getByText('Contact Support');
});
