/** How often is played at once. */
export const DrawType = { one: 1, ten: 10 } as const;
export type DrawType = (typeof DrawType)[keyof typeof DrawType];

/** The events with reels: that for coins, and those whose plays come from topping up and from spending. */
export const SlotKind = { paid: 1, topUp: 2, spending: 3 } as const;
export type SlotKind = (typeof SlotKind)[keyof typeof SlotKind];
