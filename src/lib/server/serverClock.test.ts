import { Store } from '../Store';
import { adjustClock, serverNow } from './serverClock';

const noon = Date.parse('2026-03-01T12:00:00Z');

beforeEach(() => jest.useFakeTimers({ now: noon }));

/** Receives a response that the server has sent at this time, after some milliseconds. */
function answer(sentAt: number, took = 0) {
  const askedAt = Date.now();
  jest.setSystemTime(askedAt + took);
  adjustClock(new Date(sentAt).toUTCString(), askedAt);
}

test("the server's time is known on a phone with a wrong clock, also after a start without a connection", () => {
  expect(serverNow()).toBe(noon);
  answer(noon + 300, 30_000);
  adjustClock(undefined, 0);
  expect(serverNow()).toBe(Date.now());

  const server = Date.now() - 20_000;
  answer(server);
  expect(Math.abs(serverNow() - server)).toBeLessThan(1000);
  jest.isolateModules(() => {
    const next = require('./serverClock') as typeof import('./serverClock');
    expect(next.serverNow()).toBe(serverNow());
  });
  expect(Store.get('serverClock.ahead', 0)).not.toBe(0);
});
