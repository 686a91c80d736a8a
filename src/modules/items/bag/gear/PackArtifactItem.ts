import { ItemVo } from '#common/items/ItemVo.ts';
import { formatStock } from '#common/text/numbers.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { ArtifactMode } from '#modules/equip/artifact/ArtifactConst.ts';
import type { ArtifactVo } from '#modules/equip/artifact/ArtifactVo.ts';
import { PackArtifactItemSkin } from './PackArtifactItemSkin.ts';

/** A relic of the bag, or an item by which relics grow. */
export class PackArtifactItem extends rowOf(PackArtifactItemSkin)<ArtifactVo | ItemVo> {
  protected override childrenCreated(): void {
    this.on('tap', this.tapped, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    const isItem = data instanceof ItemVo;
    const isNew = isItem
      ? modelOf(ControllerConst.Pack)?.isItemNew(data.id)
      : modelOf(ControllerConst.Artifact)?.newArtifacts.includes(data.u);
    this.card.updateView(data, true);
    this.card.showRTIcon(Boolean(isNew));
    this.numLb.text = isItem ? formatStock(data.c) : '';
  }

  private tapped(): void {
    App.SoundManager?.playEffect(SoundConst.button_effect);
    if (this.data instanceof ItemVo) App.ViewManager.open(ViewConst.ArtifactTip, this.data.id);
    else App.ViewManager.open(ViewConst.ArtifactDetail, this.data, ArtifactMode.BAG);
  }
}
