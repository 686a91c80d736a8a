import { ItemConfig } from '#common/items/ItemConfig.ts';
import { buttonList } from '#common/nodes.ts';
import type { ButtonList } from '#common/tabs/ButtonList.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { preset } from '#engine/layout/furniture/place.ts';
import { gathered } from './GatherActModel.ts';

/** A tab for each resource, below those of the event. What they show begins at 540. */
export const resourceTabs = preset(buttonList, { tabType: TabType.SECTAB, views: gathered, at: [38, 476, 564, 52] });

/** Once, when the layout is made: `chosen` is called when the player goes to another resource. */
export function fillResourceTabs(tabs: ButtonList, chosen: () => unknown): void {
  tabs.names = gathered.map((resource) => ItemConfig.getItemName(resource));
  tabs.onSelectHandler = (resource) => {
    if (resource === tabs.getCurView()) return;
    tabs.openSeclect(resource);
    chosen();
  };
}
