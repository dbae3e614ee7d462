import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Lib } from '../../../lib/Lib';
import { SurveyQA } from './SurveyQA';

const onAnswer = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  Lib.Build.init();
  Lib.Program.current = { slug: 'gleam-play' };
});

function ask(answer_type: string, texts = ['none', 'one', 'two', 'three', 'four']) {
  const options = texts.map((answer, id) => ({ id, answer, answer_type }));
  const question = { id: 1, text: 'How many?' };
  const given = { options, isSaving: false, onAnswer };
  render(<SurveyQA question={question} {...given} />);
  settle();
  return () => screen.rerender(<SurveyQA question={{ ...question, id: 2 }} {...given} />);
}
const settle = () => act(() => jest.advanceTimersByTime(300));
const press = (text: string) => fireEvent.press(screen.getByText(text));
const answers = () =>
  onAnswer.mock.calls.map(([chosen]) => chosen.map(({ id }: { id: number }) => id));

test.each([
  ['radio', () => ['one', 'three'].forEach(press), [3]],
  ['checkbox', () => ['four', 'one', 'two', 'one', 'none'].forEach(press), [0, 2, 4]],
  ['chips', () => ['three', 'one'].forEach(press), [1, 3]],
  ['stars', () => fireEvent.press(screen.getByLabelText('3 stars')), [3]],
  // The question has no option for five stars.
  ['stars', () => fireEvent.press(screen.getByLabelText('5 stars')), [4]],
  ['slider', () => slideTo(3), [3]],
  ['slider', () => slideTo(0), [0]],
])('"%s" sends the last choice, in the order of the options', (type, choose, ids) => {
  ask(type);
  press('Next');
  choose();
  press('Next');
  expect(answers()).toEqual([ids]);
});

const slideTo = (value: number) =>
  fireEvent(screen.getByLabelText('Answer'), 'RNCSliderSlidingComplete', {
    nativeEvent: { value },
  });

test("a button answers at once, and a double press doesn't answer the next question", () => {
  const goOn = ask('buttons', ['Yes', 'No']);
  expect(screen.queryByText('Next')).toBeNull();
  press('No');
  goOn();
  press('No');
  expect(answers()).toEqual([[1]]);
  settle();
  press('Yes');
  expect(answers()).toEqual([[1], [0]]);
});
