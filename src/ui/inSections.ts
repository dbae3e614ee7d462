export interface Section<Item> {
  title: string;
  /** What the following sections share. */
  group?: string;
  data: Item[];
}

/** Puts together what has the same title. The sections come in the order in which they begin. */
export function inSections<Item>(
  items: readonly Item[],
  titleOf: (item: Item) => string,
): Section<Item>[] {
  const sections = new Map<string, Item[]>();
  for (const item of items) {
    const title = titleOf(item);
    const section = sections.get(title);
    if (section) section.push(item);
    else sections.set(title, [item]);
  }
  return [...sections].map(([title, data]) => ({ title, data }));
}
