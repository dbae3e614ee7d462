import * as ExpoLocation from 'expo-location';

const { location } = jest.requireActual<typeof import('./location')>('./location');

jest.mock('expo-location');

test('the request for a position has a timeout', async () => {
  jest.useFakeTimers();
  jest.mocked(ExpoLocation.getCurrentPositionAsync).mockReturnValue(new Promise(() => {}));
  const position = expect(location.position()).rejects.toThrow('no position');
  await jest.advanceTimersByTimeAsync(20_000);
  await position;
});

test('a member can allow only the approximate position', async () => {
  const answer = { granted: true, canAskAgain: true, android: { accuracy: 'coarse' } };
  jest
    .mocked(ExpoLocation.requestForegroundPermissionsAsync)
    .mockResolvedValue(answer as ExpoLocation.LocationPermissionResponse);
  expect(await location.requestPermission()).toEqual({ fine: 'denied', coarse: 'granted' });
});
