import { HeroKind } from '#framework/ids/HeroKind.ts';

/** The five ways in which marching figures are drawn; the value ends their sheets' names. The other three are mirrored. */
const LineDirection = { L_TO_R: 'zy', LU_TO_RD: 'zsyx', U_TO_D: 'sx', LD_TO_RU: 'zxys', D_TO_U: 'xs' } as const;
type LineDirection = (typeof LineDirection)[keyof typeof LineDirection];

/** How far behind the hero the figure at that place in the column walks. */
export const distanceOf = (place: number): number => (place === 0 ? 0 : 20 + 42 * place);

interface Heading {
  readonly lineDir: LineDirection;
  readonly isMirrored: boolean;
}

const { L_TO_R, LU_TO_RD, U_TO_D, LD_TO_RU, D_TO_U } = LineDirection;
/** Every 45 degrees, clockwise from the right. */
const sectors: readonly [Heading, ...Heading[]] = [
  { lineDir: L_TO_R, isMirrored: false },
  { lineDir: LU_TO_RD, isMirrored: false },
  { lineDir: U_TO_D, isMirrored: false },
  { lineDir: LU_TO_RD, isMirrored: true },
  { lineDir: L_TO_R, isMirrored: true },
  { lineDir: LD_TO_RU, isMirrored: true },
  { lineDir: D_TO_U, isMirrored: true },
  { lineDir: LD_TO_RU, isMirrored: false },
];

/** `degrees` from 0 to 360. */
export const headingOf = (degrees: number): Heading => sectors[Math.round(degrees / 45) % sectors.length] ?? sectors[0];

const sheets: Readonly<Record<HeroKind | 'hero', string>> = {
  hero: 'xjwj_wjla',
  [HeroKind.All]: 'xjtx_bb',
  [HeroKind.Infantry]: 'xjtx_bb',
  [HeroKind.Sowar]: 'xjtx_qxb',
  [HeroKind.Archer]: 'xjtx_gx',
  [HeroKind.Adviser]: 'xjtx_msa',
};

/** The clip of a marching figure. */
export const marchSheet = (figure: HeroKind | 'hero', way: LineDirection, isBlue: boolean): string =>
  `plix_${sheets[figure]}_${way}${isBlue ? '' : '2'}`;
