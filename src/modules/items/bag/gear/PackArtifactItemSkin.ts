import { whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { ArtifactIconBigBase } from '#modules/equip/artifact/icons/ArtifactIconBigBase.ts';

/** A relic, or what relics grow by. */
export const PackArtifactItemSkin = skin(
  { width: 276, height: 128 },
  leaf(ArtifactIconBigBase)('card', whole),
  label('numLb', { right: 20, bottom: 14, width: 120, height: 26, look: 'r lit' }),
);
