import { commonList } from '#common/lists/nodes.ts';
import { commonDlg } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { type LayoutNode, skin } from '#engine/layout/node.ts';
import { fill, group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';

/** Tables that compare the four jobs: leader, deputy, elite and member from the left, each in a column. */

const first = 208;
const column = 79;

/** Where the column of a job begins. */
export const columnOf = (job: number): number => first + (job - 1) * column;
export const columnWidth = column;

/** A row: what is compared, and a part for each job. Every other one stands on a stripe. */
export const jobRowSkin = <const Children extends readonly LayoutNode[]>(...children: Children) =>
  skin(
    { width: '100%', height: 50 },
    fill('stripe', { colour: '#b98a4a', alpha: 0.16, left: 0, right: 0, top: 0, bottom: 0 }),
    label('nameLb', { left: 12, centerY: 0, width: first - 14, look: 's b lines' }),
    ...children,
  );

const titles = [5003, 5004, 5005, 5006].map((text, at) =>
  label({ left: columnOf(at + 1), top: 0, width: column, height: 36, look: 'c x b night', text: tr(text) }),
);

/** The window with a table of jobs: the title of its first column, its rows, and how many have room. */
export const jobTableSkin = <Entry>(title: number, firstTitle: number, row: RowClass<Entry>, rows: number) =>
  skin(
    { width: '100%', height: '100%' },
    commonDlg(
      'dlg',
      { title: tr(title), dlgHeight: 158 + rows * 51 },
      group(
        { at: [34, 62, 524, 40] },
        frame('ui/plate'),
        label({ left: 14, top: 0, width: first - 14, height: 36, look: 's b night gilt', text: tr(firstTitle) }),
        ...titles,
      ),
      commonList('list', { row, gap: 1, at: [34, 108, 524, rows * 51] }),
    ),
  );
