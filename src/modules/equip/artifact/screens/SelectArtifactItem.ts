import { fingerAt } from '#common/guide.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import type { ArtifactVo } from '../ArtifactVo.ts';
import { ArtifactIconBigBase } from '../icons/ArtifactIconBigBase.ts';

const SelectArtifactItemSkin = skin({ width: 276, height: 128 }, leaf(ArtifactIconBigBase)('card', whole));

/** An artifact that a hero could wear. */
export class SelectArtifactItem extends rowOf(SelectArtifactItemSkin)<ArtifactVo> {
  override touchEnabled = true;

  protected override dataChanged(): void {
    this.card.updateView(this.data);
    fingerAt(this, this.index === 0 && 'artifact_list_btn1');
  }
}
