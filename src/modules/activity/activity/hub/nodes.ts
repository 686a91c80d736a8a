import { buttonList } from '#common/nodes.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { leaf } from '#engine/layout/node.ts';
import { EventHead } from './EventHead.ts';

/** The head of an event's page. What stands below it begins at 416. */
export const eventHead = preset(leaf<EventHead, { hasRules?: boolean; hasPurses?: boolean }>(EventHead), {
  at: [38, 228, 564, 176],
});

/** Tabs within an event's page. What they show begins at 480. */
export const eventTabs = preset(buttonList, { at: [34, 416, 572, 54] });
