/** What the share dialog posts to a chat. */
export const ShareType = {
  RANK: 1,
  EQUIP: 2,
  REPORTEQUIP: 3,
  HERO: 4,
  ARTIFACT: 5,
  /** Military books. */
  ORDNANCE: 6,
  ARMOR: 7,
  FEATHER: 8,
  TEXT: 9,
  GODSUIT: 10,
  DEVICES: 11,
} as const;

export type ShareType = (typeof ShareType)[keyof typeof ShareType];
