import { showAlert } from '../platform/alert';
import { Debug } from './Debug';
import { handles } from './handles';
import { Lib } from './Lib';

/** Notices for the people who build and test the app. Members never see them. */
export const Developer = {
  alert(text: string) {
    if (Lib.Member.isDeveloper()) showAlert({ title: text });
  },

  alert_with_backtrace(text: string) {
    Developer.alert(`${text}\n--\n${Developer._backtrace()}`);
  },

  /** The names of the last ten functions, the latest first. Lines read "at name (file)" or "name@file". */
  _backtrace: () =>
    (new Error().stack ?? '')
      .split('\n')
      .map((line) => /^\s*at (?:async )?([\w$.<>]+) \(|^([^@\s]+)@/.exec(line))
      .flatMap((found) => found?.[1] ?? found?.[2] ?? [])
      .slice(0, 10)
      .join('\n'),

  warn(tag: string, message: string, data?: unknown) {
    if (Lib.Build.isDebug()) Developer.log(tag, message, data);
  },

  log(tag: string, message: string, data?: unknown) {
    if (data == null) Debug.log(tag, message);
    else Debug.log(tag, message, data);
  },

  toastMessage(text: string) {
    if (Lib.Member.isAdTester()) handles.toast?.show(text, 500);
  },
};
