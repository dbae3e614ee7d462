import { useEffect } from 'react';
import { handles } from '../../lib/handles';
import { hardwareBack } from '../../platform/hardwareBack';

/** Blocks the back button while an order is being sent, so that the member learns its outcome. */
export function useStay(isSending: boolean) {
  useEffect(() => {
    if (!isSending) return;
    const stay = () => {
      handles.toast?.show('Your order is on its way.');
      return true;
    };
    handles.toolbar?.setOnBackButton(stay);
    const stop = hardwareBack.onPress(stay);
    return () => {
      handles.toolbar?.setOnBackButton();
      stop();
    };
  }, [isSending]);
}
