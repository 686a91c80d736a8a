import { Resources } from '#resource/tables/src/ids/resources.ts';
import { balances } from '../../core/balances.ts';
import type { Lord } from '../../core/Lord.ts';
import { sumOf } from '../../core/Tables.ts';

/** Seconds; shorter absences are not worth a word. */
const shortest = 600;

/** Tells a lord who comes back what his city has done without him. */
export function reportAbsence(lord: Lord): void {
  // His machine may have slept.
  lord.comeBack();
  const { record, now } = lord;
  const { left } = lord.unheard;
  if (!left || now - left.at < shortest) return;
  const gained = (id: number) => {
    const key = balances[id];
    return key ? Math.max(0, record[key] - left.record[key]) : 0;
  };
  const [res, rob] = [left.earned, left.robbed].map((amounts) => sumOf(amounts).map(([k, v]) => ({ k, v })));
  const body = { t: now - left.at, ae: gained(Resources.stamina), as: gained(Resources.order), res, rob };
  lord.later(0, () => lord.push('AVATAR_OFFDATA_PUSH', body));
}
