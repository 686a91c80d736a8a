import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';

/** A relic, or what relics grow by. */
export const PackArtifactItemSkin = skin(
  { width: 132, height: 180 },
  group('cardGrp', { ...whole }),
  group(
    'numGrp',
    { right: 12, top: 112, height: 26, touchEnabled: false },
    frame('ui/plate'),
    label('numLb', { left: 8, right: 8, top: 0, height: 24, look: 'c lit s' }),
  ),
);
