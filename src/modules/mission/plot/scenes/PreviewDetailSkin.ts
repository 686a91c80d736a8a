import { frame } from '#engine/layout/furniture/place.ts';
import { bare, tapHint } from '#engine/layout/furniture/surfaces.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

export const PreviewDetailSkin = skin(
  { width: '100%', height: '100%' },
  bare(
    640,
    0.82,
    group('effectGrp', { at: [320, 220, 0, 0] }),
    image('titleImg', { centerX: 0, centerY: -280 }),
    image('iconImg', { at: [240, 140, 160, 160] }),
    label('nameLb', { at: [148, 314, 344, 48], look: 'title' }),
    label('tipLb', { at: [148, 364, 344, 30], look: 'c lit gilt' }),
    group(
      { at: [60, 420, 520, 104] },
      frame('ui/popup'),
      label('descLb', { left: 28, width: 464, centerY: 0, look: 'c night lines' }),
    ),
    tapHint('hintLb', { top: 576 }),
  ),
);
