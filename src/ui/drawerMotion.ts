/** The vertical positions of the drawer's upper edge while it is up and while it is down. */
interface DrawerPositions {
  up: number;
  down: number;
  /** The shortest drag that opens or closes the drawer. */
  threshold: number;
}

/** Returns how far the drawer can be pulled above its highest position. */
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

/** Returns the position of a drawer that was at `from` and was dragged by `distance`. */
export function draggedTo(from: number, distance: number, up: number, screenHeight: number) {
  if (from + distance > up) return from + distance;
  return up - Math.min(Math.sqrt(Math.max(-distance, 0)), overshoot(screenHeight));
}

/** Returns where a drawer moves when it is released. Undefined means back to `from`. */
export function releasedTo(
  from: number,
  distance: number,
  { up, down, threshold }: DrawerPositions,
) {
  if (distance > threshold && from === up) return 'down';
  if (distance < -threshold && from === down) return 'up';
  return undefined;
}
