/** Phones have their own alerts, so there is nothing to render. */
export const AlertLayer = () => null;
