import type { NavigationHelpers, ParamListBase } from '@react-navigation/native';

export interface RouteObject {
  name: string;
  params?: Record<string, unknown>;
}

/** Navigates a stack or a tab view from outside its screens. */
export type Navigator = NavigationHelpers<ParamListBase>;

/**
 * Objects that exist once in the app, such as the navigators and the toolbar. Their owners declare and
 * publish them here. Any of them may be missing, for example before the first screen is mounted.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the owners
export interface Handles {}

export const handles: Handles = {};
