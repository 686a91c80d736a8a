/** Pools of draws that the client names. */
export const RecruitPoolType = {
  DEVICES: 7,
} as const;
