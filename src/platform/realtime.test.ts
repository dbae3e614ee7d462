// Phones load this build of the package, browsers and other tests don't.
jest.mock('pusher-js', () => jest.requireActual('pusher-js/react-native'));
jest.mock('@react-native-community/netinfo', () => ({
  addEventListener() {},
  fetch: async () => ({ type: 'wifi' }),
}));

test('a phone opens a connection to the realtime server', () => {
  const open = jest.fn(() => ({ close() {} }));
  globalThis.WebSocket = open as never;
  const { realtime } = jest.requireActual<typeof import('./realtime')>('./realtime');
  realtime.connect('http://localhost/realtime', 'key').disconnect();
  expect(open).toHaveBeenCalledWith(
    expect.stringMatching(/^ws:\/\/localhost:80\/realtime\/app\/key/),
  );
});
