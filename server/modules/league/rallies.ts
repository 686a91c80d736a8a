import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { LineRecord, WarArmyRecord, WarRecord } from '#modules/world/world/records/wire.ts';
import { marchFood } from '#modules/world/world/rules/marches.ts';
import { CityWarType, type MarchOrder } from '#modules/world/world/WorldConst.ts';
import { isOutward, TaskState } from '#modules/world/world/WorldEnums.ts';
import { armyPower } from '#resource/tables/src/economy.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { bonus } from '../avatar/buff.ts';
import { News, newsForMember } from '../chat/news.ts';
import type { Army } from '../fight/battle/Army.ts';
import { heroOf, recordOf } from '../hero/heroes.ts';
import { secondsUntil } from '../world/Agenda.ts';
import { type Errand, feeOf } from '../world/armies/Errand.ts';
import { FieldArmy } from '../world/armies/FieldArmy.ts';
import { standGuard } from '../world/armies/guard.ts';
import { after, troopsIn } from '../world/armies/troops.ts';
import { distance, type Neighbour, type Place } from '../world/land/Place.ts';
import { March, wayTime, worldSetting } from '../world/March.ts';
import { armyOf, isNeighbourCity, marchersOf } from '../world/neighbours.ts';
import { addPlace, cityAt, cityOf, dotOf } from '../world/places.ts';
import { tablesOfDots } from '../world/reports.ts';
import { worldOf } from '../world/surroundings.ts';
import { visitorsOf } from '../world/visitors.ts';
import { asNeighbour } from './helpers.ts';
import { leagueOf } from './membership.ts';
import { passTowers } from './towers.ts';

/** A made-up lord with the place from which he fights. */
interface Party {
  readonly lord: Neighbour;
  readonly place: Place;
}

/** A war in which the lord has no part at first: an attack, or a rally that others can join. */
interface War {
  readonly id: number;
  readonly t: CityWarType;
  readonly tt: WorldTaskType;
  readonly attacker: Party;
  readonly target: Place;
  readonly attackers: Neighbour[];
  readonly defenders: Neighbour[];
  /** The lord's army, if he has joined, and what it does at the target. */
  own?: FieldArmy | undefined;
  errand?: Errand;
  /** When the present phase ends, in seconds of the agenda. */
  ends: number;
  length: number;
  /** Present once it has set out. */
  march?: March;
}

interface Hall {
  readonly wars: Map<number, War>;
  isOpen: boolean;
  isBusy: boolean;
}

/** Armies that each side of a rally may have, and seconds for which attackers see the defenders. */
const [room, sight] = [6, 60];
/**
 * Seconds for which a rally gathers or a single army marches, long enough for allies to come; that the armies of a rally march;
 * and between two that join it.
 */
const [notice, way, joinsAfter] = [150, 40, 25];
/** When each war of a round begins, in seconds, and when the next round does. */
const [ourRally, theirAttack, theirRally, ourAttack, round] = [15, 30, 50, 70, 300];

/** The wars of the lord's alliance: his own ones, those against him, and some of others that come and go by themselves. */
export const rallies: GameModule<Hall> = {
  state: () => ({ wars: new Map(), isOpen: false, isBusy: false }),

  /** They go on without him, and his next alliance has its own. */
  leavesAlliance: (lord) => lord.of(rallies).wars.clear(),

  requests: {
    LEAGUE_LOAD_WARS_REQ(lord) {
      keepBusy(lord);
      return { wars: warsOf(lord) };
    },
    LEAGUE_WAR_WIN_REQ(lord, { st }) {
      lord.of(rallies).isOpen = st === 1;
    },

    /** Rallies that gather draw standing lines to their targets. */
    WORLD_LOADRED_REQ: (lord) => ({ rls: gatheringOf(lord).map(lineOf) }),

    /** The leader of a rally sends an army home that has joined it. */
    WORLD_MOREREPATRIATE_REQ(lord, { warId, rid }) {
      const army = ownRallies(lord).find(({ march }) => march.id === warId) ?? refuse(Reason.unknown);
      const at = army.allies.findIndex(({ id }) => id === rid);
      if (at < 0) refuse(Reason.armyHome);
      army.allies.splice(at, 1);
      const { marchers } = army.march;
      for (const list of [marchers.u, marchers.hids, marchers.ics]) list?.splice(at + 1, 1);
    },

    WORLD_LOADARMY_REQ(lord, { warId: task }) {
      const own = worldOf(lord).armies.get(task);
      if (own) {
        const heros = own.army.units.map(({ pos, hid }) => ({ k: pos, v: recordOf(lord, heroOf(lord, hid)) }));
        return { heros, ttrp: own.record.ttrp ?? [], tn: lord.record.n };
      }
      const allies = ownRallies(lord).flatMap((army) => army.allies);
      const others = [...lord.of(rallies).wars.values()].flatMap(({ attackers, defenders }) => [
        ...attackers,
        ...defenders,
      ]);
      const found = others.find(({ id }) => id === task);
      const army = allies.find(({ id }) => id === task) ?? (found ? armyOf(lord, found) : refuse(Reason.armyHome));
      const { level: lv = 1, units } = army;
      return {
        tn: army.name,
        heros: units.map(({ pos, hid, trp }) => ({ k: pos, v: { id: hid, level: lv, leapTrp: trp } })),
      };
    },
  },
};

// ---- what the client is told ----

const ownRallies = (lord: Lord): FieldArmy[] =>
  [...worldOf(lord).armies.values()].filter(
    ({ order, state }) => order.acker === 1 && order.warType === CityWarType.Combin && state !== TaskState.back,
  );

const warsOf = (lord: Lord): WarRecord[] =>
  leagueOf(lord)
    ? [
        ...(visitorsOf(lord).wars ?? []),
        ...[...worldOf(lord).armies.values()].flatMap((army) => ownWar(army) ?? []),
        ...[...lord.of(rallies).wars.values()].map((war) => recordOfWar(lord, war)),
      ]
    : [];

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

const entryOf = ({ record }: FieldArmy, lord: Lord, state = record.s): WarArmyRecord => ({
  aid: lord.record.id,
  name: lord.record.n,
  lv: lord.record.lv,
  ic: lord.record.icon,
  wid: lord.record.wig,
  taskId: record.u,
  tsc: record.sc ?? 0,
  ...(state !== TaskState.garrison && { state }),
  ...(isOutward(state) && { cd: record.cd ?? 0 }),
});

/** The war of an army that attacks, alone or as the leader of a rally. */
function ownWar(army: FieldArmy): WarRecord | undefined {
  const { lord, order, target, march, record } = army;
  const isRally = order.warType === CityWarType.Combin;
  if (!order.warType || order.acker !== 1 || !(isOutward(army.state) || army.state === TaskState.waitbattle))
    return undefined;
  const { x: tx, y: ty, qq: did = 0, ln = '', plv = 1, tid = 0 } = target.dot;
  const isWaiting = army.state === TaskState.waitbattle;
  const { cd = 0, tcd = 0, tn: dn = '', lv: dlv = 0 } = record;
  const allies = army.allies.map(({ id = 0, name, level = 1, head }) =>
    armyRecord({ id, name, level, head: Number(head), alliance: undefined, hids: '' }),
  );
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
    dot: dotOf(lord, target),
    ...(target.neighbour && { da: target.neighbour.head, dat: 1 }),
    swms: [entryOf(army, lord, isRally ? TaskState.waitbattle : army.state), ...allies],
    dwms: defendersAt(lord, target),
    sgn: room,
    dgn: room,
    et: isWaiting ? sightLeft(cd, tcd) : 0,
  };
}

const armyRecord = ({ id, name, level, head }: Neighbour): WarArmyRecord => ({
  aid: id,
  name,
  lv: level,
  ic: head,
  wid: 1,
  taskId: id,
  tsc: armyPower(level),
  state: TaskState.waitbattle,
});

const rowOf = (lord: Lord, { dot }: Place) => lord.tables.row(tablesOfDots[dot.t] ?? '', dot.tid ?? 0);

/** Who waits at the target: a lord, or monsters. */
function defendersAt(lord: Lord, target: Place): WarArmyRecord[] {
  if (target.neighbour) return [armyRecord(target.neighbour)];
  const row = rowOf(lord, target);
  if (!row?.group) return [];
  return [{ aid: 0, name: String(row.name), lv: Number(row.level), taskId: 0, npcId: Number(row.group) }];
}

/** Seconds for which a rally that gathers still sees them. */
const sightLeft = (left: number, length: number): number => Math.max(0, Math.ceil(sight - (length - left)));

function recordOfWar(lord: Lord, war: War): WarRecord {
  const { id, t, tt, attacker, target, attackers, defenders, march, ends, length } = war;
  const own = ownIn(war);
  const { x: tx, y: ty, tid = 0, plv = 1, ln = '' } = target.dot;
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
      : { did: 0, dn: String(row?.name ?? ''), dlv: Number(row?.level ?? 0) }),
    tx,
    ty,
    tid,
    plv,
    dot: dotOf(lord, target),
    sgn: room,
    dgn: room,
    swms: [...attackers.map(armyRecord), ...(own ? [entryOf(own, lord)] : [])],
    dwms: [
      ...(foe ? defenders.map(armyRecord) : defendersAt(lord, target)),
      ...guardsAt(lord, target).map((army) => entryOf(army, lord)),
    ],
    et: march ? 0 : sightLeft(ends - worldOf(lord).agenda.now, length),
  };
}

const gatheringOf = (lord: Lord): War[] =>
  [...lord.of(rallies).wars.values()].filter(({ t, march }) => t === CityWarType.Combin && !march);

const lineOf = ({ id, attacker: { lord: leader, place }, target: { dot } }: War): LineRecord => ({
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

function tellLine(lord: Lord, war: War, rmad: 0 | 1): void {
  if (worldOf(lord).isWatching) lord.push('WORLD_RED_PUSH', { ...lineOf(war), rmad });
}

/** Whoever looks at the wars sees what has changed. */
function tell(lord: Lord): void {
  if (lord.of(rallies).isOpen) lord.push('LEAGUE_WAR_UPDATE_PUSH', { wars: warsOf(lord) });
}

// ---- joining ----

const isOfAllies = (lord: Lord, { attacker }: War): boolean => attacker.lord.alliance?.id === leagueOf(lord)?.id;

/** The lord's army, unless he has called it back on its way. */
const ownIn = ({ own }: War): FieldArmy | undefined => (own?.state === TaskState.back ? undefined : own);

/** How many rallies against targets of a kind the lord can join. */
export const openRallies = (lord: Lord, tt: WorldTaskType): number =>
  [...lord.of(rallies).wars.values()].filter(
    (war) =>
      war.tt === tt && isOfAllies(lord, war) && !war.march && !ownIn(war) && worldOf(lord).land.places.has(war.target),
  ).length;

/** Sends the lord's army to the leader of a rally, who sets out with all that are there in time. Gives its march. */
export function joinRally(lord: Lord, order: MarchOrder, army: Army, errand: Errand): number {
  const war = lord.of(rallies).wars.get(Number(order.warId)) ?? refuse(Reason.tooLate);
  if (war.march) refuse(Reason.tooLate);
  if (!isOfAllies(lord, war)) refuse(Reason.unknown);
  if (ownIn(war)) refuse(Reason.alreadyDone);
  if (war.attackers.length >= room) refuse(Reason.placeTaken);
  errand.check?.(lord, war.target, order);
  const { home } = worldOf(lord);
  const wayAt = (speed: number) => wayTime(lord, home, war.attacker.place.dot, speed);
  const usual = bonus(lord, Effects.marchSpeed);
  const seconds = wayAt(usual + bonus(lord, Effects.rallySpeed));
  const troops = army.units.reduce((sum, { trp }) => sum + trp, 0);
  // They eat as much as without haste.
  const food = marchFood(worldSetting(lord), wayAt(usual), troops, bonus(lord, Effects.marchGrain));
  const fee = feeOf(lord, errand, true, food);
  lord.pay([...fee, ...troopsIn(lord, army)]);
  const { dn: tn = '', dlv: lv = 0 } = recordOfWar(lord, war);
  const sent = new FieldArmy(lord, order, war.attacker.place, army, seconds, { tn, lv });
  sent.fee = fee;
  Object.assign(war, { own: sent, errand });
  sent.setOut(() => (war.march || !lord.of(rallies).wars.has(war.id) ? sent.comeTooLate() : waitWith(lord, war, sent)));
  tell(lord);
  return sent.march.id;
}

function leave(lord: Lord, war: War): void {
  war.own = undefined;
  tell(lord);
}

function waitWith(lord: Lord, war: War, army: FieldArmy): void {
  army.stayAs({
    state: TaskState.waitbattle,
    told: () => ({ cd: secondsUntil(war.ends), tcd: war.length }),
    leave: () => leave(lord, war),
  });
  tell(lord);
}

// ---- wars that come and go ----

/** While the lord plays as a member of an alliance. */
function keepBusy(lord: Lord): void {
  const hall = lord.of(rallies);
  worldOf(lord).warsChanged = () => tell(lord);
  if (hall.isBusy || !leagueOf(lord)) return;
  hall.isBusy = true;
  const { agenda } = worldOf(lord);
  const ends = agenda.now + round;
  const begin = (seconds: number, start: (lord: Lord) => void) =>
    agenda.after(seconds, () => clock.date() < 1000 * ends && lord.send && leagueOf(lord) && start(lord));
  begin(ourRally, wars.rally);
  begin(theirAttack, wars.attacked);
  begin(theirRally, wars.besieged);
  begin(ourAttack, wars.attack);
  agenda.after(round, () =>
    agenda.goOn(() => {
      hall.isBusy = false;
      if (lord.send) keepBusy(lord);
    }),
  );
}

/** The nearest lords of the alliance; where they are few, some of its members settle down near the lord. */
function allies(lord: Lord): Party[] {
  const { land, home, alliance } = worldOf(lord);
  const near = land.around(home, 20).filter((place) => isNeighbourCity(place) && place.dot.lid === alliance?.id);
  const parties = near
    .sort((a, b) => distance(a.dot, home) - distance(b.dot, home))
    .flatMap((place) => (place.neighbour ? { lord: place.neighbour, place } : []));
  if (parties.length > 2) return parties;
  const members = leagueOf(lord)?.madeUp().slice(0, 4) ?? [];
  return [
    ...parties,
    ...members.map(({ id, person }, at): Party => {
      const start = { x: home.x - 6 - 3 * at, y: home.y + 5 };
      const place = cityOf(lord, id) ?? addPlace(lord, cityAt(person(), land.freeNear(start, 2)));
      place.neighbour = asNeighbour(lord, person());
      return { lord: place.neighbour, place };
    }),
  ];
}

function foes(lord: Lord): Party[] {
  const { land, home, alliance } = worldOf(lord);
  const near = land.around(home, 20).filter((place) => isNeighbourCity(place) && place.dot.lid !== alliance?.id);
  return near.flatMap((place) => (place.neighbour ? { lord: place.neighbour, place } : []));
}

type Plan = Pick<War, 't' | 'tt' | 'attacker' | 'target'> & {
  readonly joining: readonly Neighbour[];
  readonly defenders?: Neighbour[];
};

function beginWar(lord: Lord, { joining, defenders = [], ...plan }: Plan): void {
  const { agenda } = worldOf(lord);
  const { wars: all, isOpen } = lord.of(rallies);
  const isRally = plan.t === CityWarType.Combin;
  const war: War = {
    ...plan,
    id: lord.realm.newId(),
    attackers: [plan.attacker.lord],
    defenders,
    ends: agenda.now + notice,
    length: notice,
  };
  all.set(war.id, war);
  const [attacker, { dn: foe = '' }] = [plan.attacker.lord.name, recordOfWar(lord, war)];
  const isOurs = isOfAllies(lord, war);
  if (isRally && isOurs) newsForMember(lord, News.rally, attacker, foe);
  // Who rallies others against an ally has just attacked him, and all have read of it.
  if (!isRally && !isOurs) newsForMember(lord, News.attacked, foe, attacker);
  if (isRally) {
    tellLine(lord, war, 1);
    for (const [at, ally] of joining.entries())
      agenda.after(joinsAfter * (at + 1), () => {
        if (war.march) return;
        war.attackers.push(ally);
        tell(lord);
      });
    agenda.after(notice, () => setOut(lord, war, way));
  } else setOut(lord, war, notice);
  if (isOpen) tell(lord);
  else lord.push('LEAGUE_WAR_RED_PUSH', { t: war.t, r: 1 });
}

function setOut(lord: Lord, war: War, seconds: number): void {
  const { attacker, attackers, target } = war;
  // An army that is still on its way to the leader turns round when it finds him gone.
  const own = war.own?.state === TaskState.waitbattle ? war.own : undefined;
  if (war.t === CityWarType.Combin) tellLine(lord, war, 0);
  const marchers = marchersOf(attacker.lord);
  const others = attackers.slice(1);
  const march = new March(lord, attacker.place.dot, target.dot, {
    ...marchers,
    ...(target.dot.lid && { tlid: target.dot.lid }),
    u: [
      ...(marchers.u ?? []),
      ...others.map(({ id }) => ({ k: id, v: id })),
      ...(own ? [{ k: lord.record.id, v: own.id }] : []),
    ],
    hids: [...(marchers.hids ?? []), ...others.map(({ hids }) => hids), ...(own ? [own.order.hids] : [])],
    ics: [...(marchers.ics ?? []), ...others.map(({ head }) => head), ...(own ? [lord.record.icon] : [])],
  });
  Object.assign(war, { own, march, ends: worldOf(lord).agenda.now + seconds, length: seconds });
  march.walk(TaskState.go, seconds, () => {
    const { wars: all } = lord.of(rallies);
    all.delete(war.id);
    if (![...all.values()].some(({ t }) => t === war.t)) lord.push('LEAGUE_WAR_RED_PUSH', { t: war.t, r: 0 });
    if (war.own) strike(lord, war, war.own);
    if (!isOfAllies(lord, war)) meetGuards(lord, war, march);
    march.walk(TaskState.back, seconds, () => {});
    tell(lord);
  });
  if (own) {
    own.stayAs({ state: TaskState.go, told: () => ({ ...march.times, mid: march.id }), leave: () => leave(lord, war) });
    own.rally = march;
  }
  tell(lord);
}

/** Foes come to an ally's city: the lord's armies that stand guard there meet their leader one after the other. */
function meetGuards(lord: Lord, { attacker, target }: War, march: March): void {
  let foe = passTowers(lord, march, armyOf(lord, attacker.lord)).left;
  for (const army of guardsAt(lord, target)) {
    const battle = standGuard(army, foe, attacker.place.dot);
    if (!battle.won) return;
    foe = after(foe, battle.attacker);
  }
}

const guardsAt = (lord: Lord, target: Place): FieldArmy[] =>
  [...worldOf(lord).armies.values()].filter((army) => army.target === target && army.state === TaskState.garrison);

/** The lord's own army fights beside those of the others, and gets its share. */
function strike(lord: Lord, { target, attackers, errand }: War, army: FieldArmy): void {
  army.allies.push(...attackers.map((ally) => armyOf(lord, ally)));
  if (errand && worldOf(lord).land.places.has(target)) errand.arrive(army, target);
  else army.comeTooLate();
}

const nearestChief = (lord: Lord): Place | undefined =>
  worldOf(lord).land.nearest(worldOf(lord).home, ({ dot }) => dot.t === ViewDotType.rebelBoss);

/** What can be made to happen: `wars.rally(server.lord)` has an ally call a rally against the nearest chief of rebels. */
export const wars = {
  rally(lord: Lord, target = nearestChief(lord), tt: WorldTaskType = WorldTaskType.rebelboss): void {
    const [attacker, ...others] = allies(lord);
    const joining = others.slice(0, 3).map((party) => party.lord);
    if (attacker && target) beginWar(lord, { t: CityWarType.Combin, tt, attacker, target, joining });
  },
  besieged: (lord: Lord) => fightOver(lord, CityWarType.Combin, foes(lord), allies(lord)),
  attack: (lord: Lord) => fightOver(lord, CityWarType.Single, allies(lord), foes(lord)),
  attacked: (lord: Lord) => fightOver(lord, CityWarType.Single, foes(lord), allies(lord)),
};

/** One side marches on a city of the other. */
function fightOver(lord: Lord, t: CityWarType, attackers: Party[], defenders: Party[]): void {
  const [attacker, ...others] = attackers;
  const [defender, helper] = defenders;
  if (!attacker || !defender) return;
  const joining = others.slice(0, 2).map((party) => party.lord);
  const guards = helper ? [defender.lord, helper.lord] : [defender.lord];
  beginWar(lord, { t, tt: WorldTaskType.city, attacker, target: defender.place, joining, defenders: guards });
}
