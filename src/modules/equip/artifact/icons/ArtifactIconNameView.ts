/*
 * Draws the square icon through the inherited setDataById() and then writes the count and the
 * name. Whether ArtifactConfig has a row for the id decides if it is treated as an artifact or as
 * an item.
 */
import type { Drop } from '#common/items/drops.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { NameColour } from '#common/items/icons/nameColour.ts';
import { formatStock } from '#common/text/numbers.ts';
import { registerClass } from '#engine/classes.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ArtifactConfig } from '../ArtifactConfig.ts';
import { ArtifactSquare } from './ArtifactSquare.ts';

/** An artifact with its name, or an item with name and count, as lists of rewards show them. */
export class ArtifactIconNameView extends ArtifactSquare {
  update({ id, c }: Drop, uid?: number | string, colour?: NameColour, hidesGlow = false): void {
    this.setDataById(id, uid, hidesGlow);
    const row = ArtifactConfig.getBaseData(id);
    // An artifact shows no count, and neither does an item whose count is 0 or left out.
    this.write('count', row || !c ? '' : formatStock(c));
    if (!row) {
      this.foot.show(ItemConfig.getItemName(id), ItemConfig.getItemQuality(id), colour);
      return;
    }
    // The name depends on the grade, which only the player's own record has. Without such a record
    // it is named as grade 1.
    const grade = modelOf(ControllerConst.Artifact)?.getArtifactVo(uid)?.bt ?? 1;
    this.foot.show(ArtifactConfig.getArtifactName(row.name, grade), ArtifactConfig.getBaseQualityByID(id), colour);
  }

  showNum(isShown = false): void {
    this.setWordsVisible('count', isShown);
  }

  showName(isShown = false): void {
    this.foot.visible = isShown;
  }
}

registerClass('ArtifactIconNameView', ArtifactIconNameView);
