/** The app's font. The native build contains its files. */
export const fontFamily = 'Figtree';
