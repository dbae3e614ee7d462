import { handles } from './handles';

/** Returns the route of the member's home screen, as `Member.setHomeRoute` has last set it. */
export const homeRoute = () => handles.homeRoute ?? 'tabs';
