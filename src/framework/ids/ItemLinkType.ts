/** Where an item can be got. `PIECE` stands in no table: the client adds it for exchanged shards. */
export const ItemLinkType = {
  CHAPTER: 1,
  VIEW: 2,
  USEITEM: 3,
  WHARF: 4,
  PIECE: 5,
} as const;

export type ItemLinkType = (typeof ItemLinkType)[keyof typeof ItemLinkType];
