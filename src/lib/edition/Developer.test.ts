import * as alerts from '../../platform/alert';
import { handles } from '../handles';
import { Lib } from '../Lib';
import { Developer } from './Developer';

test.each([
  ['member', {}, 0, 0],
  ['tester of ads', { ad_tester: true }, 0, 1],
  ['developer', { developer: true }, 1, 1],
])('the notices that a %s sees', (_who, flags, alertCount, toastCount) => {
  const alert = jest.spyOn(alerts, 'showAlert').mockReset();
  handles.toast = { show: jest.fn() };
  Lib.Member.current = { id: 1, ...flags };
  Developer.alert('Reconnected');
  Developer.toastMessage('Reconnected');
  expect(alert).toHaveBeenCalledTimes(alertCount);
  expect(handles.toast.show).toHaveBeenCalledTimes(toastCount);
});
