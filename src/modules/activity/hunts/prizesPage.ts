import { commonList } from '#common/lists/nodes.ts';
import { ActivityRankAwardItem, type RankAwardRow } from '#common/rewards/rows/ActivityRankAwardItem.ts';
import { formatCount } from '#common/text/numbers.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { RankIds } from '#framework/ids/RankIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import type { RankEntry } from '#modules/chat/rank/RankPages.ts';
import { askForRanks, forgetRanks, ranking } from '#modules/chat/rank/ranking.ts';
import type { RankBand } from '#modules/world/world/tables/rankBands.ts';
import { allianceLine } from '../allianceContests/allianceLine.ts';
import { ownPlace, yourPlace } from '../ranks/OwnPlace.ts';

const PrizesSkin = skin(
  { width: '100%', height: '100%' },
  commonList('prizeList', { row: ActivityRankAwardItem, gap: 8, isNest: true, ...between(480) }),
  footer(84, ownPlace('own', { ...whole })),
);

const medals = 3;

/**
 * What the places of a ranking bring, and for the first three who holds them.
 *
 * @param score the column by which it ranks
 * @param holder the one with the names: of lords, or of alliances
 */
export const prizeRows = (
  tiers: readonly RankBand[],
  entries: readonly RankEntry[],
  score: string,
  holder: 'n' | 'tn' = 'n',
): RankAwardRow[] =>
  tiers.map((award, at) => {
    const best = at < medals ? entries.find(({ rank }) => rank.r === at + 1)?.rank : undefined;
    const hasMedal = award.rank1 >= 1 && award.rank1 <= medals;
    const name = best?.[holder];
    return {
      award,
      awardState: AwardState.NO_SHOW,
      nameStr: hasMedal ? (name ? App.tr(3597, escapeMarkup(name)) : App.tr(3598)) : '',
      tipStr: hasMedal && best ? App.tr(3568, formatCount(Number(best[score]))) : '',
    };
  });

interface Prizes {
  readonly rankType: RankIds;
  readonly score: string;
  readonly holder?: 'n' | 'tn';
  readonly tiers: () => readonly RankBand[];
  /** How many places are asked for. */
  readonly size?: () => number;
  /** When the prizes come. */
  readonly tip: () => string;
  /** Text id of the own score. */
  readonly points: number;
}

/** The tab of an event with the prizes of its ranking, which come by letter. */
export const prizesPage = ({ rankType, score, holder, tiers, size, tip, points }: Prizes) =>
  class extends viewOf(PrizesSkin) {
    override open(): void {
      super.open();
      this.dataReloaded();
      this.updateByModel();
    }

    override dataReloaded(): void {
      askForRanks(rankType, size?.());
    }

    override updateByModel(): void {
      const ranks = ranking();
      const me: RankVo | undefined = ranks?.getMyRank();
      this.own.show({
        name: holder === 'tn' ? allianceLine(me?.r) : yourPlace(me?.r),
        score: me ? App.tr(points, formatCount(me.r ? Number(me[score]) : 0)) : '',
        tip: tip(),
      });
      this.prizeList.refreshList(prizeRows(tiers(), ranks?.getRankListDatas() ?? [], score, holder));
    }

    override close(): void {
      super.close();
      forgetRanks();
    }
  };
