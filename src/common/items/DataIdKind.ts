/** What an id of the item space stands for. */
export const DataIdKind = {
  INVALID: 0,
  RES: 1,
  HERO: 2,
  ITEM: 3,
  EQUIP: 4,
  BUFF: 5,
  BOOK: 6,
  ARTIFACT: 7,
  ARMOR: 8,
  FEATHER: 9,
  GODSUIT: 10,
  DEVICES: 11,
} as const;

export type DataIdKind = (typeof DataIdKind)[keyof typeof DataIdKind];

/** The first id of each kind, and the first one behind its last. */
const ranges = [
  [DataIdKind.RES, 1, 100],
  [DataIdKind.HERO, 20001, 29999],
  [DataIdKind.ITEM, 30001, 39999],
  [DataIdKind.EQUIP, 40001, 49999],
  [DataIdKind.BUFF, 50001, 59999],
  [DataIdKind.BOOK, 60001, 69999],
  [DataIdKind.ARTIFACT, 70001, 79999],
  [DataIdKind.ARMOR, 80011, 80999],
  [DataIdKind.FEATHER, 81001, 82999],
  [DataIdKind.GODSUIT, 90001, 99999],
  [DataIdKind.DEVICES, 110001, 110999],
] as const;

/** An id may also be its decimal text. */
export function getDataIdKind(id: number | string | undefined): DataIdKind {
  const number = Number(id);
  return ranges.find(([, first, end]) => number >= first && number < end)?.[0] ?? DataIdKind.INVALID;
}
