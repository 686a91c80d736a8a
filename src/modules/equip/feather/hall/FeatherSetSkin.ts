import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button } from '#common/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { view } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { HeroIconView2 } from '#modules/hero/widgets/HeroIconRender.ts';
import { starView } from '#modules/hero/widgets/StarView.ts';
import { attrPlates } from '../../attributes/AttrPlates.ts';
import { socket } from '../icons/FeatherSetItem.ts';

export const FeatherSetSkin = skin(
  { width: '100%', height: '100%' },
  commonList('heroList', {
    row: HeroIconView2,
    direction: ListDirection.horizontal,
    gap: 8,
    padding: 4,
    at: [44, 170, 552, 92],
  }),
  view(
    between(266),
    fill({ colour: '#0f1c24', ...whole }),
    backdrop('hallImg', { source: 'hall/feathers', ...whole }),
    image({ source: 'ui/rays', centerX: 0, centerY: -90, width: 600, height: 600 }),
    group(
      'wearerGp',
      { left: 0, right: 0, top: 40 },
      image('wingImg', { centerX: 0, centerY: 0, height: '100%', maxHeight: 520 }),
      image('heroImg', { centerX: 0, centerY: 24, height: '68%', maxHeight: 400 }),
    ),
    group(
      'wingGp',
      whole,
      image({ source: 'ui/band', centerX: 0, top: 8, width: 380, height: 54 }),
      label('nameLb', { left: 0, right: 0, top: 10, height: 48, look: 'c title' }),
      starView('stars', { centerX: 0, top: 62 }),
      image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 200, height: 150 }),
      fill({ colour: '#0f1c24', left: 0, right: 0, bottom: 0, height: 200 }),
      group(
        { left: 0, right: 0, bottom: 226, height: 84, flow: 'row', gap: 17, align: 'center' },
        socket('socket4', {}),
        socket('socket2', {}),
        socket('socket1', {}),
        socket('socket3', {}),
        socket('socket5', {}),
      ),
      attrPlates('attrs', { left: 10, width: 544, bottom: 72, height: 146 }),
      group(
        { left: 10, width: 544, bottom: 10, height: 56 },
        frame('ui/panel-light'),
        label({ at: [16, 0, 64, 55], look: 's muted', text: tr(20726) }),
        label('skillLb', { at: [84, 0, 448, 55], look: 's b middle' }),
      ),
    ),
    group(
      'tipGp',
      { left: 0, right: 0, bottom: 20, height: 96 },
      image({ source: 'ui/band', centerX: 0, top: 0, width: 440, height: 64 }),
      label({ left: 0, right: 0, top: 0, height: 60, look: 'c title', text: tr(20727) }),
      label('sourceLb', { left: 0, right: 0, top: 66, height: 28, look: 'c lit s', text: tr(20765) }),
    ),
  ),
  footer(
    84,
    label('powerLb', { at: [24, 12, 320, 60], look: 'night h gilt' }),
    footButtons(12, button('operateBtn', {})),
  ),
);
