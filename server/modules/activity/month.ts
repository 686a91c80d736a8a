import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import type { MonthBody } from '#modules/activity/month/messages.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { answer, type EventModule, eventModule, gainWithNews } from './events.ts';
import { isProductOf } from './stages.ts';

interface Cards {
  /** By their ids, the last day on which they pay. */
  until: Record<number, number>;
  /** Cards that have paid today. */
  claimed: number[];
}

const rows = (lord: Lord) => lord.tables.rows('activity_monthcard');
const isEndless = (lord: Lord, id: number) => lord.tables.number('activity_monthcard', id, 'cycle') < 0;
const owned = (lord: Lord) =>
  Object.entries(lord.of(month).until).flatMap(([id, last]) => (last >= lord.day ? Number(id) : []));

export const month: EventModule<Cards> = eventModule({
  event: {
    id: ActivityIds.MONTHLY_CARD,
    isPermanent: true,
    dailyClaims: (lord) => ({ MONTH_CARD_GET_AWARD_REQ: owned(lord).map((targeId) => ({ targeId })) }),
    conf: (lord): MonthBody => ({ confs: rows(lord).map(({ id }) => id) }),
    live(lord): MonthBody {
      const { until, claimed } = lord.of(month);
      const running = owned(lord).filter((id) => !isEndless(lord, id));
      return {
        es: owned(lord).filter((id) => isEndless(lord, id)),
        effect: running.map((k) => ({ k, v: (until[k] ?? 0) - lord.day })),
        award: claimed,
      };
    },
  },

  state({ situation, day }) {
    const until: Record<number, number> = situation === 'mid' ? { 2: day + 12 } : {};
    if (situation === 'rich') assign(until, { 1: day, 4: Number.POSITIVE_INFINITY });
    return { until, claimed: [] };
  },

  requests: handlers({
    MONTH_CARD_GET_AWARD_REQ(lord, { targeId }) {
      const { claimed } = lord.of(month);
      if (!owned(lord).includes(targeId)) refuse(Reason.notReached);
      if (claimed.includes(targeId)) refuse(Reason.alreadyClaimed);
      claimed.push(targeId);
      return answer(lord, month, { ob: lord.gain(lord.tables.text('activity_monthcard', targeId, 'reward')) });
    },
  }),

  /** A card that runs is prolonged. */
  bought(lord, product) {
    const card = rows(lord).find(({ pid }) => isProductOf(pid, product));
    if (!card) return [];
    const { until } = lord.of(month);
    const [id, cycle] = [card.id, card.cycle];
    until[id] = cycle < 0 ? Number.POSITIVE_INFINITY : Math.max(until[id] ?? 0, lord.day - 1) + cycle;
    return gainWithNews(lord, month, [[Resources.gold, product.gold]]);
  },

  isSoldOut: (lord, product) =>
    rows(lord).some(
      ({ id, pid }) => isProductOf(pid, product) && lord.of(month).until[id] === Number.POSITIVE_INFINITY,
    ),

  newDay: (lord) => void assign(lord.of(month), { claimed: [] }),
});
