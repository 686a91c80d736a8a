/*
 * Turns wars and rallies into the records and map lines that are sent to a player. The war list
 * joins three sources: wars kept with the visitors, the lord's own attacking armies, and the wars
 * stored in his halls that still concern his alliance. Records are built from the live state on
 * each call and kept nowhere here, so a change reaches a player only when somebody asks for the
 * list or calls one of the tell functions afterwards. Those push only while the player has the
 * view in question open.
 */
import type { LineRecord, WarArmyRecord, WarRecord } from '#modules/world/world/records/wire.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { isOutward, TaskState } from '#modules/world/world/WorldEnums.ts';
import type { Lord } from '../../../core/Lord.ts';
import { secondsUntil } from '../../world/Agenda.ts';
import type { FieldArmy } from '../../world/armies/FieldArmy.ts';
import { powerOfOwn } from '../../world/armies/troops.ts';
import type { Place } from '../../world/land/Place.ts';
import { armyRecord } from '../../world/neighbours.ts';
import { dotOf } from '../../world/places.ts';
import { tablesOfDots } from '../../world/reports.ts';
import { worldOf } from '../../world/surroundings.ts';
import { visitorsOf } from '../../world/visitors.ts';
import { leagueOf } from '../membership.ts';
import { garrisonAt, guardsAt, halls, isOfAllies, room, type War } from './War.ts';

/** What the war camp lists. */
export const warsOf = (lord: Lord): WarRecord[] =>
  leagueOf(lord)
    ? [
        ...(visitorsOf(lord).wars ?? []),
        ...[...worldOf(lord).armies.values()].flatMap((army) => ownWar(army) ?? []),
        ...[...lord.of(halls).wars.values()].filter((war) => isOurs(lord, war)).map((war) => recordOfWar(lord, war)),
      ]
    : [];

/** Who has left the alliance since it began fights on alone. */
const isOurs = (lord: Lord, war: War): boolean =>
  isOfAllies(lord, war) || war.target.dot.lid === worldOf(lord).alliance?.id;

/**
 * Attacker fields for the lord's own wars; recordOfWar fills the same ones from `war.attacker`, so
 * a field added here is needed there too. Without an alliance `sl` and `sC` are left out rather
 * than sent empty.
 */
const ofLord = (lord: Lord) => {
  const { id, n, lv, icon, wig } = lord.record;
  const { home, alliance } = worldOf(lord);
  return {
    sid: id,
    sn: n,
    slv: lv,
    sa: icon,
    sat: wig,
    sx: home.x,
    sy: home.y,
    ...(alliance && { sl: alliance.id, sC: alliance.name }),
  };
};

/**
 * State and countdown both follow the `state` argument and not the record, so a caller that
 * overrides it changes both. A garrison is sent without a state, and `cd` goes along only with an
 * outward one.
 */
const entryOf = ({ record, army }: FieldArmy, lord: Lord, state = record.s): WarArmyRecord => ({
  aid: lord.record.id,
  name: lord.record.n,
  lv: lord.record.lv,
  ic: lord.record.icon,
  wid: lord.record.wig,
  taskId: record.u,
  tsc: powerOfOwn(lord, army),
  ...(state !== TaskState.garrison && { state }),
  ...(isOutward(state) && { cd: record.cd ?? 0 }),
});

/** The war of an army that attacks, alone or as the leader of a rally. */
function ownWar(army: FieldArmy): WarRecord | undefined {
  const { lord, order, target, march, record } = army;
  const isRally = order.warType === CityWarType.Combin;
  // Returning armies, orders without a war type and armies that merely joined a rally yield
  // nothing, and warsOf drops them through `?? []`. A rally is thus listed once, under its leader,
  // with the others as its allies.
  if (!order.warType || order.acker !== 1 || !(isOutward(army.state) || army.state === TaskState.waitbattle))
    return undefined;
  const dot = dotOf(lord, target);
  const { x: tx, y: ty, qq: did = 0, ln = '', plv = 1, tid = 0 } = dot;
  // While the rally waits, `ws` is 1 and `et` runs down. With `tcd` 300 and `cd` 270, 30 seconds
  // have passed and 30 of sight remain; at `cd` 200 the result would be negative and is held at 0.
  const isWaiting = army.state === TaskState.waitbattle;
  const { cd = 0, tcd = 0, tn: dn = '', lv: dlv = 0 } = record;
  return {
    wid: march.id,
    mid: march.id,
    t: order.warType,
    tt: order.type,
    ws: Number(isWaiting),
    cd,
    tcd,
    ...ofLord(lord),
    did,
    dn,
    dlv,
    dC: ln,
    tx,
    ty,
    plv,
    tid,
    dot,
    ...(target.neighbour && { da: target.neighbour.head, dat: 1 }),
    swms: [
      entryOf(army, lord, isRally ? TaskState.waitbattle : army.state),
      ...army.allies.map((ally) => armyRecord(ally.army)),
    ],
    dwms: defendersAt(lord, target),
    sgn: isRally ? room : 1,
    dgn: room,
    et: isWaiting ? sightLeft(cd, tcd) : 0,
  };
}

/**
 * Dots of a type without a table, or without a `tid`, fall back to an empty name and row 0. There
 * may be no row, so callers have to allow for undefined.
 */
const rowOf = (lord: Lord, { dot }: Place) => lord.tables.row(tablesOfDots[dot.t] ?? '', dot.tid ?? 0);

/** Who waits at the target: a lord, or monsters. */
function defendersAt(lord: Lord, target: Place): WarArmyRecord[] {
  if (target.neighbour) return garrisonAt(lord, target).map(armyRecord);
  const row = rowOf(lord, target);
  // A target without a monster group has nobody waiting, so the list stays empty. Otherwise one
  // entry stands for the whole group, with `aid` and `taskId` 0 because no lord and no march
  // belong to it.
  if (!row?.group) return [];
  return [{ aid: 0, name: row.name, lv: Number(row.level), taskId: 0, npcId: Number(row.group) }];
}

/** Seconds for which attackers see the defenders. */
const sight = 60;
/** What is left of it for a rally that gathers. */
const sightLeft = (left: number, length: number): number => Math.max(0, Math.ceil(sight - (length - left)));

/**
 * Describes a stored war as this lord sees it. Without a march it still gathers: `mid` is 0, `ws`
 * is 1 and the countdown runs to `ends`. Once there is a march, its own times replace the
 * countdown and `et` becomes 0. The lord's own army in the war comes after the other attackers.
 */
export function recordOfWar(lord: Lord, war: War): WarRecord {
  const { id, t, tt, attacker, target, attackers, defenders, own, march, ends, length } = war;
  const dot = dotOf(lord, target);
  const { x: tx, y: ty, tid = 0, plv = 1, ln = '' } = dot;
  // Decides who defends. A neighbour gives his name, level and the garrisons of all the places in
  // `defenders`; without one, name and level come from the table row and `did` is 0. The lord's
  // own guards at the target are added in both cases.
  const foe = target.neighbour;
  const row = rowOf(lord, target);
  return {
    wid: id,
    mid: march?.id ?? 0,
    t,
    tt,
    ws: march ? 0 : 1,
    ...(march?.times ?? { cd: secondsUntil(ends), tcd: length }),
    sid: attacker.lord.id,
    sn: attacker.lord.name,
    slv: attacker.lord.level,
    sa: attacker.lord.head,
    sat: 1,
    sx: attacker.place.dot.x,
    sy: attacker.place.dot.y,
    ...(attacker.lord.alliance && { sl: attacker.lord.alliance.id, sC: attacker.lord.alliance.name }),
    ...(foe
      ? { did: foe.id, dn: foe.name, dlv: foe.level, da: foe.head, dat: 1, dC: ln }
      : { did: 0, dn: row?.name ?? '', dlv: Number(row?.level ?? 0) }),
    tx,
    ty,
    tid,
    plv,
    dot,
    sgn: t === CityWarType.Combin ? room : 1,
    dgn: room,
    swms: [...attackers.map(({ army }) => armyRecord(army)), ...(own ? [entryOf(own, lord)] : [])],
    dwms: [
      ...(foe ? defenders.flatMap((place) => garrisonAt(lord, place)).map(armyRecord) : defendersAt(lord, target)),
      ...guardsAt(lord, target).map((army) => entryOf(army, lord)),
    ],
    et: march ? 0 : sightLeft(ends - worldOf(lord).agenda.now, length),
  };
}

/**
 * Here `st` and `et` are the dot types of the two ends, whereas `et` in a war record counts
 * seconds. `tlid` is left out when the target has no `lid`.
 */
export const lineOf = ({ id, attacker: { lord: leader, place }, target: { dot } }: War): LineRecord => ({
  id,
  i: leader.id,
  sx: place.dot.x,
  sy: place.dot.y,
  st: place.dot.t,
  ex: dot.x,
  ey: dot.y,
  et: dot.t,
  ...(dot.lid && { tlid: dot.lid }),
});

export function tellLine(lord: Lord, war: War, rmad: 0 | 1): void {
  // A lord who is not watching misses this push; WORLD_LOADRED_REQ gives him the standing lines in
  // the same form.
  if (worldOf(lord).isWatching) lord.push('WORLD_RED_PUSH', { ...lineOf(war), rmad });
}

/** Whoever looks at the wars sees what has changed. */
export function tellWars(lord: Lord): void {
  // Sends the whole list and not the difference, so an ended war vanishes by its absence, and a
  // lord without an alliance gets an empty list.
  if (lord.of(halls).isOpen) lord.push('LEAGUE_WAR_UPDATE_PUSH', { wars: warsOf(lord) });
}
