import { everywhere, frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';

export const FightDialogueSkin = skin(
  {},
  group(
    'bigDialogGp',
    { ...whole },
    fill({ colour: '#0f1c24', alpha: 0.45, ...everywhere }),
    group(
      { centerX: 0, bottom: 226, width: 640, height: 190 },
      image('npcImg', { width: 480, height: 600, anchorX: '50%', anchorY: '100%', scaleY: 0.8, bottom: 150 }),
      image({ source: 'ui/panel-light', left: 8, right: 8, top: 0, bottom: 0 }),
      // As wide as the distance to the name allows, so that mirroring it takes the plate to the other side.
      group(
        'nameImg',
        { width: 504, height: 44, top: -26, anchorX: '50%' },
        image({ source: 'ui/plate', at: [2, 0, 152, 44] }),
      ),
      label('nameLabel', { look: 'c b night gilt', width: 136, height: 44, top: -26, leastScale: 0.7 }),
      label('dialogLb', { look: 'lines', size: 24, left: 40, right: 40, top: 38, mostLines: 4 }),
      image('arrowImg', { source: 'guide/arrow', right: 32, bottom: 21, width: 24, height: 28 }),
    ),
  ),
  group(
    'smallDialogGp',
    { width: 380, height: 150 },
    frame('guide/bubble-light-left'),
    image({ source: 'v1_img_touxiangkuangbai_png', at: [14, 14, 96, 96] }),
    image('smallHeadImg', { at: [24, 24, 76, 76] }),
    label('smallNameLb', { look: 'b s bad', at: [120, 14, 240, 24] }),
    label('smallTalkLb', { look: 'lines s', at: [120, 40, 240], mostLines: 3 }),
  ),
  group('bgGp', { ...everywhere, touchEnabled: true }),
);
