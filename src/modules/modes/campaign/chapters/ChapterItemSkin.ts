import { tapGroup } from '#common/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';

const whenLocked = { visible: false, states: { locked: { visible: true } } } as const;
const whenOpen = { states: { locked: { visible: false } } } as const;

export const ChapterItemSkin = skin(
  { width: 564, height: 164 },
  tapGroup(
    'contGrp',
    { ...whole },
    image('bgImg', { ...whole }),
    group('currentGp', { ...whole }, frame('campaign/current')),
    label('chapterName', { at: [24, 40, 420, 38], look: 'title', align: 'left' }),
    group(
      { ...whole, ...whenOpen },
      line(
        { at: [24, 88, 330, 40], gap: 8, align: 'start' },
        image({ source: 'ui/star-lit', width: 34 }),
        label('starProLb', { look: 'lit', size: 24 }),
        image('passImg', { source: 'ui/met', width: 30 }),
      ),
      group('effectGp', { at: [504, 116, 0, 0] }),
      image('boxImg', { at: [470, 82, 68, 68], anchorX: '50%', anchorY: '50%' }),
    ),
    group(
      { ...whole, ...whenLocked },
      image({ source: 'icon/lock', at: [24, 94, 30, 30] }),
      label('unlockTipLb', { at: [60, 96, 310, 52], look: 'lit s lines', mostLines: 2 }),
    ),
    image('redTip', { source: 'ui/dot', right: 2, top: 2, width: 28, height: 28 }),
  ),
);
