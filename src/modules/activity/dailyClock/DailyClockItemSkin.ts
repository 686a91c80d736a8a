import { itemIcon } from '#common/items/nodes.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** A day of the calendar. */
export const DailyClockItemSkin = skin(
  { width: 132, height: 164 },
  frame('ui/panel-light'),
  image('selectImg', { source: 'ui/panel-chosen', ...whole }),
  label('dayLb', { at: [6, 8, 120, 26] }),
  itemIcon('iconView', { at: [22, 38, 88, 88], showNum: true, canTouch: false }),
  group('maskImg', { left: 5, right: 5, top: 5, bottom: 5 }, fill({ colour: '#e9d8b4', alpha: 0.66, ...whole })),
  image('signImg', { source: 'ui/met', at: [40, 56, 52, 52] }),
  group(
    'suppleGrp',
    { at: [2, 130, 128, 28], flow: 'row', gap: 3, align: 'center', cross: 'center' },
    label('suppleLb', { look: 's b link' }),
    image('costImg', { width: 22 }),
    label('costLb', { look: 's b' }),
  ),
  label('claimLb', { at: [6, 130, 120, 26], look: 'c s b good', text: tr(1405) }),
  group('saleGrp', { at: [68, 8, 58, 26] }, frame('ui/plate'), label('saleLb', { ...whole, look: 'c x b lit' })),
);
