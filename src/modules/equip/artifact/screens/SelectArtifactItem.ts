/*
 * Fills one row of the artifact chooser: the icon is updated from the whole record, while the
 * name, the configured attributes and the wearer's note are gathered into one call of
 * `showChoice`.
 */
import { choiceRow, showChoice } from '#common/choosing/choiceRow.ts';
import { fingerAt } from '#common/guide.ts';
import { attrChoice } from '../../attributes/choices.ts';
import { wornText } from '../../widgets/wornText.ts';
import { ArtifactConfig } from '../ArtifactConfig.ts';
import type { ArtifactVo } from '../ArtifactVo.ts';
import { ArtifactIconBase } from '../icons/ArtifactIconBase.ts';

/** An artifact that a hero could wear. */
export class SelectArtifactItem extends choiceRow(ArtifactIconBase)<ArtifactVo> {
  protected override dataChanged(): void {
    const { i, sl, bt, row, w } = this.data;
    const values = Object.entries(ArtifactConfig.getLvAttrs(i, sl)).map(([id, value]) => attrChoice(Number(id), value));
    this.icon.update(this.data);
    showChoice(this, { name: ArtifactConfig.getArtifactName(row?.name ?? '', bt), values, note: wornText(w, 4006) });
    // The row at index 0 passes the guide's target name; any other index passes `false`.
    fingerAt(this, this.index === 0 && 'artifact_list_btn1');
  }
}
