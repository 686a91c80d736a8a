/*
 * Lays out a full page with a title, a list in tiles and a note for when there is nothing to pick.
 * The caller brings the title, the row class and the tile sizes, so one skin serves several kinds
 * of things.
 */
import { commonList } from '#common/lists/nodes.ts';
import { fullDlg } from '#common/nodes.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { tr } from '#engine/layout/texts.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';

/**
 * All four sizes are required, and `tileLayout` can only be true, so a plain column doesn't fit
 * this type.
 */
type Grid<Entry> = { readonly row: RowClass<Entry>; readonly tileLayout: true } & Readonly<
  Record<'itemWidth' | 'itemHeight' | 'horizontalGap' | 'verticalGap', number>
>;

/** A page of relics, wings or souls, of which the player picks one. */
export const SelectArtifactViewSkin = <Entry>(title: string, grid: Grid<Entry>) =>
  skin(
    { width: '100%', height: '100%' },
    fullDlg(
      'dlg',
      { silk: 'camp', title },
      commonList('list', { ...grid, ...between(120, 0) }),
      emptyNote('emptyGp', { top: 120, icon: 'icon/chest', title: tr(10614), line: '' }),
    ),
  );
