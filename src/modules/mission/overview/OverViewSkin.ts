import { night } from '#common/dialogs/cover.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { frame, wholeStage } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { OverViewMenuItem } from './OverViewMenuItem.ts';

export const panelWidth = 487;

export const OverViewSkin = skin(
  { width: '100%', height: '100%' },
  fill('bgGp', { colour: night, alpha: 0.5, ...wholeStage }),
  group(
    'moveGp',
    { top: 150, bottom: 150, width: panelWidth, touchEnabled: true },
    frame('ui/dialog'),
    group(
      { at: [74, -28, 340, 72] },
      frame('ui/title'),
      label({ at: [20, 8, 300, 56], look: 'title', text: tr(1611) }),
    ),
    commonList('menuList', { row: OverViewMenuItem, gap: 8, left: 32, width: 423, top: 60, bottom: 48 }),
    button('backGp', { face: 'ui/sign-back', right: -34, centerY: 0, width: 60, height: 60 }),
  ),
);
