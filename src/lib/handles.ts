import type { NavigationHelpers, ParamListBase } from '@react-navigation/native';
import type { ReactElement, ReactNode } from 'react';
import type { Action } from './actions';

export interface RouteObject {
  name: string;
  params?: Record<string, unknown>;
}

/** Navigates a stack or a tab view from outside, whichever of its screens shows. */
export type Navigator = NavigationHelpers<ParamListBase>;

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

/** What a screen can ask of its toolbar. */
export interface ToolbarHandle {
  updateToolbar(): void;
  /** Leaves out the progress while a screen needs the room. */
  altDisplay(isOn: boolean): void;
  setOnBackButton(onPress?: () => void): void;
  setBackCustomComponent(element?: ReactElement): void;
  showBackButton(isShown: boolean): void;
  _showProgressBar(isShown?: boolean): void;
}

export interface ToolbarStar {
  /** One turn, for points that have come in. */
  spin(): void;
}

/** The steps of what the member is doing, as dots in the toolbar. */
export interface ToolbarDots {
  /** One dot for each entry; without a list the shown ones stay. `current` counts from 1. */
  set(dots?: readonly unknown[] | null, current?: number): void;
  remove(): void;
  count(): number;
}

export interface BonusStar {
  /** Flies a large star across the screen, then calls back. */
  animate(callback?: () => void): void;
}

/** A menu that others ask to draw itself anew. */
export interface Menu {
  update(): void;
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
  navigation?: Navigator;
  /** The root stack: setup screens, blocking screens and the main app. */
  rootNavigation?: Navigator;
  /** The tab view with its rooms. */
  tabs?: Navigator;
  homeRoom?: ScrollShell;
  /** The route that "home" means for this member. */
  homeRoute?: string;
  /** A link that waits for the main app. */
  deepLink?: RouteObject;
  toolbar?: ToolbarHandle;
  toolbarStar?: ToolbarStar;
  toolbarDots?: ToolbarDots;
  bonusStar?: BonusStar;
  moreNav?: Menu;
  /** The bonus that runs at the moment. */
  bonus?: Record<string, unknown> | null;
  skipAppSessionHeaderDisplayFor?: number | null;
  /** The member comes from the test app of the sibling edition. */
  playerTransitionedFromTestApp?: boolean;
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
