import { ItemIconBase } from '#common/items/icons/ItemIconBase.ts';
import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import type { BagEntry } from '../bag/PackModel.ts';
import { ItemRendererSkin } from './ItemRendererSkin.ts';
import { showHeld } from './taps.ts';

/** One item of the bag, for grids of few. */
export class PackItemRender extends rowOf(ItemRendererSkin)<BagEntry> {
  private readonly icon = assign(new ItemIconBase(), { enabled: false });

  protected override childrenCreated(): void {
    this.iconGrp.add(this.icon);
    this.icon.showName(true);
    this.on('tap', () => {
      App.SoundManager?.playEffect(SoundConst.button_effect);
      showHeld(this.data.item.id);
    });
  }

  protected override dataChanged(): void {
    this.icon.update(this.data.item);
    this.icon.isNew = this.data.isNew;
  }
}
