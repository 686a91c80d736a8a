import type { Size } from '#engine/display/Part.ts';
import { leaf } from '#engine/layout/node.ts';
import type { AdaptationList2, TallRowOptions } from './AdaptationList2.ts';
import type { CircleList } from './CircleList.ts';
import type { CommonListBase } from './CommonListBase.ts';
import type { ListOptions } from './listOptions.ts';
import type { PageOptions, PageView } from './PageView.ts';

/**
 * The makers of lists for layouts. In code `new CommonListBase({ … })` and the like do the same. Which one a screen takes:
 *
 * - rows or a grid that scroll: `commonList`. Thousands of entries cost no more than those in view.
 * - rows whose heights follow from their records, such as reports; to be shown from the end on: `tallRowList`.
 * - one entry that fills the view, and a swipe to the next: `pageView`.
 * - three large cards, the current one in front: `circleList`.
 * - pages that the screen makes itself: `new EmojiPageView()`.
 * - parts that are no rows, and scroll together: `scroller` of the engine, with `new PageArrows(…)` for its arrows. Those who
 *   scroll it by code or wait for its end take `new CommScroller(…)`.
 * - a few icons in a row or grid that does not scroll by itself: `rowGroup` of the engine, or `GridPanelView`.
 *
 * In `options`, `render` and `objectKey` are names in `classes.ts`.
 */
export const commonList = leaf<CommonListBase, { options: ListOptions }>('CommonListBase');
export const tallRowList = leaf<AdaptationList2, { options: TallRowOptions }>('AdaptationList2');
export const pageView = leaf<PageView, { options: PageOptions }>('PageView');
export const circleList = leaf<CircleList, { options: { slot: Size; distance: number } }>('CircleList');
