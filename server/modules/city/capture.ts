import { CaptiveStatus } from '#modules/city/prison/PrisonConst.ts';
import { oneOf } from '../../core/drops.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Army } from '../fight/battle/Army.ts';
import type { Neighbour } from '../world/land/Place.ts';
import { cells, escort, prison } from './prison.ts';

/**
 * The lord has beaten another one's city: by the chance of his Prison, and if a cell is free, he takes one of the heroes who have
 * defended it. Gives that hero's id.
 */
export function takeCaptive(lord: Lord, owner: Neighbour, { units }: Army): number | undefined {
  const { captives } = lord.of(prison);
  if (captives.length >= cells(lord, 'captive') || lord.realm.chance() >= cells(lord, 'capparm')) return undefined;
  const hero = oneOf(
    units.filter(({ npc, trp }) => !npc && trp > 0),
    lord.realm.chance,
  );
  if (!hero) return undefined;
  const { hid, lvl = owner.level, qua = 1 } = hero;
  const captive = {
    id: Math.max(0, ...captives.map(({ id }) => id)) + 1,
    hid,
    lv: lvl,
    qt: qua,
    st: CaptiveStatus.ESCORT,
    sr: (24 + 7 * lord.tables.number('hero_info', hid, 'star')) / 20,
    cr: 0,
    ava: { k: owner.id, v: owner.name },
    ...(owner.alliance && { lg: { v: owner.alliance.name } }),
  };
  captives.push(captive);
  escort(lord, captive);
  lord.push('JAIL_UPDATE_PUSH', { cv: [captive] });
  return hid;
}
