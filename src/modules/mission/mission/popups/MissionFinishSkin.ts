import { button } from '#common/nodes.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import { finishFrame } from './finishFrame.ts';

export const MissionFinishSkin = skin(
  { width: '100%', height: '100%' },
  finishFrame(
    104,
    button('sureBtn', { colour: 'gold', label: tr(3307), centerX: 0, bottom: 28, width: 240, height: 60 }),
  ),
);
