import { button, popupDlg } from '#common/nodes.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { cardSize, heroCardBase } from '../widgets/HeroCardBase.ts';

/** How far the middles of the two cards lie from that of the popup, and from its upper edge. */
export const cardOffset = 128;
export const cardMiddle = 190;

/** Grows round its middle, which stands at that place. */
const round = (centerX: number, middle: number, width: number, height: number) =>
  ({ centerX, top: middle - height / 2, width, height, anchorX: '50%', anchorY: '50%' }) as const;

const title = {
  source: 'v1_img_tishengchenggong_png',
  centerX: 0,
  top: 0,
  height: 64,
  anchorX: '50%',
  anchorY: '50%',
} as const;
const [left, right] = [-cardOffset, cardOffset];
const { width, height } = cardSize;

export const HeroAdvanceTipSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: '', dlgHeight: 740 },
    image('flare2', { source: 'plix_gxts_wjxq_sxgx_002_png', ...round(0, 32, 50, 16) }),
    image('titleBgImg', { source: 'wj_img_huojiang_biaoti_png', ...round(0, 38, 540, 100) }),
    image('flare1', { source: 'plix_gxts_wjxq_sxgx_001_png', ...round(0, 32, 160, 60) }),
    image('title0', title),
    image('title1', title),
    image('title2', title),
    image('title3', title),

    image('leftBacking', {
      source: 'plix_gxts_wjxq_sxgx_003_png',
      ...round(left, cardMiddle, 220, 220),
      visible: false,
    }),
    image('rightBacking', { source: 'ui/rays', ...round(right, cardMiddle, 250, 250), visible: false }),
    image('leftGlow1', { source: 'plix_gxts_wjxq_sxgx_003_png', ...round(left, cardMiddle, 110, 110) }),
    image('rightGlow1', {
      source: 'plix_gxts_wjxq_sxgx_003_png',
      ...round(right, cardMiddle, 110, 110),
      scale: 2,
      visible: false,
    }),
    group('effect0', { centerX: left, top: cardMiddle }),
    group('effect2', { centerX: right, top: cardMiddle }),
    image({ source: 'ui/becomes', ...round(0, cardMiddle, 56, 44) }),
    heroCardBase('oldCard', round(left, cardMiddle, width, height)),
    image('leftGlow2', { source: 'plix_gxts_wjxq_sxgx_002_png', ...round(left, cardMiddle, 200, 200) }),
    heroCardBase('newCard', { ...round(left, cardMiddle, width, height), alpha: 0 }),
    image('frameImg', {
      source: 'plix_gxts_wjxq_sxgx_004_png',
      ...round(left, cardMiddle, width + 36, height + 36),
      alpha: 0,
    }),
    group('effect1', { centerX: right, top: cardMiddle }),
    image('star0', { source: 'plix_v1_img_starx_1_png', ...round(0, 0, 96, 96), alpha: 0 }),
    image('star1', { source: 'plix_v1_img_starx_1_png', ...round(0, 0, 96, 96), alpha: 0 }),

    group(
      'titleGp',
      { at: [32, 300, 456, 36], alpha: 0 },
      line(
        { left: 0, right: 0, gap: 12 },
        image({ source: 'icon/attack', width: 32 }),
        label('oldScoreLb', { look: 'night h' }),
        image({ source: 'ui/becomes', width: 32 }),
        label('newScoreLb', { look: 'night h good' }),
      ),
    ),
    group('attrGp', { at: [32, 350, 456, 250] }),
    label('skillLb', { left: 32, width: 456, height: 34, look: 'c night h gilt' }),
    popupButtons(button('closeBtn', { label: tr(10100), alpha: 0 })),
  ),
);
