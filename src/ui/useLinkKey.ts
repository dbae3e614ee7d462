/** Phones don't need it, because links are pressed by touch. */
export const useLinkKey = () => {};
