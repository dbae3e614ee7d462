export interface Section<Item> {
  title: string;
  /** A heading for this section and the following ones. */
  group?: string;
  data: Item[];
}

/** Groups items by title. The sections are in the order of their first items. */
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
