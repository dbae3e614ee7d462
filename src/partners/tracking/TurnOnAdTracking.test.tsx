import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { answered, replaceServices } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { PermissionsHelper } from '../../lib/phone/PermissionsHelper';
import { advertisingId } from '../../platform/advertisingId';
import { AppTrackingTransparencyModal } from './AppTrackingTransparencyModal';
import { TurnOnAdTracking } from './TurnOnAdTracking';

const message = { id: 5, goto: 'more_apps' };
const follow = jest.fn();
const component = jest.fn();
const back = jest.fn();

beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  Lib.Build.init();
  replaceServices({
    Message: { follow },
    Modals: { component, visible: () => false, close: jest.fn() },
    Router: { goHome: jest.fn(), back, getCurrentRoute: () => 'request_ad_id' },
  });
  jest
    .spyOn(advertisingId, 'refresh')
    .mockResolvedValue({ advertisingId: undefined, trackingEnabled: false });
  await Lib.AdTracking.refresh();
});

async function show(props: ComponentProps<typeof TurnOnAdTracking> = { message }) {
  render(<TurnOnAdTracking {...props} />);
  await act(answered);
}

async function turnOn() {
  jest
    .spyOn(advertisingId, 'refresh')
    .mockResolvedValue({ advertisingId: 'fresh', trackingEnabled: true });
  await act(() => Lib.AdTracking.refresh());
}

test('the message leads on once, as soon as there is an advertising ID', async () => {
  await show();
  expect(follow).not.toHaveBeenCalled();
  await turnOn();
  await turnOn();
  expect(follow.mock.calls).toEqual([[message]]);
  expect(component).not.toHaveBeenCalled();
});

test('the screen leads back after the ID was turned on, and stays if it was on before', async () => {
  const props = { route: { name: 'request_ad_id' } } as const;
  await show(props);
  expect(back).not.toHaveBeenCalled();
  await turnOn();
  expect(back).toHaveBeenCalledTimes(1);
  screen.unmount();
  await show(props);
  expect(back).toHaveBeenCalledTimes(1);
});

test.each(['denied', 'blocked'] as const)(
  'an iPhone with the permission "%s" asks only if it still can',
  async (status) => {
    jest.spyOn(PermissionsHelper, 'isAppTrackingEligible').mockReturnValue(true);
    jest
      .spyOn(PermissionsHelper, 'checkPermission')
      .mockImplementation((_kind, callback) => callback(status));
    await show();
    expect(component).toHaveBeenCalledTimes(status === 'denied' ? 1 : 0);
  },
);

test.each([
  ['blocked', 1],
  ['granted', 0],
] as const)('the tracking permission "%s" leads home %i times', async (answer, times) => {
  jest
    .spyOn(PermissionsHelper, 'requestPermission')
    .mockImplementation((_kind, callback) => callback?.([answer]));
  render(<AppTrackingTransparencyModal />);
  fireEvent.press(screen.getByText('Enable App Tracking'));
  expect(Lib.Router.goHome).not.toHaveBeenCalled();
  act(() => jest.advanceTimersByTime(1000));
  expect(Lib.Router.goHome).toHaveBeenCalledTimes(times);
});
