/** What the `status_cd` of an order says. */
export const orderStatus = {
  cancelled: 6,
  notEditable: 12,
  shipped: 13,
  /** A gift card that the member may take. */
  readyToClaim: 22,
} as const;
