import { act } from '@testing-library/react-native';
import { showScreen } from '../../test/showScreen';
import { Lib } from '../lib/Lib';
import type { MemberRecord } from '../lib/records';
import { Trigger } from '../lib/Trigger';
import { HomeFeed8View } from './HomeFeed8View';

const recordWith = (status: string): MemberRecord => ({
  id: 1,
  points: 45_000,
  feature_flags: [
    { name: 'home_feed', value: 'feed8' },
    { name: 'skip_onboarding_prize', value: false },
  ],
  features: [{ slug: 'onboarding_steps', data: [{ status }] }],
});

test('a last step that the record of the last run lacks leads home as soon as the new one comes', async () => {
  jest.useFakeTimers();
  const goHome = jest.spyOn(Lib.Router, 'goHome').mockReturnValue();
  Lib.Member.set(recordWith('open'));
  await showScreen(<HomeFeed8View />);
  expect(goHome).not.toHaveBeenCalled();
  act(() => {
    Lib.Member.set(recordWith('completed'));
    Trigger.fire('Member.loaded');
  });
  expect(goHome).toHaveBeenCalledTimes(1);
});
