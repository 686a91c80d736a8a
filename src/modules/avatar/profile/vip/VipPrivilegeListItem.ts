import { ItemConfig } from '#common/items/ItemConfig.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { GiftRow } from '../PlayerRewards.ts';
import { VipPrivilegeListItemSkin } from './VipPrivilegeListItemSkin.ts';

/** What the gifts of VIP levels have in common, whether they are bought or free. */
export abstract class VipPrivilegeListItem extends rowOf(VipPrivilegeListItemSkin)<GiftRow> {
  protected override childrenCreated(): void {
    this.getBtn.on('tap', () => this.take(this.data.itemData.vipLv));
  }

  protected abstract take(level: number): void;

  protected showRewards(drop: number | undefined): void {
    this.rewards.data = ItemConfig.getDropById(drop ?? 0).map((item) => ({ item, showNum: true }));
  }

  /** There is no button for a level that the lord has not reached. */
  protected showState(ready: number, done: number): void {
    const { state } = this.data.itemData;
    this.getBtn.visible = state !== AwardState.CANNOT_GET;
    this.getBtn.enabled = state === AwardState.CAN_GET;
    this.getBtn.label = App.tr(state === AwardState.HAVE_GOT ? done : ready);
  }
}
