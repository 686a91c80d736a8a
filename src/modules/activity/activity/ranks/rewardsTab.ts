import { commonList } from '#common/lists/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import type { RankIds } from '#framework/ids/RankIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { askForRanks, forgetRanks } from './rankPage.ts';

const tabSkin = <Entry>(row: RowClass<Entry>, top: number) =>
  skin({ width: '100%', height: '100%' }, commonList('listGrp', { row, gap: 8, isNest: true, ...between(top, 0) }));

interface TabOptions {
  /** The ranking that decides about the rewards: its first page is loaded. */
  readonly ranks?: RankIds;
  readonly top?: number;
}

/**
 * The tab of an event that lists rewards. It is drawn at each notice of the models that name it:
 *
 *     export class FeatActRewardView extends rewardsTab(FeatActRewardItem, goals) {}
 */
export const rewardsTab = <Entry>(
  row: RowClass<Entry>,
  entries: () => readonly NoInfer<Entry>[],
  { ranks, top = 480 }: TabOptions = {},
) =>
  class extends viewOf(tabSkin(row, top)) {
    override open(): void {
      super.open();
      if (ranks) askForRanks(ranks);
      this.updateByModel();
    }

    override dataReloaded(): void {
      if (ranks) askForRanks(ranks);
    }

    override updateByModel(): void {
      this.listGrp.refreshList(entries());
    }

    override close(): void {
      super.close();
      if (ranks) forgetRanks();
    }
  };
