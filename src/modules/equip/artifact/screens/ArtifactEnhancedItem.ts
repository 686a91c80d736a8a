/*
 * Shows one material in the list of the strengthening window: the large card, a shade with a tick
 * when it is chosen, and a pulsing marker when it can raise the grade. The row decides nothing
 * itself. It draws the flags that ArtifactEnhancedView sets on the material, and takes taps as a
 * whole.
 */
import { fingerAt } from '#common/guide.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { fill, group, image } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { Material } from '../../strengthen/materials.ts';
import { setPulsing } from '../../strengthen/setPulsing.ts';
import type { ArtifactVo } from '../ArtifactVo.ts';
import { ArtifactIconBigBase } from '../icons/ArtifactIconBigBase.ts';

export interface ArtifactMaterial extends Material {
  /** The relic, if the material is no item. */
  readonly vo?: ArtifactVo;
  /** By how many grades it raises the artifact. */
  addTupo?: number;
}

const ArtifactEnhancedItemSkin = skin(
  { width: 276, height: 128 },
  leaf(ArtifactIconBigBase)('card', whole),
  group(
    'chosenGp',
    whole,
    fill({ colour: '#0f1c24', alpha: 0.5, left: 10, right: 10, top: 10, bottom: 10 }),
    image({ source: 'v1_img_gou_png', at: [34, 38, 52, 52] }),
  ),
  image('btImg', { source: 'v1_img_tubiao14_png', at: [76, 80, 38, 38], visible: false }),
);

/** A material for an artifact. */
export class ArtifactEnhancedItem extends rowOf(ArtifactEnhancedItemSkin)<ArtifactMaterial> {
  override touchEnabled = true;
  override touchChildren = false;

  protected override childrenCreated(): void {
    // Stops the marker when the row leaves the display; dataChanged() starts it again if the
    // material needs it.
    this.on('removed', () => setPulsing(this.btImg, false));
  }

  protected override dataChanged(): void {
    const { id, vo, selected = false, grayType = 0, isShowBt = false } = this.data;
    // The card reads only the id of an item, so the count of 1 is there just to complete the type.
    this.card.updateView(vo ?? { id, c: 1 }, true);
    // Each reason for refusal is above 0 and looks the same here; the toast tells them apart.
    this.card.grey = grayType > 0;
    this.chosenGp.visible = selected;
    setPulsing(this.btImg, isShowBt);
    fingerAt(this, this.index === 0 && 'artifact_enhance_material');
  }
}
