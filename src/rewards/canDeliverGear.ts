/**
 * Gear can't be delivered until the move to a new provider is done. Until then, members who save for some
 * are asked to choose again, and new members are offered none.
 */
export const canDeliverGear = () => false;
