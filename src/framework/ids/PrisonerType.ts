/** `CAPTIVE` is held by the player, `CAPTURED` is his own hero held by another lord. */
export const PrisonerType = {
  CAPTIVE: 1,
  CAPTURED: 2,
} as const;

export type PrisonerType = (typeof PrisonerType)[keyof typeof PrisonerType];
