import { useEffect } from 'react';

/** Lets Enter press links that open a screen. Browsers do this only for links with an address. */
export function useLinkKey() {
  useEffect(() => {
    const press = ({ key, target }: KeyboardEvent) => {
      if (key !== 'Enter' || !(target instanceof HTMLElement)) return;
      if (target.matches('[role=link]:not([href])')) target.click();
    };
    addEventListener('keydown', press, { capture: true });
    return () => removeEventListener('keydown', press, { capture: true });
  }, []);
}
