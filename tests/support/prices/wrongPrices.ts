import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount, formatStock } from '#common/text/numbers.ts';
import type { Price } from '#engine/controls/Button.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Opening } from '#tools/gallery/views.ts';
import type { Things } from '../deeds/Fortune.ts';
import type { Deal, Offer, Shopper } from './Shopper.ts';

/**
 * What must hold of each button that takes something:
 * - paid: a price that stands on it is taken, and nothing where it says "Free";
 * - shown: what is taken stood on the button, on the screen or in the question;
 * - asked: coins and gold are only taken after a question that names the price;
 * - short: who has one less is told so, without the server being asked;
 * - exact: exactly enough is enough.
 */
export type Rule = 'paid' | 'shown' | 'asked' | 'short' | 'exact';

const listed = (costs: Things) =>
  Object.entries(costs)
    .map(([id, amount]) => `${formatCount(amount)} ${ItemConfig.getItemName(id)}`)
    .join(', ');

const isPriceOf = (price: Price, id: string, amount: number): boolean =>
  price.icon === ItemConfig.getItemIcon(id) && price.amount === formatCount(amount);

function isShown({ price, pictures, amounts }: Offer, { asked }: Deal, id: string, amount: number): boolean {
  if (price && isPriceOf(price, id, amount)) return true;
  const isOnScreen = [formatCount(amount), formatStock(amount)].some((text) => amounts.has(text));
  return asked.includes(formatCount(amount)) || (isOnScreen && pictures.has(ItemConfig.getItemIcon(id) ?? ''));
}

function isAsked({ costs, asked }: Deal): boolean {
  const { [Resources.coin]: coins, [Resources.gold]: gold } = costs;
  const price = coins ? `${formatCount(coins)} coins` : gold ? `${formatCount(gold)} gold` : '';
  return asked.toLowerCase().includes(price);
}

/** Taps each button of a screen that is not among those tried before. Tells by button and rule what is wrong with its price. */
export async function wrongPrices(shopper: Shopper, opening: Opening, tried: Map<string, Things>): Promise<string[]> {
  const wrong: string[] = [];
  for (;;) {
    const offer = (await shopper.visit(opening)).findLast(({ name }) => !tried.has(name));
    if (!offer) return wrong;
    const { name, price, isFree } = offer;
    const note = (rule: Rule, found: string) => wrong.push(`${name}: ${rule}: ${found}`);

    const { costs, request, isTold } = await shopper.take(offer);
    const things = Object.entries(costs);
    tried.set(name, costs);
    if (things.length === 0) {
      if (price && !isTold) note('paid', `nothing is taken for ${price.amount}`);
      continue;
    }
    if (isFree) note('paid', `it says "Free" and takes ${listed(costs)}`);
    if (price && !things.some(([id, amount]) => isPriceOf(price, id, amount)))
      note('paid', `${price.amount} stands there, and ${listed(costs)} is taken`);
    const takeWith = async (has: Things) => {
      const again = (await shopper.visit(opening, has)).findLast((each) => each.name === name);
      return again && { offer: again, deal: await shopper.take(again) };
    };
    for (const [id, amount] of things) {
      const { deal } = (await takeWith({ ...costs, [id]: amount - 1 })) ?? {};
      // Who chooses a count may get as many as he can pay.
      if ((deal?.costs[Number(id)] ?? 0) >= amount)
        note('short', `the server is asked without enough ${ItemConfig.getItemName(id)}`);
      else if (deal && !deal.isTold) note('short', `nothing tells who lacks ${ItemConfig.getItemName(id)}`);
    }
    const exact = await takeWith(costs);
    if (exact?.deal.request !== request) {
      note('exact', `refused to who has just ${listed(costs)}`);
      continue;
    }
    const hidden = things.filter(([id, amount]) => !isShown(exact.offer, exact.deal, id, amount));
    if (hidden.length > 0) note('shown', `${listed(Object.fromEntries(hidden))} stands nowhere`);
    if (!isAsked(exact.deal)) note('asked', `${listed(costs)} is taken unasked`);
  }
}
