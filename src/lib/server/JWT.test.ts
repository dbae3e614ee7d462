import { Trigger } from '../Trigger';
import { JWT } from './JWT';

test('the token survives a restart, until it is removed', () => {
  JWT.set('one');
  JWT.set('');
  JWT.set(null);
  const tokenOfNextRun = () => {
    let token: string | undefined;
    jest.isolateModules(() => {
      const next = require('./JWT') as typeof import('./JWT');
      next.JWT.get((stored) => {
        token = stored;
      });
    });
    return token;
  };
  expect(tokenOfNextRun()).toBe('one');
  JWT.remove();
  expect(tokenOfNextRun()).toBe('');
});

test.each([
  ['a record', { id: 1 }, true],
  ['an empty record', {}, undefined],
  ['a record without errors', { errors: [] }, true],
  ['a record with errors', { errors: ['no'] }, false],
  ['a refusal', { status: 'unauthorized' }, false],
  ['a failure', { status: 500 }, undefined],
  ['a list', [{}], true],
  ['an empty list', [], undefined],
])('access to personal data after %s', (_name, body, authorized) => {
  JWT.authorized = undefined;
  expect(JWT.setAuthorizedStatus(body)).toBe(authorized === true);
  JWT.setAuthorizedStatus(null);
  expect(JWT.authorized).toBe(authorized);
});

test('with a new token, the access is unknown again', () => {
  JWT.set('expired');
  JWT.setAuthorizedStatus({ status: 'unauthorized' });
  JWT.set('expired');
  expect(JWT.isClosed()).toBe(true);
  JWT.set('fresh');
  expect(JWT.authorized).toBeUndefined();
});

test('the event only fires when the access changes', () => {
  JWT.remove();
  const heard = jest.fn();
  Trigger.on('JWT.authorized', 'test', heard, undefined, false, true);
  JWT.setAuthorizedStatus({ id: 1 });
  JWT.setAuthorizedStatus({ id: 1 });
  const body = { error: 'no' };
  for (const status of [500, 429, 404]) {
    JWT.setAuthorizedStatus(body, { body, failed: true, status });
  }
  JWT.setAuthorizedStatus(null, { body: null, failed: true, status: 403, text: '<html>' });
  expect(JWT.isAuthorized()).toBe(true);
  JWT.setAuthorizedStatus(body, { body, failed: true, status: 403 });
  expect(JWT.isClosed()).toBe(true);
  expect(heard).toHaveBeenCalledTimes(2);
});
