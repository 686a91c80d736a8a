import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { CityLoad } from '#modules/world/world/messages.ts';
import type { ConvoyRecord, DotRecord, InvasionRecord, WarRecord } from '#modules/world/world/records/wire.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { TaskMovePushMt, TaskState } from '#modules/world/world/WorldEnums.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { stow } from '../../core/balances.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { levelOf } from '../build/city.ts';
import { News, newsForMember } from '../chat/news.ts';
import { defenceOf, helpersOf } from '../city/wall.ts';
import type { Army } from '../fight/battle/Army.ts';
import { monsterArmy } from '../fight/battle/monsters.ts';
import { isAlly } from './armies/raid.ts';
import { beatable, defend, standTrial } from './defence.ts';
import { type Foe, isInReach, isSpared, sendFoe } from './foes.ts';
import { March, type Marchers } from './March.ts';
import { armyRecord } from './neighbours.ts';
import { shieldOf } from './places.ts';
import type { Choice } from './recovery.ts';
import { worldOf } from './surroundings.ts';

/** What is on its way to a lord's city. Each tells its present record. */
interface UnderWay {
  readonly wars: Map<() => WarRecord, Foe>;
  readonly strikes: Map<() => ConvoyRecord, March>;
  readonly convoys: Set<() => ConvoyRecord>;
  /** From the alliance's depot. */
  readonly goods: Set<() => ConvoyRecord>;
  invasion: { readonly march: March; told(): InvasionRecord } | undefined;
  /** When the last neighbour reaches his city, or has reached it. */
  lastFoe: number;
}

/** Who marches on the lord's city, in war or with gifts. */
export const visitors: GameModule<UnderWay> = {
  state: () => ({
    wars: new Map(),
    strikes: new Map(),
    convoys: new Set(),
    goods: new Set(),
    invasion: undefined,
    lastFoe: 0,
  }),

  goals: { defence: 'counted' },

  /** An enemy who is an ally now goes home. */
  joinsAlliance: (lord) => sendBack(lord, ({ sl }) => sl === worldOf(lord).alliance?.id),

  /** His peace shield rises, whatever has brought it. */
  settle(lord) {
    if (shieldOf(lord) > 0) endAttacksOn(lord);
  },

  /** The trial goes on without him: its wave turns round. */
  leavesAlliance(lord) {
    const { invasion } = lord.of(visitors);
    if (!invasion) return;
    invasion.march.end();
    lord.push('INVADEWAR_PUSH', invasion.told());
    lord.of(visitors).invasion = undefined;
  },

  requests: handlers({
    INVADE_GIVEUP_REQ(lord) {
      (lord.of(visitors).invasion ?? refuse(Reason.alreadyDone)).march.end();
      lord.of(visitors).invasion = undefined;
    },
  }),
};

/** Neighbours on their way to his city go home. */
function sendBack(lord: Lord, isMeant = (_war: WarRecord) => true): void {
  const { wars } = lord.of(visitors);
  for (const [war, foe] of wars) {
    if (!isMeant(war())) continue;
    wars.delete(war);
    lord.push('CASTLEWAR_PUSH', { ...war(), cd: 0 });
    foe.goHome();
  }
  worldOf(lord).warsChanged();
}

/** His city can't be attacked any more, or is about to move: neighbours turn round, rebels are gone, and only the trial goes on. */
export function endAttacksOn(lord: Lord): void {
  const { wars, strikes } = lord.of(visitors);
  if (wars.size > 0) sendBack(lord);
  if (strikes.size === 0) return;
  for (const march of strikes.values()) march.end();
  strikes.clear();
  lord.push('WORLD_REBELSRIBES_PUSH', { rsbMsgs: [] });
}

const told = <Record>(all: Iterable<() => Record>): Record[] => [...all].map((one) => one());

/** The visitors' part of the city's load. */
export function visitorsOf(lord: Lord): CityLoad {
  const { wars, strikes, convoys, goods, invasion } = lord.of(visitors);
  return {
    h: helpersOf(lord),
    wars: told(wars.keys()),
    rsbMsgs: told(strikes.keys()),
    cmtMsgs: told(convoys),
    depotMsgs: told(goods),
    ...(invasion && { iw: invasion.told() }),
  };
}

/** The armies of the neighbours who march on his city. */
export const attackersOf = (lord: Lord): Army[] => [...lord.of(visitors).wars.values()].map(({ army }) => army);

/** Seconds: long enough to answer the warning. */
const usualWay = 180;

/**
 * Seconds of an enemy's way, and those that are left when the lord hears of him: the watchmen see him four seconds earlier with
 * each level of their tower.
 */
const wayOfEnemy = (lord: Lord): [total: number, left: number] => [
  usualWay,
  Math.min(usualWay, 60 + 4 * levelOf(lord, Buildings.watchtower)),
];

function approach(lord: Lord, from: DotRecord, marchers: Marchers, to = worldOf(lord).city.dot): March {
  const { alliance } = worldOf(lord);
  return new March(lord, from, to, { ...marchers, ...(alliance && { tlid: alliance.id }) });
}

/** Free land some way off, for those who come out of nowhere. */
function wilds(lord: Lord, rows: number, cols: number): DotRecord {
  const { land, home } = worldOf(lord);
  return { t: ViewDotType.rebel, ...land.freeNear({ x: home.x + rows, y: home.y + cols }, 1) };
}

/** A neighbour marches on the lord's city. `choose` says with which part of his army. */
function neighbourAttacks(lord: Lord, seconds?: number, choose?: Choice): void {
  const [total, left] = seconds === undefined ? wayOfEnemy(lord) : [seconds, seconds];
  const { home } = worldOf(lord);
  const { id, n, lv, icon, wig, plv } = lord.record;
  // A copy: should the city move, he still turns round where it stood as he set out.
  const sent = sendFoe(lord, { ...worldOf(lord).city.dot }, left + total, choose);
  if (!sent) return;
  const { lord: foe, place: city, march } = sent;
  const war = (): WarRecord => ({
    wid: march.id,
    mid: march.id,
    t: CityWarType.Single,
    tt: WorldTaskType.city,
    ws: 0,
    ...march.times,
    sid: foe.id,
    sn: foe.name,
    slv: foe.level,
    sa: foe.head,
    sx: city.dot.x,
    sy: city.dot.y,
    ...(foe.alliance && { sl: foe.alliance.id, sC: foe.alliance.name }),
    did: id,
    dn: n,
    dlv: lv,
    da: icon,
    dat: wig,
    dC: worldOf(lord).alliance?.name,
    tx: home.x,
    ty: home.y,
    plv,
    swms: [{ ...armyRecord(sent.army), state: TaskState.go }],
    sgn: 1,
    ...defenceOf(lord),
  });
  const { wars } = lord.of(visitors);
  wars.set(war, sent);
  const arrive = () => {
    wars.delete(war);
    if (!isAlly(lord, city)) sent.army = defend(lord, sent.army, march);
    sent.goHome();
  };
  march.walk(TaskState.go, total, arrive, left);
  lord.of(visitors).lastFoe = worldOf(lord).agenda.now + left;
  lord.push('CASTLEWAR_PUSH', war());
  newsForMember(lord, News.attacked, n, foe.name);
}

function rebelsStrike(lord: Lord, seconds?: number): void {
  const [total, left] = seconds === undefined ? wayOfEnemy(lord) : [seconds, seconds];
  const npcId = lord.tables.number('world_rebel', Math.max(1, worldOf(lord).beaten), 'group');
  const band = monsterArmy(lord.tables, npcId);
  const { strikes } = lord.of(visitors);
  const march = approach(lord, wilds(lord, 7, 2), { i: 0, n: band.name, mt: TaskMovePushMt.rebel });
  const strike = () => ({ ...convoyOf(march), npcId });
  strikes.set(strike, march);
  const arrive = () => {
    strikes.delete(strike);
    defend(lord, band, march);
    lord.push('WORLD_REBELSRIBES_PUSH', { rsbMsgs: told(strikes.keys()) });
  };
  march.walk(TaskState.go, total, arrive, left);
  lord.push('WORLD_REBELSRIBES_PUSH', { rsbMsgs: told(strikes.keys()) });
}

/** One wave, the first unless told otherwise. Hears whether the city has held, unless the lord gives up before. */
function invasionBegins(lord: Lord, seconds = usualWay, npc = 1, ended?: (hasHeld: boolean) => void): void {
  const state = lord.of(visitors);
  if (state.invasion) return;
  const hosts = lord.tables.rows('invade_base').length;
  const base = Math.ceil((npc * hosts) / lord.tables.rows('invade_npc').length);
  const wave = monsterArmy(lord.tables, lord.tables.number('invade_npc', npc, 'groups'));
  const hids = [wave.units.map(({ pos, hid }) => `${pos}:${hid}`).join(';')];
  const march = approach(lord, wilds(lord, 2, 8), { i: base, mt: TaskMovePushMt.nanman, hids, ics: [wave.head] });
  const { x: tx, y: ty } = march.to;
  state.invasion = { march, told: () => ({ npc, tx, ty, mid: march.id, wcd: march.times.cd, tt: march.times.tcd }) };
  march.walk(TaskState.go, seconds, () => {
    state.invasion = undefined;
    const hasHeld = standTrial(lord, wave, march);
    ended?.(hasHeld);
  });
  lord.push('INVADEWAR_PUSH', state.invasion.told());
}

/** Grain and wood that make up for a raid. */
function reliefComes(lord: Lord, seconds = usualWay): void {
  const goods = [Resources.grain, Resources.wood].map((id) => [id, 200 * lord.record.lv] as const);
  const { convoys } = lord.of(visitors);
  const march = approach(lord, wilds(lord, -3, -8), { i: 0, mt: TaskMovePushMt.compensta });
  bring(lord, march, goods, seconds, convoys, () => lord.push('WORLD_COMPENSATE_PUSH', { cmtMsgs: told(convoys) }));
}

/** What the lord has taken out of his alliance's depot. */
export function bringGoods(lord: Lord, depot: DotRecord, goods: readonly Amount[], seconds: number): void {
  const { goods: convoys } = lord.of(visitors);
  // Nobody leads it, so nobody can call it back: the client asks whose goods it carries.
  const march = approach(lord, depot, { i: 0, mt: TaskMovePushMt.ldepot });
  bring(lord, march, goods, seconds, convoys, () => lord.push('WORLD_LEAGUE_DEPOT_PUSH', { depotMsgs: told(convoys) }));
}

function bring(
  lord: Lord,
  march: March,
  goods: readonly Amount[],
  seconds: number,
  convoys: Set<() => ConvoyRecord>,
  tell: () => void,
): void {
  const convoy = () => ({ ...convoyOf(march), ob: goods.map(([k, v]) => ({ k, v })) });
  convoys.add(convoy);
  march.walk(TaskState.go, seconds, () => {
    convoys.delete(convoy);
    const ob = lord.gain(goods);
    // Relief is a gift; what lay in the depot had come out of the Warehouse.
    if (convoys === lord.of(visitors).goods) stow(lord, ob);
    lord.push('WORLDTASK_OB_PUSH', { ob });
    tell();
  });
  tell();
}

const convoyOf = ({ id, from, times }: March): ConvoyRecord => ({
  tid: id,
  mid: id,
  point: { x: from.x, y: from.y },
  ...times,
});

/** What can be made to happen, each with the seconds until it arrives: `visits.attack(server.lord, 60)`. */
export const visits = { attack: neighbourAttacks, strike: rebelsStrike, invasion: invasionBegins, relief: reliefComes };

/** Seconds from one neighbour who attacks by himself to the next: each comes at another time of the day. */
const rest = 30 * 3600;

/** From now on neighbours attack the lord now and then, with no more than he can beat off. */
export function awaitFoes(lord: Lord, seconds = rest): void {
  const { agenda } = worldOf(lord);
  agenda.after(seconds, () => {
    const isSafe = isSpared(lord, lord.of(visitors).lastFoe) || shieldOf(lord) > 0 || !isInReach(lord);
    if (!isSafe) visits.attack(lord, undefined, (army) => beatable(lord, army));
    agenda.goOn(() => awaitFoes(lord));
  });
}
