/** Things of the Mooncake Festival, what mooncakes are made of first, and of the Placard Festival. */
export const Festival = {
  flour: 37_601,
  lotus: 37_602,
  honey: 37_603,
  egg: 37_604,

  riceCake: 37_611,
  jadeCake: 37_612,
  peachCake: 37_613,
  goldenCake: 37_614,

  spring: 37_621,
  luck: 37_622,
  joy: 37_623,
  longLife: 37_624,
} as const;
