/** Points as servers send them: 120, "120.0", "1,000", null. What is no number counts as 0. */
export function toPoints(value: unknown): number {
  const points = Number(String(value ?? 0).replaceAll(',', ''));
  return Number.isFinite(points) ? points : 0;
}
