import { fitPopup } from '#common/alerts/fitPopup.ts';
import type { Drop } from '#common/items/drops.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { PackCategory } from '#framework/ids/PackCategory.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { ItemCount } from '../messages.ts';
import { PackConst } from '../PackConst.ts';
import type { PackController } from '../PackController.ts';
import { UseAllResourceItemSkin } from './UseAllSkin.ts';

const { COIN, SILVER, WOOD, STONE, IRON, FOOD } = ResourceConst;
/** Ascending. */
const summed = [COIN, SILVER, WOOD, STONE, IRON, FOOD] as const;

/** How much of each resource comes out of all these items together. */
function gainsOf(items: readonly ItemCount[]): Drop[] {
  const drops = items.flatMap(({ id, c }) =>
    ItemConfig.getDropById(ItemConfig.getItemData(id)?.dropid ?? 0).map((drop) => ({ id: drop.id, c: drop.c * c })),
  );
  const sumOf = (resource: number) => drops.reduce((sum, { id, c }) => (id === resource ? sum + c : sum), 0);
  return summed.map((id) => ({ id, c: sumOf(id) })).filter(({ c }) => c > 0);
}

/** Opens all resource items of the bag at once, if the player wants what comes out of them. */
export class UseAllResourceItemView extends viewOf(UseAllResourceItemSkin)<PackController> {
  protected override childrenCreated(): void {
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.okBtn.on('tap', this.useAll, this);
  }

  private get items(): ItemCount[] {
    return this.controller.model.getItemsByKind(PackCategory.Resource);
  }

  override open(): void {
    super.open();
    const gains = gainsOf(this.items);
    const { resItem0, resItem1, resItem2, resItem3, resItem4, resItem5 } = this;
    [resItem0, resItem1, resItem2, resItem3, resItem4, resItem5].forEach((line, at) => {
      const gain = gains[at];
      line.visible = gain !== undefined;
      if (!gain) return;
      line.resImgPath = ItemConfig.getItemIcon(gain.id);
      line.txtStr = `+${formatStock(gain.c)}`;
    });
    this.gainGrp.visible = gains.length > 0;
    fitPopup(this.dlg, this.midGrp);
  }

  override dataReloaded(): void {
    this.open();
  }

  private useAll(): void {
    const all = this.items.map(({ id, c }) => `${id}:${c};`).join('');
    App.ViewManager.closeView(this);
    this.controller.applyFunc(PackConst.ITEM_BACKPACK_ONE_KEY_USE_REQ, all);
  }
}
