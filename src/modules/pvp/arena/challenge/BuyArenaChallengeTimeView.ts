import { askPrice } from '#common/alerts/askPrice.ts';
import { buyWindow } from '#common/items/buying/buyWindow.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ArenaConst } from '../ArenaConst.ts';
import type { ArenaController } from '../ArenaController.ts';
import { challengesToBuy, hasTopVip, nothingToBuy } from './challengesToBuy.ts';

const arenaPass = 30083;

const BuyArenaChallengeTimeSkin = buyWindow(
  tr(10427),
  '',
  520,
  label('vipTipLb', { at: [34, 360, 524, 26], look: 'c s muted', text: tr(10429) }),
);

/** Sells more challenges for today. Each costs more than the one before. */
export class BuyArenaChallengeTimeView extends viewOf(BuyArenaChallengeTimeSkin)<ArenaController> {
  protected override childrenCreated(): void {
    this.itemIcon.update(arenaPass);
    this.okBtn.label = App.tr(9100);
    this.count.on('change', this.showCount, this);
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.okBtn.on('tap', this.buy, this);
  }

  override open(): void {
    super.open();
    this.draw();
  }

  override updateByModel(): void {
    this.draw();
  }

  /** The limit may have been lowered since: then one can still be bought. */
  private get most(): number {
    const { left } = challengesToBuy();
    return left < 0 ? 1 : left;
  }

  private draw(): void {
    const { vip, most } = challengesToBuy();
    this.vipTipLb.visible = !hasTopVip();
    this.leftLb.text = App.tr(10428, vip, this.most, most);
    assign(this.count, { least: 0, most: this.most, value: 1 });
    this.showCount();
  }

  private showCount(): void {
    const { value } = this.count;
    const { id, c } = this.controller.model.getFightTimeCost(value);
    this.timesLb.text = App.tr(1565, value, this.most);
    this.gainLb.text = App.tr(10444, value);
    this.priceLine.show(id, c);
  }

  private buy(): void {
    // A push may set the slider back while the question is open: the number that it names is bought.
    const count = this.count.value;
    if (this.most <= 0) say(nothingToBuy());
    else if (count <= 0) say(1571);
    else {
      const { id: k, c: v } = this.controller.model.getFightTimeCost(count);
      askPrice({ k, v }, 1573, () => this.applyFunc(ArenaConst.ARENA_BUY_CHALLENGE_REQ, count), count);
    }
  }
}
