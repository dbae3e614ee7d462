/*
 * Checks which messages reach the console, first by the tag switches and then by the log level.
 * Both console methods are replaced by silent spies, and each test sets the switches and level it
 * needs, because the logger keeps them in module state.
 */
import { Debug } from './Debug';

const written = jest.spyOn(console, 'log').mockImplementation(() => {});
const errors = jest.spyOn(console, 'error').mockImplementation(() => {});

test.each([
  [{}, 'routing', true],
  [{ config: true, unregistered: false }, 'config:build', true],
  [{ config: true, unregistered: false }, 'routing', false],
  [{ routing: false, unregistered: true }, 'routing', false],
  [{ routing: false, unregistered: true }, 'storage', true],
  [{ Config: true }, 'Config', false],
])('with the switches %j, "%s" is written: %s', (log, tag, passes) => {
  written.mockClear();
  // `Debug.log` writes at level debug, below the default info, so without this no row could pass.
  Debug.setLogLevel('debug');
  Debug.init({ log });
  Debug.log(tag, 'text');
  expect(written).toHaveBeenCalledTimes(passes ? 1 : 0);
});

test('messages below the log level are not written', () => {
  written.mockClear();
  Debug.init();
  Debug.setLogLevel('error');
  // An unknown name is ignored, so the level stays at error.
  Debug.setLogLevel('loud');
  Debug.log('storage', 'text');
  Debug.error('storage', 'text');
  expect(written).not.toHaveBeenCalled();
  expect(errors).toHaveBeenCalledTimes(1);
});
