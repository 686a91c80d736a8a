import type { FlowRules } from '../display/flow.ts';
import { box, leaf } from '../layout/node.ts';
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
  /** Name of the rows' class in `classes.ts`. */
  row?: string;
  rowWidth?: number;
  rowHeight?: number;
  lengths?: 'even' | 'varying';
  orientation?: 'rows' | 'columns';
  choice?: 'none' | 'one' | 'several';
}

export const scroller = box<Scroller, ScrollerProps>('Scroller');

/** A list that scrolls. */
export const list = leaf<List, RowProps & ScrollerProps>('List');

/** A row for each item without a scroller of its own: a few icons, or the only contents of a `scroller`. */
export const rowGroup = leaf<RowGroup, RowProps>('RowGroup');
