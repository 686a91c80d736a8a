import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

/** An icon with its name. */
export const ItemRendererSkin = skin({ width: 120, height: 122 }, group('iconGrp', { ...whole }));

export const ItemKindTabSkin = skin(
  { width: 146, height: 92 },
  image('bgImg', { ...whole }),
  label('nameLb', { left: 8, right: 8, top: 0, bottom: 4, look: 'c b' }),
  image('redImg', { source: 'ui/dot', right: -4, top: -4, width: 28, height: 28 }),
);
