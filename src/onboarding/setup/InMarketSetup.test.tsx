import { act, render, screen, userEvent } from '@testing-library/react-native';
import { servers } from '../../../test/servers';
import { Lib } from '../../lib/Lib';
import { Store } from '../../lib/Store';
import { location } from '../../platform/location';
import { locationAds } from '../../platform/locationAds';
import type { Permission } from '../../platform/permission';
import { InMarketSetup } from './InMarketSetup';

const rewards = 'POST /rewards';
const wait = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

/** Sets the answers to the permission requests for the location, first in the foreground and then in the background. */
function phone(version: string, place: Permission, background: Permission = 'denied') {
  Lib.Device.info.platform_version = version;
  const asked = { place: 'denied' as Permission, background: 'denied' as Permission };
  const both = () => ({ fine: asked.place, coarse: asked.place });
  jest.spyOn(location, 'permission').mockImplementation(async () => both());
  jest.spyOn(location, 'backgroundPermission').mockImplementation(async () => asked.background);
  jest.spyOn(location, 'requestPermission').mockImplementation(async () => {
    asked.place = place;
    return both();
  });
  jest.spyOn(location, 'requestBackgroundPermission').mockImplementation(async () => {
    asked.background = background;
    return background;
  });
}

async function press(name: string) {
  await userEvent.press(screen.getByRole('button', { name: new RegExp(name) }));
  await wait(3);
}

beforeEach(() => {
  jest.useFakeTimers();
  locationAds.isIncluded = true;
  Store.rm('permissions/paid');
  Lib.Member.current = { id: 1, points: 0 };
  servers.answer(rewards, { status: 'success' });
  jest.spyOn(Lib.Router, 'back').mockReset();
  jest.spyOn(Lib.Modals, 'alert').mockReset();
});

const earned = () => servers.received(rewards).map(({ params }) => params.points);

test('newer phones ask for the location in two steps, and each is paid once', async () => {
  phone('14', 'granted', 'granted');
  render(<InMarketSetup fromMenu />);
  await press('Enable Location');
  expect(earned()).toEqual([500]);
  expect(Lib.Router.back).not.toHaveBeenCalled();
  await press('Enable Background Location');
  expect(earned()).toEqual([500, 500]);
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);

  phone('14', 'granted');
  screen.unmount();
  render(<InMarketSetup fromMenu />);
  await press('Enable Location');
  expect(earned()).toEqual([500, 500]);
});

test('without the ad network, newer phones ask for the location once, and for nothing more', async () => {
  locationAds.isIncluded = false;
  phone('14', 'granted');
  render(<InMarketSetup fromMenu />);
  await press('Enable Location');
  expect(earned()).toEqual([1000]);
  expect(Lib.Router.back).toHaveBeenCalledTimes(1);
});

test('a member who has granted everything before is offered no points', async () => {
  phone('14', 'granted', 'granted');
  await location.requestPermission();
  await location.requestBackgroundPermission();
  render(<InMarketSetup fromMenu />);
  await wait(1);
  expect(screen.queryByText(/500/)).toBeNull();
});

test.each<[string, string, Permission, number[], number]>([
  ['on an older phone, granting it is paid at once', '9', 'granted', [1000], 1],
  ['on an older phone, the setup goes on after a refusal', '9', 'denied', [], 1],
  ['on a newer phone, the step stays after a refusal', '14', 'denied', [], 0],
])('%s', async (_case, version, answer, points, timesBack) => {
  phone(version, answer);
  render(<InMarketSetup fromMenu />);
  await press('Enable Location');
  expect(earned()).toEqual(points);
  expect(Lib.Router.back).toHaveBeenCalledTimes(timesBack);

  await userEvent.press(screen.getByText("No Thanks, I don't want faster rewards"));
  await wait(1);
  expect(Lib.Router.back).toHaveBeenCalledTimes(timesBack + 1);
});
