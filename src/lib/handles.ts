import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { ReactNode } from 'react';
import type { Action } from './actions';

export interface RouteObject {
  name: string;
  params?: Record<string, unknown>;
}

/** The one modal window of the app. */
export interface ModalHost {
  showModal(content: ReactNode): void;
  closeModal(): void;
  /** True from the very call of `showModal` on. */
  visible(): boolean;
}

export interface Toast {
  show(text: string, milliseconds?: number): void;
}

export interface StateStore {
  dispatch(action: Action): unknown;
  getState(): unknown;
}

/** A part of the toolbar or of a menu that others ask to draw itself anew. */
export interface Toolbar {
  updateToolbar(): void;
}

export interface ToolbarStar {
  spin(): void;
}

export interface ToolbarDots {
  update(total: number, current: number): void;
  remove(): void;
}

export interface ScrollShell {
  scrollTo(position: { x: number; y: number; animated: boolean }): void;
}

/**
 * What is there once for the whole process and is published by whoever brings it. Any of it may be
 * missing: before the first screen, after its owner has gone, or while the app runs without a screen.
 */
interface Handles {
  store?: StateStore;
  rnModal?: ModalHost;
  toast?: Toast;
  /** The inner stack: all navigation after the setup. */
  navigation?: NavigationProp<ParamListBase>;
  /** The root stack: setup screens, blocking screens and the main app. */
  rootNavigation?: NavigationProp<ParamListBase>;
  /** The tab view with its rooms. */
  tabs?: NavigationProp<ParamListBase>;
  homeRoom?: ScrollShell;
  /** The route that "home" means for this member. */
  homeRoute?: string;
  /** A link that waits for the main app. */
  deepLink?: RouteObject;
  toolbar?: Toolbar;
  toolbarStar?: ToolbarStar;
  toolbarDots?: ToolbarDots;
  bonusStar?: Toolbar;
  moreNav?: Toolbar;
  pointsMenuOpen?: boolean;
  devMenuOpen?: boolean;
  /** The bonus that runs at the moment. */
  bonus?: Record<string, unknown> | null;
  skipAppSessionHeaderDisplayFor?: number | null;
  app_state?: 'paused' | 'resumed';
  /** Hosts that a developer has switched to. */
  sevrinHost?: string | null;
  orbexaHost?: string | null;
  gatewayHost?: string | null;
  surveyHost?: string | null;
  prereleaseMode?: unknown;
  devTheme?: string | null;
}

export const handles: Handles = {};
