import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';

/** All icons of a row share its layers. */
export const PackItemGroupRowSkin = skin(
  { width: 564, height: 164 },
  group('placeGroup', { ...whole }),
  group('iconGroup', { ...whole }),
  group('effectGroup', { ...whole }),
  group('contGroup', { ...whole }),
  group('textGroup', { ...whole }),
);
