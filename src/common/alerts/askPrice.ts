import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { nameInText } from '../items/nameInText.ts';
import { formatCount } from '../text/numbers.ts';
import { costType, itemIdParseCostTp, paidIn } from './costType.ts';

/** A price that may rise is given as a function. */
type Price = Readonly<Reward> | (() => Readonly<Reward>);
const current = (price: Price): Readonly<Reward> => (typeof price === 'function' ? price() : price);

/**
 * Asks before something is paid for, unless the player has no wish to be asked. Who has too little is led to where he gets
 * more. A price in other things than coins is asked about like one in gold.
 *
 *     askPrice({ k: ItemIds.COIN, v: 50 }, 1479, () => this.throwDie());
 *
 * `question`: the id of a text with gaps for the amount, for what it is paid in, and for `what` is bought; or a whole text.
 * If the price has risen by the time the player agrees, he is asked again.
 */
export const askPrice = asking(true);

/** The same without the box with which the player says that he has no wish to be asked. */
export const askPriceOnly = asking(false);

function asking(isShowCheckBox: boolean) {
  return function ask(
    price: Price,
    question: number | string,
    handler: () => unknown,
    ...what: readonly (string | number)[]
  ): void {
    const { k, v } = current(price);
    const agreed = () => (current(price).v > v ? ask(price, question, handler, ...what) : handler());
    const content = typeof question === 'string' ? question : App.tr(question, formatCount(v), nameInText(k), ...what);
    const request = { content, isShowCheckBox, cost: v, ...paidIn(k), handler: agreed };
    controllerOf(ControllerConst.Avatar)?.openCommonCostView(request);
  };
}

/** The same where only gold and coins are worth a question: a price in anything else is paid at once. */
export function askMoney(...[price, question, handler, ...what]: Parameters<typeof askPrice>): void {
  if (itemIdParseCostTp(current(price).k) === costType.OTHER) handler();
  else askPrice(price, question, handler, ...what);
}
