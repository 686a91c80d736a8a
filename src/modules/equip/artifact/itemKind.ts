/*
 * Connects item cells of the artifact kind with their icon: update() draws the cell, then its
 * flags show or hide name and count.
 */
import { DataIdKind } from '#common/items/DataIdKind.ts';
import { addKindIcon } from '#common/items/icons/kindIcons.ts';
import type { ArtifactIconNameView } from './icons/ArtifactIconNameView.ts';

addKindIcon<ArtifactIconNameView>(DataIdKind.ARTIFACT, 'ArtifactIconNameView', (icon, cell) => {
  icon.update(cell.item, cell.uid, cell.color, cell.hideEff ?? false);
  icon.showName(cell.showName ?? false);
  icon.showNum(cell.showNum);
});
