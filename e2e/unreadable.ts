/** Returns the words on a page with too little contrast to their background. It runs in the page. */
export function unreadableWords(): string[] {
  const channels = (color: string) => (color.match(/[\d.]+/g) ?? []).map(Number);
  const brightness = (color: number[]) =>
    [0.2126, 0.7152, 0.0722].reduce(
      (sum, weight, index) => sum + weight * ((color[index] ?? 0) / 255) ** 2.2,
      0.05,
    );
  const fillOf = (element?: Element | null) => {
    const fill = element ? channels(getComputedStyle(element).backgroundColor) : [];
    return fill.length === 3 || Number(fill[3]) > 0.9 ? fill : undefined;
  };
  /** The `Background` of a screen is a sibling of the content, not a parent. */
  const backgroundOf = (element: Element): number[] | undefined =>
    fillOf(element) ??
    fillOf(element.parentElement?.querySelector(':scope > [data-testid=Background]')) ??
    (element.parentElement ? backgroundOf(element.parentElement) : undefined);

  const hasWords = (text: Element) =>
    [...text.childNodes].some((part) => part instanceof Text && /[a-z]{2}/i.test(part.data));
  const isSeen = (text: Element) =>
    text.checkVisibility({ opacityProperty: true, visibilityProperty: true });
  return [...document.querySelectorAll('[dir=auto]')]
    .filter((text) => hasWords(text) && isSeen(text))
    .filter((text) => {
      const background = backgroundOf(text);
      if (!background) return false;
      const [dark = 0, light = 0] = [channels(getComputedStyle(text).color), background]
        .map(brightness)
        .sort((one, other) => one - other);
      return light / dark < 2;
    })
    .map((text) => text.textContent);
}
