/** Colours as markup writes them. */
const markup = <const Names extends Record<string, number>>(colours: Names) =>
  Object.fromEntries(
    Object.entries(colours).map(([name, colour]) => [name, `0x${colour.toString(16).padStart(6, '0')}`]),
  ) as Readonly<Record<keyof Names, string>>;

export const _cc = {
  white: 0xffffff,
  orange: 0xbb954e,
  pwhite: 0xcccccc,
  green: 0x2ba532,
  red: 0xbf4949,
  gray: 0xaaaaaa,
  dbrown: 0xa06b3c,
  brown: 0xc1a67b,
  lbrown: 0xeead70,
  yellow: 0xe4bd51,
  dgray: 0x9b9494,
  lgray: 0x6c6d6e,
  llgray: 0xe9d9af,
} as const;

export const _ccStr = markup(_cc);

/** Colours of the seven qualities, from the lowest. */
export const _ccq = {
  white: 0xc0c0c0,
  green: 0x2ba532,
  blue: 0x2d80a7,
  purple: 0xca75ed,
  gold: 0xffcf4e,
  orange: 0xd8752c,
  red: 0xbf4949,
} as const;

/** In texts the lowest one is pure white. */
export const _ccqStr = { ...markup(_ccq), white: '0xffffff' } as const;

type QualityName = keyof typeof _ccq;

export const qualities = Object.keys(_ccq) as readonly QualityName[];

/** The last grade of a hero in each quality. */
const lastGrades = [1, 3, 6, 10, 15, 21, 22];

/** Position of a hero's grade among the qualities; the lowest for a grade that does not exist. */
export const qualityOfGrade = (grade: number): number =>
  grade >= 1
    ? Math.max(
        0,
        lastGrades.findIndex((last) => grade <= last),
      )
    : 0;
