import type { Size } from '#engine/display/Part.ts';
import { leaf, type Place } from '#engine/layout/node.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import type { AdaptationList2, TallRow } from './AdaptationList2.ts';
import type { CircleList } from './CircleList.ts';
import type { CommonListBase } from './CommonListBase.ts';
import type { ListOptions } from './listOptions.ts';
import type { PageOptions, PageView } from './PageView.ts';

/**
 * The makers of lists for layouts. `row` is the class of the rows; the list takes only entries that it can show.
 *
 * - rows or a grid that scroll: `commonList`. Thousands of entries cost no more than those in view.
 * - rows whose heights follow from their records, such as reports; to be shown from the end on: `tallRowList`.
 * - one entry that fills the view, and a swipe to the next: `pageView`.
 * - three large cards, the current one in front: `circleList`.
 * - pages that the screen makes itself: `new EmojiPageView()`.
 * - parts that are no rows, and scroll together: `scroller` of the engine, with `new PageArrows(…)` for its arrows. Those who
 *   scroll it by code or wait for its end take `new CommScroller(…)`.
 * - a few icons in a row or grid that does not scroll by itself: `rowGroup` of the engine.
 */

type Props<Entry, Options> = { readonly row: RowClass<Entry> } & Omit<Options, 'render' | keyof Place> & Place;

const listKeys = [
  'direction',
  'innerWidth',
  'innerHeight',
  'gap',
  'padding',
  'align',
  'tileLayout',
  'orientation',
  'itemWidth',
  'itemHeight',
  'horizontalGap',
  'verticalGap',
  'columnAlign',
  'isNest',
  'arrowScale',
  'leadsTo',
] as const satisfies readonly (keyof ListOptions<unknown>)[];

/** Lists read their options all at once, when they are made: these keys go into `options`, the place stays outside. */
function withOptions(props: object, keys: readonly string[], row: object) {
  const entries = Object.entries(props).filter(([key]) => key !== 'row');
  const options = Object.fromEntries(entries.filter(([key]) => keys.includes(key)));
  return { ...Object.fromEntries(entries.filter(([key]) => !keys.includes(key))), options: { ...options, ...row } };
}

/** `commonList('mails', { row: MailRow, gap: 8, ...between(176) })`. A grid has `tileLayout: true` and the size of a cell. */
export const commonList = <const Name extends string, Entry>(
  name: Name,
  props: Props<Entry, Pick<ListOptions<Entry>, (typeof listKeys)[number]>>,
) => leaf<CommonListBase<Entry>, object>('CommonListBase')(name, withOptions(props, listKeys, { render: props.row }));

export const tallRowList = <const Name extends string, Entry extends TallRow>(
  name: Name,
  props: Props<Entry, { readonly gap?: number }>,
) =>
  leaf<AdaptationList2<Entry>, object>('AdaptationList2')(name, withOptions(props, ['gap'], { objectKey: props.row }));

export const pageView = <const Name extends string, Entry>(name: Name, props: Props<Entry, PageOptions<unknown>>) =>
  leaf<PageView<Entry>, object>('PageView')(
    name,
    withOptions(props, ['scrollType', 'showArrow'], { render: props.row }),
  );

export const circleList = leaf<CircleList, { options: { slot: Size; distance: number } }>('CircleList');
