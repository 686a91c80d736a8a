import { toPairList } from '#common/cells/pairs.ts';
import { ProductionConfig } from '../ProductionConfig.ts';

/** By what the things to be taken apart can be filtered. */
export const ProScreenType = { color: 1, suit: 2, LV: 3, star: 4, kind: 5 } as const;
export type ProScreenType = (typeof ProScreenType)[keyof typeof ProScreenType];

/** The buttons: those of a type begin at a thousand times its number. */
export const ProScreenBtnType = {
  colour_white: 1001,
  colour_green: 1002,
  colour_blue: 1003,
  colour_purple: 1004,
  colour_gold: 1005,
  colour_orange: 1006,
  colour_red: 1007,
  suit_gj: 2001,
  suit_fy: 2002,
  suit_bj: 2003,
  suit_pj: 2004,
  suit_bs: 2005,
  suit_sd: 2006,
  suit_bl: 2007,
  suit_rx: 2008,
  suit_dk: 2009,
  lv_0_3: 3001,
  lv_4_6: 3002,
  lv_7_9: 3003,
  lv_10_15: 3004,
  star_1: 4001,
  star_2: 4002,
  star_3: 4003,
  kind_wn: 5001,
  kind_bb: 5002,
  kind_qb: 5003,
  kind_gb: 5004,
  kind_cs: 5005,
} as const;

/** Text ids of the buttons of each type, in their order. */
const labels: Readonly<Record<ProScreenType, readonly number[]>> = {
  [ProScreenType.color]: [20514, 20515, 20516, 20517, 20518, 20519, 20520],
  [ProScreenType.suit]: [20521, 20522, 20523, 20524, 20525, 20526, 20527, 20528, 20529],
  [ProScreenType.LV]: [20530, 20531, 20532, 20533],
  [ProScreenType.star]: [20538, 20539, 20540],
  [ProScreenType.kind]: [20545, 20541, 20542, 20543, 20544],
};
export const typeOfButton = (button: number): ProScreenType => Math.floor(button / 1000) as ProScreenType;
export const labelOfButton = (button: number): number => labels[typeOfButton(button)][(button % 1000) - 1] ?? 0;

/** What the number of a button is more than the value that it stands for. */
const offsets: Readonly<Record<ProScreenType, number>> = {
  [ProScreenType.color]: 1000,
  [ProScreenType.suit]: 1500,
  [ProScreenType.LV]: 3001,
  [ProScreenType.star]: 4000,
  [ProScreenType.kind]: 5001,
};

export function matches(button: number, value: number): boolean {
  const type = typeOfButton(button);
  if (type !== ProScreenType.LV) return button - offsets[type] === value;
  const band = toPairList(ProductionConfig.getInitValue('levels'))[button - offsets[type]];
  return band !== undefined && band.k <= value && value <= band.v;
}
