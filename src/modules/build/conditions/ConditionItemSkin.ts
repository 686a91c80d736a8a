import { button } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

/** One thing that the next level asks for. */
export const ConditionItemSkin = skin(
  { width: 524, height: 64 },
  frame('ui/panel-light'),
  image('stateImg', { source: 'ui/unmet', at: [14, 15, 32] }),
  image('iconImg', { left: 54, centerY: -1, width: 46 }),
  label('textLb', { left: 108, right: 128, top: 0, bottom: 2 }),
  label('standLb', { right: 130, top: 0, bottom: 2, width: 120, look: 'r s muted' }),
  button('clickBtn', { colour: 'blue', right: 12, top: 7, width: 104, height: 50 }),
);
