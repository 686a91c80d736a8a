import { askPrice } from '#common/alerts/askPrice.ts';
import { toPairList } from '#common/cells/pairs.ts';
import type { Drop } from '#common/items/drops.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityConfig } from '#modules/activity/activity/ActivityConfig.ts';
import { TimeLimitRecActConst } from '#modules/activity/timeLimitRec/TimeLimitRecActConst.ts';
import { type EventModule, eventOf } from './recruitEvents.ts';

/** One draw or ten of a limited recruit event. */
interface EventDraw {
  readonly price: Reward;
  readonly isFree: boolean;
  /** What every draw brings besides. */
  readonly bonus: Drop | undefined;
  /** At once if it is free, else when the lord agrees to the price. */
  draw(): void;
}

export function eventDraw(module: EventModule, isTen: boolean): EventDraw | undefined {
  const event = eventOf(module);
  const isThird = module === ControllerConst.TimeLimitRec3;
  const costs =
    event && isThird
      ? toPairList(ActivityConfig.getActivitySub(ActivityIds.TIMELIMIT_RECRUIT3)?.[event.parVer]?.cost)
      : event?.cost;
  const price = costs?.[Number(isTen)];
  if (!event || !price) return undefined;

  const [first] = event.drop;
  const ofTable = () => ItemConfig.getDropById(ActivityConfig.getActivityVo(event.id)?.otherparam ?? 0)[0];
  // The third event's `freeCount` is how many free draws are used, that of the others how many there are.
  const isFree = !isTen && (isThird ? event.freeCount <= 0 : event.count < event.freeCount);
  const send = () => App.ControllerManager.applyFunc(module, TimeLimitRecActConst.ATTENTIONACT_ATT_REQ, isTen ? 2 : 1);
  return {
    price,
    isFree,
    bonus: isThird ? ofTable() : first && { id: first.k, c: first.v },
    draw: () => (isFree ? send() : askPrice(price, 20140, send, isTen ? 10 : 1)),
  };
}
