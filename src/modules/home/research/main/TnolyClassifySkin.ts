import { skin } from '../../../../engine/layout/node.ts';
import { image, label } from '../../../../engine/layout/nodes.ts';

export const TnolyClassifySkin = skin(
  { width: 276, height: 132 },
  image('classifyImg', { at: [22, 22, 84] }),
  label('classifyLb', { look: 'h', left: 122, right: 10, top: 0, bottom: 4 }),
);
