import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Colors } from '../account/Colors';
import { AwesomeButton } from './AwesomeButton';
import { Button, type ButtonHandle, type ButtonProps } from './Button';

const body = () => StyleSheet.flatten(screen.getByRole('button').props.style);
const label = (text: string) => StyleSheet.flatten(screen.getByText(text).props.style);

it.each<[string, ButtonProps, object]>([
  ['a type', { buttonType: 'fadedBlue' }, { backgroundColor: Colors.fadedBlue, height: 54 }],
  ['a disabled type', { buttonType: 'blue', disabled: true }, { backgroundColor: '#b3ccd3' }],
  [
    'a longer disabled type',
    { buttonType: 'gpGreenLight', disabled: true },
    { backgroundColor: Colors.disabledGreen },
  ],
  [
    'a type that cannot look disabled',
    { buttonType: 'placeholder', disabled: true },
    { backgroundColor: 'white', borderWidth: 1 },
  ],
  ['an unknown type', { buttonType: 'gpMustard' }, { backgroundColor: 'white' }],
  [
    'its screen',
    { buttonType: 'blue', style: { height: 50, backgroundColor: 'red' } },
    { height: 50, backgroundColor: 'red' },
  ],
  ['its size before its screen', { size: 'small', style: { height: 50 } }, { height: 35 }],
])('takes its style from %s', (_, props, style) => {
  render(<Button text="Go" {...props} />);
  expect(body()).toMatchObject(style);
});

it.each([
  ['blue', false, true],
  ['blue', true, false],
  ['prize', false, false],
  ['base', true, false],
])('of type %s (disabled: %s) has text with a shadow: %s', (buttonType, disabled, hasShadow) => {
  render(<Button text="Go" buttonType={buttonType} disabled={disabled} />);
  expect('textShadowColor' in label('Go')).toBe(hasShadow);
});

it('shows the points that a press can earn', () => {
  render(<Button text="Go" points={1500} />);
  expect(screen.getByText('+1,500')).toBeVisible();
  screen.rerender(<Button text="Go" points={1500} max />);
  expect(screen.getByText('UP TO')).toBeVisible();
  expect(screen.getByText('1,500')).toBeVisible();
  screen.rerender(<Button text="Go" max bubble="25-250" />);
  expect(screen.queryByText('UP TO')).toBeNull();
  expect(screen.getByText('25-250')).toBeVisible();
});

it.each([Button, AwesomeButton])('takes presses only while it is enabled', (AnyButton) => {
  const onPress = jest.fn();
  render(<AnyButton text="Go" onPress={onPress} disabled />);
  fireEvent.press(screen.getByText('Go'));
  expect(onPress).not.toHaveBeenCalled();
  screen.rerender(<AnyButton text="Go" onPress={onPress} />);
  fireEvent.press(screen.getByText('Go'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('shows whether its answer was right, and can be hidden', () => {
  const button = { current: null as ButtonHandle | null };
  render(<Button text="Phoenix" ref={button} answerReveal />);
  expect(screen.getByText('YOUR ANSWER')).toBeVisible();
  screen.rerender(<Button text="Phoenix" ref={button} answerReveal answerCorrect />);
  expect(screen.getByText('CORRECT ANSWER')).toBeVisible();
  act(() => button.current?.setState({ hidden: true }));
  expect(screen.queryByText('Phoenix')).toBeNull();
});
