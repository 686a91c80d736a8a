/** Places of the buildings inside the walls. */
export const BuildCell = {
  PALACE: 1,
  TECHNOLOGY: 2,
  CITYWALL: 3,
  INFANTRY: 4,
  SOWAR: 5,
  ARCHER: 6,
  SCHEMER: 7,
  WAREHOUSE: 8,
  HOSPITAL: 9,
  GEM: 14,
  SMELTERY: 15,
  TOWEL: 16,
  PRISON: 17,
  FEATHER: 18,
  DEVICES: 19,
  HEROS: 20,
  TACTICALCENTER: 21,
  ARENA: 22,
  RANK: 23,
  BOOK: 24,
  ARMOR: 25,
  WHARF: 26,
  BUSINESSSHIP: 27,
  BEAST: 28,
  SMITHY: 29,
  ORDNANCE: 30,
} as const;

/** Places above this one are resource plots outside the walls: 1001 to 1019 and 2001 to 2005. */
export const START_SUBURB_CELL = 1000;
