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
  /** Lets the back button work again, for a screen that is about to move on. */
  removeBackListener(): void;
  handleBackButton(): boolean;
}

interface Props {
  children: ReactNode;
  ref?: Ref<DisableBackHandle>;
}

/** A screen that Android's back button does not leave. */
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
