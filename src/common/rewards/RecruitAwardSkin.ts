import { heroCard, iconLabel } from '#engine/controls/nodes.ts';
import { frame, whole, wholeStage } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { night } from '../dialogs/cover.ts';
import { commIcon } from '../items/nodes.ts';
import { button, costLine } from '../nodes.ts';
import { thingCard } from './places.ts';

/** Grows round its middle. */
const middle = { centerX: 0, anchorX: '50%', anchorY: '50%' } as const;

const inRow = { flow: 'row', align: 'center', cross: 'center' } as const;

/** Cards that turn over one after the other, and what can be done then. */
export const RecruitAwardSkin = skin(
  { width: '100%', height: '100%' },
  fill('rectBg', { colour: night, alpha: 0.95, touchEnabled: true, ...wholeStage }),
  group(
    'boardGp',
    { centerX: 0, centerY: 0, width: 640 },
    image('gongxiniBgImg1', { source: 'ui/rays', width: 640, top: -210, ...middle }),
    image('gongxiniBgImg2', { source: 'ui/medal-glow', width: 300, top: -50, ...middle }),
    image('gongxiniBgImg3', { source: 'ui/medal-glow', width: 420, top: -110, ...middle }),
    image({ source: 'ui/popup', left: 38, right: 38, top: 96, bottom: 164 }),
    group(
      'gongxiniImg1',
      { width: 440, height: 84, top: 60, ...middle },
      image('ribbonImg', { source: 'festival/ribbon-red', ...whole }),
      label('titleLb', { at: [60, 10, 320, 50], look: 'title', size: 34, text: tr(10355) }),
    ),
    image('gongxiniImg2', { source: 'ui/medal-glow', width: 200, top: 0, ...middle }),

    group(
      { left: 0, right: 0, top: 164, bottom: 184 },
      group('oneItemGp', { centerX: 0, centerY: 0 }),
      group('tenItemGp', { centerX: 0, centerY: 0 }, image('ruleImg', { source: 'ui/rule', left: 64, width: 400 })),
    ),

    group(
      'buyTipGp',
      { ...inRow, left: 0, right: 0, bottom: 112, height: 40, gap: 28 },
      iconLabel('ownerLb', {
        icon: 'icon/tavern',
        iconSize: 34,
        gap: 8,
        look: 'night b gilt',
        text: tr('继续以收下'),
        visible: false,
      }),
      group(
        'bonusGp',
        { ...inRow, gap: 8, visible: false },
        image('bonusImg', { width: 34 }),
        label('bonusLb', { look: 'night b good' }),
        label('bonusNoteLb', { look: 'night s muted', text: tr('附赠') }),
      ),
      label('buyTipLb', { look: 'night', visible: false }),
    ),
    label('tipLb', { left: 38, right: 38, bottom: 80, height: 32, look: 'c night s' }),
    group(
      'btnGp',
      { left: 0, right: 0, bottom: 0, height: 100 },
      costLine('tokenLb', { night: true, at: [332, -2, 270, 36] }),
      group(
        'heldGrp',
        { ...inRow, at: [332, -2, 270, 36], gap: 6, visible: false },
        image('itemImg', { width: 30 }),
        label('heldLb', {}),
      ),
      button('confirmBtn', { colour: 'blue', label: tr(10143), at: [38, 40, 270, 60] }),
      button('operateBtn', { colour: 'gold', at: [332, 40, 270, 60] }),
    ),
  ),
);

export const RecruitAwardItemSkin = skin(
  { ...thingCard },
  image('efx2Img1', { source: 'ui/medal-glow', width: 150, top: -27, ...middle, visible: false }),
  image('efx2Img2', { source: 'ui/medal-glow', width: 150, top: -27, ...middle, visible: false }),
  group(
    'scaleGp',
    { left: 0, right: 0, top: 0, bottom: 0, anchorX: '50%', anchorY: '50%', visible: false },
    commIcon('commIcon', { ...thingCard }),
    heroCard('heroCard', { at: [0, 0, 126, 158], visible: false }),
    iconLabel('noteLb', {
      at: [-4, 162, 134, 30],
      visible: false,
      iconSize: 26,
      gap: 4,
      align: 'center',
      look: 'night x',
    }),
    group(
      'newGp',
      { at: [28, -14, 70, 32], visible: false },
      frame('ui/panel-chosen'),
      label({ ...whole, look: 'c b s', text: tr(21055) }),
    ),
  ),
  image('efx1Img', { source: 'ui/medal-glow', width: 120, top: -12, ...middle, visible: false }),
  image('efx3Img', { source: 'ui/medal-glow', width: 80, top: 8, ...middle, visible: false }),
);
