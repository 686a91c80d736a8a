import { itemIcon } from '#common/items/nodes.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** One way to restore the city, with its price. */
const option = <const Name extends 'little' | 'half' | 'all'>(name: Name, at: number, text: string) =>
  group(
    { at: [34, 114 + 92 * at, 524, 84] },
    rowPanel({}),
    itemIcon(`${name}Icon`, { at: [14, 10, 60, 60], showNum: false }),
    label({ at: [90, 14, 290, 28], look: 'b', text }),
    label(`${name}Lb`, { at: [90, 42, 290, 26], look: 'muted' }),
    button(`${name}Btn`, { colour: 'blue', label: tr(10266), at: [392, 16, 120, 50] }),
  );

export const BuyProsperitySkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10265), dlgHeight: 430 },
    label('tipLb', { at: [34, 56, 524, 52], look: 'c s muted lines' }),
    option('little', 0, tr(10267)),
    option('half', 1, tr(10268)),
    option('all', 2, tr(10269)),
  ),
);
