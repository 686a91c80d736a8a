import { ItemVo } from '#common/items/ItemVo.ts';
import { ItemIconBase } from '#common/items/icons/ItemIconBase.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { classNamed } from '#engine/classes.ts';
import type { Part } from '#engine/display/Part.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { PackArtifactItemSkin } from './PackArtifactItemSkin.ts';

/** The player's own relic. */
export interface Relic {
  readonly u: number | string;
}

/** The large card of the relics' module. */
interface RelicCard extends Part {
  updateView(relic: Relic | ItemVo, hidesEffect: boolean): void;
  showRTIcon(isNew: boolean): void;
}

/** Lets the details of a relic offer what can be done with it. */
const fromBag = 2;

/** A relic of the bag, or an item by which relics grow. */
export class PackArtifactItem extends rowOf(PackArtifactItemSkin)<Relic | ItemVo> {
  private card: RelicCard | undefined;
  /** In its place while there is no such module. */
  private icon: ItemIconBase | undefined;

  protected override childrenCreated(): void {
    const Card = classNamed('ArtifactIconBigBase') as (new () => RelicCard) | undefined;
    if (Card) this.card = this.cardGrp.add(Object.assign(new Card(), { touchEnabled: false }));
    else this.icon = this.cardGrp.add(Object.assign(new ItemIconBase(), { left: 0, right: 0, top: 0 }));
    this.on('tap', this.tapped, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    const isItem = data instanceof ItemVo;
    const isNew = isItem
      ? modelOf(ControllerConst.Pack)?.isItemNew(data.id)
      : modelOf(ControllerConst.Artifact)?.newArtifacts.includes(data.u);
    this.card?.updateView(data, true);
    this.card?.showRTIcon(Boolean(isNew));
    this.numGrp.visible = isItem && this.card !== undefined;
    if (!isItem) return;
    this.numLb.text = StringUtils.getResourcesStr(data.c);
    this.icon?.update(data, true);
    this.icon?.showName(true);
  }

  private tapped(): void {
    if (!this.card) return;
    App.SoundManager?.playEffect(SoundConst.button_effect);
    if (this.data instanceof ItemVo) App.ViewManager.open(ViewConst.ArtifactTip, this.data.id);
    else App.ViewManager.open(ViewConst.ArtifactDetail, this.data, fromBag);
  }
}
