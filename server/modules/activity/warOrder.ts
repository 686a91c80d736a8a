/*
 * Runs a season pass of six weeks. Progress in the quests of the present week becomes marks, marks
 * raise the level, and levels open rewards, with a second row of them for those who bought a pass.
 * `settle` drives this: it counts the old week, begins the new one and counts again. Marks can
 * also be bought, and both ways go through `addMarks`, so the level and its remainder stay in
 * step. Bought passes arrive through `bought`.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import { fitPack, marksToTop } from '#modules/activity/warOrder/marks.ts';
import type { WarOrderBody } from '#modules/activity/warOrder/messages.ts';
import { AwardsType, WarOrderBuyState } from '#modules/activity/warOrder/WarOrderConst.ts';
import type { Row } from '#resource/tables/load.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { answer, type EventModule, eventModule, hasLeft, headStart, isRunning, spanOf } from './events.ts';
import { progressIn } from './goals.ts';
import { isProductOf } from './stages.ts';

interface Pass {
  level: number;
  /**
   * Marks beyond the present level, not the total.
   */
  exp: number;
  /** Levels whose rewards he has: those for everybody, and those of the paid pass. */
  ls: number[];
  us: number[];
  /**
   * `Other` means that no pass has been bought.
   */
  type: WarOrderBuyState;
  /** The week that he was told last, and how far each count stood when it began. */
  week: number;
  /**
   * By quest id; `count` subtracts it so that a quest counts from its own week.
   */
  before: Map<number, number>;
  /** Progress by quest. */
  ms: Map<number, number>;
}

const week = 7 * 86_400;
const weeks = 6;
const quests = (lord: Lord, of: number) => lord.tables.rows('warorder_mission').filter((row) => row.week === of);
/** The pass that a product buys. */
const soldFor = (lord: Lord, product: Row<'pid'>) =>
  lord.tables.rows('warorder_up').find(({ recharge }) => isProductOf(recharge, product));
/**
 * Assumes levels numbered from 0 without gaps: 51 rows make 50 the last.
 */
const lastLevel = (lord: Lord) => lord.tables.rows('warorder_level').length - 1;
const amountIn = (cell: string | number) => pairs(cell)[0]?.[1] ?? 0;
const packOf = ({ shopnum, cost }: Row<'shopnum' | 'cost'>) => ({ marks: amountIn(shopnum), price: amountIn(cost) });

/**
 * Eight days after the start this is floor(8 / 7) + 1 = 2. It stays within 1 and 6, even when the
 * time lies outside the season.
 */
const weekOf = (lord: Lord) =>
  Math.min(weeks, Math.max(1, Math.floor((lord.now - spanOf(lord, warOrder).start) / week) + 1));
const endOfWeek = (lord: Lord) => spanOf(lord, warOrder).start + weekOf(lord) * week;
/**
 * In milliseconds, while the times above are in seconds.
 */
const leftOfWeek = (lord: Lord) => Math.max(0, endOfWeek(lord) - lord.now) * 1000;

/** Marks lift the pass. */
function addMarks(lord: Lord, marks: number): void {
  const pass = lord.of(warOrder);
  pass.exp += marks;
  // One gift of marks can lift several levels. If each needs 100, then 90 + 250 = 340 lifts three
  // and leaves 40. At the last level the marks just gather.
  for (;;) {
    const need = lord.tables.rows('warorder_level').find(({ level }) => level === pass.level);
    if (pass.level >= lastLevel(lord) || pass.exp < Number(need?.exp)) return;
    pass.exp -= Number(need?.exp);
    pass.level += 1;
  }
}

/** What he has done for a quest in this week, and what that brings. */
function count(lord: Lord, quest: RowOf<'warorder_mission'>): void {
  const pass = lord.of(warOrder);
  const [id, num] = [quest.id, quest.num];
  // A quest pays once per `num` done, at most `complete` times.
  const most = num * quest.complete;
  const done = Math.min(most, progressIn(lord, warOrder, quest.mode) - (pass.before.get(id) ?? 0));
  const before = pass.ms.get(id) ?? 0;
  // Nothing new means no marks, which makes repeated counting harmless.
  if (done <= before) return;
  pass.ms.set(id, done);
  const [[, marks = 0] = []] = pairs(quest.reward);
  // Pays for steps newly completed. With `num` 3 and 10 marks a step, going from 2 to 7 completes
  // floor(7 / 3) - floor(2 / 3) = 2 steps and brings 20.
  addMarks(lord, marks * (Math.floor(done / num) - Math.floor(before / num)));
}

function countWeek(lord: Lord): void {
  // Uses the stored week rather than the one of the clock, so late progress still goes to the week
  // last begun.
  for (const quest of quests(lord, lord.of(warOrder).week)) count(lord, quest);
}

function beginWeek(lord: Lord, of: number): void {
  const pass = lord.of(warOrder);
  const isFirst = pass.week === 0;
  pass.week = of;
  // The first week he sees starts from 0, so what he did earlier in the event counts; later weeks
  // start from where the count stands now.
  for (const { id, mode } of quests(lord, of)) pass.before.set(id, isFirst ? 0 : progressIn(lord, warOrder, mode));
  if (isFirst) return;
  const news: MessageBody<'ACTIVITY_EFFECT_PUSH'> & WarOrderBody = {
    id: ActivityIds.WARORDER,
    week: of,
    cd: leftOfWeek(lord),
  };
  lord.push('ACTIVITY_EFFECT_PUSH', news);
}

export const warOrder: EventModule<Pass> = eventModule({
  event: {
    id: ActivityIds.WARORDER,
    runs: weeks * week,
    claims: (lord) => ({
      WARORDER_REQ: lord.tables
        .rows('warorder_level')
        .flatMap(({ level }) => [AwardsType.Base, AwardsType.lv].map((type) => ({ lv: level, type }))),
    }),
    conf: (lord): WarOrderBody => ({ week: weekOf(lord), cd: leftOfWeek(lord) }),
    live(lord): WarOrderBody {
      const { level, exp, ls, us, type, ms } = lord.of(warOrder);
      return { level, exp, ls, us, type, ms: Object.fromEntries(ms) };
    },
    ended: countWeek,
  },

  /** A lord of long standing comes in the middle of a season: he has some levels, and rewards that wait. */
  state: (lord) => {
    const level = headStart(lord, warOrder, 12, 34, 3);
    // At level 5 he has claimed 0, 1 and 2, so 3, 4 and 5 wait for him. Level 0 gives an empty
    // list and, below, no marks.
    const ls = Array.from({ length: Math.max(0, level - 2) }, (_, at) => at);
    const type = WarOrderBuyState.Other;
    return { level, exp: level && 40, ls, us: [], type, week: 0, before: new Map(), ms: new Map() };
  },

  ends: (lord) => [endOfWeek(lord)],

  settle(lord) {
    if (!isRunning(lord, warOrder)) return;
    // Has to come before `beginWeek`, which replaces the week and so ends the counting of its
    // quests.
    countWeek(lord);
    const now = weekOf(lord);
    if (lord.of(warOrder).week === now) return;
    beginWeek(lord, now);
    // Picks up at once what already counts for the new week, above all in the first one, whose
    // baseline is 0.
    countWeek(lord);
  },

  requests: handlers({
    WARORDER_REQ(lord, { lv, type }) {
      const pass = lord.of(warOrder);
      const row = lord.tables.rows('warorder_level').find(({ level }) => level === lv) ?? refuse(Reason.unknown);
      const isPaid = type === AwardsType.lv;
      // The paid row needs both the level and a bought pass.
      if (lv > pass.level || (isPaid && pass.type === WarOrderBuyState.Other)) refuse(Reason.notReached);
      const taken = isPaid ? pass.us : pass.ls;
      if (taken.includes(lv)) refuse(Reason.alreadyClaimed);
      if (isPaid) pass.us = [...taken, lv];
      else pass.ls = [...taken, lv];
      return answer(lord, warOrder, { ob: lord.gain((isPaid ? row.exaward : row.award) ?? '') });
    },

    WARORDER_BUY_REQ(lord, { id }) {
      const good = lord.tables.row('warorder_shop', id) ?? refuse(Reason.unknown);
      const { level, exp } = lord.of(warOrder);
      if (level >= lastLevel(lord)) refuse(Reason.highestLevel);
      const needs = lord.tables.rows('warorder_level').map((row) => row.exp);
      const shop = lord.tables.rows('warorder_shop').map(packOf);
      // Marks and price both come from the fitted pack, which takes into account how many marks
      // are missing to the top.
      const { marks, price } = fitPack(packOf(good), shop, marksToTop(needs, level, exp));
      const [[coin = 0] = []] = pairs(good.cost);
      // Paid before the marks are added, so a payment that throws leaves the level as it was.
      lord.pay([[coin, price]]);
      addMarks(lord, marks);
      return answer(lord, warOrder, {});
    },
  }),

  bought(lord, product) {
    const row = soldFor(lord, product);
    const pass = lord.of(warOrder);
    // Ignores products that aren't a pass, and any second pass. The type can therefore change only
    // once.
    if (!row || pass.type !== WarOrderBuyState.Other) return [];
    pass.type = row.type as WarOrderBuyState;
    // The greater pass lifts it at once.
    if (pass.type === WarOrderBuyState.High) pass.level = Math.min(lastLevel(lord), pass.level + 15);
    return [];
  },

  /** Once it has left, its rewards can't be claimed any more. */
  isSoldOut: (lord, product) =>
    !!soldFor(lord, product) && (lord.of(warOrder).type !== WarOrderBuyState.Other || hasLeft(lord, warOrder)),
});
