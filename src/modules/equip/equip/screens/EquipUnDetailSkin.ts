/*
 * Lays out the window for a kind of piece: icon and name on top, then the extra attributes or a
 * description, then the possible suits, and a button to close. Several parts are alternatives, and
 * the view decides which are visible.
 */
import { EquipIconBase } from '#common/items/icons/EquipIconBase.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { leaf, skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { attrLines } from '../../attributes/AttrLines.ts';
import { silkPanel } from '../../widgets/detailParts.ts';
import { PossibleSuit } from './PossibleSuit.ts';

/**
 * The labels baseAttr and plainLb share the place at 112, 52, so only one of them may have content
 * at a time. Two suits fit side by side: 240 + 22 + 240 is 502 of 524, while a third would need
 * 764. Eight suits make four rows, 194 high with their gaps.
 */
export const EquipUnDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10518) },
    windowMiddle(
      'midGrp',
      {},
      group(
        { width: 524, height: 96 },
        leaf(EquipIconBase)('equipView', { at: [0, 0, 96, 96], touchEnabled: false }),
        label('nameLb', { at: [112, 12, 412, 34], look: 'h' }),
        attrLines('baseAttr', { at: [112, 52, 412] }),
        label('plainLb', { at: [112, 52, 412, 30], look: 's muted', text: tr(10535) }),
      ),
      silkPanel(attrLines('extraAttrs', { width: 488, gap: 4 }), label('descLb', { width: 488, look: 'lines' })),
      group(
        'suitGp',
        { width: 524, flow: 'column', gap: 10 },
        heading({ width: 524 }, tr(10533)),
        rowGroup('suits', {
          row: PossibleSuit,
          flow: 'tile',
          width: 524,
          gap: 22,
          gapY: 6,
          rowWidth: 240,
          rowHeight: 44,
        }),
      ),
    ),
    windowButtons(button('closeBtn', { colour: 'blue', label: tr(4011) })),
  ),
);
