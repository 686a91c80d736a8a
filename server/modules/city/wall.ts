import { ArmyOrderType } from '#modules/city/wall/CityWallConst.ts';
import type { DefendArmyRecord, WallUpdate } from '#modules/city/wall/messages.ts';
import { type Positions, pairsText } from '#modules/fight/embattle/data/lineUps.ts';
import type { WarArmyRecord, WarRecord } from '#modules/world/world/records/wire.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { bonus } from '../avatar/buff.ts';
import { levelOf } from '../build/city.ts';
import { comradesOf } from '../chat/people.ts';
import type { Army } from '../fight/battle/Army.ts';
import { madeUpArmy, powerOfMadeUp, readLineUp } from '../fight/battle/lineUps.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { raised } from '../fight/battle/raised.ts';
import { allHeroes, heroOf, sheetOf } from '../hero/heroes.ts';
import { leagueOf } from '../league/membership.ts';
import { powerOfOwn, troopsAtHome, troopsOfHero } from '../world/armies/troops.ts';
import type { March } from '../world/March.ts';
import { worldOf } from '../world/surroundings.ts';
import { guards, guardsOf, isHome, saveGuards, strongestLine, tellGuards, toldGuards, withdraw } from './guards.ts';
import { trapsOf } from './traps.ts';

/** An ally's army. */
interface Helper {
  readonly uid: number;
  readonly army: Army;
  /** Present until it has come. */
  march?: March | undefined;
}

interface Wall {
  hasArmies: boolean;
  hasTraps: boolean;
  /** `ArmyOrderType` */
  order: number;
  /** The ids of the armies as the lord has put them. */
  ownOrder: number[];
  /** What decides who of the lord's heroes stands there, as it was when that was last looked at. */
  known: string;
  helpers: Helper[];
}

/** The id of the lord's own army. All others have ids of the world. */
const ownArmy = 900_000;

export const wall: GameModule<Wall> = {
  state(lord) {
    const isNew = lord.situation === 'new';
    return {
      hasArmies: true,
      hasTraps: true,
      order: ArmyOrderType.CUSTOM,
      ownOrder: [],
      known: '',
      helpers: isNew ? [] : alliesOf(lord, lord.situation === 'rich' ? 5 : 1),
    };
  },

  /** Others stand guard when heroes or soldiers leave or come home. */
  settle(lord) {
    const state = lord.of(wall);
    const home = allHeroes(lord).filter(isHome);
    const known = [lord.record.lv, ...troopsAtHome(lord), ...home.map(({ id }) => id)].join();
    if (known === state.known) return;
    state.known = known;
    if (pairsText(guardsOf(lord)) !== pairsText(toldGuards(lord))) pushArmies(lord);
  },

  leavesAlliance(lord) {
    const members = leagueOf(lord)?.members;
    sendHome(lord, ({ army }) => !!members?.has(army.id ?? 0));
  },
  allyLeaves: (lord, member) => sendHome(lord, ({ army }) => army.id === member),

  requests: handlers({
    BUILD_LOAD_CASTLE_REQ: (lord) => ({ ...settingsOf(lord), ...armiesOf(lord), ...trapsOf(lord) }),

    BUILD_DEF_SWITCH_REQ(lord, { st }) {
      lord.of(wall).hasArmies = st === 1;
      return settingsOf(lord);
    },
    BUILD_TRAP_SWITCH_REQ(lord, { st }) {
      lord.of(wall).hasTraps = st === 1;
      return settingsOf(lord);
    },

    BUILD_SET_DEFENDER_REQ(lord, { hids, trps }) {
      const sent: Positions = hids ? Object.fromEntries(readLineUp(hids)) : {};
      const heroes = Object.values(sent);
      if (new Set(heroes).size < heroes.length) refuse(Reason.unknown);
      for (const id of heroes) {
        const { w, c, d } = heroOf(lord, id);
        if (w || c || d) refuse(c ? Reason.heroCaptive : d ? Reason.heroDead : Reason.heroOut);
      }
      if (heroes.length > 0) saveGuards(lord, sent, new Map(pairs(trps)));
      else withdraw(lord);
      return armiesOf(lord);
    },

    BUILD_DEF_ORDER_REQ(lord, { rl, or }) {
      const state = lord.of(wall);
      if (!Object.values<number>(ArmyOrderType).includes(rl)) refuse(Reason.unknown);
      if (or !== undefined) {
        const ids = or.split(',').flatMap((entry) => (entry ? Number(entry.split(':')[1]) : []));
        const known = inOrder(lord).map(({ uid }) => uid);
        if (ids.length !== known.length || !known.every((id) => ids.includes(id ?? 0))) refuse(Reason.unknown);
        state.ownOrder = ids;
      }
      state.order = rl;
      return { ...settingsOf(lord), ...armiesOf(lord) };
    },

    BUILD_GARRISON_REPATRIATE_REQ(lord, { uid }) {
      if (!lord.of(wall).helpers.some((helper) => helper.uid === uid)) refuse(Reason.armyHome);
      sendHome(lord, (helper) => helper.uid === uid);
    },
  }),
};

/** Lords who are as strong as he is. They belong to no alliance, as its other lords may attack him. */
function alliesOf(lord: Lord, count: number): Helper[] {
  const { lv } = lord.record;
  const friends = comradesOf(lord.realm)(0).toSorted((a, b) => Math.abs(a.level - lv) - Math.abs(b.level - lv));
  const shown = lord.tables.rows('hero_info').filter(({ show }) => show === 1);
  return friends.slice(0, count).map(({ id, name, head, level }, at) => {
    const hids = [1, 2, 4, 5].map((position, rank) => `${position}:${shown[(at * 5 + rank * 3) % shown.length].id}`);
    return { uid: lord.realm.newId(), army: madeUpArmy(lord.tables, hids.join(';'), level, { id, name, head }) };
  });
}

const presentHelpers = (lord: Lord): Helper[] => lord.of(wall).helpers.filter(({ march }) => !march);

/** Armies of allies that the wall has room for. */
const roomOf = (lord: Lord): number => lord.tables.number('build_wall', levelOf(lord, Buildings.cityWall), 'helpdefen');

/** Members whose armies are there, or on their way; and how many more the wall has room for. */
export function roomForHelp(lord: Lord): { readonly known: ReadonlySet<number>; readonly free: number } {
  const { helpers } = lord.of(wall);
  return { known: new Set(helpers.map(({ army }) => army.id ?? 0)), free: Math.max(0, roomOf(lord) - helpers.length) };
}

/** An ally's army sets out to help on the wall. */
export function sendHelp(lord: Lord, army: Army, march: March, seconds: number): void {
  const helper: Helper = { uid: march.id, army, march };
  lord.of(wall).helpers.push(helper);
  march.walk(TaskState.go, seconds, () => {
    helper.march = undefined;
    tellArmies(lord);
  });
  tellArmies(lord);
}

/** Allies' armies leave the wall, or the way there. */
function sendHome(lord: Lord, isLeaving: (helper: Helper) => boolean): void {
  const state = lord.of(wall);
  const leaving = state.helpers.filter(isLeaving);
  for (const { march } of leaving) march?.end();
  state.helpers = state.helpers.filter((helper) => !leaving.includes(helper));
  if (leaving.length > 0) tellArmies(lord);
}

const settingsOf = (lord: Lord): WallUpdate => {
  const { hasArmies, hasTraps, order } = lord.of(wall);
  return { ds: Number(hasArmies), ts: Number(hasTraps), rl: order };
};

/** The army of the guards, each with all the troops that he can lead, or as many as the lord has chosen. */
function ownArmyOf(lord: Lord, line = guardsOf(lord)): Army {
  const { troops } = lord.of(guards);
  const { id, lv, n, icon } = lord.record;
  if (Object.keys(line).length === 0) return { id, level: lv, name: n, head: icon, units: [] };
  const army = lordArmy(lord, pairsText(line));
  const units = army.units.map((unit) => ({ ...unit, trp: Math.min(unit.trp, troops.get(unit.hid) ?? unit.trp) }));
  return raised({ ...army, units }, 'defence', bonus(lord, Effects.cityDefence));
}

/** The lord's own army on the wall, with the troops that are at home. */
export function readied(lord: Lord, army: Army): Army {
  const idle = new Map<number, number>();
  const units = army.units.map((unit) => {
    const kind = troopsOfHero(lord, unit.hid);
    const left = idle.get(kind) ?? lord.count(kind);
    const trp = Math.min(unit.trp, left);
    idle.set(kind, left - trp);
    return { ...unit, trp };
  });
  return { ...army, units };
}

/** Who meets an attacker, one after the other: nobody, if the lord wants none. */
export function defendersOf(lord: Lord): Army[] {
  if (!lord.of(wall).hasArmies) return [];
  const armies = new Map(presentHelpers(lord).map(({ uid, army }) => [uid, army]));
  return inOrder(lord).map(({ uid = 0 }) => armies.get(uid) ?? ownArmyOf(lord));
}

/** Whom the lord could put on the wall. */
export function reserveOf(lord: Lord): Army[] {
  const line = pairsText(strongestLine(lord));
  return line ? [lordArmy(lord, line)] : [];
}

export const areTrapsSet = (lord: Lord): boolean => lord.of(wall).hasTraps;

/** What a battle has left of an ally's army. Without troops it goes home. */
export function helperFought(lord: Lord, before: Army, left: Army): void {
  const state = lord.of(wall);
  const helpers = state.helpers.map((helper) => (helper.army === before ? { ...helper, army: left } : helper));
  state.helpers = helpers.filter(({ army }) => sum(army) > 0);
  tellArmies(lord);
}

function tellArmies(lord: Lord): void {
  pushArmies(lord);
  lord.push('GARRISON_REFRESH_PUSH', { gs: helpersOf(lord) });
  worldOf(lord).warsChanged();
}

const sum = (army: Army): number => army.units.reduce((all, { trp }) => all + trp, 0);

function recordOf(uid: number, army: Army, tsc = powerOfMadeUp(army)): DefendArmyRecord {
  const { id, name, level, head, units } = army;
  return {
    uid,
    aid: id ?? 0,
    n: name,
    lv: level ?? 1,
    ic: Number(head),
    wi: 1,
    trp: sum(army),
    tsc,
    tm: units.map(({ pos, hid, trp, lvl = 1, star = 1 }) => ({ k: pos, v: { hid, star, lv: lvl, trp } })),
    htrps: units.map(({ hid, trp }) => ({ k: hid, v: trp })),
  };
}

/** The lord's own army is there even if nobody stands in it. */
function inOrder(lord: Lord, line = guardsOf(lord)): DefendArmyRecord[] {
  const { order, ownOrder } = lord.of(wall);
  const heroes = Object.values(line);
  const score = heroes.reduce((all, hero) => all + sheetOf(lord, heroOf(lord, hero)).score, 0);
  const chosen = [...lord.of(guards).troops].flatMap(([k, v]) => (heroes.includes(k) ? { k, v } : []));
  const armies = [
    { ...recordOf(ownArmy, ownArmyOf(lord, line), Math.floor(score)), htrps: chosen },
    ...presentHelpers(lord).map(({ uid, army }) => recordOf(uid, army)),
  ];
  const place = ({ uid = 0 }: DefendArmyRecord) => (ownOrder.includes(uid) ? ownOrder.indexOf(uid) : ownOrder.length);
  if (order === ArmyOrderType.SCORE) return armies.sort((a, b) => (b.tsc ?? 0) - (a.tsc ?? 0));
  return order === ArmyOrderType.CUSTOM ? armies.sort((a, b) => place(a) - place(b)) : armies;
}

/** `isReply`: the client has asked for it. */
const armiesOf = (lord: Lord, isReply = true): WallUpdate => ({
  or: inOrder(lord, tellGuards(lord, isReply)).map((v, at) => ({ k: at + 1, v })),
});

const pushArmies = (lord: Lord): void => lord.push('BUILD_CASTLEWALL_UPDATE_PUSH', armiesOf(lord, false));

/** The allies on the wall, and those on their way, as the list of all marches tells of them. */
export const helpersOf = (lord: Lord) =>
  lord.of(wall).helpers.map(({ uid, march, army: { name, level = 1, units } }) => ({
    tid: uid,
    st: march ? TaskState.go : TaskState.garrison,
    n: name,
    lv: level,
    p: worldOf(lord).home,
    ...(march?.times ?? { cd: 0, tcd: 0 }),
    hv: { hs: units.map(({ pos, hid, trp }) => ({ pos, hid, tr: trp })) },
  }));

/** The army with that id on the wall, or on its way there. */
export const armyOnWall = (lord: Lord, uid: number): Army | undefined =>
  uid === ownArmy ? readied(lord, ownArmyOf(lord)) : lord.of(wall).helpers.find((helper) => helper.uid === uid)?.army;

/** Who defends the city, as wars list it: those on the wall, then those on their way; nobody, if the lord wants none. */
export function defenceOf(lord: Lord): Pick<WarRecord, 'dwms' | 'dgn'> {
  const { helpers, hasArmies } = lord.of(wall);
  const told = ({ uid = 0, aid = 0, n = '', lv = 1, ic, wi, tsc }: DefendArmyRecord): WarArmyRecord => ({
    aid,
    name: n,
    lv,
    ic,
    wid: wi,
    taskId: uid,
    // Here the soldiers count. The wall's page is told the full power of the lord's heroes: it takes 0 for an empty wall.
    tsc: uid === ownArmy ? powerOfOwn(lord, readied(lord, ownArmyOf(lord))) : tsc,
  });
  const coming = helpers.flatMap(({ uid, army, march }) =>
    march ? { ...told(recordOf(uid, army)), state: TaskState.go, cd: march.times.cd } : [],
  );
  const dwms = hasArmies ? [...inOrder(lord).map(told), ...coming] : [];
  return { dwms, dgn: 1 + Math.max(roomOf(lord), helpers.length) };
}
