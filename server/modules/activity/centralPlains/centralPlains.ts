/*
 * Leads each lord through a repeating circle of phases: open, sign-up, its close, battle and end.
 * Entering a phase does its work, plans its end on the lord's agenda and pushes the news. Sign-ups
 * become armies when the battle begins, and the field's deeds and tally then serve goals and
 * rankings directly. Closing the battle fixes the winner and the places, which the awards read
 * until the next sign-up resets them.
 */
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { CentralPlainsState, TaskType } from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import type { PlainsUpdate } from '#modules/activity/centralPlains/messages.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { pairs } from '../../../core/Tables.ts';
import { bonus } from '../../avatar/buff.ts';
import { News, newsFor } from '../../chat/news.ts';
import { pageOf, rankingOf, rankTables, rewardOfPlace } from '../../chat/rank.ts';
import { lordArmy } from '../../fight/battle/lordArmy.ts';
import { postUnclaimed } from '../../mail/unclaimed.ts';
import { powerOfHeroes } from '../../pvp/fighters.ts';
import { buyGood, type Goods, newGoods, renewGoods } from '../../pvp/goods.ts';
import { Agenda, type Appointment, secondsUntil } from '../../world/Agenda.ts';
import { campOf, type Deeds, type Tally, tallyWithout } from './camps.ts';
import { Field } from './Field.ts';
import { heroesOf } from './units.ts';

const { Open, SignStart, SignEnd, BattleIn, BattleEnd } = CentralPlainsState;

interface Plains extends Goods {
  readonly agenda: Agenda;
  phase: CentralPlainsState;
  /** When the phase ends. */
  end: Appointment;
  /** Formations by the numbers of their armies. */
  signed: Map<number, string>;
  /**
   * Made when a battle begins with a signed army and kept after its end, so the reports can be
   * read until the next sign-up. Without a signed army there is none.
   */
  field: Field | undefined;
  /** What counts for goals and rankings: of this battle, or of the last one. */
  deeds: Deeds;
  /** All who fight in this battle, or have fought in the last one. */
  tally: Tally;
  /**
   * The winning camp, the lord's camp or 0 if he did not fight, his places by merit and by
   * victories, and the champion.
   */
  result: Pick<PlainsUpdate, 'lw' | 'lm' | 'mr' | 'kr' | 'hkivo'>;
  taken: { itcw: number; itmr: number; ithkr: number; rris: number[] };
  /**
   * Set while the client has the battle window open; changes are pushed to nobody else.
   */
  isWatching: boolean;
  /** A push of the battle's changes is on its way. */
  isTelling: boolean;
}

/** Seconds of each phase. From the first sign-up to the end of the battle it takes ten minutes. */
const lengths: Readonly<Record<number, number>> = {
  [Open]: 60,
  [SignStart]: 120,
  [SignEnd]: 20,
  [BattleIn]: 400,
  [BattleEnd]: 60,
};
/** Whole ones that pass while he is away leave nothing behind. */
const cycle = Object.values(lengths).reduce((sum, length) => sum + length, 0);
/**
 * The circle that the phases follow; after the last comes the first again.
 */
const order: readonly CentralPlainsState[] = [Open, SignStart, SignEnd, BattleIn, BattleEnd];

const [shop, settings] = ['match_shop', 'match_init'] as const;
/**
 * A function, since each battle needs a list of its own: claimed goals are pushed into it.
 */
const nothingTaken = () => ({ itcw: 0, itmr: 0, ithkr: 0, rris: [] });
const nothingDone: Deeds = { bats: 0, bos: 0, k: 0, cop: 0, m: 0 };
const veteran: Deeds = { bats: 7, bos: 1, k: 4, cop: 1, m: 6200 };

/** Two camps fight for three points. Each lord has a field of his own, on which all others are made up. */
export const centralPlains: GameModule<Plains> = {
  // The first circle starts with the open phase. Its tally is made up, so the rankings have
  // entries before any battle was fought.
  state(lord) {
    const isVeteran = lord.situation === 'mid' || lord.situation === 'rich';
    const camp = campOf(lord.record.id);
    const agenda = new Agenda(lord);
    return {
      ...newGoods(lord, shop),
      agenda,
      phase: Open,
      end: agenda.after(lengths[Open], () => advance(lord)),
      signed: new Map(),
      field: undefined,
      deeds: { ...(isVeteran ? veteran : nothingDone) },
      tally: tallyWithout(lord).set(lord.record.id, isVeteran ? veteran : nothingDone),
      taken: nothingTaken(),
      isWatching: false,
      isTelling: false,
      result: isVeteran ? { lw: camp, lm: camp } : { lw: 1, lm: 0 },
    };
  },

  loaded(lord) {
    const state = lord.of(centralPlains);
    const { result } = state;
    // What was to be told while he was away never was.
    state.isTelling = false;
    // The places are worked out here and not with the initial state, because the rankings read
    // that state through the lord. A champion on record shows that it was done.
    if (!result.hkivo) assign(result, standingOf(lord));
  },

  // Runs what has come due, which is also how a battle goes on for a lord who was away.
  settle: (lord) => lord.of(centralPlains).agenda.catchUp(),
  // Replaces the shop's fields and leaves phase, battle and claims as they are.
  newDay: (lord) => assign(lord.of(centralPlains), newGoods(lord, shop)),

  requests: handlers({
    PLAINS_LOAD_REQ: (lord) => ({ ...told(lord), ...lord.of(centralPlains).field?.news.told(true) }),
    PLAINS_BFLOAD_REQ: battleTold,
    // Opening the window answers with the full picture, so the pushes that follow need to carry
    // just changes.
    PLAINS_PUSH_WINDOWS_REQ(lord, { b }) {
      lord.of(centralPlains).isWatching = b === 1;
      return b === 1 ? battleTold(lord) : {};
    },

    PLAINS_SET_ARMY_REQ(lord, { i, p }) {
      const { phase, signed } = lord.of(centralPlains);
      // The lower of 5 and what his settings and bonuses allow is the highest army number.
      const most = lord.tables.setting('avatar_init', 'armyNum') + bonus(lord, Effects.marchQueues);
      if (phase !== SignStart) refuse(Reason.tooLate);
      if (!Number.isInteger(i) || i < 1 || i > Math.min(5, most)) refuse(Reason.armiesOut);
      // The army built here is not kept. The formation is stored as text, and the battle builds
      // the army anew when it begins.
      lordArmy(lord, p);
      const heroes = pairs(p).map(([, hero]) => hero);
      // The army's own earlier formation is left out, so it can be signed up again with the same
      // heroes. A hero of army 1 is still refused for army 2.
      const others = [...signed].flatMap(([army, hids]) => (army === i ? [] : pairs(hids).map(([, hero]) => hero)));
      if (heroes.some((hero) => others.includes(hero))) refuse(Reason.heroOut);
      signed.set(i, p);
      return { aivos: armiesTold(lord) };
    },

    PLAINS_DISPATCH_REQ: (lord, { i, p }) => fieldOf(lord).dispatch(i, p),
    PLAINS_BREAK_OUT_REQ: (lord, { i, p }) => fieldOf(lord).breakOut(i, p),
    PLAINS_RESURRECTION_REQ(lord, { i }) {
      const [field, { agenda, end }] = [fieldOf(lord), lord.of(centralPlains)];
      // Comes first because it refuses an army that is not fallen; nothing has been paid by then.
      const price = field.reviveCost(i);
      // It could reach no point before the battle ends.
      if (end.at - agenda.now <= lord.tables.setting(settings, 'dispatch')) refuse(Reason.tooLate);
      lord.pay([[Resources.coin, price]]);
      field.revive(i);
    },

    PLAINS_REPORT_REQ(lord, { t }) {
      const reports = lord.of(centralPlains).field?.reports.all ?? [];
      // Type 2 gives all reports, any other value the lord's own.
      return { rps: reports.filter(({ isOwn }) => isOwn || t === 2).map(({ record }) => record) };
    },

    PLAINS_TAKE_AWARD_REQ(lord, { t }) {
      const { phase, result, taken } = lord.of(centralPlains);
      // Awards wait until the battle has ended, and they close again with the next sign-up. The
      // comparison relies on the phases being numbered in their order.
      if (phase > Open && phase < BattleEnd) refuse(Reason.tooEarly);
      const setting = (key: Setting<'match_init'>) => lord.tables.text(settings, key, 'value');
      // The request's number picks the flag and the reward together. The camp's reward needs a
      // camp of his own that won: with 0 for not having fought it stays undefined, even though a
      // winner is on record.
      const [key, reward] =
        (
          {
            1: ['itmr', rewardOfPlace(setting('rankReward'), result.mr)],
            2: ['ithkr', rewardOfPlace(setting('winReward'), result.kr)],
            3: ['itcw', result.lm && result.lm === result.lw ? pairs(setting('campReward')) : undefined],
          } as const
        )[t as 1 | 2 | 3] ?? refuse(Reason.unknown);
      if (!reward) return refuse(Reason.notReached);
      if (taken[key]) refuse(Reason.alreadyClaimed);
      // Marked as taken before the gain, and named by the same key that the client gets back.
      taken[key] = 1;
      return { [key]: 1, ob: lord.gain(reward) };
    },

    PLAINS_REWARD_REQ(lord, { i }) {
      const { deeds, taken } = lord.of(centralPlains);
      const goal = lord.tables.row('match_mission', i) ?? refuse(Reason.unknown);
      // Goals give a number for their kind; this finds the deed that has this number, and its
      // count is compared with the target. Seven battles meet a target of 5.
      const kind = Object.entries(TaskType).find(([, type]) => type === goal.type)?.[0] as keyof Deeds;
      if (deeds[kind] < goal.target) refuse(Reason.notReached);
      if (taken.rris.includes(goal.id)) refuse(Reason.alreadyClaimed);
      taken.rris.push(goal.id);
      return { rris: taken.rris, ob: lord.gain(goal.reward) };
    },

    PLAINS_REFRESH_STORE_REQ(lord) {
      const prices = lord.tables.text(settings, 'fightBuyCosts', 'value').split(',').flatMap(pairs);
      renewGoods(lord, lord.of(centralPlains), shop, prices);
      return goodsTold(lord);
    },
    PLAINS_PURCHASE_REQ(lord, { i }) {
      const ob = buyGood(lord, lord.of(centralPlains), shop, i);
      return { ...goodsTold(lord), ob };
    },
  }),
};

/** The ranking of those who have fought on the lord's own field. */
const ranking = (lord: Lord, type: RankIds, deed: 'k' | 'm') => {
  // Those without an entry in the tally count as 0.
  const scoreOf = (id: number) => lord.of(centralPlains).tally.get(id)?.[deed] ?? 0;
  return rankingOf(
    lord,
    type,
    ({ record }) => scoreOf(record.id),
    (_, { id }) => scoreOf(id),
  );
};
const byMerit = (lord: Lord) => ranking(lord, RankIds.CentralPlainsFeat, 'm');
const byVictories = (lord: Lord) => ranking(lord, RankIds.CentralPlainsWin, 'k');
// Registered when the module loads, so that the general ranking request can serve these two types.
rankTables[RankIds.CentralPlainsFeat] = (lord, ...page) => pageOf(byMerit(lord), RankIds.CentralPlainsFeat, ...page);
rankTables[RankIds.CentralPlainsWin] = (lord, ...page) => pageOf(byVictories(lord), RankIds.CentralPlainsWin, ...page);

// ---- what is told ----

const goodsTold = (lord: Lord) => {
  const { shop: sis, bought, rfn: rs } = lord.of(centralPlains);
  return { sis, psm: Object.fromEntries(bought.map((id) => [id, 1])), rs };
};

const armiesTold = (lord: Lord) =>
  [...lord.of(centralPlains).signed].map(([i, hids]) => {
    const army = lordArmy(lord, hids);
    return { i, hm: heroesOf(army), sc: powerOfHeroes(lord.tables, army) };
  });

/** The phase with its times. */
function phaseTold(lord: Lord) {
  const { phase: s, end } = lord.of(centralPlains);
  // During sign-up two times are told: with 50 seconds left, the battle is 50 + 20 = 70 away. In
  // the closing phase 30 seconds are taken off, so 45 left are told as 15, and from 30 on it is 0.
  const left = secondsUntil(end.at);
  return {
    s,
    ...(s === SignStart && { cd: left, scd: left + lengths[SignEnd] }),
    ...(s === SignEnd && { scd: left }),
    ...(s === BattleIn && { fcd: left }),
    ...(s === BattleEnd && { ccd: Math.max(0, left - 30) }),
  };
}

function told(lord: Lord) {
  const { deeds, result, taken, phase, signed } = lord.of(centralPlains);
  const isFighting = phase > Open && phase < BattleEnd;
  // Sign-up sets the recorded camp to 0, so from his first signed army until the end his camp is
  // derived from his id instead.
  const lm = isFighting && signed.size > 0 ? campOf(lord.record.id) : (result.lm ?? 0);
  return {
    ...result,
    lm,
    ...taken,
    ...deeds,
    aivos: armiesTold(lord),
    n: { 1: 9, 2: 9 },
    ...goodsTold(lord),
    ...phaseTold(lord),
  };
}

/**
 * Without a field this is the phase alone.
 */
function battleTold(lord: Lord) {
  return { ...phaseTold(lord), ...lord.of(centralPlains).field?.news.told(true) };
}

/** Changes of a second come together. */
function tellBattle(lord: Lord): void {
  const state = lord.of(centralPlains);
  // Changes are not lost here: they stay in the news until the next telling.
  if (!state.isWatching || state.isTelling) return;
  state.isTelling = true;
  lord.later(1000, () => {
    state.isTelling = false;
    // The battle may have ended within that second; then nothing is pushed.
    if (state.field && state.phase === BattleIn) lord.push('PLAINS_WINDOWS_PUSH', state.field.news.told(false));
  });
}

const fieldOf = (lord: Lord): Field => {
  // The field outlives its battle, so its presence alone does not allow orders.
  const { field, phase } = lord.of(centralPlains);
  return field && phase === BattleIn ? field : refuse(Reason.tooLate);
};

// ---- phases ----

function enter(lord: Lord, phase: CentralPlainsState): void {
  const state = lord.of(centralPlains);
  // The last field has closed: nobody enters it any more.
  if (phase === Open) state.signed = new Map();
  if (phase === SignStart) {
    // Must run before the reset below, which wipes the deeds and the claims. The phase is also
    // still the old one here; once it is sign-up, the award request refuses.
    const goals = lord.tables.rows('match_mission').map(({ id }) => ({ i: String(id) }));
    postUnclaimed(lord, 'Central Plains', {
      PLAINS_TAKE_AWARD_REQ: [{ t: 1 }, { t: 2 }, { t: 3 }],
      PLAINS_REWARD_REQ: goals,
    });
    // The deeds are copied, since the constant is shared by all lords.
    assign(state, { signed: new Map(), field: undefined, deeds: { ...nothingDone }, taken: nothingTaken() });
    // The champion of the last battle stays on record until the next one closes.
    state.result = { ...state.result, lw: 0, lm: 0, mr: 0, kr: 0 };
  }
  if (phase === BattleIn && state.signed.size > 0) {
    const own = [...state.signed].map(([i, hids]) => ({ i, army: lordArmy(lord, hids) }));
    state.field = new Field(lord, state.agenda, own, () => tellBattle(lord));
    // The same objects, not copies: what the field credits counts at once for goals and rankings.
    assign(state, { deeds: state.field.state.deeds, tally: state.field.state.tally });
    newsFor(lord, News.plainsBattle);
  }
  if (phase === BattleEnd) close(lord);
  // A test may have led on before its time.
  state.agenda.cancel(state.end);
  // While the agenda catches up, its time lags behind the clock. A lag of 1500 seconds holds two
  // whole circles of 660, so 1320 seconds are added to this sign-up and those battles are skipped.
  // Without a lag nothing is added.
  const missed = phase === SignStart ? cycle * Math.trunc((clock.date() / 1000 - state.agenda.now) / cycle) : 0;
  state.end = state.agenda.after((lengths[phase] ?? 0) + missed, () => advance(lord));
  // Set before the push, which tells the phase and its remaining time.
  state.phase = phase;
  lord.push('PLAINS_UPDATE_PUSH', told(lord));
}

function advance(lord: Lord): void {
  const { phase } = lord.of(centralPlains);
  // From the last, index 4, (4 + 1) % 5 leads back to 0.
  enter(lord, order[(order.indexOf(phase) + 1) % order.length] ?? Open);
}

/** The lord's places, and who has won most often. */
function standingOf(lord: Lord): PlainsUpdate {
  const { placed, me } = byVictories(lord);
  // With nobody placed, the champion has an empty name and zero victories.
  const { icon: ico = 0, vipLv: v = 0, n: hkn = '', ls } = placed[0] ?? {};
  return {
    mr: byMerit(lord).me?.r ?? 0,
    kr: me?.r ?? 0,
    hkivo: { ico, v, sn: lord.realm.sign, hkn, hk: Number(ls ?? 0) },
  };
}

function close(lord: Lord): void {
  const state = lord.of(centralPlains);
  const { field, result } = state;
  // Must come before the places are worked out below, because they are read from this tally.
  if (!field) state.tally = tallyWithout(lord);
  // Ending the field also stops its remaining appointments. Without a field the lord's camp is 0,
  // which rules out the camp's reward.
  assign(result, { lw: field?.end() ?? 1, lm: field?.state.camp ?? 0, ...standingOf(lord) });
}

/** For tests: a phase of `CentralPlainsState` begins now. */
export const setPlainsPhase = (lord: Lord, phase: CentralPlainsState): void => enter(lord, phase);
