import { commonList } from '#common/lists/nodes.ts';
import { PlaceAwardItem } from '#common/rewards/rows/PlaceAwardItem.ts';
import { formatCount } from '#common/text/numbers.ts';
import { formatOwnPlace } from '#common/text/places.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { rankTable } from '#modules/chat/rank/RankTable.ts';
import { askForRanks, forgetRanks, ranking } from '#modules/chat/rank/ranking.ts';
import type { BloodWarController } from '../BloodWarController.ts';
import { ChallengeConfig } from '../ChallengeConfig.ts';

const BloodWarRankSkin = skin(
  { width: '100%', height: '100%' },
  rankTable('table', { rankType: RankIds.WarRank, onlyAtEnd: true, ...between(178) }),
  footer(
    84,
    label('myRankLabel', { at: [24, 12, 400, 30], look: 'night b' }),
    label('myPassLabel', { at: [24, 42, 400, 28], look: 'night s muted' }),
  ),
);

/** Who has the highest score. */
export class BloodWarRankView extends viewOf(BloodWarRankSkin)<BloodWarController> {
  protected override childrenCreated(): void {
    this.table.onMore = () => this.dataReloaded();
  }

  override open(): void {
    super.open();
    this.dataReloaded();
    this.updateByModel();
  }

  override dataReloaded(): void {
    askForRanks(RankIds.WarRank);
  }

  override updateByModel(): void {
    this.myPassLabel.text = App.tr(7844, formatCount(this.controller.model.bloodWar.mitl));
    this.myRankLabel.text = formatOwnPlace(ranking()?.getMyRank()?.r);
    this.table.show(ranking()?.getRankListDatas() ?? []);
  }

  override close(): void {
    super.close();
    forgetRanks();
  }
}

const BloodWarRewardSkin = skin(
  { width: '100%', height: '100%' },
  commonList('itemList', { row: PlaceAwardItem, gap: 8, isNest: true, ...between(178) }),
  footer(
    84,
    label('lbRank', { at: [24, 12, 520, 30], look: 'night b' }),
    label('tipsLabel', { at: [24, 42, 520, 28], look: 'night s muted', text: tr(7846) }),
  ),
);

/** What the places of the ranking bring. */
export class BloodWarRewardView extends viewOf(BloodWarRewardSkin)<BloodWarController> {
  override open(): void {
    super.open();
    this.dataReloaded();
    this.updateByModel();
  }

  override dataReloaded(): void {
    askForRanks(RankIds.WarRank);
  }

  override updateByModel(): void {
    const entries = ranking()?.getRankListDatas() ?? [];
    this.lbRank.text = formatOwnPlace(ranking()?.getMyRank()?.r);
    this.itemList.refreshList(
      ChallengeConfig.rankAwards.map((award, at) => ({
        index: at + 1,
        award,
        rankData: entries[at],
        isCanGet: false,
        isGot: false,
      })),
    );
  }

  override close(): void {
    super.close();
    forgetRanks();
  }
}
