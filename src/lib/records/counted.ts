/** Returns a number with its noun, such as "1 app" or "3 apps". */
export const counted = (count: number, one: string, several = `${one}s`) =>
  `${count} ${count === 1 ? one : several}`;
