import { costType } from '#common/alerts/costType.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { getCountSplitStr } from '#common/text/amounts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';

/**
 * Asks before an event's price is paid. `text` has gaps for the amount and for what it is paid in (coins, or else gold), and if need be
 * for what it is paid for: how often the lord draws.
 */
export const askPrice = (
  { k, v }: Readonly<Reward>,
  text: number,
  handler: () => unknown,
  ...what: readonly (string | number)[]
): void =>
  controllerOf(ControllerConst.Avatar)?.openCommonCostView({
    content: App.tr(text, getCountSplitStr(v), ItemConfig.getItemName(k), ...what),
    isShowCheckBox: true,
    cost: v,
    costTp: k === ItemIds.COIN ? costType.COIN : costType.GOLD,
    handler,
  });
