import { progressBar } from '#engine/controls/nodes.ts';
import { tapHint } from '#engine/layout/furniture/surfaces.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { finishFrame } from './finishFrame.ts';

export const MissionFinishDragonSkin = skin(
  { width: '100%', height: '100%' },
  finishFrame(
    104,
    group(
      { left: 0, right: 0, bottom: 24, height: 190 },
      image({ source: 'ui/rule', at: [62, 0, 440] }),
      image('leftImg', { centerX: 0, centerY: -42 }),
      progressBar('stageBar', { at: [52, 94, 460, 26], colour: 'gold', slideDuration: 0 }),
      label({ at: [24, 128, 516, 28], look: 'c b night', text: tr(5536) }),
      label({ at: [24, 156, 516, 26], look: 'c s night muted', text: tr(5537) }),
    ),
    tapHint('hintLb', { bottom: -80 }),
  ),
);
