/** Tabs of the tavern. */
export const RecruitType = { token: 1, jade: 2 } as const;
export type RecruitType = (typeof RecruitType)[keyof typeof RecruitType];

/** The kinds of draws that the results screen knows. The hero module sends 1 to 5 and 12. */
export const RecruitTypes = {
  /** Normal, once and ten times. */
  Recruit1: 1,
  Recruit2: 2,
  /** High. */
  Recruit3: 3,
  Recruit4: 4,
  /** The trial ten-draw. */
  Recruit5: 5,
  /** The three limited recruit events, each once and ten times. */
  Recruit6: 6,
  Recruit7: 7,
  Recruit8: 8,
  Recruit9: 9,
  Recruit10: 10,
  Recruit11: 11,
  /** Jade. */
  Recruit12: 12,
  /** Devices, once and ten times. */
  Recruit13: 13,
  Recruit14: 14,
} as const;
export type DrawKind = (typeof RecruitTypes)[keyof typeof RecruitTypes];

/** The jade draw has another number on the wire. */
export const jadeOnWire = 6;

/** `type` in `store_show`; that of devices is `RecruitPoolType.DEVICES`. */
export const RecruitPool = { normal: 1, high: 2, event1: 3, event2: 4, event3: 5, jade: 6 } as const;
