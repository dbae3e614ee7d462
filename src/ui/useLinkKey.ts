/** Phones press links by touch. */
export const useLinkKey = () => {};
