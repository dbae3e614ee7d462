import {
  type ReactNode,
  type Ref,
  useCallback,
  useEffect,
  useImperativeHandle,
  useRef,
} from 'react';
import { handles } from '../lib/handles';
import { hardwareBack } from '../platform/hardwareBack';

export interface DisableBackHandle {
  /** Enables the back button again. Call this before another screen is opened. */
  removeBackListener(): void;
  handleBackButton(): boolean;
}

interface Props {
  children: ReactNode;
  ref?: Ref<DisableBackHandle>;
}

/** Disables Android's back button while its children are shown. */
export function DisableBack({ children, ref }: Props) {
  const stop = useRef<() => void>(undefined);
  const removeBackListener = useCallback(() => stop.current?.(), []);
  useImperativeHandle(ref, () => ({ removeBackListener, handleBackButton }), [removeBackListener]);

  useEffect(() => {
    stop.current = hardwareBack.onPress(handleBackButton);
    return removeBackListener;
  }, [removeBackListener]);

  return children;
}

function handleBackButton() {
  handles.toast?.show('Cannot go back');
  return true;
}
