/** Values of `status_cd` in an order. */
export const orderStatus = {
  cancelled: 6,
  notEditable: 12,
  shipped: 13,
  /** The gift card can be claimed. */
  readyToClaim: 22,
} as const;
