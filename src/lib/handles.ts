import type { NavigationHelpers, ParamListBase } from '@react-navigation/native';

export interface RouteObject {
  name: string;
  params?: Record<string, unknown>;
}

/** Navigates a stack or a tab view from outside, whichever of its screens shows. */
export type Navigator = NavigationHelpers<ParamListBase>;

/**
 * What is there once for the whole process, declared and published by whoever brings it. Any of it
 * may be missing: before the first screen, after its owner has gone, or without a screen at all.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the owners
export interface Handles {}

export const handles: Handles = {};
