import { toNumbers } from '#common/cells/pairs.ts';
import { addDoubt } from '#common/items/askIfUseless.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { isFull } from '#common/items/isFull.ts';
import { App } from '#framework/App.ts';

/** The resources of which an item lets the plots yield more. */
const raisedBy = (item: number): number[] =>
  Object.values(ItemConfig.buffItem).flatMap(({ itemid, buffid = 0 }) =>
    buffid > 0 && toNumbers(itemid, ';').includes(item) ? buffid : [],
  );

addDoubt((item) => {
  const raised = raisedBy(item);
  return raised.length > 0 && raised.every(isFull) ? App.tr(12060) : undefined;
});
