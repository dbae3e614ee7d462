/** Makes a box look sunken. Its children must not cover its edges. */
export const insetShadow = { boxShadow: 'inset 0 1px 3px rgba(0, 0, 0, 0.35)' };
