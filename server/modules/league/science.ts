/*
 * Lets alliance members donate resources or coins to shared studies, and mark studies as
 * recommended. Each lord keeps his own count of chances, while the studies belong to the alliance,
 * so a donation changes both and is pushed to the whole alliance. Spent resource chances come back
 * one at a time through a timer that renews itself until the limit is reached. Coin donations have
 * no such limit but grow dearer until the next day.
 */
import { contributionFor } from '#modules/league/league/science/donationRules.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { returnedShare } from '../activity/donateReturn.ts';
import { levelOf } from '../build/city.ts';
import { worldOf } from '../world/surroundings.ts';
import { earn, perkOf, Task } from './activity.ts';
import { giftAt } from './donors.ts';
import { addDonation } from './League.ts';
import { checkMember, checkRight, leagueOf } from './membership.ts';
import { advance, receiveDonations, stageOf, studiesOf, told } from './studies.ts';

interface Chances {
  /** Donations of resources that are left, and when the next one comes back, in seconds. */
  left: number;
  /**
   * A point in time, not a duration. 0 means that no timer runs, and the donation handler relies
   * on this to avoid starting a second one.
   */
  next: number;
  /** Donations of coins today. */
  paid: number;
}

/** Seconds until a chance to donate comes back. */
const pause = 300;
/** One of six donations counts several times. */
const luck = 1 / 6;

const chancesOf = (lord: Lord) => {
  const { left, next, paid } = lord.of(science);
  // `rcd` is the time left: with `next` 1000 and now 880 it is 120. A `next` of 0 or in the past
  // gives 0.
  return { d: left, rcd: Math.max(0, next - lord.now), gd: paid };
};
const mostOf = (lord: Lord) => lord.tables.setting('league_init', 'donateLimit');

/** One after the other, each told by itself. */
function restore(lord: Lord): void {
  const state = lord.of(science);
  state.left = Math.min(mostOf(lord), state.left + 1);
  // Cleared first, so that it stays 0 once the chances are full; below the limit awaitChance sets
  // it anew. With a limit of 10 and 8 left, this makes 9 and starts another wait, and the
  // following call makes 10 and stops. The push comes last to carry the new time.
  state.next = 0;
  if (state.left < mostOf(lord)) awaitChance(lord);
  lord.push('LEAGUE_SCIENCE_UPDATE_PUSH', chancesOf(lord));
}

/**
 * Every call starts a timer of its own, so it may be called only while `next` is 0; otherwise
 * chances would come back too fast.
 */
function awaitChance(lord: Lord): void {
  const { agenda } = worldOf(lord);
  lord.of(science).next = Math.floor(agenda.now) + pause;
  agenda.after(pause, () => restore(lord));
}

/** Studies to which members donate. */
export const science: GameModule<Chances> = {
  state: (lord) => ({ left: mostOf(lord), next: 0, paid: 0 }),

  requests: handlers({
    LEAGUE_SCIENCE_LOAD_REQ(lord) {
      const league = leagueOf(lord);
      // Without an alliance the lord still gets his own chances, but an empty list of studies.
      return { ...chancesOf(lord), s: stageOf(lord), ss: league ? [...studiesOf(lord).values()].map(told) : [] };
    },
    LEAGUE_SCIENCE_RECOVERDNT_REQ: chancesOf,

    LEAGUE_SCIENCE_DONATE_REQ(lord, { sid, type }) {
      const { league, member } = checkMember(lord);
      const studies = studiesOf(lord);
      const study = studies.get(sid) ?? refuse(Reason.unknown);
      const state = lord.of(science);
      const setting = (name: Setting<'league_init'>) => lord.tables.setting('league_init', name);
      if (study.stage > stageOf(lord)) refuse(Reason.otherStudiesFirst);
      if (study.getIsMaxLevel()) refuse(Reason.highestLevel);
      const { price, contribution: usual, experience } = giftAt(lord.tables, lord.record.lv);
      if (type === 1) {
        if (levelOf(lord, Buildings.palace) < setting('goldOpen')) refuse(Reason.palaceLevel);
        // The price rises with each coin donation of the day: with `goldNum` 10 they cost 10, 20,
        // then 30. `paid` goes up only after the payment, so the first costs the plain amount.
        const coins = setting('goldNum') * (state.paid + 1);
        lord.pay([[Resources.coin, coins]]);
        // A share of 0.1 on 30 coins returns 3. What rounds to 0 is not booked.
        const returned = Math.round(coins * returnedShare(lord));
        if (returned > 0) lord.gain([[Resources.coin, returned]]);
        state.paid += 1;
      } else {
        if (state.left <= 0) refuse(Reason.noTriesLeft);
        lord.pay([[study.costType, price]]);
        state.left -= 1;
        // Only the first donation from a full stock starts the timer; later ones leave the running
        // wait as it is.
        if (state.next === 0) awaitChance(lord);
      }
      // Usually 1. In the lucky case a second draw decides: 0.2 gives 2, 0.5 gives 3 and 0.9 gives
      // 4. The factor multiplies contribution and experience, but not the price.
      const c = lord.realm.chance() < luck ? 2 + Math.floor(3 * lord.realm.chance()) : 1;
      const contribution = c * contributionFor(usual, perkOf(lord, 'donation'));
      // The same amount is booked twice: on the member's record in the alliance and as a resource
      // that the lord can spend.
      addDonation(member, contribution);
      lord.gain([[Resources.contribution, contribution]]);
      advance(lord, study, experience * c);
      earn(lord, Task.donate);
      // Taken after advance, so that everybody receives the study with its new progress; the stage
      // goes along as well.
      const us = [told(study)];
      league.push('LEAGUE_SCIENCE_UPDATE_PUSH', { us, s: stageOf(lord) });
      return { ...chancesOf(lord), us, ...(c > 1 && { c }) };
    },

    LEAGUE_SCIENCE_RECOMMD_REQ(lord, { sid, opt }) {
      const { league } = checkRight(lord, 'power1');
      const studies = studiesOf(lord);
      const study = studies.get(sid) ?? refuse(Reason.unknown);
      const count = [...studies.values()].filter(({ isRecommend }) => isRecommend).length;
      // Only setting a mark is limited. With `scienceNum` 3 and three studies marked, another is
      // refused until one is cleared, which any `opt` but 1 does.
      if (opt === 1 && count >= lord.tables.setting('league_init', 'scienceNum')) refuse(Reason.noTriesLeft);
      study.refreshLeagueScienceVo({ r: opt === 1 ? 1 : 0 });
      league.push('LEAGUE_SCIENCE_UPDATE_PUSH', { us: [told(study)] });
      return { us: [told(study)] };
    },
  }),

  settle(lord) {
    if (leagueOf(lord)) receiveDonations(lord);
  },

  newDay(lord) {
    // Only the coin count starts afresh; resource chances depend on the timer alone.
    lord.of(science).paid = 0;
    if (leagueOf(lord)) lord.push('LEAGUE_SCIENCE_UPDATE_PUSH', chancesOf(lord));
  },

  /** What the alliance knows helps each of its members. */
  lasting(lord) {
    const studies = leagueOf(lord) ? [...studiesOf(lord).values()] : [];
    // Studies that yield no buff id are dropped. Outside an alliance the list is empty, so the
    // help ends with membership.
    return studies.map((study) => study.getBuffId(study.level, study.section)).filter(Boolean);
  },
};
