import { ItemConfig } from '#common/items/ItemConfig.ts';
import { showDetail } from '#common/items/icons/showDetail.ts';
import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { IconLabel } from '#engine/controls/IconLabel.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { ItemRenderer } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';

interface Chip {
  readonly icon: string;
  readonly amount: number;
  /** Absent for activity points, which have no details. */
  readonly item?: number;
}

export const chipsOfDrop = (drop: number): Chip[] =>
  ItemConfig.getDropById(drop).map(({ id, c }) => ({ icon: ItemConfig.getItemIcon(id) ?? '', amount: c, item: id }));

/** One reward of a task or a target, in small: its picture and its amount. */
export class RewardChip extends ItemRenderer<Chip> {
  protected readonly amountLook: string = 's b';
  private readonly shownChip = this.add(assign(new IconLabel(), whole, { iconSize: 30, gap: 3 }));

  protected override childrenCreated(): void {
    this.on('tap', () => {
      if (!this.data.item) return;
      App.SoundManager?.playEffect(SoundConst.button_effect);
      showDetail(this.data.item);
    });
  }

  protected override dataChanged(): void {
    this.shownChip.icon = this.data.icon;
    assign(this.shownChip, { text: formatStock(this.data.amount), look: this.amountLook });
  }
}

/** Four of them stand beside a button. */
export class SmallRewardChip extends RewardChip {
  protected override readonly amountLook = 'x b';
}
