import { act, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { ConfettiCannon, type ConfettiHandle } from './ConfettiCannon';

it('calls back when it starts, even if the member wants less motion', async () => {
  jest.spyOn(AccessibilityInfo, 'isReduceMotionEnabled').mockResolvedValue(true);
  const onStart = jest.fn();
  const cannon = { current: null as ConfettiHandle | null };
  render(<ConfettiCannon ref={cannon} autoStart={false} onAnimationStart={onStart} />);
  expect(onStart).not.toHaveBeenCalled();

  await act(async () => cannon.current?.start());
  expect(onStart).toHaveBeenCalledTimes(1);
  expect(screen.toJSON()).toMatchObject({ children: null });
});
