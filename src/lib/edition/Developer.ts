import { showAlert } from '../../platform/alert';
import { Debug } from '../Debug';
import { handles } from '../handles';
import { Lib } from '../Lib';

/** Notices for the people who build and test the app. Members never see them. */
export const Developer = {
  alert(text: string) {
    if (Lib.Member.isDeveloper()) showAlert({ title: text });
  },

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
