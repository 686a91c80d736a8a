import { toNumbers } from '#common/cells/pairs.ts';
import { addDoubt } from '#common/items/askIfUseless.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { App } from '#framework/App.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';

/** Harvest and plunder of a resource fill its room: its plots stand still. What is safe takes none. */
export function isFull(resource: number): boolean {
  const room = modelOfCity().getResStora(resource);
  return room > 0 && ItemUtils.getUnprotectedRes(resource) >= room;
}

/** The resources of which an item lets the plots yield more. */
const raisedBy = (item: number): number[] =>
  Object.values(ItemConfig.buffItem).flatMap(({ itemid, buffid = 0 }) =>
    buffid > 0 && toNumbers(itemid, ';').includes(item) ? buffid : [],
  );

addDoubt((item) => {
  const raised = raisedBy(item);
  return raised.length > 0 && raised.every(isFull) ? App.tr(12060) : undefined;
});
