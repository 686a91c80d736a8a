/*
 * Builds the two tabs that reward sharing, one for the shares of a day and one for all. They
 * differ only in the list of tiers, the counter and the claim's request, so `tiersTab` makes the
 * view and `TierRow` the row for both. A tier's data holds its goal and reward, while the row
 * reads the lord's progress from the model.
 */
import { commonList } from '#common/lists/nodes.ts';
import { AwardRow } from '#common/rewards/rows/AwardRow.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ShareTier } from '../messages.ts';
import { ShareActConst } from '../ShareActConst.ts';
import { shareFoot } from '../ShareLine.ts';

const event = () => modelOf(ControllerConst.ShareAct)?.actData;

/** A row with the reward for a number of shares. */
abstract class TierRow extends AwardRow<ShareTier> {
  protected abstract readonly shares: number;
  protected abstract readonly claim: typeof ShareActConst.SHARE_GETEVERYDAYREWARD_REQ;

  /**
   * With one share, the tier of 1 is reached and can be claimed until `isGet` is set, while a tier
   * of 3 shows 1 of 3. A missing `isGet` counts as not yet claimed.
   */
  protected override dataChanged(): void {
    const { t, rw, isGet = false } = this.data;
    this.showAward({
      titleLb: App.tr(12154, t),
      way: { reached: this.shares, goal: t },
      award: rw,
      awardState: claimState(isGet, this.shares >= t),
    });
  }

  /**
   * The tier is named by its number of shares, so its position in the list doesn't matter.
   */
  protected act(): void {
    App.ControllerManager.applyFunc(ControllerConst.ShareAct, this.claim, this.data.t);
  }
}

class ShareActDailyItem extends TierRow {
  protected readonly claim = ShareActConst.SHARE_GETEVERYDAYREWARD_REQ;
  protected get shares(): number {
    return event()?.evs ?? 0;
  }
}

class ShareActAccItem extends TierRow {
  protected readonly claim = ShareActConst.SHARE_GETACCUMULATEREWARD_REQ;
  protected get shares(): number {
    return event()?.acs ?? 0;
  }
}

/**
 * `tiers` is the record's field with the list, and it must belong to the same counter as `row`: a
 * wrong pair would still compile.
 */
const tiersTab = (row: RowClass<ShareTier>, tiers: 'eveConf' | 'accConf') =>
  class extends viewOf(
    skin(
      { width: '100%', height: '100%' },
      commonList('list', { row, gap: 8, isNest: true, ...between(480) }),
      shareFoot(true),
    ),
  ) {
    override open(): void {
      super.open();
      this.updateByModel();
    }

    /**
     * The rows read their counter only when they are drawn, so the list is refreshed even if just
     * the number of shares has changed.
     */
    override updateByModel(): void {
      const record = event();
      if (!record) return;
      this.list.refreshList(record[tiers]);
      this.share.show(record);
    }
  };

/** Rewards for the shares of a day. */
export class ShareActDailyView extends tiersTab(ShareActDailyItem, 'eveConf') {}
/** Rewards for all shares. */
export class ShareActAccView extends tiersTab(ShareActAccItem, 'accConf') {}
