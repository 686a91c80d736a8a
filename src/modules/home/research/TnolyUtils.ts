import { App } from '#framework/App.ts';
import type { Cost } from '#modules/build/build/tables/prices.ts';
import { getTnolyLvUpConditions } from './conditions.ts';
import { type CollegeRow, ScienceConfig } from './ScienceConfig.ts';
import { TnolyKind } from './TnolyKind.ts';

const { CITY, RES, ARMY, ASSIST } = TnolyKind;

const kinds: Readonly<Record<TnolyKind, readonly [name: number, picture: string]>> = {
  [CITY]: [11041, 'v1_img_chengchi_png'],
  [RES]: [11042, 'v1_img_ziyuan_png'],
  [ARMY]: [11043, 'v1_img_junshi_png'],
  [ASSIST]: [11044, 'v1_img_fuzhu_png'],
};

/** What screens ask about studies. */
export const TnolyUtils = {
  getTnolyLvUpConditions,

  /** "Economy"; with any second argument "Economy Studies". */
  getTnolyClassifyStr: (kind: TnolyKind, ...long: readonly unknown[]): string =>
    App.tr(kinds[kind][0]) + (long.length > 0 ? App.tr(11045) : ''),
  getTnolyClassifyImg: (kind: TnolyKind): string => kinds[kind][1],

  /** What it costs not to wait so many seconds. 0 or less is free. */
  getCostGold(seconds: number): Cost {
    const { id, c: price } = ScienceConfig.getTnolySpeedCost();
    return { id, c: Math.ceil((price * seconds) / 60) };
  },

  getTnolyCollege: (science: number, level: number): CollegeRow | undefined =>
    ScienceConfig.getTnolyLvData(science).find(({ sciencelv }) => sciencelv === level),
};
