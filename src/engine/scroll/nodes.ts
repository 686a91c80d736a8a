import type { FlowRules } from '../display/flow.ts';
import { box, leaf, type Place } from '../layout/node.ts';
import type { RowClass } from './ItemRenderer.ts';
import type { List } from './List.ts';
import type { RowGroup } from './RowGroup.ts';
import type { Direction, Scroller } from './Scroller.ts';

/** The makers of what scrolls, for layouts. `flow`, `gap`, `padding` and the like are those of the contents. */

interface ScrollerProps extends Partial<FlowRules> {
  /** Absent: along the flow. */
  direction?: Direction;
  bounces?: boolean;
  throws?: boolean;
  pullsAlways?: boolean;
  bars?: 'moving' | 'always' | 'never';
  cuts?: boolean;
  strays?: boolean;
}

interface RowProps extends Partial<FlowRules> {
  rowWidth?: number;
  rowHeight?: number;
  lengths?: 'even' | 'varying';
  orientation?: 'rows' | 'columns';
  choice?: 'none' | 'one' | 'several';
}

export const scroller = box<Scroller, ScrollerProps>('Scroller');

/** The bare list on which those of `common/lists/` stand. Screens take a `commonList`. */
export const list = <const Name extends string>(
  name: Name,
  props: { row?: List['row'] } & RowProps & ScrollerProps & Place = {},
) => leaf<List, RowProps>('List')(name, props);

/** A row for each item without a scroller of its own: a few icons, or the only contents of a `scroller`. */
export const rowGroup = <const Name extends string, Item>(
  name: Name,
  props: { row: RowClass<Item> } & RowProps & Place,
) => leaf<RowGroup<Item>, RowProps>('RowGroup')(name, props);
