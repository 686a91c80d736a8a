import { resultButtons } from '#common/buttons/resultButtons.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { bare } from '#engine/layout/furniture/surfaces.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { PromoteItem } from './PromoteItem.ts';

export const BattleFailSkin = skin(
  { width: '100%', height: '100%' },
  bare(
    890,
    0.8,
    image({ source: 'ui/crest-lost', at: [140, 0, 360, 216] }),
    group(
      { at: [110, 196, 420, 84] },
      frame('festival/ribbon-grey'),
      label({ text: tr(10455), look: 'title', size: 36, at: [60, 10, 300, 50] }),
    ),
    label('failLb', { markup: tr(1552), at: [0, 292, 640, 30], look: 'c night' }),
    group(
      'promotePopup',
      { at: [38, 340, 564] },
      frame('ui/popup'),
      label('promoteLb', { markup: tr(1526), at: [24, 20, 516, 34], look: 'c b night gilt' }),
      image({ source: 'ui/rule', at: [82, 52, 400, 16] }),
      rowGroup('promoteGp', { row: PromoteItem, flow: 'tile', columns: 2, gap: 20, gapY: 10, centerX: 0, top: 76 }),
    ),
    group('buttonGp', { left: 0, width: 640, bottom: 0, height: 64 }, resultButtons(0)),
  ),
);
