/** Returns a number with its noun, such as "1 app" or "3 apps". */
export const pluralize = (count: number, singular: string, plural = `${singular}s`) =>
  `${count} ${count === 1 ? singular : plural}`;
