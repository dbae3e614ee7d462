/** Phones draw their alerts themselves. */
export const AlertLayer = () => null;
