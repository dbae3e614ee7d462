import { handles } from './handles';

/** The route that "home" means for this member. */
export const homeRoute = () => handles.homeRoute ?? 'tabs';
