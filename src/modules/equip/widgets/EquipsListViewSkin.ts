import { commonList } from '#common/lists/nodes.ts';
import { button, fullDlg } from '#common/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { wearGrid } from './WearCellSkin.ts';

/** A page from which the player picks what is to be worn. */
export const EquipsListViewSkin = <Entry>(title: string, row: RowClass<Entry>, hint: string, secondHint: string) =>
  skin(
    { width: '100%', height: '100%' },
    fullDlg(
      'dlg',
      { silk: 'camp', title },
      commonList('list', { row, ...wearGrid, ...between(120, 0) }),
      emptyNote(
        'emptyGp',
        { top: 120, icon: 'icon/chest', title: '', line: secondHint },
        label('hintLb', { at: [112, secondHint ? 22 : 38, 300, 28], look: 'b', text: hint }),
        button('jumpWorldBtn', { colour: 'blue', label: tr(10538), at: [440, 27, 108, 50] }),
      ),
    ),
  );
