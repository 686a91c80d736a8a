import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

/** One line of a text; an empty one keeps its height. */
export const RulesItemSkin = skin(
  { width: '100%' },
  label('nameLb', { left: 0, right: 0, top: 0, minHeight: 30, look: 'lines' }),
);
