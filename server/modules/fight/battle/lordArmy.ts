import { AttrIds } from '#framework/ids/AttrIds.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { pairs } from '../../../core/Tables.ts';
import { heroOf, sheetOf } from '../../hero/heroes.ts';
import { attributesAt } from '../../hero/sheet.ts';
import type { Army, Combatant } from './Army.ts';
import { readLineUp } from './lineUps.ts';

/**
 * A lord's heroes as `position:hero;…`. With `htrp` (`hero:troops;…`) each leads what it names, at most what he can; without
 * it all that he can, as in the campaign. Refuses heroes who are not his or stand twice. It takes no troops from the lord.
 */
export function lordArmy(lord: Lord, hids: string, htrp?: string): Army {
  const lineUp = readLineUp(hids);
  const given = htrp === undefined ? undefined : new Map(pairs(htrp));
  if (new Set(lineUp.values()).size < lineUp.size) refuse(Reason.unknown);
  const units = [...lineUp].map(([pos, hid]): Combatant => {
    const hero = heroOf(lord, hid);
    const sheet = sheetOf(lord, hero);
    const { lifts, skills, charms, wings } = sheet;
    const total = attributesAt(lord, sheet, pos);
    const most = total.get(AttrIds.TROOPS) ?? 0;
    return {
      pos,
      hid,
      trp: Math.floor(given ? Math.max(0, Math.min(most, given.get(hid) || 0)) : most),
      lvl: hero.level,
      star: hero.star,
      qua: hero.quality,
      merd: hero.meridiansNum,
      attributes: Object.fromEntries(total),
      lifts: Object.fromEntries(lifts),
      charms,
      ...(wings && { addon: { fea: wings } }),
      skills: Object.fromEntries(skills.map(({ id, level }) => [id, level])),
    };
  });
  const { id, lv, n, icon } = lord.record;
  return { id, level: lv, name: n, head: icon, units };
}
