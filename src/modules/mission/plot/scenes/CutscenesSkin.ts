import { night } from '#common/dialogs/cover.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { whole, wholeStage } from '#engine/layout/furniture/place.ts';
import { tapHint } from '#engine/layout/furniture/surfaces.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';

const turnsInMiddle = { anchorX: '50%', anchorY: '50%' } as const;

export const CutscenesSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'mainGrp',
    wholeStage,
    fill({ colour: night, ...whole }),
    backdrop('bgImg', { source: 'scene/field', ...whole, ...turnsInMiddle }),
    fill({ colour: night, alpha: 0.62, ...whole }),
    image('circleImg', { source: 'ui/rays', centerX: 0, centerY: -40, width: 900, height: 900, ...turnsInMiddle }),
    image('titleImg', { centerX: 0, centerY: -40, ...turnsInMiddle }),
    label('chapterLb', { centerX: 0, centerY: -280, width: 560, height: 56, look: 'title', size: 40 }),
    group(
      'lineGrp',
      { centerX: 0, centerY: 230, width: 560, height: 110 },
      image({ source: 'ui/rule', at: [60, 0, 440] }),
      label('subtitleLb', { at: [0, 30, 560, 80], look: 'c lit lines', size: 25 }),
    ),
    tapHint('tipLb', { bottom: 96 }),
  ),
);
