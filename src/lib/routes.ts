import type { ComponentType } from 'react';

/** How a screen comes in. Without one it slides in from the right. */
export type Transition = 'none' | 'horizontal' | 'vertical' | 'sheet' | 'fade' | 'scale';

/** A screen that is opened by its name. */
export interface Route {
  /** Loads the component when it is first drawn: `() => require('./Signup').Signup`. */
  load: () => ComponentType<never>;
  /** What a content item that is drawn by this name gets besides its content. */
  params?: Readonly<Record<string, unknown>>;
  /**
   * Records and lists without which there is nothing to show: who opens the screen must hand them
   * over. A link, all text, does not open it.
   */
  needs?: readonly string[];
  /** Who may open it; without this, every member. */
  only?: 'developers' | 'ad testers';
  transition?: Transition;
}

export type Routes = Readonly<Record<string, Route>>;
