import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

export const EmployQueueCDSkin = skin(
  { width: 196, height: 42 },
  frame('ui/plate'),
  label('leftCDLb', { left: 12, right: 12, top: 0, bottom: 2, look: 'c s night' }),
);
