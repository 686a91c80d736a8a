/*
 * Runs events in which a lord reaches goals and claims a reward for each. What he has claimed is
 * kept as state; progress is worked out anew whenever it is needed. For goals with task ids,
 * `countsIn` tells the client how far he is and `claim` checks the same count before it opens the
 * drop. The palace event goes by levels instead, and the seven days add opening days and a chest
 * at the end.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { HeroTrainBody } from '#modules/activity/heroTrain/messages.ts';
import type { IntendActBody } from '#modules/activity/intendAct/messages.ts';
import type { LimitDeliveryBody } from '#modules/activity/limitDelivery/messages.ts';
import type { PalaceUpgBody } from '#modules/activity/palaceUpg/messages.ts';
import type { SevenDayBody } from '#modules/activity/sevenDay/messages.ts';
import type { Row } from '#resource/tables/load.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { drawDrop } from '../../core/drops.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { levelOf } from '../build/city.ts';
import { type AnyEvent, answer, daysIn, type EventModule, eventModule, isRunning, spanOf } from './events.ts';
import { progressIn } from './goals.ts';
import { amountsOf, claimOnce, stagesOf } from './stages.ts';

/** Events that are lists of goals. */

type GoalTable = TableWith<'taskid' | 'mode' | 'target' | 'num' | 'dropid'>;

interface Claims {
  /**
   * Task ids, except in `palaceUpg`, where they are the palace levels whose reward was taken.
   */
  claimed: number[];
}

type Goal = Row<'mode' | 'target' | 'num'>;

/**
 * Capped at `num`, so that 8 of 5 is told as 5. `claim` can still compare with `>=`, as a goal
 * that is reached counts exactly `num`.
 */
const countOf = (lord: Lord, event: AnyEvent, { mode, target, num }: Goal, isUntilEnd?: boolean): number =>
  Math.min(Number(num), progressIn(lord, event, Number(mode), Number(target), isUntilEnd));

/**
 * `count` must be the function that `countsIn` gets for the same event, or the client would see
 * other progress than is checked here. An unknown goal is refused before `claimOnce` sees the
 * list, and the drop is opened last, so a refusal at either step gives nothing.
 */
function claim(lord: Lord, event: EventModule<Claims>, table: GoalTable, goal: number, count = countOf): Reward[] {
  const row = lord.tables.row(table, goal) ?? refuse(Reason.unknown);
  const { claimed } = lord.of(event);
  claimOnce(claimed, goal, count(lord, event, row) >= row.num);
  return lord.open(row.dropid);
}

const countsIn = (lord: Lord, event: AnyEvent, table: GoalTable, count = countOf): Reward[] =>
  lord.tables.rows(table).map((row) => ({ k: row.taskid, v: count(lord, event, row) }));

const goalsIn = (lord: Lord, table: GoalTable): number[] => lord.tables.rows(table).map(({ taskid }) => taskid);

export const limitDelivery: EventModule<Claims> = eventModule({
  event: {
    id: ActivityIds.LIMIT_DELIVERY,
    runs: 3 * 86_400,
    countsOn: true,
    // One request body for each goal of the table, reached or not: whether it is due is left to
    // the checks in `claim`.
    claims: (lord) => ({ LIMIT_GIFT_GETAWARD_REQ: goalsIn(lord, 'activity_tasks').map((taskId) => ({ taskId })) }),
    conf: (lord): LimitDeliveryBody => ({ confs: goalsIn(lord, 'activity_tasks') }),
    live: (lord): LimitDeliveryBody => ({
      ms: countsIn(lord, limitDelivery, 'activity_tasks'),
      takes: lord.of(limitDelivery).claimed,
    }),
  },
  state: () => ({ claimed: [] }),
  requests: handlers({
    LIMIT_GIFT_GETAWARD_REQ: (lord, { taskId }) =>
      answer(lord, limitDelivery, { ob: claim(lord, limitDelivery, 'activity_tasks', taskId) }),
  }),
});

/**
 * A permanent event, without `claims` or `conf`: the client is told just the counts and what was
 * taken.
 */
export const intendAct: EventModule<Claims> = eventModule({
  event: {
    id: ActivityIds.INTEND,
    isPermanent: true,
    // The counts go out as an object by task id, not as a list: `{ k: 3, v: 2 }` becomes `{ 3: 2
    // }`.
    live: (lord): IntendActBody => ({
      ms: Object.fromEntries(countsIn(lord, intendAct, 'activity_intend').map(({ k, v }) => [k, v])),
      takes: lord.of(intendAct).claimed,
    }),
  },
  state: () => ({ claimed: [] }),
  requests: handlers({
    INTEND_REQ: (lord, { id }) => answer(lord, intendAct, { ob: claim(lord, intendAct, 'activity_intend', id) }),
  }),
});

export const heroTrain: EventModule<Claims> = eventModule({
  event: {
    id: ActivityIds.HERO_TRAIN,
    countsOn: true,
    claims: (lord) => ({ TRAINHERO_GETREWARD_REQ: goalsIn(lord, 'activity_hero').map((taskId) => ({ taskId })) }),
    conf: (lord): HeroTrainBody => ({ taskIds: goalsIn(lord, 'activity_hero') }),
    live: (lord): HeroTrainBody => ({
      pros: countsIn(lord, heroTrain, 'activity_hero'),
      hasget: lord.of(heroTrain).claimed,
    }),
  },
  state: () => ({ claimed: [] }),
  requests: handlers({
    TRAINHERO_GETREWARD_REQ: (lord, { taskId }) =>
      answer(lord, heroTrain, { ob: claim(lord, heroTrain, 'activity_hero', taskId) }),
  }),
});

// ---- levels of the palace ----

export const palaceUpg: EventModule<Claims> = eventModule({
  event: {
    id: ActivityIds.PALACE_UPG,
    // The stages themselves serve as request bodies, since the handler reads nothing but their
    // `target`.
    claims: (lord) => ({ PALACEUP_GETREWARD_REQ: stagesOf(lord, 'activity_palace') }),
    // `isGet` is 0 for each stage, whatever was claimed; the claimed levels are told by `hasGet`
    // in `live`.
    conf: (lord): PalaceUpgBody => ({
      confs: stagesOf(lord, 'activity_palace').map(({ target: t, rewards: rw }) => ({ t, rw, isGet: 0 })),
    }),
    live: (lord): PalaceUpgBody => ({ lv: levelOf(lord, Buildings.palace), hasGet: lord.of(palaceUpg).claimed }),
  },

  state: () => ({ claimed: [] }),

  requests: handlers({
    // Goes by the level that the palace has now: at level 9 a target of 10 is refused and one of 9
    // is paid. The stage is looked up first, so that a level without a stage never gets into
    // `claimed`.
    PALACEUP_GETREWARD_REQ(lord, { target }) {
      const { claimed } = lord.of(palaceUpg);
      const stage = stagesOf(lord, 'activity_palace').find((each) => each.target === target) ?? refuse(Reason.unknown);
      claimOnce(claimed, target, levelOf(lord, Buildings.palace) >= target);
      return answer(lord, palaceUpg, { o: lord.gain(amountsOf(stage.rewards)) });
    },
  }),
});

// ---- seven days ----

const days = 7;
const table = 'activity_sevenday';
/** Reached by coming back: `mode` of such goals. */
const login = 30;

/** A day of the event is a seventh of its time, so that it can also be played within minutes. */
function openDays(lord: Lord): number {
  // With a run from 0 to 700, at 250 the sum is 1 + floor(7 * 250 / 700) = 3, so three days are
  // open. The divisor is at least 1, in case start and end are the same, and the minimum keeps the
  // very end from being day 8. When the event isn't running, all seven are open.
  const { start, end } = spanOf(lord, sevenDay);
  const passed = (lord.now - start) / Math.max(1, end - start);
  return isRunning(lord, sevenDay) ? Math.min(days, 1 + Math.floor(days * passed)) : days;
}

/**
 * Neither list in `goals.ts` has the login mode, so `countOf` would give 0 for it; the days in the
 * event are counted instead, with the same cap.
 */
const countOfDay = (lord: Lord, event: AnyEvent, row: Goal, isUntilEnd?: boolean): number =>
  Number(row.mode) === login
    ? Math.min(Number(row.num), daysIn(lord, sevenDay))
    : countOf(lord, event, row, isUntilEnd);

/** For the chest: it holds no more for who opens it late. */
const reached = (lord: Lord): number =>
  lord.tables.rows(table).filter((row) => countOfDay(lord, sevenDay, row, true) >= row.num).length;

export const sevenDay: EventModule<Claims & { hasChest: boolean }> = eventModule({
  event: {
    id: ActivityIds.SEVENDAY,
    countsOn: true,
    stays: 2 * 86_400,
    // The chest takes no parameters, hence a single empty body. What it holds depends on goals
    // reached, not on goals claimed, so the order of these claims doesn't change it.
    claims: (lord) => ({
      SEVENDAY_BOSS_GET_AWARD_REQ: goalsIn(lord, table).map((taskId) => ({ taskId })),
      SEVENDAY_BOSS_GET_BOX_REQ: [{}],
    }),
    // `ms` goes on counting while the event stays after its end, but `bn` stops there, as
    // `reached` asks for counts until the end. The two can therefore differ.
    live: (lord): SevenDayBody => ({
      od: openDays(lord),
      ms: countsIn(lord, sevenDay, table, countOfDay),
      takes: lord.of(sevenDay).claimed,
      bn: reached(lord),
      bg: Number(lord.of(sevenDay).hasChest),
    }),
  },

  state: () => ({ claimed: [], hasChest: false }),

  requests: handlers({
    // For an unknown task the day is NaN, which is not greater than anything, so the refusal comes
    // from `claim`.
    SEVENDAY_BOSS_GET_AWARD_REQ(lord, { taskId }) {
      if (Number(lord.tables.row(table, taskId)?.day) > openDays(lord)) refuse(Reason.tooEarly);
      return answer(lord, sevenDay, { ob: claim(lord, sevenDay, table, taskId, countOfDay) });
    },

    /** The more goals were reached, the more is in it. */
    SEVENDAY_BOSS_GET_BOX_REQ(lord) {
      // The checks all come before `hasChest` is set: a lord who has reached nothing is refused
      // without using up his chest.
      const state = lord.of(sevenDay);
      if (isRunning(lord, sevenDay)) refuse(Reason.tooEarly);
      if (state.hasChest) refuse(Reason.alreadyClaimed);
      const share = reached(lord) / lord.tables.rows(table).length;
      if (share === 0) refuse(Reason.notReached);
      state.hasChest = true;
      // The event's row names the chest as an item in `otherparam`, and that item's `dropid` says
      // what is drawn.
      const event = lord.tables.rows('activity_base').find(({ id }) => id === ActivityIds.SEVENDAY);
      const chest = lord.tables.number('item_base', Number(event?.otherparam), 'dropid');
      const inside = drawDrop(lord.tables, chest, lord.realm.chance);
      // Rounded up, so that a small share still leaves something of each thing drawn: with 14 of
      // 28 goals the share is 0.5, and 5 pieces become 3.
      return answer(lord, sevenDay, { ob: lord.gain(inside.map(([id, amount]) => [id, Math.ceil(amount * share)])) });
    },
  }),
});
