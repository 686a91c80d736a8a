import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { TowerVictimRecord } from '#modules/league/league/records/wire.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Army } from '../fight/battle/Army.ts';
import { post } from '../mail/mailbox.ts';
import type { FieldArmy } from '../world/armies/FieldArmy.ts';
import type { Place } from '../world/land/Place.ts';
import type { March } from '../world/March.ts';
import { dotOf } from '../world/places.ts';
import { worldOf } from '../world/surroundings.ts';

/** The share of an army's troops that each tower fells on its way. */
const felled = 0.15;

const victims = new WeakMap<Place, Map<number, TowerVictimRecord>>();

/** Whom a tower has struck, and what they have lost to it in all. */
export const victimsOf = (tower: Place): TowerVictimRecord[] => [...(victims.get(tower)?.values() ?? [])];

/**
 * The towers of an alliance strike at whoever marches on it past them, as the map shows with their arrows. Gives what is left of
 * the army, and the towers.
 */
export function passTowers(
  lord: Lord,
  { from, to, marchers }: Pick<March, 'from' | 'to' | 'marchers'>,
  army: Army,
): { left: Army; towers: Place[] } {
  const { tlid, lid } = marchers;
  const isHostile = ({ dot }: Place) =>
    dot.t === ViewDotType.bartizan && dot.cpl === 1 && dot.lid === tlid && dot.lid !== lid;
  const towers = tlid ? [...worldOf(lord).land.places].filter(isHostile) : [];
  const struck = towers.filter((tower) => isCrossed(lord, tower, from, to));
  const left = struck.reduce((rest, tower) => strike(tower, marchers, rest), army);
  return { left, towers: struck };
}

/** The lord's army has come past the towers of those whom it attacks. He reads what that has cost. */
export function comeUnderFire(army: FieldArmy): void {
  const { lord, march } = army;
  const { left, towers } = passTowers(lord, march, army.army);
  const lost = towers.length > 0 ? army.lose(left) : [];
  if (lost.length === 0) return;
  // As on the map: towers of all alliances have the same names.
  const names = towers.map((tower) => {
    const { ln, tid = 0 } = dotOf(lord, tower);
    return `${ln}-${lord.tables.text('league_bartizan', tid, 'name')}`;
  });
  const troops = lost.map((pair) => `${pair.join(':')};`).join('');
  post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: 62, fi: [names.join(', '), troops] }] });
}

/** Whether the straight way from tile to tile leads through what a tower covers. */
function isCrossed({ tables }: Lord, { dot, size }: Place, from: End, to: End): boolean {
  const reach = tables.number('league_bartizan', dot.tid ?? 0, 'cover') + size / 2;
  const steps = Math.max(1, Math.abs(to.x - from.x), Math.abs(to.y - from.y));
  const isNear = (step: number, axis: 'x' | 'y') =>
    Math.abs(from[axis] + ((to[axis] - from[axis]) * step) / steps - dot[axis]) <= reach;
  return Array.from({ length: steps + 1 }, (_, step) => step).some((step) => isNear(step, 'x') && isNear(step, 'y'));
}
type End = March['from'];

function strike(tower: Place, marchers: March['marchers'], army: Army): Army {
  const { id: aid = army.group ?? 0, name, units } = army;
  const { lv = units[0]?.lvl ?? 1, ic = 1, wid = 1, vipLv = 0 } = marchers;
  const known = victims.get(tower) ?? new Map<number, TowerVictimRecord>();
  victims.set(tower, known);
  const harmOf = (trp: number) => Math.floor(trp * felled);
  // Its heroes as they were struck last.
  const is = units.map(({ pos, hid, trp, star = 0, qua: quality = 1 }) => ({
    pos,
    hid,
    star,
    quality,
    harm: harmOf(trp),
  }));
  const htrps = units.map(({ hid, trp }) => ({ k: hid, v: trp }));
  const totalHarm = is.reduce((sum, { harm }) => sum + harm, known.get(aid)?.totalHarm ?? 0);
  known.set(aid, { aid, name, lv, ic, wid, vipLv, totalHarm, is, htrps });
  return { ...army, units: units.map((unit) => ({ ...unit, trp: unit.trp - harmOf(unit.trp) })) };
}
