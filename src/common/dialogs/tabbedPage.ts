import { whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group } from '#engine/layout/nodes.ts';
import { buttonList, fullDlg, type Silk } from '../nodes.ts';

interface Tabs {
  readonly title: string;
  /** `ViewMapingIndex` */
  readonly help?: number;
  readonly names: readonly string[];
  /** Ids of the views that the tabs open in `pageGp`. */
  readonly views: readonly number[];
  /** The ink painting at its foot; `peaks` by itself. */
  readonly silk?: Silk;
  /** 0 where all pages are lists: a lower stage shortens them, and nothing has to be scaled down. */
  readonly leastHeight?: number;
}

/** A page that only holds tabs: each opens a view of its own. */
export const tabbedPage = ({ title, help, names, views, silk = 'peaks', leastHeight = 1138 }: Tabs) =>
  skin(
    { width: '100%', height: '100%' },
    fullDlg(
      'dlg',
      { title, silk, leastHeight, ...(help !== undefined && { help }) },
      buttonList('tabs', { names, views }),
      group('pageGp', whole),
    ),
  );
