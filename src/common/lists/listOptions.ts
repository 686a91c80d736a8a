import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import type { List } from '#engine/scroll/List.ts';
import { ListDirection } from './ListDirection.ts';
import type { RedData } from './redBeyond.ts';

/** Read once, when the list is made. */
export interface ListOptions<Entry> {
  readonly render: RowClass<Entry>;
  /** Called when a row is tapped. */
  readonly onSelect?: ((entry: Entry, index: number) => unknown) | undefined;
  /** The list leads to the first entry that this wants, if it isn't in view, once for each: nobody is torn away from what he reads. */
  readonly leadsTo?: ((entry: Entry) => boolean) | undefined;
  /** Absent: vertical. */
  readonly direction?: ListDirection;
  /** Room of the list; absent: all that its holder has. */
  readonly width?: number;
  readonly height?: number;
  /** The rows' part of that room. The arrows stand at its edges. */
  readonly innerWidth?: number;
  readonly innerHeight?: number;
  /** Between two rows. */
  readonly gap?: number;
  /** Before the first and after the last row of a horizontal list, and at both sides of a grid. */
  readonly padding?: number;
  /** 'end': rows that leave room stand at the lower edge. */
  readonly align?: 'end';

  /** The rows stand in a grid. */
  readonly tileLayout?: boolean;
  /** 'columns': it fills up column by column. */
  readonly orientation?: 'rows' | 'columns';
  /** Size of a cell; absent: as the rows need. */
  readonly itemWidth?: number;
  readonly itemHeight?: number;
  readonly horizontalGap?: number;
  readonly verticalGap?: number;
  /** Any value: the columns spread over the whole width. */
  readonly columnAlign?: string;

  /** The rows hold lists of their own. */
  readonly isNest?: boolean;
  /** Scale of the arrows that point up and down. */
  readonly arrowScale?: number;
  /** For red dots on the arrows of a horizontal list. */
  readonly redData?: RedData;
}

type Gaps = Pick<ListOptions<unknown>, 'gap' | 'horizontalGap' | 'verticalGap'>;

export const gapsOf = ({ gap = 0, horizontalGap = 0, verticalGap = 0 }: Gaps, isGrid: boolean): Partial<List> =>
  isGrid ? { gap: horizontalGap, gapY: verticalGap } : { gap };

/** How the rows stand. Only those of a grid are all of one size. */
export function layoutOf<Entry>(options: ListOptions<Entry>): Partial<List> {
  const { direction, padding = 0, tileLayout = false, itemWidth, itemHeight } = options;
  const isHorizontal = direction === ListDirection.horizontal;
  const aside = [0, padding, 0, padding] as const;
  const rows: Partial<List> = tileLayout
    ? {
        flow: 'tile',
        lengths: 'even',
        orientation: options.orientation ?? 'rows',
        rowWidth: itemWidth,
        rowHeight: itemHeight,
        padding: aside,
        align: options.columnAlign === undefined ? 'start' : 'between',
      }
    : {
        flow: isHorizontal ? 'row' : 'column',
        lengths: 'varying',
        padding: isHorizontal ? aside : 0,
        align: options.align ?? 'start',
      };
  return { ...rows, ...gapsOf(options, tileLayout), direction: isHorizontal ? 'horizontal' : 'vertical' };
}
