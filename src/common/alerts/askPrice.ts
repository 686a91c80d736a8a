import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { formatCount } from '../text/numbers.ts';
import { itemIdParseCostTp } from './costType.ts';

/**
 * Asks before gold or coins are spent, unless the player has no wish to be asked. Who has too little is led to where he gets
 * more.
 *
 *     askPrice({ k: ItemIds.COIN, v: 50 }, 1479, () => this.throwDie());
 *
 * `question`: the id of a text with gaps for the amount, for what it is paid in, and for `what` is bought; or a whole text.
 */
export function askPrice(
  { k, v }: Readonly<Reward>,
  question: number | string,
  handler: () => unknown,
  ...what: readonly (string | number)[]
): void {
  const content =
    typeof question === 'string' ? question : App.tr(question, formatCount(v), ItemConfig.getItemName(k), ...what);
  const request = { content, isShowCheckBox: true, cost: v, costTp: itemIdParseCostTp(k), handler };
  controllerOf(ControllerConst.Avatar)?.openCommonCostView(request);
}
