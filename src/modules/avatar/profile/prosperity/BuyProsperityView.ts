import { ItemUtils } from '#common/items/ItemUtils.ts';
import { formatCount, formatPercent } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import { player } from '../config/tables.ts';
import { BuyProsperitySkin } from './BuyProsperitySkin.ts';
import { restoringPrices } from './restoring.ts';

/** Restores a part of the city's prosperity, or all of it, for coins. */
export class BuyProsperityView extends viewOf(BuyProsperitySkin)<AvatarController> {
  private get options() {
    return [
      [this.littleBtn, this.littleLb, this.littleIcon],
      [this.halfBtn, this.halfLb, this.halfIcon],
      [this.allBtn, this.allLb, this.allIcon],
    ] as const;
  }

  protected override childrenCreated(): void {
    for (const [at, [button, , icon]] of this.options.entries()) {
      icon.update(ResourceConst.COIN);
      button.on('tap', () => this.buy(at));
    }
  }

  override open(): void {
    super.open();
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  private get prices() {
    const record = this.controller.model.avatarInfo;
    return record ? restoringPrices(record) : [];
  }

  private refresh(): void {
    const { pro = 0, pm = 0 } = this.controller.model.avatarInfo ?? {};
    const { prices } = this;
    const isWhole = pro >= pm;
    this.tipLb.text = isWhole
      ? App.tr('城市完好')
      : App.tr(10264, formatPercent(Number(player.world.firePercent?.value)));
    for (const [at, [button, label]] of this.options.entries()) {
      button.enabled = !isWhole;
      label.text = App.tr(10327) + (isWhole ? '–' : formatCount(prices[at]?.price ?? 0));
    }
  }

  private buy(at: number): void {
    const option = this.prices[at];
    if (!option) return;
    if (ItemUtils.isItemEnough(ResourceConst.COIN, option.price)) {
      this.applyFunc(AvatarConst.AVATAR_PROSPERITY_BUY_REQ, option.percent);
    } else say(10328);
  }
}
