import type { Point } from '#framework/kit/MathUtils.ts';
import { FightInfluence } from '../../fight/FightConst.ts';

/** Where the positions lie on the field: the upper left corners of their panels, from position 1 on. */
export interface Places {
  readonly side: FightInfluence;
  readonly panels: readonly (readonly [x: number, y: number])[];
  readonly rowLabels: readonly (readonly [source: string, x: number, y: number])[];
}

// biome-ignore format: one line a row
export const singlePlaces: Places = {
  side: FightInfluence.LD,
  panels: [
    [224, 398], [321, 469], [417, 538],
    [124, 471], [219, 541], [315, 611],
  ],
  rowLabels: [['v1_img_qianpai_png', 510, 607], ['v1_img_houpai_png', 402, 679]],
};

// biome-ignore format: one line a row
export const ownPlaces: Places = {
  side: FightInfluence.LD,
  panels: [
    [101, 469], [198, 539], [292, 609],
    [3, 541], [99, 612], [194, 681],
  ],
  rowLabels: [['v1_img_qianpai_png', 392, 681], ['v1_img_houpai_png', 284, 753]],
};

// biome-ignore format: one line a row
export const enemyPlaces: Places = {
  side: FightInfluence.RU,
  panels: [
    [218, 381], [312, 453], [409, 523],
    [311, 314], [407, 385], [502, 454],
  ],
  rowLabels: [['v1_img_qianpai1_png', 523, 579], ['v1_img_houpai1_png', 587, 521]],
};

/** From a panel's corner to the feet of its figure. */
export const feet = [52, 38.5] as const;

/** A point of a position's panel, from its corner. */
export function pointAt({ panels }: Places, position: number, [across, down]: readonly number[] = feet): Point {
  const [x, y] = panels[position - 1];
  return { x: x + across, y: y + down };
}
