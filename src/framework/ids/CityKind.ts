/** Ranks of realm cities. `player` and `alliance` only choose the colour of names on the map of the whole world. */
export const CityKind = {
  di: 1,
  ming: 2,
  jun: 3,
  xian: 4,
  player: 5,
  alliance: 6,
} as const;

export type CityKind = (typeof CityKind)[keyof typeof CityKind];
