import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { backdrop } from '#engine/controls/nodes.ts';
import { line, timer } from '#engine/layout/furniture/blocks.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { HeroLimitBuyHeroItem } from './HeroLimitBuyHeroItem.ts';

export const HeroLimitBuyActSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 868 },
    group(
      { at: [34, 62, 524, 420], clip: true, clipCorner: 8 },
      backdrop('groundImg', { ...whole }),
      image('heroImg', { at: [96, 12, 400, 500] }),
      image({ source: 'ui/shade-foot', left: 0, right: 0, bottom: 0, height: 140 }),
      image('starImg', { at: [408, 14, 100] }),
      label('nameLab', { at: [120, 354, 300, 46], look: 'title', size: 34, align: 'left' }),
      image('markImg', { at: [418, 352, 44, 44] }),
      image('shuxingImg', { at: [468, 352, 44, 44] }),
      label('shuxingLab', { at: [440, 394, 100, 22], look: 'c lit x' }),
      commonList('heroList', { at: [8, 8, 100, 388], row: HeroLimitBuyHeroItem, gap: 6 }),
    ),
    group(
      { at: [34, 494, 524, 140] },
      rowGroup('rewardList', {
        centerX: 0,
        top: 0,
        flow: 'row',
        gap: 10,
        rowWidth: 127,
        rowHeight: 138,
        row: CommIconRender,
      }),
    ),
    line(
      { at: [34, 640, 524, 34] },
      label('costTipLab', { look: 'muted' }),
      image('costImg', { width: 28 }),
      label('costLab', { look: 'b' }),
    ),
    group(
      { at: [166, 680, 260, 40] },
      frame('ui/plate'),
      timer('timeLab', { centerX: 0, centerY: 0, look: 'night b s' }),
    ),
    button('buyBtn', { colour: 'gold', centerX: 0, bottom: 56, width: 252, height: 60 }),
  ),
);
