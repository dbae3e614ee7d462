import { useReducer, useRef } from 'react';
import { useTrigger } from './useTrigger';

/** All that may bring a member further. */
const news = [
  'Member.set',
  'Target.loaded',
  'OrbexaNetwork.getInstalledApps.complete',
  'sticker_order_complete',
  'Feature.checkedIOSLive',
] as const;

/** What a check of the member's progress answers. Only another answer draws the component anew. */
export function useProgress<Answer extends string | number | boolean | undefined>(
  check: () => Answer,
): Answer {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const answer = check();
  const drawn = useRef(answer);
  drawn.current = answer;
  useTrigger(news, () => {
    if (check() !== drawn.current) redraw();
  });
  return answer;
}
