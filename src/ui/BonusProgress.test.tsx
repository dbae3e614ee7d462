import { act, render, screen } from '@testing-library/react-native';
import { replaceServices } from '../../test/services';
import type { BonusRecord } from '../rewards/records';
import { BonusProgress } from './BonusProgress';
import type { StepProgressProps } from './StepProgress';

jest.mock('./StepProgress', () => {
  const { Text } = jest.requireActual('react-native');
  return {
    StepProgress: ({ steps = [], completed = [] }: StepProgressProps) => (
      <Text>{`${completed.length} of ${steps.length} steps`}</Text>
    ),
  };
});

it.each<[BonusRecord | undefined, string | undefined]>([
  [undefined, undefined],
  [{ event_count: 1, event_counter: 0 }, undefined],
  [{ event_count: 5, event_counter: 2 }, '2 of 5 steps'],
  [{ event_count: 10, event_counter: 3 }, '30 %'],
])('shows %j as %s', async (bonus, shown) => {
  replaceServices({ Bonus: { find: async () => bonus } });
  render(<BonusProgress bonus={{ id: 7 }} />);
  await act(async () => {});
  const bar = screen.queryByTestId('ProgressBar');
  const text = bar
    ? `${bar.props['aria-valuenow']} %`
    : screen.queryByText(/steps/)?.props.children;
  expect(text).toBe(shown);
});
