import { commIcon } from '#common/items/nodes.ts';
import { button, costLine, fullDlg } from '#common/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { heading, headingEnd } from '#engine/layout/furniture/blocks.ts';
import { footButtons, footer } from '#engine/layout/furniture/feet.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { attrLines } from '../attributes/AttrLines.ts';
import { EquipConsumeIconRender } from './EquipConsumeIconRender.ts';
import { ExpBars } from './ExpBars.ts';
import { StrengthenEffects } from './StrengthenEffects.ts';

export const StrengthenSkin = skin(
  { width: '100%', height: '100%' },
  fullDlg(
    'dlg',
    { silk: 'camp' },
    group(
      { at: [38, 112, 188, 268], clip: true, clipCorner: 8 },
      fill({ colour: '#243b47', ...whole }),
      backdrop('stageImg', whole),
      image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 150 }),
      commIcon('pieceIcon', {
        at: [46, 56, 96, 96],
        scale: 1.25,
        anchorX: '50%',
        anchorY: '50%',
      }),
      image('kindImg', { at: [6, 6, 40, 40] }),
      image('btImg', { source: 'v1_img_tubiao14_png', at: [142, 6, 40, 40], visible: false }),
      group(
        {
          left: 6,
          right: 6,
          top: 172,
          bottom: 6,
          flow: 'column',
          align: 'center',
          cross: 'center',
        },
        label('nameLb', { width: 176, look: 'c lit lines', mostLines: 2 }),
        label('wearerLb', { width: 176, height: 26, look: 'c lit x' }),
      ),
    ),
    group(
      { at: [234, 112, 368, 268] },
      frame('ui/panel-light'),
      group(
        'factsGrp',
        { left: 18, right: 14, top: 10, bottom: 10, flow: 'column', gap: 6, align: 'center' },
        attrLines('attrs', { width: 336 }),
        label('noteLb', { width: 336, look: 's lines', visible: false }),
      ),
    ),

    group({ at: [38, 392, 92, 36] }, frame('ui/plate'), label('lvLb', { ...whole, look: 'c night b' })),
    leaf(ExpBars)('bars', { at: [138, 395, 400, 30] }),
    label('addLb', { at: [542, 392, 60, 36], look: 'c h good' }),

    heading({ left: 38, top: 438 }, tr(10506), headingEnd('hintLb', { text: tr('点选下方材料') })),
    rowGroup('itemGrp', { row: EquipConsumeIconRender, flow: 'row', gap: 21, at: [38, 484, 564, 96] }),
    heading({ left: 38, top: 590 }, tr(10507)),
    // The names below the materials would run into the painting. As high as its rows.
    group(
      { left: 32, width: 576, top: 632, bottom: 176, clip: true },
      group('groundGp', { left: 0, right: 0, top: 0 }, frame('ui/panel-light')),
    ),
    group('listGrp', { left: 38, width: 564, top: 640, bottom: 182 }),
    label('emptyLb', { at: [38, 660, 564, 40], look: 'c muted', text: tr(10614) }),

    footer(
      128,
      label('lvMaxTip', { ...whole, look: 'c night h gilt', text: tr(10524) }),
      costLine('costLine', { night: true, at: [274, 8, 290, 38] }),
      footButtons(
        18,
        button('selectBtn', { colour: 'blue', label: tr(4230) }),
        button('botBtn', { colour: 'gold', label: tr(10511) }),
      ),
    ),
    leaf(StrengthenEffects)('effects', { at: [38, 112] }),
  ),
);
