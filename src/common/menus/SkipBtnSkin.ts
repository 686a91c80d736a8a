import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

export const SkipBtnSkin = skin(
  { height: 44 },
  image('bgImg', { source: 'ui/field-dark', left: 0, top: 0, height: 44 }),
  image('gouImg', { source: 'ui/met', at: [10, 7, 28] }),
  label('lb', { look: 'night', left: 46, top: 0, height: 44 }),
);
