import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { SnowmanBody } from '#modules/activity/snowman/messages.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { oneOf } from '../../../core/drops.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { secondsUntil } from '../../world/Agenda.ts';
import { bossOf, troopsOfGroup } from '../../world/armies/bosses.ts';
import type { Errand } from '../../world/armies/Errand.ts';
import type { Place } from '../../world/land/Place.ts';
import { removePlace } from '../../world/places.ts';
import { worldOf } from '../../world/surroundings.ts';
import { rankIn } from '../contests.ts';
import { type EventModule, eventModule, isRunning, spanOf } from '../events.ts';
import { LetterFor, perStrike, sendPrize, settingOf } from './hunting.ts';
import { keepPrey, putNear, rowFor } from './prey.ts';

interface Snow {
  chests: number;
  points: number;
  /** The one that is out, with its nature, its kind of troops and its army. */
  out?: { readonly place: Place; readonly n: number; readonly a: number; readonly group: number } | undefined;
  /** When the next one comes, in seconds like `lord.now`. */
  nextAt: number;
}

/** Seconds that a snowman stays. */
const stay = 1200;
/** Seconds until the next one comes. */
const pause = 300;

export const snowman: EventModule<Snow> = eventModule({
  event: {
    id: ActivityIds.SNOWMAN,
    needs: SystemId.world,
    remains: () => true,
    announced: 86_400,
    conf: (lord) => recordOf(lord),
    ended(lord) {
      const rewards = lord.tables.text('snowman_init', 'rankAwards', 'value');
      sendPrize(lord, snowman, RankIds.SnowmanRank, rewards, LetterFor.lords);
    },
  },
  state: () => ({ chests: 0, points: 0, nextAt: 0 }),

  settle(lord) {
    keepPrey(lord, snowman, [ViewDotType.snowman], () => comes(lord));
  },
});
rankIn(snowman, RankIds.SnowmanRank, (lord) => lord.of(snowman).points);

/** The load is answered also while the event does not run. */
export const snowmanLoad: GameModule = {
  requests: handlers({ SNOWMAN_LOAD_REQ: (lord) => (isRunning(lord, snowman) ? recordOf(lord) : {}) }),
};

function recordOf(lord: Lord): SnowmanBody {
  const { out, chests, nextAt } = lord.of(snowman);
  if (!out || !isRunning(lord, snowman)) {
    const isLast = nextAt >= spanOf(lord, snowman).end;
    return { bn: chests, isEnd: true, t: isLast ? 0 : secondsUntil(nextAt), e: 0 };
  }
  const { x, y, trp = 0, ztrp = 0 } = out.place.dot;
  return { bn: chests, dots: { n: out.n, a: out.a, x, y, trp, ztrp }, t: 0, e: secondsUntil(out.place.leavesAt ?? 0) };
}
const tell = (lord: Lord) => lord.push('SNOWMAN_PUSH', recordOf(lord));

function comes(lord: Lord): void {
  const state = lord.of(snowman);
  if (!isRunning(lord, snowman) || state.out) return;
  const { nature = 1, arms = 1 } = oneOf(lord.tables.rows('snowman_tip'), lord.realm.chance) ?? {};
  const tid = rowFor(lord, 'snowman_base', lord.record.lv);
  const [n, a] = [nature, arms];
  const ofNature = (column: Column<'snowman_base'>) =>
    lord.tables
      .text('snowman_base', tid, column)
      .split(';')
      .map((entry) => entry.split(','))
      .find(([key]) => Number(key) === n)?.[1] ?? '';
  const group = Number(ofNature('group'));
  const troops = troopsOfGroup(lord.tables, group);
  const al = lord.tables.number('snowman_base', tid, 'level');
  const place: Place = putNear(lord, [-4, 7], {
    dot: { t: ViewDotType.snowman, tid, n: ofNature('name'), al, trp: troops, ztrp: troops },
    size: 2,
    leavesAt: Math.min(worldOf(lord).agenda.now + stay, spanOf(lord, snowman).end),
    left: () => leaves(lord),
  });
  state.out = { place, n, a, group };
  tell(lord);
}

function leaves(lord: Lord): void {
  const state = lord.of(snowman);
  if (state.out) removePlace(lord, state.out.place);
  state.out = undefined;
  const { agenda } = worldOf(lord);
  state.nextAt = agenda.now + pause;
  tell(lord);
  agenda.after(pause, () => comes(lord));
}

export const snowmanErrands: Partial<Record<WorldTaskType, Errand>> = {
  [WorldTaskType.Snowman]: bossOf({
    lasts: 900,
    target: ViewDotType.snowman,
    cost: 'singleMonsterCost',
    group: (lord) => lord.of(snowman).out?.group ?? 0,
    check(lord) {
      if (lord.of(snowman).chests >= settingOf(lord, 'snowman_init', 'boxLimit')) refuse(Reason.noneLeftInEvent);
    },
    struck({ lord, spoils }) {
      const state = lord.of(snowman);
      state.chests += 1;
      state.points += perStrike;
      spoils.push([Items.silverChest, 1]);
    },
    changed: tell,
    fell: leaves,
  }),
};
