/** The app's typeface. It is part of the phone's app, in a regular and a bold cut. */
export const fontFamily = 'Figtree';
