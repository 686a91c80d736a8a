import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { line, timer } from '#engine/layout/furniture/blocks.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { offerPicture } from './offerPicture.ts';
import { PalaceGiftItem } from './PalaceGiftItem.ts';

/** Height of the window without the things in it, and of two of them side by side. */
export const packHeights = { empty: 562, row: 85 } as const;

export const PacaleGiftSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { dlgHeight: 812 },
    offerPicture(
      280,
      120,
      image({ source: 'ui/panel-dark', at: [10, 10, 244, 94] }),
      label('_lvLb', { at: [24, 16, 216, 34], look: 'lit h' }),
      label('_zheLb', { at: [24, 46, 216, 50], look: 'title', size: 38, align: 'left' }),
    ),
    commonList('itemList', {
      left: 34,
      width: 524,
      top: 354,
      bottom: 206,
      row: PalaceGiftItem,
      tileLayout: true,
      itemWidth: 258,
      itemHeight: 80,
      horizontalGap: 8,
      verticalGap: 5,
    }),
    line(
      { left: 34, width: 524, bottom: 164 },
      label('_dec', { look: 'muted' }),
      label('_oldPriceLb', { look: 'b' }),
      group(
        'goldGrp',
        { flow: 'row', gap: 4, cross: 'center' },
        label('_buyLb', { look: 'b good' }),
        image('yuanBaoImg', { width: 28 }),
      ),
    ),
    timer('_timeLb', { centerX: 0, bottom: 128 }),
    button('_btnBuy', { colour: 'gold', centerX: 0, bottom: 56, width: 252, height: 60 }),
  ),
);
