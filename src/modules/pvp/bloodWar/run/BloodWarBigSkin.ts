import { circleList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { chapterCard } from './BloodWarBigItemView.ts';

const arrow = { source: 'v1_img_jiantou2_png', centerY: 0, width: 44 } as const;
export const BloodWarBigSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'bGp',
    whole,
    group(
      'mainGroup',
      { ...between(170), clip: true },
      circleList('cards', { ...whole, options: { slot: chapterCard, distance: 130 } }),
      group(
        'gpLeft',
        { left: 0, top: 0, bottom: 0, width: 70, touchEnabled: true },
        image('lImg', { ...arrow, left: 8, scaleX: -1 }),
      ),
      group(
        'gpRight',
        { right: 0, top: 0, bottom: 0, width: 70, touchEnabled: true },
        image('rImg', { ...arrow, right: 8 }),
      ),
    ),
    footer(
      84,
      label('llbTimes', { at: [24, 12, 320, 60], look: 'night b' }),
      button('goBtn', { colour: 'gold', label: tr(7815), at: [362, 12, 190, 60] }),
    ),
  ),
  group('sGp', whole),
);
