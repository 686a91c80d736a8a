import { assign } from '#engine/assign.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import type { BossFight, BossUpdate } from '#modules/activity/boss/messages.ts';
import { FightType } from '#modules/fight/fight/FightConst.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { Grounds } from '#resource/tables/src/ids/battle.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { pairs } from '../../../core/Tables.ts';
import { News, newsOnce } from '../../chat/news.ts';
import { citizensOf } from '../../chat/people.ts';
import { rewardOfPlace } from '../../chat/rank.ts';
import type { Army, Outcome } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { lordArmy } from '../../fight/battle/lordArmy.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { resultReport, sideOfArmy } from '../../mail/fights.ts';
import { lineUpOf } from '../../pvp/arena/holders.ts';
import { summon, untilNext, type Visit, visitOf } from './Visit.ts';

interface Hunter {
  /** The visit to which all but his formation belongs. */
  visit: number;
  taken: { obAtk: number; obDmg: number; obOne: number };
  /** When he can attack, and storm, again: seconds. */
  rested: number;
  stormRested: number;
  /** His last formation, and whether attacks go out with it. */
  hids: string;
  isDirect: boolean;
  /** What the server will tell him next: a later plan makes the one before it void. */
  plan: object | undefined;
}

const nothingTaken = { obAtk: 0, obDmg: 0, obOne: 0 };
/** Attacks of one storm. */
const storm = 5;
/** Seconds for which the client shows the fighters that it has asked for. */
const show = 20;

const setting = (lord: Lord, key: Setting<'boss_init'>) => lord.tables.setting('boss_init', key);

/** One boss for the whole server. He comes every half an hour. */
export const boss: GameModule<Hunter> = {
  goals: { boss: 'counted' },

  state: (lord) => ({
    visit: visitOf(lord).number,
    taken: { ...nothingTaken },
    rested: 0,
    stormRested: 0,
    hids: '',
    isDirect: false,
    plan: undefined,
  }),

  settle(lord) {
    const state = lord.of(boss);
    const { number } = visitOf(lord);
    if (state.visit !== number) assign(state, { visit: number, taken: { ...nothingTaken } });
  },

  loaded: planNews,

  requests: handlers({
    BOSS_LOAD_REQ: (lord) => told(lord),

    BOSS_FIGHT_BOSS_REQ(lord, { hids }) {
      const state = lord.of(boss);
      aliveOne(lord);
      if (state.rested > lord.now) refuse(Reason.tooEarly);
      const reply = attack(lord, hids);
      state.rested = lord.now + setting(lord, 'challengeCD');
      return { ...reply, ...told(lord) };
    },
    BOSS_FIGHT_CD_REQ(lord, { hids }) {
      aliveOne(lord);
      lordArmy(lord, hids);
      lord.pay(lord.tables.text('boss_init', 'timeCost', 'value'));
      return { ...attack(lord, hids), ...told(lord) };
    },
    BOSS_FIGHT_MULTI_REQ(lord, { hids }) {
      const state = lord.of(boss);
      aliveOne(lord);
      if (state.stormRested > lord.now) refuse(Reason.tooEarly);
      lordArmy(lord, hids);
      const price = lord.checkPrice(lord.tables.text('boss_init', 'stormCost', 'value'));
      const vos: { d: number; ob: BossFight['ob'] & object }[] = [];
      while (vos.length < storm && visitOf(lord).isAlive) {
        const { ob = [] } = attack(lord, hids);
        vos.push({ d: Number(!visitOf(lord).isAlive), ob });
      }
      // The boss may fall before the last attack.
      lord.pay(price.map(([id, amount]) => [id, Math.ceil((amount * vos.length) / storm)]));
      state.stormRested = lord.now + setting(lord, 'stormCD');
      lord.afterReply(() => lord.push('BOSS_UPDATE_PUSH', told(lord)));
      return { vos, ...told(lord) };
    },

    BOSS_SKIP_ARRANGE_REQ(lord) {
      const state = lord.of(boss);
      if (!state.hids) refuse(Reason.failed);
      state.isDirect = !state.isDirect;
      return { s: Number(state.isDirect) };
    },

    /** Whoever asks watches the fight: he also hears of the others' blows, and of the places that they bring. */
    BOSS_RND_ARRANGE_REQ(lord) {
      for (let second = 2; second < show; second += 3)
        lord.later(second * 1000, () => {
          const visit = visitOf(lord);
          if (!visit.isAlive) return;
          lord.push('BOSS_HIT_PUSH', { hits: visit.hits(2) });
          lord.push('BOSS_UPDATE_PUSH', visit.told(lord));
        });
      return { arr: fightersFor(lord) };
    },

    BOSS_ATKS_AWRD_REQ: (lord) => claimPlace(lord, 'atr', 'obAtk', 'timesRankAwards'),
    BOSS_DMG_AWARD_REQ: (lord) => claimPlace(lord, 'dr', 'obDmg', 'hurtRankAwards'),
    BOSS_ONEPUNCH_AWRD_REQ(lord) {
      const { taken } = lord.of(boss);
      const visit = visitOf(lord);
      if (visit.slayer !== lord) refuse(Reason.notReached);
      if (taken.obOne) refuse(Reason.alreadyClaimed);
      taken.obOne = 1;
      return { obOne: 1, ob: lord.open(lastBlowOf(lord, visit)) };
    },
  }),
};

/** All that a lord may know, at any time. */
function told(lord: Lord) {
  const { taken, rested, stormRested, hids, isDirect } = lord.of(boss);
  const visit = visitOf(lord);
  const rest = (until: number) => 1000 * Math.max(0, until - lord.now);
  return {
    ...visit.told(lord),
    ...taken,
    cd: untilNext(visit),
    atCd: rest(rested),
    muCd: rest(stormRested),
    onePunch: Number(visit.slayer === lord),
    dropItem: lastBlowOf(lord, visit),
    s: Number(isDirect),
    bid: visit.army,
    ...(hids && { arr: Object.fromEntries(pairs(hids)) }),
    ...(!visit.isAlive && { k: slayerOf(lord, visit) }),
  };
}

function lastBlowOf({ tables }: Lord, { army }: Visit): number {
  const row = tables.rows('boss_base').find(({ group }) => pairs(group).some(([, each]) => each === army));
  return row?.killdrop ?? 0;
}

function slayerOf(lord: Lord, { slayer, number }: Visit): BossUpdate['k'] {
  if (slayer) return { h: pairs(slayer.of(boss).hids)[0]?.[1] ?? 0, n: slayer.record.n, sn: lord.realm.sign };
  const { id, name } = citizensOf(lord.realm)[number % 20];
  return { h: pairs(lineUpOf(lord, id))[0][1], n: name, sn: lord.realm.sign };
}

/** Citizens who send a hero each, three for the front and three for the back. */
const fightersFor = (lord: Lord) =>
  [0, 1, 2, 3, 4, 5].map((place) => {
    const people = citizensOf(lord.realm);
    const { id, name } = people[Math.floor(lord.realm.chance() * people.length)];
    return { v: pairs(lineUpOf(lord, id))[place][1], k: name };
  });

// ---- fights ----

function aliveOne(lord: Lord): Visit {
  const visit = visitOf(lord);
  return visit.isAlive ? visit : refuse(Reason.tooLate);
}

/** The boss stands alone, in the middle of the front row, with the troops that he has left. */
function bossArmy(lord: Lord, visit: Visit): Army {
  const army = monsterArmy(lord.tables, visit.army);
  const front = lord.tables.number('npc_groups', visit.army, 'front');
  const units = army.units.filter(({ hid }) => hid === front).slice(0, 1);
  return { ...army, units: units.map((unit) => ({ ...unit, pos: 2, trp: visit.troopsLeft })) };
}

function attack(lord: Lord, hids: string): Pick<BossFight, 'rpt' | 'rep' | 'ob'> {
  const visit = aliveOne(lord);
  const foe = bossArmy(lord, visit);
  const battle: Outcome = fight(lord.realm, lordArmy(lord, hids), foe, { type: FightType.Boss, ground: Grounds.boss });
  lord.of(boss).hids = hids;
  visit.wound(lord, battle.defender.lost);
  // The boss falls sooner than was planned, if not now.
  for (const each of lord.realm.lords.values()) each.afterReply(() => planNews(each, !visit.isAlive));
  lord.did('boss');
  const rep = resultReport(lord, RpTargetType.BOSS, battle, sideOfArmy(foe));
  return { rpt: battle.report, rep, ob: lord.open(setting(lord, 'attackDrop')) };
}

// ---- rewards ----

function claimPlace(lord: Lord, place: 'atr' | 'dr', key: 'obAtk' | 'obDmg', awards: Setting<'boss_init'>): BossUpdate {
  const { taken } = lord.of(boss);
  const visit = visitOf(lord);
  if (visit.isAlive) refuse(Reason.tooEarly);
  const rank = visit.told(lord)[place] ?? 0;
  const reward = rewardOfPlace(lord.tables.text('boss_init', awards, 'value'), rank);
  if (!reward) refuse(Reason.notReached);
  if (taken[key]) refuse(Reason.alreadyClaimed);
  taken[key] = 1;
  return { [key]: 1, ob: lord.gain(reward) };
}

// ---- news ----

/** Tells the lord when the boss falls, when he is about to come, and when he is there. `now`: something has just happened. */
function planNews(lord: Lord, now = false): void {
  const state = lord.of(boss);
  const visit = visitOf(lord);
  if (now) {
    lord.push('BOSS_UPDATE_PUSH', told(lord));
    tellAll(lord, visit);
  }
  const plan = {};
  state.plan = plan;
  const at = (milliseconds: number, call: () => void) =>
    lord.later(milliseconds, () => {
      if (state.plan === plan) call();
    });
  const comes = untilNext(visit);
  const warning = comes - 1000 * setting(lord, 'wran');
  if (visit.isAlive) at(visit.lifeLeft + 50, () => planNews(lord, true));
  else {
    if (warning > 0) at(warning, () => lord.push('BOSS_WARNING_PUSH', {}));
    at(comes + 50, () => planNews(lord, true));
  }
}

/** Tells all that the boss has come, or who has felled him. */
function tellAll(lord: Lord, visit: Visit): void {
  const { realm } = lord;
  const news = visit.isAlive ? News.bossComes : News.lastBlow;
  const names = visit.isAlive ? [] : [slayerOf(lord, visit)?.n ?? ''];
  newsOnce(realm, visit.number, SystemId.worldBoss, news, ...names);
}

/** For tests: the boss falls now (1: by the lord's last blow), or the next one comes in so many seconds. */
export const bossVisits = {
  fall(lord: Lord, isHis = 0) {
    const visit = visitOf(lord);
    if (isHis) visit.wound(lord, visit.troopsLeft);
    else visit.fell();
    planNews(lord, true);
  },
  come(lord: Lord, seconds = 0) {
    summon(lord, seconds * 1000);
    planNews(lord, true);
  },
};
