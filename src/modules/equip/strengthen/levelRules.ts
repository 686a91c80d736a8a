import { stepsTo } from '#common/records/stepsTo.ts';
import { product, sum } from '#common/text/decimals.ts';

/** The levels of a piece that is fed with experience. */
export interface Ladder {
  /** Experience from the level below to this one. */
  need(level: number): number;
  /** The highest level that it can reach now. */
  readonly cap: number;
}

export interface LevelPreview {
  readonly lv: number;
  /** Towards the next level; at the cap a full bar. */
  readonly exp: number;
  /** What is added, and what the piece had. */
  readonly addExp: number;
  readonly isFullLv: boolean;
}

/** The level for which the experience pays, and what is left of it. */
export function climb(level: number, exp: number, { need, cap }: Ladder): { lv: number; exp: number } {
  let [lv, left] = [level, exp];
  while (left > 0 && lv < cap && need(lv + 1) <= left) {
    lv += 1;
    left = sum(left, -need(lv));
  }
  return { lv, exp: left };
}

export function previewLevel(added: number, level: number, exp: number, ladder: Ladder): LevelPreview {
  const addExp = added + exp;
  const reached = climb(level, addExp, ladder);
  const isFullLv = reached.lv >= ladder.cap;
  return {
    lv: reached.lv,
    exp: isFullLv && reached.lv > level ? ladder.need(reached.lv) : reached.exp,
    addExp,
    isFullLv,
  };
}

/** All experience that a piece has been fed with. */
export const gatheredExp = (level: number, exp: number, need: Ladder['need']): number =>
  sum(exp, ...stepsTo(level).map(need));

/** What a piece gives to another one: its base value, and a share of what it has gathered. */
export const feedValue = (base: number, gathered: number, share: number): number =>
  Math.floor(sum(base, product(gathered, share)));
