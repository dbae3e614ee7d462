import { useEffect } from 'react';
import { handles } from '../../lib/handles';
import { hardwareBack } from '../../platform/hardwareBack';

/** Blocks the back button while an order is being sent, so that the member learns its outcome. */
export function useBlockBack(isSending: boolean) {
  useEffect(() => {
    if (!isSending) return;
    const ignorePress = () => {
      handles.toast?.show('Your order is on its way.');
      return true;
    };
    handles.toolbar?.setOnBackButton(ignorePress);
    const stop = hardwareBack.onPress(ignorePress);
    return () => {
      handles.toolbar?.setOnBackButton();
      stop();
    };
  }, [isSending]);
}
