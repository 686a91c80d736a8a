import type { Button, Price } from '#engine/controls/Button.ts';
import { getItemCount } from '../items/held.ts';
import { ItemConfig } from '../items/ItemConfig.ts';
import { formatCount } from '../text/numbers.ts';

/** What a button shows that takes an amount of an item or a resource: red while the player has less. */
export const priceOf = (id: number, amount: number): Price => ({
  icon: ItemConfig.getItemIcon(id) ?? '',
  amount: formatCount(amount),
  lacking: getItemCount(id) < amount,
});

/** The button of a ware: what it costs, or the words that tell that there is none left. */
export function showPrice(button: Button, id: number, amount: number, soldOut?: string): void {
  button.enabled = soldOut === undefined;
  button.label = soldOut ?? '';
  button.price = soldOut === undefined ? priceOf(id, amount) : undefined;
}
