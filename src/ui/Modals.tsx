import type { ReactElement } from 'react';
import { Debug } from '../lib/Debug';
import { handles } from '../lib/handles';
import { Lib } from '../lib/Lib';
import { Trigger } from '../lib/Trigger';
import { showAlert } from '../platform/alert';
import { platformName } from '../platform/platformName';
import type { ForkOption } from './ForkCard';
import { Overlay } from './Overlay';
import { Overtake } from './Overtake';

declare module '../lib/Trigger' {
  interface Events {
    'Modals.closeAll': undefined;
  }
}

let onCloseCallback: (() => void) | undefined;

/**
 * Shows messages to the member, in the phone's own alerts or in the app's only modal window. The message is
 * the first parameter, the title the second.
 */
export const Modals = {
  alertWithCallback(text: unknown, title: unknown, callback: () => void) {
    showAlert({
      title: Modals.safeSTR(title) || 'Alert',
      message: Modals.safeSTR(text),
      buttons: [{ text: 'OK', onPress: callback }],
    });
  },

  alert(text: unknown, title?: unknown) {
    showAlert({
      title: Modals.safeSTR(title) ?? '',
      message: Modals.safeSTR(text),
      buttons: [{ text: 'OK', onPress: () => Debug.log('modals', 'alert') }],
    });
  },

  text: (message: unknown) => Modals.alert(message, 'Alert'),

  confirm(
    text: unknown,
    title?: unknown,
    onOk?: () => void,
    okText?: string,
    onCancel?: () => void,
    cancelText?: string,
  ) {
    showAlert({
      title: Modals.safeSTR(title) ?? '',
      message: Modals.safeSTR(text),
      buttons: [
        { text: cancelText || 'Cancel', style: 'cancel', onPress: onCancel },
        { text: okText || 'OK', onPress: onOk },
      ],
    });
  },

  /** Lets the member choose one of several options. */
  fork(
    headline: string,
    text: string,
    options: ForkOption[],
    cancelText = 'Cancel',
    onCancel?: () => void,
  ) {
    if (platformName === 'android') {
      handles.rnModal?.showModal(
        <Overlay
          type="fork"
          headline={headline}
          text={text}
          cancelText={cancelText}
          cancelCallback={onCancel}
          forkOptions={options}
        />,
      );
      return;
    }
    const buttons = options.map(({ title, callback, isDestructive }) => ({
      text: title,
      onPress: callback,
      style: isDestructive ? ('destructive' as const) : undefined,
    }));
    showAlert({
      title: Modals.safeSTR(headline) ?? '',
      message: Modals.safeSTR(text),
      buttons: [...buttons, { text: cancelText, onPress: onCancel }],
    });
  },

  /**
   * Shows a component in the modal window. A `ModalCard` has its own close button. Other components get a
   * frame with one if they ask for it, as in `MessageDetail.isFramed = true`. It calls `onClose`.
   */
  component(view: ReactElement, onClose?: () => void) {
    if (!handles.rnModal) {
      Debug.log('modals', 'Modals.component - No rnModal');
      setTimeout(() => Modals.component(view, onClose), 100);
      return;
    }
    handles.rnModal.showModal(
      <Overlay component={view} isFramed={asksForFrame(view)} onCloseCallback={onClose} />,
    );
  },

  /** Covers the whole screen with a component. `close` calls `onClose`. */
  overTake(view: ReactElement, onClose?: () => void, backgroundColor?: string) {
    const color = backgroundColor || Lib.Router.overTakeBackgroundColor || 'rgba(0,0,0,0.9)';
    handles.rnModal?.showModal(
      <Overtake component={view} overlayStyle={{ backgroundColor: color }} />,
    );
    onCloseCallback = onClose;
  },

  closeAll() {
    Trigger.fire('Modals.closeAll');
    onCloseCallback = undefined;
    handles.rnModal?.closeModal();
  },

  visible: () => handles.rnModal?.visible() ?? false,

  /** Closes any modal. After waiting for a response, check first that yours is still the open one. */
  close() {
    handles.rnModal?.closeModal();
    Modals.onClose();
  },

  onClose() {
    const callback = onCloseCallback;
    onCloseCallback = undefined;
    callback?.();
  },

  safeSTR(value: unknown): string | undefined {
    if (value == null || typeof value === 'string') return value ?? undefined;
    try {
      return JSON.stringify(value) ?? String(value);
    } catch {
      // JSON fails for objects that contain themselves.
      return String(value);
    }
  },
};

const asksForFrame = ({ type }: ReactElement) => (type as { isFramed?: boolean }).isFramed === true;
