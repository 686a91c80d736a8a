/** Main tabs of a screen, or the tabs within one of its pages. */
export const TabType = { FIRSTTAB: 1, SECTAB: 2 } as const;
export type TabType = (typeof TabType)[keyof typeof TabType];

/** Where a tab bar stands. */
export const DlgType = { FULLSCREEN: 1, COMMON: 2 } as const;
export type DlgType = (typeof DlgType)[keyof typeof DlgType];
