/** Whether an attribute value is a plain number or a share of 1, shown as a percentage. */
export const AttrType = {
  VAL: 1,
  PERCENT: 2,
} as const;

export type AttrType = (typeof AttrType)[keyof typeof AttrType];
