import { commonList } from '#common/lists/nodes.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { eventHead } from './nodes.ts';

/** The page of an event that is a list of rewards: `viewOf(eventListSkin(LoginActItem))`. */
export const eventListSkin = <Entry>(row: RowClass<Entry>, hasPurses = false) =>
  skin(
    { width: '100%', height: '100%' },
    eventHead('head', { hasPurses }),
    commonList('listGrp', { row, gap: 8, isNest: true, ...between(416, 0) }),
  );
