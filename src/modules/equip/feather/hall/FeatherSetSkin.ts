import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { heading, view } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { HeroIconView2 } from '#modules/hero/widgets/HeroIconRender.ts';
import { starView } from '#modules/hero/widgets/StarView.ts';
import { FeatherAttrView } from '../../attributes/FeatherAttrView.ts';
import { socket } from '../icons/FeatherSetItem.ts';

export const FeatherSetSkin = skin(
  { width: '100%', height: '100%' },
  commonList('heroList', {
    row: HeroIconView2,
    direction: ListDirection.horizontal,
    gap: 8,
    padding: 4,
    at: [38, 170, 564, 92],
  }),
  view(
    { top: 268, bottom: 436 },
    backdrop('stageImg', whole),
    image('wingImg', { centerX: 0, centerY: -16, width: 300, height: 300 }),
    label('nameLb', { left: 0, right: 0, top: 8, height: 36, look: 'c lit h' }),
    starView('stars', { centerX: 0, top: 44 }),
    socket('socket1', { centerX: 0, bottom: 10 }),
    socket('socket2', { centerX: -108, bottom: 22 }),
    socket('socket3', { centerX: 108, bottom: 22 }),
    socket('socket4', { centerX: -216, bottom: 58 }),
    socket('socket5', { centerX: 216, bottom: 58 }),
  ),
  group(
    'attrGp',
    { left: 38, width: 564, bottom: 132, height: 294 },
    rowGroup('attrList', { row: FeatherAttrView, flow: 'tile', rowWidth: 270, gap: 4, at: [8, 0, 556] }),
    heading({ left: 0, top: 168 }, tr(20726)),
    label('skillLb', { at: [8, 208, 548, 80], look: 's lines' }),
  ),
  label('tipLb', { left: 38, width: 564, bottom: 260, height: 40, look: 'c h muted', text: tr(20727) }),
  footer(
    84,
    label('powerLb', { at: [24, 12, 320, 60], look: 'night h gilt' }),
    footButtons(12, button('operateBtn', {})),
  ),
);
