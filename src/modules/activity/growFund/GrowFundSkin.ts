import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { progressBar } from '#engine/controls/nodes.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { eventHead } from '../activity/hub/nodes.ts';
import { GrowFundItem } from './GrowFundItem.ts';

export const GrowFundSkin = skin(
  { width: '100%', height: '100%' },
  eventHead('head'),
  group(
    { at: [38, 416, 564, 164] },
    frame('ui/panel-dark'),
    label('buyerLb', { at: [16, 8, 532, 28], look: 'c night b' }),
    progressBar('buyerBar', { at: [26, 110, 490, 22], colour: 'gold', label: '' }),
    // Boxes stand on the bar of the buyers, each at the number that opens it.
    group('boxGrp', { at: [26, 28, 490, 136] }),
  ),
  commonList('listGrp', { row: GrowFundItem, gap: 8, isNest: true, ...between(592, 84) }),
  footer(
    84,
    group(
      'buyGrp',
      { at: [22, 27, 330, 30], flow: 'row', gap: 6, cross: 'center' },
      image('vipImg', { width: 50 }),
      label('vipLb', { look: 'night b' }),
      label('needLb', { look: 'night muted s' }),
    ),
    button('buyBtn', { colour: 'gold', at: [362, 12, 190, 60] }),
  ),
);
