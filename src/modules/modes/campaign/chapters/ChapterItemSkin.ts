import { tapGroup } from '#common/nodes.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

const whenLocked = { visible: false, states: { locked: { visible: true } } } as const;
const whenOpen = { states: { locked: { visible: false } } } as const;

export const ChapterItemSkin = skin(
  { width: 564, height: 190 },
  tapGroup(
    'contGrp',
    { ...whole },
    image('bgImg', { ...whole }),
    group(
      { at: [5, 5, 554, 180], clip: true, clipCorner: 6 },
      image('roleHeadImg', { right: 14, bottom: -22, width: 168, height: 210 }),
      image('botImg', { left: 0, right: 0, bottom: -26, height: 64 }),
    ),
    label('chapterName', { at: [24, 18, 350, 40], look: 'title', size: 28, align: 'left' }),
    image('starImg', { source: 'js_img_stardc_png', at: [24, 72, 36, 36] }),
    label('starProLb', { at: [66, 74, 80, 34], look: 'lit h' }),
    group(
      { ...whole, ...whenOpen },
      group('effectGp', { at: [190, 92, 0, 0] }),
      image('boxImg', { at: [154, 56, 72, 72], anchorX: '50%', anchorY: '50%' }),
      image('passImg', { source: 'ui/met', at: [244, 70, 44, 44] }),
    ),
    group(
      { ...whole, ...whenLocked },
      image({ source: 'icon/lock', at: [24, 122, 36, 36] }),
      label('unlockTipLb', { at: [66, 120, 310, 46], look: 'lit s lines', mostLines: 2 }),
    ),
    image('redTip', { source: 'ui/dot', right: 2, top: 2, width: 28, height: 28 }),
  ),
);
