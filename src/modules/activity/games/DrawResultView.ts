import { EffectAwardView } from '#common/rewards/EffectAwardView.ts';
import { assign } from '#engine/assign.ts';
import type { Reward } from '#framework/net/Messages.ts';

interface NextDraw {
  /** Words of the button that draws again. */
  readonly label: string;
  /** What that costs. */
  readonly price?: Reward | undefined;
  readonly enabled?: boolean;
  /** What every draw brings besides. */
  readonly bonus?: Reward | undefined;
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
  protected showNext({ label, price, enabled = true, bonus }: NextDraw): void {
    this.showCost(price);
    this.showBonus(bonus);
    assign(this.operateBtn, { label, enabled });
  }
}
