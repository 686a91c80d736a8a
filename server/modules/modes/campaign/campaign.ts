/*
 * Keeps a lord's way through the campaign and answers the requests about it. Handlers take the
 * state from `lord.of(campaign)`, find the post or chapter in it, make their checks, and only then
 * pay, reward and count. Fights and sweeps both end in countWins, which feeds the tasks and the
 * tries used today. Used and bought tries are cleared by newDay, while passed posts and claimed
 * boxes stay.
 */
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { RpTargetType } from '#modules/mail/records/RpTargetType.ts';
import { firstChapter, mostSweeps } from '#modules/modes/campaign/BattleConst.ts';
import type { PostRow } from '#modules/modes/campaign/rows.ts';
import { priceOfTries, priceOfTry, tryPricesOf } from '#modules/modes/campaign/tryPrices.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../../core/refuse.ts';
import { findsOf } from '../../activity/events.ts';
import { rankScores } from '../../chat/rank.ts';
import { lordArmy } from '../../fight/battle/lordArmy.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { resultReport, sideOfArmy } from '../../mail/fights.ts';
import { Known } from '../../mission/progress.ts';
import { conditionsMet, experienceIn, fightAt, foeAt, teachHeroes } from './battles.ts';
import { boxesOf, Progress } from './Progress.ts';

const { stamina, experience, coin } = Resources;

const pointsPerPost = 10;
// The function reads `campaign` only when a score is asked for, so it may stand above the
// declaration. 13 passed posts give 130 points.
rankScores[RankIds.POINT] = (lord) => lord.of(campaign).passed.size * pointsPerPost;

/** Chapters and posts: fights, stars and their boxes, sweeps, bought tries. A defeat costs nothing. */
export const campaign: GameModule<Progress> = {
  state: (lord) => new Progress(lord),

  goals: { stage: (lord, post) => Number(lord.of(campaign).passed.has(post)), eliteStages: 'counted' },

  requests: handlers({
    DRAGON_LOAD_REQ(lord) {
      const state = lord.of(campaign);
      // Until this is set, newDay pushes nothing to the lord.
      state.known = new Known();
      return { cs: state.news(), bs: listOf(state.bought), fs: listOf(state.used) };
    },

    DRAGON_FIGHT_REQ(lord, { oid, hids, fc }) {
      const state = lord.of(campaign);
      const post = state.post(oid) ?? refuse(Reason.notOpen);
      // The stars of earlier wins, or undefined if there are none. It must be read before `passed`
      // is set below, because it decides the cost, the repeat, the merged stars and the drop. An
      // empty list is truthy, so it counts as a win too.
      const before = state.passed.get(oid);
      // A normal post is free until it is won. As a defeat is not stored, the next attempt is free
      // again.
      const cost = post.type === ChapterKind.NORMAL && !before ? 0 : post.cost;
      if (before && !post.canrepeat) refuse(Reason.alreadyDone);
      if (state.triesLeft(post) < 1) refuse(Reason.noTriesLeft);
      if (lord.count(stamina) < cost) refuse(Reason.stamina);
      // With fc 1 the lord fights with the post's own army and hids is not looked at; otherwise
      // hids is required.
      const army = fc === 1 ? monsterArmy(lord.tables, post.npc ?? 0) : lordArmy(lord, hids || refuse(Reason.unknown));
      const outcome = fightAt(lord, post, army, fc === 1);
      // The first chapter has a map of its own to return to.
      const rpm = resultReport(lord, RpTargetType.BATTLEFIGHT, outcome, sideOfArmy(foeAt(lord.tables, post, fc === 1)));
      const reply = { rpt: outcome.report, rpm, ...(post.chapterid !== firstChapter.id && { i: post.chapterid }) };
      // Leaves before stamina, stars and tries are touched.
      if (!outcome.won) return { ...reply, w: 0 };

      const met = conditionsMet(post, outcome);
      // Stars are kept condition by condition, so they can be collected over several wins: [1, 0,
      // 1] before and [0, 1, 1] now make [1, 1, 1]. A post without stars gets an empty list, and
      // its key alone marks it as passed.
      state.passed.set(oid, post.closestar ? met.map((now, at) => Math.max(now, before?.[at] ?? 0)) : []);
      if (oid === firstChapter.posts.at(-1)) lord.record.preface = 1;
      // At once: other fights may have come with this one.
      lord.pay([[stamina, cost]]);
      // The lord's bar starts from what the client has when the reply comes.
      const leadexp = experienceIn(lord, Effects.lordExperience, post.leadexp);
      lord.afterReply(() => lord.gain([[experience, leadexp]]));
      // The fields are computed from top to bottom. `s` counts the conditions met in this fight,
      // not the merged ones, and `ps` names the experience first although it is gained after the
      // reply.
      return {
        ...reply,
        ...countWins(lord, post, 1),
        w: 1,
        s: met.filter(Boolean).length,
        ps: [
          { k: experience, v: leadexp },
          ...lord.open(before ? post.normaldrop : post.firstdrop),
          ...lord.gain(findsOf(lord)),
        ],
        hes: teachHeroes(lord, army, experienceIn(lord, Effects.heroExperience, post.heroexp)),
        ucs: state.news(),
      };
    },

    // Rewards without a fight, for a post that is already passed. With swip 3 the lord pays three
    // times the cost, gains three times the experience, gets three lists in `pss` and uses three
    // tries. Here the experience is gained at once.
    DRAGON_SWEEP_REQ(lord, { oid, swip }) {
      const state = lord.of(campaign);
      const post = state.post(oid) ?? refuse(Reason.notOpen);
      checkCount(swip);
      if (swip > mostSweeps || !post.cansweep) refuse(Reason.unknown);
      if (!state.passed.has(oid)) refuse(Reason.notReached);
      // A single sweep is open to all VIP levels; more than one at a time needs `canraid` in the
      // row of the lord's level.
      if (swip > 1 && !lord.tables.number('avatar_vip', lord.record.v, 'canraid')) refuse(Reason.vipLevel);
      if (state.triesLeft(post) < swip) refuse(Reason.noTriesLeft);
      lord.pay([[stamina, post.cost]], swip);
      const leadexp = experienceIn(lord, Effects.lordExperience, post.leadexp);
      lord.gain([[experience, leadexp]], swip);
      const pss = Array.from({ length: swip }, () => [...lord.open(post.raiddrop), ...lord.gain(findsOf(lord))]);
      return { e: leadexp * swip, pss, ...countWins(lord, post, swip) };
    },

    DRAGON_BUYFIG_REQ(lord, { oid, buy }) {
      const { tables, record } = lord;
      const state = lord.of(campaign);
      const post = state.post(oid) ?? refuse(Reason.notOpen);
      const isTrial = post.type === ChapterKind.TRIAL;
      // Trials have an allowance and a price list of their own; the other posts share the second
      // pair.
      const [allowance, setting] = isTrial ? (['buyhard', 'hardCost'] as const) : (['buyelite', 'buyCost'] as const);
      const bought = state.bought.get(oid) ?? 0;
      checkCount(buy);
      // A negative time means that tries are not counted, so there are none to buy.
      if (post.time < 0) refuse(Reason.unknown);
      // The allowance covers the whole day: with 5 allowed and 3 bought, 2 more pass and 3 are
      // refused.
      if (bought + buy > tables.number('avatar_vip', record.v, allowance)) refuse(Reason.noTriesLeft);
      const prices = tryPricesOf(tables.text('dragon_init', setting, 'value'));
      // The price depends on how many were bought before, so the old count goes in. Paying comes
      // before the count is raised, so a refused payment would leave it as it was.
      lord.pay([[coin, priceOfTries((n) => priceOfTry(prices, n), bought, buy)]]);
      state.bought.set(oid, bought + buy);
      return { ub: { k: oid, v: bought + buy } };
    },

    DRAGON_TAKESTAR_REQ(lord, { cid, star }) {
      const state = lord.of(campaign);
      const chapter = state.chapter(cid) ?? refuse(Reason.notOpen);
      // The number of stars must match a box exactly; one between two boxes is refused as unknown.
      const [, drop] = boxesOf(chapter).find(([stars]) => stars === star) ?? refuse(Reason.unknown);
      const taken = state.boxes.get(cid) ?? [];
      if (state.starsIn(cid) < star) refuse(Reason.notReached);
      if (taken.includes(star)) refuse(Reason.alreadyClaimed);
      // Claimed boxes are listed by chapter under their stars. The new day does not clear them, so
      // a box opens once.
      state.boxes.set(cid, [...taken, star]);
      return { ps: lord.open(drop), ucs: state.news() };
    },
  }),

  /** Chapters that have waited for the lord's level. */
  newLevel(lord) {
    const ucs = lord.of(campaign).news();
    if (ucs.length > 0) lord.push('DRAGON_UPDATE_PUSH', { ucs });
  },

  newDay(lord) {
    const { used, bought, known } = lord.of(campaign);
    used.clear();
    bought.clear();
    // Empty lists tell the client that no tries are used or bought any more.
    if (known) lord.push('DRAGON_UPDATE_PUSH', { bs: [], fs: [] });
  },
};

/**
 * A map of 20101 to 1 becomes [{ k: 20101, v: 1 }], the form in which the client gets its
 * counters.
 */
const listOf = (counts: ReadonlyMap<number, number>): Reward[] => [...counts].map(([k, v]) => ({ k, v }));

/** Victories use up tries, and count for tasks. */
function countWins(lord: Lord, { id, type, time }: PostRow, wins: number): { uf?: Reward } {
  const { used } = lord.of(campaign);
  lord.did('stages', wins);
  // An elite victory counts for both tasks.
  if (type === ChapterKind.ELITE) lord.did('eliteStages', wins);
  // Posts without a limit leave no trace in `used`, and the reply has no `uf`.
  if (time < 0) return {};
  const v = (used.get(id) ?? 0) + wins;
  used.set(id, v);
  // The new total, not the increase: 1 used before and 3 wins give 4.
  return { uf: { k: id, v } };
}
