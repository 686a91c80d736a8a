/** What the workshop takes apart. */
export const ProResolveCategroy = {
  item: 1,
  equip: 2,
  book: 3,
  artifact: 4,
  armor: 5,
  feather: 6,
  godsuit: 7,
  devices: 8,
} as const;

/**
 * The union of the numbers above, 1 to 8; a new entry widens it by itself.
 */
export type ProResolveCategroy = (typeof ProResolveCategroy)[keyof typeof ProResolveCategroy];
