import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { answered, replaceServices } from '../../../test/services';
import { Lib } from '../../lib/Lib';
import { PermissionsHelper } from '../../lib/PermissionsHelper';
import { advertisingId } from '../../platform/advertisingId';
import { TurnOnAdTracking } from './TurnOnAdTracking';

const message = { id: 5, goto: 'more_apps' };
const fireCTA = jest.fn();
const component = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  Lib.Build.init();
  replaceServices({
    Message: { fireCTA },
    Modals: { component, visible: () => false, close: jest.fn() },
    Router: { goHome: jest.fn(), getNavStack: () => [] },
  });
  jest
    .spyOn(advertisingId, 'refresh')
    .mockResolvedValue({ advertisingId: undefined, trackingEnabled: false });
});

async function show() {
  render(<TurnOnAdTracking message={message} />);
  await act(answered);
}

test('its message goes on once, as soon as there is an id', async () => {
  await show();
  expect(fireCTA).not.toHaveBeenCalled();
  jest
    .spyOn(advertisingId, 'refresh')
    .mockResolvedValue({ advertisingId: 'fresh', trackingEnabled: true });
  await act(() => Lib.AdTracking.refresh());
  await act(() => Lib.AdTracking.refresh());
  expect(fireCTA.mock.calls).toEqual([[message]]);
  expect(component).not.toHaveBeenCalled();
});

test.each(['denied', 'blocked'] as const)(
  'an iPhone that says "%s" is asked if it can be',
  async (status) => {
    jest.spyOn(PermissionsHelper, 'isAppTrackingEligible').mockReturnValue(true);
    jest
      .spyOn(PermissionsHelper, 'checkPermission')
      .mockImplementation((_kind, callback) => callback(status));
    await show();
    expect(component).toHaveBeenCalledTimes(status === 'denied' ? 1 : 0);
    if (status === 'blocked') return;

    jest
      .spyOn(PermissionsHelper, 'requestPermission')
      .mockImplementation((_kind, callback) => callback?.(['blocked']));
    render(component.mock.calls[0][0]);
    fireEvent.press(screen.getByText('Enable App Tracking'));
    expect(Lib.Router.goHome).not.toHaveBeenCalled();
    act(() => jest.advanceTimersByTime(1000));
    expect(Lib.Router.goHome).toHaveBeenCalled();
  },
);
