/** What opens a system: its level or id stands beside the kind. */
export const SysOpenKind = {
  ROLE: 1,
  PALACE: 2,
  MISSION: 3,
  CHAPTER: 4,
  POST: 5,
  CHAPTERTASK: 6,
} as const;

export type SysOpenKind = (typeof SysOpenKind)[keyof typeof SysOpenKind];
