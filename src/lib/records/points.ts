import { isRecord } from './isRecord';

/** Points as servers send them: 120, "120.0", "1,000", null. What is no number counts as 0. */
export function toPoints(value: unknown): number {
  const points = Number(String(value ?? 0).replaceAll(',', ''));
  return Number.isFinite(points) ? points : 0;
}

/** 1500 as "1,500". Lists show many at once, and `toLocaleString` is slow. */
export const formatNumber = (value: number) =>
  String(Math.round(value)).replace(/\B(?=(\d{3})+$)/g, ',');

/** The sum of points by their kind. */
export const combinedPoints = (points: unknown): number =>
  isRecord(points)
    ? Object.values(points).reduce<number>((sum, each) => sum + toPoints(each), 0)
    : 0;
