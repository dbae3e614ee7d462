import type { ComponentType } from 'react';

/** How a screen appears. By default it slides in from the right. */
export type Transition = 'none' | 'horizontal' | 'vertical' | 'sheet' | 'fade' | 'scale';

/** A screen that can be opened by its name. */
export interface Route {
  /** Loads the component when it is first rendered: `() => require('./Signup').Signup`. */
  load: () => ComponentType<never>;
  /** Additional props for content items that are rendered with this component. */
  params?: Readonly<Record<string, unknown>>;
  /**
   * The parameters that the screen can't do without, such as records. `goto` requires them, and links, which
   * only contain text, can't open the screen.
   */
  needs?: readonly string[];
  /** Who may open the screen. By default, every member. */
  only?: 'developers' | 'ad testers';
  transition?: Transition;
}

export type Routes = Readonly<Record<string, Route>>;
