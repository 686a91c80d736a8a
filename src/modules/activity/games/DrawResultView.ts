import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { EffectAwardView } from '#common/rewards/EffectAwardView.ts';
import { formatCount } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import type { Reward } from '#framework/net/Messages.ts';

interface NextDraw {
  /** Words of the button that draws again. */
  readonly label: string;
  /** What that costs; red if the lord has less. */
  readonly price?: Reward | undefined;
  readonly enabled?: boolean;
  /** What every draw brings besides. */
  readonly bonus?: string;
}

/**
 * Base of the popups that turn over what a game has brought. `onClickBtn` plays again:
 *
 *     override open(times: number, rewards: readonly Reward[]): void {
 *       super.open(rewards.map(({ k, v }) => ({ item: { id: k, c: v } })));
 *       this.showNext({ label: App.tr(11033) });
 *     }
 */
export abstract class DrawResultView extends EffectAwardView {
  protected showNext({ label, price, enabled = true, bonus = '' }: NextDraw): void {
    this.costGrp.visible = !!price;
    if (price) {
      this.itemImg.source = ItemConfig.getItemIcon(price.k);
      this.tokenLb.text = formatCount(price.v);
      this.tokenLb.look = getItemCount(price.k) < price.v ? 'night b bad' : 'night b gilt';
    }
    this.buyTipLb.text = bonus;
    assign(this.operateBtn, { label, enabled });
  }
}
