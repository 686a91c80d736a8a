/*
 * Keeps each lord's arena state for the day and answers his arena requests. Place and defending
 * line-up live in `standing`, shared with the ladder; tries, score, claims, shop and opponents
 * live here, and most answers pass both on through `told`. Opponents are drawn into `near`, and a
 * challenge is accepted only for places found there. A challenge then runs in a fixed order:
 * fight, move, look for new opponents, reward. A new day first records last night's place and
 * lucky holders, from which the claims of the next day are paid.
 */
import { assign } from '#engine/assign.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { ReadOp, ReportType } from '#modules/pvp/arena/ArenaConst.ts';
import type { ArenaReportRecord, ArenaState } from '#modules/pvp/arena/messages.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { sample } from '../../../core/drops.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../../core/refuse.ts';
import { pairs, sumOf } from '../../../core/Tables.ts';
import { share } from '../../chat/board.ts';
import { strangers } from '../../chat/people.ts';
import { lordArmy } from '../../fight/battle/lordArmy.ts';
import { heroOf, recordOf } from '../../hero/heroes.ts';
import { checkUsable } from '../../items/usable.ts';
import { postUnclaimed } from '../../mail/unclaimed.ts';
import { buyGood, type Goods, luckOf, newGoods, renewGoods } from '../goods.ts';
import { dropOldReports } from '../reports.ts';
import { attack, reportsOfTop, suffer } from './fights.ts';
import { lastPlace, wandererAt, wanderers } from './holders.ts';
import {
  holderAt,
  nameAt,
  opponentAt,
  pageOfLadder,
  placesNear,
  powerOfLineUp,
  rankRow,
  standing,
  takePlace,
} from './ladder.ts';

interface Arena extends Goods {
  /** Challenges left today, and bought today. */
  c: number;
  /**
   * Also decides the price of the next try, as it is the index into the list of prices.
   */
  vc: number;
  /** Today's score. */
  itg: number;
  /** Best place so far. */
  best: number;
  /** When the next challenge can begin, in seconds. */
  readyAt: number;
  /** 0: other opponents come free. */
  rf: number;
  /** 1: yesterday's reward for a lucky place, and for his own place, is claimed. */
  la: number;
  ra: number;
  /** His place at the last settlement. */
  yr: number;
  /** Scores whose rewards are claimed. */
  get: number[];
  /** Today's lucky places with their rewards, and yesterday's with those who held them. */
  lucky: Reward[];
  /**
   * `lr` is the place, `li` the row of its reward in arena_lucky, and `ln` the name of its holder
   * at the settlement.
   */
  yls: NonNullable<ArenaState['yls']>;
  reports: ArenaReportRecord[];
  /** Top lords' fights that he has read. */
  aread: string[];
  /** Whom he can challenge from his own place, by their places, and whom he could before. */
  near: { own: number; places: readonly number[]; before: readonly number[] };
  /** The most power that he has ever had here, in defence or in a challenge. */
  strongest: number;
  /** Others have tried to take his place today. */
  wasAttacked: boolean;
}

const [table, settings] = ['arena_shop', 'arena_init'] as const;
/**
 * Refusal for a challenge whose target is out of reach or has another holder by now.
 */
const placeHasChanged = 512;
/** Milliseconds after he has looked round in the arena. */
const firstAttack = 15_000;

const setting = ({ tables }: Lord, name: Setting<typeof settings>) => tables.setting(settings, name);

/** What his points of the day bring. */
const stepsOf = ({ tables }: Lord) =>
  tables
    .text(settings, 'itgExcs', 'value')
    .split('|')
    .map((step) => step.split(','))
    .map(([score, items = '']) => ({ itg: Number(score), items }));

/**
 * Reads luckyRange as "from,to" with both ends included and draws luckyNum places from it. In each
 * result `k` is the place and `v` the row of its reward.
 */
function drawLucky(lord: Lord): Reward[] {
  const [from = 1, to = 1] = lord.tables.text(settings, 'luckyRange', 'value').split(',').map(Number);
  const places = Array.from({ length: to - from + 1 }, (_, at) => from + at);
  const rewards = lord.tables.rows('arena_lucky').length;
  // Rows count from 1 and are dealt in turn: with three rows, four places get 1, 2, 3 and 1.
  return sample(places, setting(lord, 'luckyNum'), luckOf(lord)).map((k, at) => ({ k, v: (at % rewards) + 1 }));
}

/** What the client merges. What was bought always comes, or it would forget that. */
function told(lord: Lord): ArenaState {
  const place = lord.of(standing);
  // Reckoned afresh at each answer and stored, so asking for the state also updates the power kept
  // in `standing`.
  place.tsc = powerOfLineUp(lord);
  const { r, tsc } = place;
  const { c, vc, itg, rfn, rf, la, ra, yr, get, lucky, yls, shop, bought, readyAt } = lord.of(arena);
  // `cd` is the time left, not a moment: readyAt 130 at time 100 gives 30, and a moment gone by
  // gives 0.
  return {
    c,
    vc,
    itg,
    r,
    tsc,
    rfn,
    rf,
    la,
    ra,
    yr,
    get,
    lucky,
    yls,
    shop,
    bs: bought,
    cd: Math.max(0, readyAt - lord.now),
  };
}

const lineUpTold = (lord: Lord) =>
  pairs(lord.of(standing).hids).map(([k, hero]) => ({ k, v: recordOf(lord, heroOf(lord, hero)) }));

/** Who holds the first places. */
const leaders = (lord: Lord): string[] => Array.from({ length: 100 }, (_, at) => nameAt(lord, at + 1));

/**
 * Draws by the greatest strength ever noted, not by that of the present line-up. Places in `seen`
 * are those he is turning away; places in `before` stay open to challenge. Without `before`,
 * earlier opponents go out of reach.
 */
function drawOpponents(lord: Lord, seen?: readonly number[], before: readonly number[] = []): void {
  const { r: own } = lord.of(standing);
  const strongest = noteStrength(lord, lord.of(standing).hids);
  lord.of(arena).near = { own, places: placesNear(lord, own, strongest, seen), before };
}

/**
 * Raises the peak if this line-up beats it and returns the peak, which may be higher than the
 * power of the line-up given.
 */
function noteStrength(lord: Lord, hids: string): number {
  const state = lord.of(arena);
  state.strongest = Math.max(state.strongest, powerOfLineUp(lord, hids));
  return state.strongest;
}

/**
 * Draws opponents anew once the lord's place has changed, or if he is stronger than ever and none of them is weaker: weak line-ups
 * and lost fights shall not save him the price of others. He may be lining up against one of those whom he saw before.
 */
function lookAround(lord: Lord, hids = lord.of(standing).hids): void {
  const { near, strongest } = lord.of(arena);
  const [own, power] = [lord.of(standing).r, powerOfLineUp(lord, hids)];
  // Must be worked out before `noteStrength`, after which no power could exceed the peak. With a
  // peak of 1000 and a power of 1200, an opponent of 1150 prevents a new draw; if the weakest has
  // 1200, one follows.
  const isStronger = power > strongest && near.places.every((place) => holderAt(lord, place).power >= power);
  noteStrength(lord, hids);
  // The list being replaced becomes `before`, so just one earlier list stays within reach.
  if (own !== near.own || isStronger) drawOpponents(lord, [], near.places);
}

/**
 * After a victory his new place is in `before`, so his own place has to be ruled out separately.
 */
function isInReach(lord: Lord, place: number): boolean {
  const { places, before } = lord.of(arena).near;
  return place !== lord.of(standing).r && [...places, ...before].includes(place);
}

/** Tells him of his arena, and who holds the first places by now, under which name. */
const tellAll = (lord: Lord) => lord.push('ARENA_UPDATE_PUSH', { ...told(lord), ans: leaders(lord) });

/**
 * Only places are stored. Their holders are looked up at each answer, so a place that has changed
 * hands shows its new holder.
 */
const opponents = (lord: Lord) => ({
  r: lord.of(standing).r,
  rf: lord.of(arena).rf,
  shows: lord.of(arena).near.places.map((place) => opponentAt(lord, place)),
});

/**
 * Runs some time after it was planned, so `suffer` looks at his place and line-up again; if nobody
 * can attack, he hears nothing. The place may have changed by the time `tellAll` runs.
 */
function beAttacked(lord: Lord): void {
  const report = suffer(lord);
  if (!report) return;
  lord.of(arena).reports.unshift(report);
  lord.push('ARENA_REPOT_PUSH', report);
  tellAll(lord);
}

/** The rewards of all bands of places that he has reached or passed for the first time. */
function rewardOfPlace(lord: Lord, place: number): Reward[] {
  const state = lord.of(arena);
  // A band counts if he is now at or above its end and never was before. With a best of 24 and a
  // new place 7, bands ending at 10 and 20 both count.
  const isNew = ({ endrk }: { endrk?: unknown }) => place <= Number(endrk) && Number(endrk) < state.best;
  const bands = lord.tables.rows('arena_sectionreward').filter(isNew);
  // Lowered only after the bands are chosen, as they are compared with the old best. Climbing back
  // to a place he once held brings nothing.
  state.best = Math.min(state.best, place);
  return lord.gain(sumOf(bands.flatMap(({ items }) => pairs(items))));
}

// Runs once when the module loads and makes the arena's wanderers known as strangers. Their ids
// are their numbers on the ladder moved up by `wanderers`.
strangers.push({
  ids: [wanderers + 1, wanderers + lastPlace],
  make: (tables, id) => wandererAt(tables, id - wanderers),
  // Places whose holder is no person add nothing to the list.
  metBy: (lord) => lord.of(arena).near.places.flatMap((place) => holderAt(lord, place).person ?? []),
});

/** The arena: whoever beats the holder of a place above his takes it. */
export const arena: GameModule<Arena> = {
  state(lord) {
    const { r } = lord.of(standing);
    const lucky = drawLucky(lord);
    // He held one of them last night.
    if (r && lucky[0]) lucky[0].k = r;
    // A lord without a place starts with a best one beyond the last, so even the last place is a
    // step up. `near.own` is -1, which no place equals, not even the 0 of a lord without one, so
    // his first view draws opponents.
    return {
      ...newGoods(lord, table),
      c: setting(lord, 'fightInitCount'),
      vc: 0,
      itg: 0,
      best: r || lastPlace + 1,
      readyAt: 0,
      rf: 0,
      la: 0,
      ra: 0,
      yr: 0,
      get: [],
      lucky,
      yls: [],
      reports: [],
      aread: [],
      near: { own: -1, places: [], before: [] },
      strongest: 0,
      wasAttacked: false,
    };
  },

  goals: {
    arena: 'counted',
    // Goes by the best place, so a goal once reached is not lost when somebody pushes him down.
    arenaPlace: (lord, place) => Number(lord.of(arena).best <= place),
  },

  settle: (lord) => dropOldReports(lord, lord.of(arena).reports),

  // Lists the claims with the body of each: one per score step, whose `itg` is the field that
  // request reads, and an empty one for the other two. `newDay` clears the marks these claims
  // check, so they have to come before it.
  dayEnds: (lord) =>
    postUnclaimed(lord, 'Arena', {
      ARENA_GET_INTEGRALAWARD_REQ: stepsOf(lord),
      ARENA_GET_RANKAWARD_REQ: [{}],
      ARENA_GET_LUCKAWARD_REQ: [{}],
    }),

  newDay(lord) {
    const state = lord.of(arena);
    const { r } = lord.of(standing);
    // Names the holders as of now and must run before `lucky` is drawn anew below.
    const yls = state.lucky.map(({ k: lr, v: li }) => ({
      lr,
      li,
      ln: nameAt(lord, lr),
    }));
    // `yr` freezes his place for the claims, whatever he wins or loses later in the day.
    assign(state, newGoods(lord, table), {
      yr: r,
      yls,
      lucky: drawLucky(lord),
      la: 0,
      ra: 0,
      itg: 0,
      get: [],
    });
    // Prices start again from the first and one refresh is free. `near`, `best` and `strongest`
    // stay, so a new day alone brings no other opponents.
    assign(state, { c: setting(lord, 'fightInitCount'), vc: 0, rf: 0, wasAttacked: false });
    tellAll(lord);
  },

  requests: handlers({
    ARENA_LOAD_REQ(lord) {
      const { reports } = lord.of(arena);
      return { ...told(lord), ans: leaders(lord), myba: lineUpTold(lord), mrp: reports };
    },

    ARENA_SET_BATTLEARRAY_REQ(lord, { hids }) {
      // The army itself is not used. If the line-up cannot be made into one and this throws, the
      // old defence stays as it was.
      lordArmy(lord, hids);
      const state = lord.of(standing);
      // Place 0 means not ranked yet: the first line-up puts him on the last place, and later ones
      // leave his place alone.
      assign(state, { hids, r: state.r || lastPlace });
      return { ...told(lord), myba: lineUpTold(lord) };
    },

    ARENA_LOAD_ARENAVIEW_REQ(lord) {
      const state = lord.of(arena);
      // His heroes may have grown.
      const { tsc } = told(lord);
      lord.push('ARENA_UPDATE_PUSH', { tsc, ans: leaders(lord) });
      if (!state.wasAttacked && lord.of(standing).hids && lord.of(standing).r < lastPlace) {
        // Set when the attack is planned, not when it happens, so asking again within those
        // seconds does not plan a second one.
        state.wasAttacked = true;
        lord.later(firstAttack, () => beAttacked(lord));
      }
      // Has to come before `opponents`, which only reads the list.
      lookAround(lord);
      return opponents(lord);
    },
    ARENA_RESET_SHOWINFO_REQ(lord) {
      const state = lord.of(arena);
      // Paid before anything changes, so a refused payment leaves the old list and the mark
      // untouched.
      if (state.rf) lord.pay(lord.tables.text(settings, 'refresh', 'value'));
      state.rf = 1;
      // Passes no earlier places on, so those he turns away can no longer be challenged.
      drawOpponents(lord, state.near.places);
      return opponents(lord);
    },

    ARENA_FIGHT_REQ(lord, { rank, targeId, hids }) {
      const state = lord.of(arena);
      if (state.c < 1) refuse(Reason.noTriesLeft);
      if (state.readyAt > lord.now) refuse(Reason.tooEarly);
      // The id is compared as well as the place, so he never fights somebody other than the one he
      // was shown.
      if (!isInReach(lord, rank) || opponentAt(lord, rank).aid !== targeId) refuse(placeHasChanged);
      const { outcome, report } = attack(lord, rank, hids);
      const { br = 0, ar = 0 } = report.ainfo ?? {};
      // The try, the waiting time and some score are due for a defeat, too.
      state.c -= 1;
      state.readyAt = lord.now + setting(lord, 'fightCD');
      state.itg += setting(lord, outcome.won ? 'addItgWin' : 'addItgFail');
      state.reports.unshift(report);
      // The places differ only if he has climbed; beating somebody below him moves nobody.
      if (ar !== br) takePlace(lord, ar);
      // Comes after the move, to see the new place, and takes the army sent with the challenge,
      // which may be stronger than his defence.
      lookAround(lord, hids);
      const hob = ar < br ? rewardOfPlace(lord, ar) : [];
      lord.did('arena');
      return { ...told(lord), report: outcome.report, rid: report.rid, minfo: { br, ar }, hob, mrp: [report] };
    },

    ARENA_BUY_CHALLENGE_REQ(lord, { ten }) {
      checkCount(ten);
      const state = lord.of(arena);
      // The limit is for the whole day and depends on the lord's VIP level.
      if (state.vc + ten > lord.tables.number('avatar_vip', lord.record.v, 'buyarena')) refuse(Reason.noTriesLeft);
      const prices = lord.tables.text(settings, 'fightBuyCosts', 'value').split(',');
      // Past the end of the list the last price holds. With three prices, one try bought and four
      // wanted, he pays the second, third, third and third.
      const costs = Array.from({ length: ten }, (_, at) => prices[Math.min(state.vc + at, prices.length - 1)]);
      lord.pay(costs.join(';'));
      state.vc += ten;
      state.c += ten;
      return told(lord);
    },
    ARENA_USE_ARENAITEM_REQ(lord, { itemId, num }) {
      checkCount(num);
      if (itemId !== Items.arenaPass) refuse(Reason.unknown);
      checkUsable(lord, itemId);
      lord.pay([[itemId, num]]);
      // Leaves `vc` alone, so passes neither use up the daily purchases nor raise their price.
      lord.of(arena).c += num;
      return told(lord);
    },
    ARENA_ELIMINATE_CD_REQ(lord) {
      const state = lord.of(arena);
      // Costs nothing once the waiting time is over.
      if (state.readyAt > lord.now) lord.pay(lord.tables.text(settings, 'CDCosts', 'value'));
      state.readyAt = 0;
      return told(lord);
    },

    ARENA_GET_INTEGRALAWARD_REQ(lord, { itg }) {
      const state = lord.of(arena);
      // `itg` has to name a step exactly; the score he has is compared with it afterwards.
      const { items } = stepsOf(lord).find((step) => step.itg === itg) ?? refuse(Reason.unknown);
      if (state.itg < itg) refuse(Reason.notReached);
      if (state.get.includes(itg)) refuse(Reason.alreadyClaimed);
      state.get.push(itg);
      return { ...told(lord), ob: lord.gain(items) };
    },
    ARENA_GET_RANKAWARD_REQ(lord) {
      const state = lord.of(arena);
      // Goes by the place at the settlement, not by the present one, with both ends of the band
      // included.
      const isIn = ({ startrk, endrk }: Record<string, unknown>) =>
        state.yr >= Number(startrk) && state.yr <= Number(endrk);
      const band = lord.tables.rows('arena_award').find(isIn) ?? refuse(Reason.notReached);
      if (state.ra) refuse(Reason.alreadyClaimed);
      state.ra = 1;
      return { ...told(lord), ob: lord.gain(band.items) };
    },
    ARENA_GET_LUCKAWARD_REQ(lord) {
      const state = lord.of(arena);
      // Looks for his settled place among yesterday's lucky ones. In his first day `yls` is empty,
      // so there is nothing to claim.
      const { li } = state.yls.find(({ lr }) => lr === state.yr) ?? refuse(Reason.notReached);
      if (state.la) refuse(Reason.alreadyClaimed);
      state.la = 1;
      return { ...told(lord), ob: lord.gain(lord.tables.text('arena_lucky', li, 'items')) };
    },

    ARENA_REFRESH_SHOP_REQ(lord) {
      renewGoods(lord, lord.of(arena), table, lord.tables.pairs(settings, 'refcost', 'value'));
      return told(lord);
    },
    ARENA_BUY_SHOP_REQ(lord, { buyId }) {
      const ob = buyGood(lord, lord.of(arena), table, buyId);
      return { ...told(lord), ob };
    },

    ARENA_LOOK_RANK_REQ: (lord, { page, size }) => ({ ranks: pageOfLadder(lord, page, size).as ?? [] }),
    ARENA_LOOK_LUCK_REQ: (lord) => ({ luckys: lord.of(arena).lucky.map(({ k }) => rankRow(lord, k)) }),

    ARENA_LOAD_REPORT_REQ: (lord) => ({ arp: reportsOfTop(lord), aread: lord.of(arena).aread }),
    ARENA_RECORD_READ_REQ(lord, { type, op, reportId }) {
      const state = lord.of(arena);
      const reports = type === ReportType.MYREPORT ? state.reports : reportsOfTop(lord);
      const read =
        op === ReadOp.all ? reports : [reports.find(({ rid }) => rid === reportId) ?? refuse(Reason.tooLate)];
      // His own reports carry the mark themselves. For the top lords' fights the ids are gathered
      // in his state, each kept once however often he reads it.
      if (type === ReportType.MYREPORT) for (const report of read) report.read = 1;
      else state.aread = [...new Set([...state.aread, ...read.flatMap(({ rid }) => rid ?? [])])];
    },
    ARENA_REPORT_SHARE_REQ(lord, { rid, channel, type }) {
      const reports = type === ReportType.MYREPORT ? lord.of(arena).reports : reportsOfTop(lord);
      // The report may have been dropped since he opened the list.
      const arvo = reports.find((report) => report.rid === rid) ?? refuse(Reason.tooLate);
      share(lord, channel, SharedKind.report, [arvo.ainfo?.name ?? '', arvo.dinfo?.name ?? ''], { arvo });
    },
  }),
};
