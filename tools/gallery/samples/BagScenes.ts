/*
 * Fills the bag's model with a fixed set of items and shows one tab of it as a list on a light
 * ground. The data goes in before the list is made.
 */
import { Fill } from '#engine/display/Fill.ts';
import type { Group } from '#engine/display/Group.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackCategory } from '#framework/ids/PackCategory.ts';
import { PackItemListView } from '#modules/items/bag/rows/PackItemListView.ts';
import { loadedModel } from '#tests/support/models.ts';

/**
 * The place in this list also gives the amount: 30101 comes once, 30107 five times.
 */
const held = [30101, 30102, 30104, 30105, 30107, 30110, 30113, 32011, 32012, 32021, 32033];

/** Rows of a bag, as lists on other screens show them. */
function rows(stage: Group, tab: PackCategory, current = 0): void {
  const bag = loadedModel(ControllerConst.Pack);
  bag?.doLoadData({ item: held.map((id, at) => ({ id, c: at + 1 })) });
  // Without a choice this is 0, which is none of the held ids.
  bag?.setItemId(current, false);
  stage.add(Object.assign(new Fill('#efdcb4'), { width: '100%', height: '100%' } as const));
  const list = stage.add(Object.assign(new PackItemListView(), { x: 38, y: 100, width: 564, height: 400 }));
  list.data = tab;
}

export const bagRows = (stage: Group) => rows(stage, PackCategory.Resource, 30107);
export const bagGear = (stage: Group) => rows(stage, PackCategory.EQUIP);
