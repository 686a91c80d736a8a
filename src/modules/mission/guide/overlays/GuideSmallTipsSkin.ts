import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';

export const GuideSmallTipsSkin = skin(
  { height: 56 },
  frame('ui/panel-chosen'),
  label('tipsLabel', { left: 22, right: 22, top: 0, bottom: 4, maxWidth: 520, look: 'c b' }),
);
