/** Makes a box look sunk into its ground. What lies in the box has to leave its edges free. */
export const insetShadow = { boxShadow: 'inset 0 1px 3px rgba(0, 0, 0, 0.35)' };
