/*
 * Runs a contest for the most power. While it runs, a lord claims stage rewards by the highest
 * power he has reached; when it ends, his place is settled into `end`, from which the prize
 * request and the page read. The claimed targets and the settled result share one state per lord.
 * Tiers and stages are read from the table anew on each request, so nothing of them is kept in
 * that state.
 */
import { assign } from '#engine/assign.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { StrengthRankActBody } from '#modules/activity/strengthRank/messages.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { rankingOf } from '../chat/rank.ts';
import { claimPrize, keepRanking, noPrize, type Prize, settle, tiersOf } from './contests.ts';
import { answer, type EventModule, eventModule, isRunning } from './events.ts';
import { progressIn } from './goals.ts';
import { amountsOf, claimOnce, rewardsOf, stagesOf } from './stages.ts';

interface Contest extends Prize {
  /**
   * Targets of the stages he has claimed, as amounts of power rather than positions in the list.
   */
  claimed: number[];
}

const table = 'activity_strengthrank';
/** `mode` of goals for power. */
const power = 103;
/** The most power that the lord has reached. His page shows the present one: what he can't claim there any more comes by letter. */
const mostPower = (lord: Lord): number => progressIn(lord, strengthRank, power);
const consolation = (lord: Lord) => rewardsOf(lord.tables.text(table, 1, 'otherRank'));
/**
 * The upper bound of the last tier. Without tiers this is NaN, which fails the comparison in
 * `live`.
 */
const lastPlace = (lord: Lord) => Number(tiersOf(lord, table).at(-1)?.r.v);

/** Who has the most power. */
export const strengthRank: EventModule<Contest> = eventModule({
  event: {
    id: ActivityIds.STRENGTH_RANK,
    remains: () => true,
    whenOver: ['SCORERANK_LOADFIRST_REQ'],
    claims: (lord) => ({ SCORERANK_TARGETAWARD_REQ: stagesOf(lord, table), SCORERANK_RANKAWARD_REQ: [{}] }),
    conf: (lord): StrengthRankActBody => ({
      targetMsg: stagesOf(lord, table).map(({ target: k, rewards: v }) => ({ k, v })),
      rankMsg: tiersOf(lord, table).map(({ r, items: o }) => ({ rs: [Number(r.k), Number(r.v)], o })),
      otherRank: consolation(lord),
    }),
    live(lord): StrengthRankActBody {
      const { claimed, hasPrize, end } = lord.of(strengthRank);
      // 0 while nothing is settled, -1 for a place outside the tiers. With tiers down to 100,
      // place 7 gives 7 and place 101 gives -1.
      const index = end && (end.place > 0 && end.place <= lastPlace(lord) ? end.place : -1);
      return { hasget: claimed, rankFlag: hasPrize ? 2 : 1, index: index ?? 0 };
    },
    ended: (lord) => void assign(lord.of(strengthRank), { end: settle(lord, RankIds.STRENGTH) }),
  },

  state: () => ({ ...noPrize(), claimed: [] }),

  // The number is thrown away: the call matters for what `progressIn` does while it reads.
  settle: (lord) => void (isRunning(lord, strengthRank) && mostPower(lord)),

  requests: handlers({
    SCORERANK_TARGETAWARD_REQ(lord, { target }) {
      const { claimed } = lord.of(strengthRank);
      const stage = stagesOf(lord, table).find((each) => each.target === target) ?? refuse(Reason.unknown);
      // Notes the claim before the reward is given.
      claimOnce(claimed, target, mostPower(lord) >= target);
      return answer(lord, strengthRank, { ob: lord.gain(amountsOf(stage.rewards)) });
    },

    SCORERANK_RANKAWARD_REQ(lord) {
      // Spans 0 to infinity and stands behind the real tiers, so a place that none of them covers
      // still has an entry.
      const others = { r: { k: 0, v: Number.POSITIVE_INFINITY }, items: consolation(lord) };
      const tiers = [...tiersOf(lord, table), others];
      return answer(lord, strengthRank, { ob: claimPrize(lord, lord.of(strengthRank), tiers) });
    },

    SCORERANK_LOADFIRST_REQ(lord) {
      // The settled ranking wins over the live one, so the leader shown after the end no longer
      // changes.
      const ranking = lord.of(strengthRank).end?.ranking ?? rankingOf(lord, RankIds.STRENGTH);
      const { icon, n, p } = ranking.placed[0] ?? {};
      return { ...(icon && { icId: icon }), ...(n && { name: n }), ...(p && { score: p }) };
    },
  }),
});
keepRanking(strengthRank, ActivityIds.STRENGTH_RANK);
