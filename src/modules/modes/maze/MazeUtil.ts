import { toPair } from '#common/cells/pairs.ts';
import type { Rows } from '#common/cells/tables.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { MazeConfig } from './MazeConfig.ts';
import { mazePoints } from './MazeConst.ts';

/** What levels behind the given one cost together. Levels that do not exist cost nothing. */
const costOfLevels = (rows: Rows<{ readonly mazeexp: number }>, level: number, count: number): number =>
  Array.from({ length: count }, (_, at) => rows[level + at + 1]?.mazeexp ?? 0).reduce((sum, cost) => sum + cost, 0);

export const MazeUtil = {
  getMasterUpNeed: (level: number, count: number): number => costOfLevels(MazeConfig.levelup, level, count),
  getHeroUpNeed: (level: number, count: number): number => costOfLevels(MazeConfig.heroLv, level, count),

  openPointShop(): void {
    const { k: costId, v: price } = toPair(MazeConfig.getInitValue('scorePrice'));
    const oneNum = Number(MazeConfig.getInitValue('scoreNum'));
    App.ViewManager.open(ViewConst.BatchBuy, { id: mazePoints, costId, price, oneNum });
  },

  /** A price that the lord cannot pay leads to the points. */
  checkPoints(held: number, need: number): boolean {
    if (held >= need) return true;
    say(20203);
    MazeUtil.openPointShop();
    return false;
  },

  /** A price in the colour that says whether it can be paid. */
  priceText: (held: number, need: number, amount: string): string => App.tr(held >= need ? 1327 : 3750, amount),
} as const;
