import { handles } from './handles';

/** Returns the route of the member's home screen. */
export const homeRoute = () => handles.homeRoute ?? 'tabs';
