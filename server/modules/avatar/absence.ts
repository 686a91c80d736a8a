import { Resources } from '#resource/tables/src/ids/resources.ts';
import { balances } from '../../core/balances.ts';
import type { Lord } from '../../core/Lord.ts';

const { silver, wood, stone, iron, grain } = Resources;
/** Seconds; shorter absences are not worth a word. */
const shortest = 600;

/** Tells a lord who comes back what his city has done without him. */
export function reportAbsence(lord: Lord): void {
  const { left, record, now } = lord;
  lord.left = undefined;
  if (!left || now - left.at < shortest) return;
  const gained = (id: number) => {
    const key = balances[id];
    return key ? Math.max(0, record[key] - left.record[key]) : 0;
  };
  const rob = (left.robbed ?? []).map(([k, v]) => ({ k, v }));
  const taken = new Map(left.robbed);
  const res = [silver, wood, stone, iron, grain]
    .map((k) => ({ k, v: gained(k) + (taken.get(k) ?? 0) }))
    .filter(({ v }) => v > 0);
  const body = { t: now - left.at, ae: gained(Resources.stamina), as: gained(Resources.order), res, rob };
  lord.later(0, () => lord.push('AVATAR_OFFDATA_PUSH', body));
}
