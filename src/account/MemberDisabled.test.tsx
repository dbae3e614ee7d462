import { act, render, screen } from '@testing-library/react-native';
import { Lib } from '../lib/Lib';
import type { MemberRecord } from '../lib/records/memberRecords';
import { MemberDisabled } from './MemberDisabled';

test.each<[string, string | undefined, MemberRecord, outdated: boolean, emulator: boolean, string]>(
  [
    [
      "the screen's parameter",
      'phone_verification',
      { disabled_reason: 'generic' },
      true,
      true,
      'Phone',
    ],
    ["the member's record", '', { disabled_reason: 'out_of_country' }, true, true, 'IP Address'],
    ["the app's version", undefined, {}, true, true, 'Update Required'],
    ['the emulator', undefined, {}, false, true, 'This App Does Not Support Emulator Use'],
    ['nothing', undefined, {}, false, false, 'This Account Has Been Disabled'],
  ],
)('takes the reason from %s', (_source, disabledReason, record, isOutdated, isEmulator, header) => {
  jest.useFakeTimers();
  Lib.Member.current = { id: 1, disabled: true, ...record };
  jest.spyOn(Lib.AppVersionHelper, 'isBelowMinVersion').mockReturnValue(isOutdated);
  jest.replaceProperty(Lib.Device.info, 'is_emulator', isEmulator);
  const track = jest.spyOn(Lib.Event, 'track').mockClear();

  render(<MemberDisabled disabledReason={disabledReason} />);
  act(() => jest.advanceTimersByTime(5000));

  expect(screen.getByRole('heading', { name: new RegExp(`^${header}`) })).toBeOnTheScreen();
  expect(
    screen.getByText(header === 'Update Required' ? 'Update App' : 'Contact Support'),
  ).toBeOnTheScreen();
  expect(track).toHaveBeenCalledTimes(1);
});
