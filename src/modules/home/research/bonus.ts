import { getAttrValStr } from '#common/text/attributes.ts';
import { App } from '#framework/App.ts';
import { BuffConfig } from '#modules/avatar/buff/BuffConfig.ts';
import type { CollegeRow } from './ScienceConfig.ts';
import { TnolyUtils } from './TnolyUtils.ts';

/** What a level adds to, and how much; for a level that is not reached yet 0 in the same unit. A saving lowers a price. */
export function bonusOf({ buffid, desc }: CollegeRow, isReached = true): readonly [desc: string, value: string] {
  const value = isReached ? Math.abs(BuffConfig.getBuffEffectValue(buffid)) : 0;
  return [desc, getAttrValStr(value, BuffConfig.getBuffValTypeById(buffid))];
}

/** What a study gives at its level, and at the next one if there is one. */
export function bonusTexts(science: number, level: number): { now: string; next: string } {
  const [reached, next] = [level, level + 1].map((each) => TnolyUtils.getTnolyCollege(science, each));
  const row = reached ?? next;
  return {
    now: row ? App.tr(11059, ...bonusOf(row, row === reached)) : '',
    next: next ? App.tr(11060, ...bonusOf(next)) : App.tr(11071, App.tr(11049)),
  };
}
