/** The y of the drawer's upper edge while it is up and while it is down. */
interface DrawerPositions {
  up: number;
  down: number;
  /** How far a drag has to go before it counts. */
  threshold: number;
}

/** How far the drawer can be pulled beyond its highest place. */
export const overshoot = (screenHeight: number) => Math.sqrt(screenHeight);

export function drawerPositions(
  screenHeight: number,
  { containerHeight = 0, offset = 0, downDisplay = 0 },
): DrawerPositions {
  const up = screenHeight - (containerHeight + offset);
  return {
    up,
    down: up + (downDisplay || containerHeight / 1.5),
    threshold: containerHeight / 11,
  };
}

/** Where a drawer that stood at `from` is while a finger has moved it by `distance`. */
export function draggedTo(from: number, distance: number, up: number, screenHeight: number) {
  if (from + distance > up) return from + distance;
  return up - Math.min(Math.sqrt(Math.max(-distance, 0)), overshoot(screenHeight));
}

/** Where a drawer that stood at `from` goes when the finger lets go; nowhere new without an answer. */
export function releasedTo(
  from: number,
  distance: number,
  { up, down, threshold }: DrawerPositions,
) {
  if (distance > threshold && from === up) return 'down';
  if (distance < -threshold && from === down) return 'up';
  return undefined;
}
