import { assign } from '#engine/assign.ts';
import type { Group } from '#engine/display/Group.ts';
import type { Label } from '#engine/display/Label.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { type LayoutNode, skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import type { CommonDlg } from '../dialogs/CommonDlg.ts';
import { LeadButton } from '../jumps/LeadButton.ts';
import type { CommonListBase } from '../lists/CommonListBase.ts';
import { commonList } from '../lists/nodes.ts';
import { commonDlg } from '../nodes.ts';

/** What stands above the first row, and below the last one. */
const [above, below] = [62, 48];
const [rowStep, gap, mostShown] = [104, 8, 6];
/** Height of what an empty window shows, if it only names what is missing. */
const titleEnd = 352;
/** The same with a sentence of one line below. */
const lineEnd = 384;
/** The same with a button at the end. */
const buttonEnd = 498;

interface Options<Entry, Lead> {
  readonly title: string;
  /** Its layout is a `choiceRow`. */
  readonly row: RowClass<Entry>;
  readonly scene: 'books' | 'friends' | 'goods' | 'heroes';
  /** Words in place of the rows if there are none. */
  readonly hint: string;
  readonly line?: string;
  /** Height of what stands above the rows. */
  readonly head?: number;
  /** For an empty window: leads to where such things come from. */
  readonly lead?: Lead;
}

/**
 * The window in which one of a few things is chosen. It is as high as they are many, and scrolls from the seventh on.
 *
 *     class RelicsView extends viewOf(chooseWindow({ title, row: RelicRow, scene: 'goods', hint })) {}
 *     showChoices(this, relics);
 */
export const chooseWindow = <
  Entry,
  const Head extends readonly LayoutNode[],
  const Lead extends readonly LayoutNode[] = readonly [],
>(
  { title, row, scene, hint, line = '', head = 0, lead }: Options<Entry, Lead>,
  ...parts: Head
) =>
  skin(
    { width: '100%', height: '100%' },
    commonDlg(
      'dlg',
      { title },
      commonList('list', { row, gap, left: 34, width: 524, top: above + head, bottom: below }),
      emptyNote(
        'emptyGp',
        {
          scene,
          title: '',
          line: '',
          left: 14,
          width: 564,
          height: lead ? buttonEnd : line ? lineEnd : titleEnd,
          centerY: (above + head - below) / 2,
        },
        label('hintLb', { at: [0, 310, 564, 40], look: 'h c', text: hint }),
        label('lineLb', { left: 92, top: titleEnd, width: 380, look: 'c muted lines', text: line }),
        ...((lead ?? []) as Lead),
      ),
      ...parts,
    ),
  );

interface ChooseWindow<Entry> {
  readonly dlg: CommonDlg;
  readonly list: CommonListBase<Entry>;
  readonly emptyGp: Group;
  readonly lineLb: Label;
}

export function showChoices<Entry>(
  { dlg, list, emptyGp, lineLb }: ChooseWindow<Entry>,
  entries: readonly Entry[],
): void {
  const head = Number(list.top);
  const isEmpty = entries.length === 0;
  const lead = emptyGp.children.at(-1);
  // Where the lord may not go yet there is no button, and no room for one.
  if (lead instanceof LeadButton) emptyGp.height = lead.visible ? buttonEnd : titleEnd + lineLb.height;
  assign(emptyGp, { visible: isEmpty });
  list.refreshList(entries);
  dlg.dlgHeight = head + (isEmpty ? emptyGp.height : Math.min(mostShown, entries.length) * rowStep - gap) + below;
}
