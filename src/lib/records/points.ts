import { isRecord } from './isRecord';

/** Converts points as servers send them: 120, "120.0", "1,000" or null. Anything else counts as 0. */
export function toPoints(value: unknown): number {
  const points = Number(String(value ?? 0).replaceAll(',', ''));
  return Number.isFinite(points) ? points : 0;
}

/** Formats 1500 as "1,500". `toLocaleString` is too slow for long lists. */
export const formatNumber = (value: number) =>
  String(Math.round(value)).replace(/\B(?=(\d{3})+$)/g, ',');

/** Adds up points of all kinds. */
export const combinedPoints = (points: unknown): number =>
  isRecord(points)
    ? Object.values(points).reduce<number>((sum, each) => sum + toPoints(each), 0)
    : 0;
