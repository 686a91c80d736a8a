import { FightAct } from './FightConst.ts';
import type { BattleReport, ReportAct, ReportUnit } from './messages.ts';

// Reports written by hand, for the gallery and for tests.

export const troops = 2400;
export const army = (ids: readonly number[], more: Partial<ReportUnit> = {}): ReportUnit[] =>
  ids.flatMap((hid, at) => (hid ? { pos: at + 1, hid, trp: troops, lvl: 32, ...more } : []));

export const Heroes = { guanYu: 20_005, zhangFei: 20_006, zhaoYun: 20_007, huangZhong: 20_042, caiYan: 20_029 };

export const sampleReport = (more: BattleReport = {}): BattleReport => ({
  on: 'Wenzhao',
  oh: 'hero/liuBei',
  ol: 32,
  dn: 'Black Tiger',
  dh: 'hero/luBu',
  dl: 30,
  ous: army([Heroes.zhangFei, Heroes.guanYu, Heroes.zhaoYun, Heroes.huangZhong, 20_021, Heroes.caiYan]),
  dus: army([1151, 1025, 1152, 1153, 1154, 1153], { npc: 1 }),
  ...more,
});

/** A hero's plain attack is his skill 1, his anger skill 2. Its first part has ten times the number within the heroes' range. */
export function skillAct(t: number, p: number, hero: number, skill: 1 | 2, targets: number[]): ReportAct {
  const s = 80_000 + (hero - 20_000) * 10 + skill;
  return {
    t,
    a: FightAct.SKILL,
    p,
    s,
    st: { [80_000 + (s - 80_000) * 10]: targets },
    y: skill === 1 ? 360 : 640,
    n: 0,
  };
}

/** Rows of `skill_subskill`. */
export const Effects = { blow: 80_110, silence: 82_331 };

export const effectAct = (t: number, p: number, more: Partial<ReportAct>): ReportAct => ({
  t,
  a: FightAct.EFFECT,
  p,
  e: Effects.blow,
  es: 1,
  ...more,
});
