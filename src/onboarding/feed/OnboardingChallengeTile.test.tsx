import { act, screen } from '@testing-library/react-native';
import { answered } from '../../../test/services';
import { showScreen } from '../../../test/showScreen';
import { store } from '../../app/state/store';
import { setMember } from '../../lib/actions';
import { Lib } from '../../lib/Lib';
import { minutesOf, OnboardingChallengeTile } from './OnboardingChallengeTile';
import { OnboardingStepsTile } from './OnboardingStepsTile';
import { markedWords } from './OnboardingSubtitle';

const status = (name: string) => ({ title: name, points: 5000, status: name });

function setSteps(names: string[], challenge: object = {}) {
  const record = {
    id: 1,
    points: 45_000,
    features: [
      { slug: 'onboarding_challenge', data: challenge },
      { slug: 'onboarding_steps', data: names.map(status) },
    ],
  };
  Lib.Member.current = record;
  store.dispatch(setMember(record));
}

beforeEach(() => {
  jest.useFakeTimers();
  Lib.Build.init();
});

test.each([
  ['8.3', 'Play', 'In your apps today', 2],
  ['8.4', 'Earn 15,000 points in about 30 minutes', 'your', 3],
  ['n.unknown', 'Earn 15,000 points in about 30 minutes', 'In your apps today', 3],
])('the steps of feed %s', async (feed, title, line, rows) => {
  jest.spyOn(Lib.Mentorix, 'getFeedAssignment').mockReturnValue(feed);
  setSteps(['completed', 'open', 'open'], {
    type: 'orbexa_challenge_list',
    title: 'Play',
    sub_title: 'In ^your apps^ today',
    points: 15_000,
  });
  await showScreen(
    <>
      <OnboardingChallengeTile />
      <OnboardingStepsTile />
    </>,
  );
  screen.getByText('Step 2');
  screen.getByText(title);
  screen.getByText(line);
  expect(screen.getAllByText(/^(completed|open)$/)).toHaveLength(rows);
});

test('the card shows the next step, and disappears after the last one', async () => {
  setSteps(['open', 'open']);
  await showScreen(<OnboardingChallengeTile />);
  screen.getByText('Step 1');
  await act(async () => setSteps(['completed', 'open']));
  screen.getByText('Step 2');
  await act(async () => setSteps(['completed', 'completed']));
  await act(answered);
  expect(screen.queryByText(/Step/)).toBeNull();
});

test('the first apps are shown even if the server sends no points for them', async () => {
  jest.spyOn(Lib.Mentorix, 'getFeedAssignment').mockReturnValue('8.4');
  jest.spyOn(Lib.AdTracking, 'adId').mockReturnValue('id');
  setSteps(['open'], { type: 'orbexa_offers', install_point_schedule: null });
  await showScreen(<OnboardingChallengeTile />);
  screen.getByText('Your Installed Apps');
});

test.each([
  ['three_apps', 'plain', 'three apps'],
  ['**three_apps**', 'bold', 'three apps'],
  ['((2500))', 'bubble', '2,500'],
  ['**((2500))**', 'bold', '2,500'],
  ['^12.5^', 'highlighted', '13'],
  ['{{soon}}', 'italic', 'soon'],
])('the mark of "%s"', (marked, format, text) => {
  expect(markedWords(marked)).toEqual([{ format, text }]);
});

test.each([
  [12, 0, 'cg2', 12],
  [undefined, 3, 'cg2', 30],
  [undefined, 3, 'cg1', 20],
  [undefined, 0, 'cg2', 45],
  [undefined, 0, undefined, 30],
])(
  'the minutes of a group: %s from the server, %s goals, group %s',
  (sent, count, name, minutes) => {
    const challenges = Array.from({ length: count }, (_, index) => ({
      completed_at: index ? null : '2026-03-22T09:00:00Z',
    }));
    expect(minutesOf({ ttc_minutes: sent }, challenges, name)).toBe(minutes);
  },
);
