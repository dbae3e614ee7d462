import type { AppStateFacility } from './appState';
import { simulatedPhone } from './simulatedPhone';

const listeners = new Set<(state: string) => void>();
let onPhone = 'active';
let state = 'active';

/**
 * The app is in the background while the simulated phone shows another app, or the browser hides the page.
 */
function update() {
  const next = document.hidden ? 'background' : onPhone;
  if (next === state) return;
  state = next;
  for (const listener of [...listeners]) listener(state);
}

simulatedPhone()?.onAppState((next) => {
  onPhone = next;
  update();
});
document.addEventListener('visibilitychange', update);
update();

export const appState: AppStateFacility = {
  current: () => state,
  onChange(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
