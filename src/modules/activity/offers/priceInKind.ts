import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatCount } from '#common/text/numbers.ts';
import type { Price } from '#engine/controls/Button.ts';
import type { Reward } from '#framework/net/Messages.ts';

export const priceInKind = ({ k, v }: Reward = { k: 0, v: 0 }): Price => ({
  icon: ItemConfig.getItemIcon(k) ?? '',
  amount: formatCount(v),
});
