import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';

/** What a level of rebuilding brings, and what the next one does. */
export const BuildReformItemSkin = skin(
  { width: 524, height: 48, flow: 'free' },
  frame('ui/panel-light'),
  label('lab1', { left: 16, right: 150, top: 0, bottom: 2, states: { alone: { right: 16, look: 'c' } } }),
  image('arrowImg', {
    source: 'ui/becomes',
    right: 108,
    centerY: -1,
    width: 28,
    states: { alone: { visible: false } },
  }),
  label('lab2', { right: 16, width: 84, top: 0, bottom: 2, look: 'b good', states: { alone: { visible: false } } }),
);
