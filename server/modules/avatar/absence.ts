import { Resources } from '#resource/tables/src/ids/resources.ts';
import { balances } from '../../core/balances.ts';
import type { Lord } from '../../core/Lord.ts';
import { sumOf } from '../../core/Tables.ts';

/** Seconds; shorter absences are not worth a word. */
const shortest = 600;

type Absence = Lord['left'];

/** Two absences as one, if he has not really been there between them. */
export const joined = (first: Absence, second: Absence): Absence =>
  first && second
    ? {
        ...first,
        earned: [...first.earned, ...second.earned],
        robbed: [...first.robbed, ...second.robbed],
      }
    : (first ?? second);

/** Tells a lord who comes back what his city has done without him. */
export function reportAbsence(lord: Lord): void {
  const { left, record, now } = lord;
  lord.left = undefined;
  if (!left || now - left.at < shortest) return;
  const gained = (id: number) => {
    const key = balances[id];
    return key ? Math.max(0, record[key] - left.record[key]) : 0;
  };
  const [res, rob] = [left.earned, left.robbed].map((amounts) => sumOf(amounts).map(([k, v]) => ({ k, v })));
  const body = { t: now - left.at, ae: gained(Resources.stamina), as: gained(Resources.order), res, rob };
  lord.later(0, () => lord.push('AVATAR_OFFDATA_PUSH', body));
}
