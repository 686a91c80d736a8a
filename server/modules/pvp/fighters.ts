import type { Tables } from '../../core/Tables.ts';
import type { Army, ArmyOutcome } from '../fight/battle/Army.ts';
import { rulesOf } from '../hero/Hero.ts';

/** An army as the reports of these modes tell of it. */
export const fightersTold = ({ units }: Army, outcome: ArmyOutcome) =>
  outcome.units.map(({ pos, hid, left, lost, dealt, healed }) => {
    const { lvl = 1, star = 0, qua = 1, merd = 0 } = units.find((unit) => unit.pos === pos) ?? {};
    return { pos, hid, trp: left, lost, kill: dealt, cure: healed, lv: lvl, qu: qua, st: star, mer: merd };
  });

/** Power of an army by the figures of its heroes, on the scale of the lord's own ones, with all soldiers. */
export function powerOfHeroes(tables: Tables, { units }: Army): number {
  const rules = rulesOf(tables);
  const scores = units.map(({ attributes, skills }) => {
    const levels = Object.values(skills).slice(1);
    return rules.score(
      (id) => attributes[id] ?? 0,
      levels.reduce((sum, level) => sum + level, 0),
    );
  });
  return Math.floor(scores.reduce((sum, score) => sum + score, 0));
}
