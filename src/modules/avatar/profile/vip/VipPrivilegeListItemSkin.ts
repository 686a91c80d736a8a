import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { button } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';

const ingot = (width: number) => image({ source: 'icon/ingot', width });
const priceLine = { left: 424, width: 128, height: 26, flow: 'row', gap: 5, align: 'center', cross: 'center' } as const;

/** A gift of one VIP level: rewards, five in a line, beside what they are worth and cost. */
export const VipPrivilegeListItemSkin = skin(
  { width: 564, height: '100%' },
  frame('ui/panel-light'),
  label('titleLb', { at: [16, 10, 300, 28], look: 'b' }),
  rowGroup('rewards', {
    at: [12, 54],
    flow: 'tile',
    columns: 5,
    rowWidth: 76,
    rowHeight: 76,
    gap: 5,
    gapY: 12,
    row: CommIconRender,
  }),
  group(
    'worthGrp',
    { ...priceLine, top: 42 },
    label({ look: 's muted', text: tr(7726) }),
    ingot(20),
    group(
      {},
      label('worthLb', { look: 's muted' }),
      fill('strikeLine', { colour: '#7d5c3b', left: 0, right: 0, centerY: 0, height: 2 }),
    ),
  ),
  group(
    'priceGrp',
    { ...priceLine, top: 68 },
    label({ look: 's muted', text: tr(10283) }),
    ingot(24),
    label('priceLb', { look: 'b' }),
  ),
  button('getBtn', { at: [428, 100, 124, 50] }),
);
