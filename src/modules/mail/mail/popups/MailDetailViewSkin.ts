import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { commonList } from '#common/lists/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { pictureLabel } from '#engine/controls/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowMiddle } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup, scroller } from '#engine/scroll/nodes.ts';

const cell = { width: 120, height: 136 } as const;

export const MailDetailViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(7460) },
    windowMiddle(
      'middle',
      { gap: 10 },
      group(
        { width: 524, height: 92 },
        label('subjectLb', { at: [0, 0, 524, 32], look: 'h b' }),
        label('senderLb', { at: [0, 36, 524, 26], look: 's muted' }),
        label('timeLb', { at: [0, 62, 290, 26], look: 's muted' }),
        label('lifeLb', { at: [294, 62, 230, 26], look: 'r s muted' }),
      ),
      group(
        'textGrp',
        { width: 524 },
        frame('ui/field'),
        scroller(
          'textScroller',
          { left: 16, right: 16, top: 14, bottom: 14, flow: 'column' },
          pictureLabel('contentLb', { width: 492, look: 'lines' }),
        ),
      ),
      group('attachTitle', { width: 524, height: 36 }, heading({ width: 524 }, tr(7499))),
      rowGroup('attachRow', {
        row: CommIconRender,
        flow: 'row',
        align: 'center',
        gap: 8,
        width: 524,
        height: cell.height,
        rowWidth: cell.width,
        rowHeight: cell.height,
      }),
      commonList('attachGrid', {
        row: CommIconRender,
        tileLayout: true,
        itemWidth: cell.width,
        itemHeight: cell.height,
        horizontalGap: 14,
        verticalGap: 4,
        width: 524,
        height: 2 * cell.height + 4,
      }),
    ),
    group(
      { left: 34, width: 524, bottom: 52, height: 60, flow: 'row', gap: 20, align: 'center' },
      button('informBtn', { colour: 'red', label: tr(7462), width: 252, height: 60 }),
      button('getBtn', { colour: 'gold', label: tr(7463), width: 252, height: 60 }),
    ),
  ),
);
