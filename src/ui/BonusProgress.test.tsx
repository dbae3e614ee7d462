import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { BonusCount, StepProgressProps } from '../lib/upcoming';
import { BonusProgress } from './BonusProgress';

const mockBonus = { find: jest.fn() };
const mockStepProgress = ({ steps, completed }: StepProgressProps) => (
  <Text>{`${completed.length} of ${steps.length} steps`}</Text>
);
jest.mock('../lib/Lib', () => {
  const { Lib } = jest.requireActual('../lib/Lib');
  return {
    Lib: Object.create(Lib, {
      Bonus: { get: () => mockBonus },
      StepProgress: { get: () => mockStepProgress },
    }),
  };
});

it.each<[BonusCount | null, string | undefined]>([
  [null, undefined],
  [{ event_count: 1, event_counter: 0 }, undefined],
  [{ event_count: 5, event_counter: 2 }, '2 of 5 steps'],
  [{ event_count: 10, event_counter: 3 }, '30 %'],
])('shows %j as %s', (answer, shown) => {
  mockBonus.find.mockImplementation((_id, onBonus) => onBonus(answer));
  render(<BonusProgress bonus={{ id: 7 }} />);
  const bar = screen.queryByTestId('ProgressBar');
  const text = bar
    ? `${bar.props['aria-valuenow']} %`
    : screen.queryByText(/steps/)?.props.children;
  expect(text).toBe(shown);
});
