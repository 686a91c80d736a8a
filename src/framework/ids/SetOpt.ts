/** What players may switch on and off. */
export const SetOpt = {
  MESSAGE_FREE: 1,
  BGM_MUSIC: 2,
  BTN_EFFECT: 3,
  GOLD_COST: 4,
  GOLD_COIN_COST: 5,
} as const;
