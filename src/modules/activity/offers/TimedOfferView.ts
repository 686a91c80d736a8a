import { askPrice } from '#common/alerts/askPrice.ts';
import { formatCount } from '#common/text/numbers.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import type { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { priceInKind } from './priceInKind.ts';
import { SupplyActSkin } from './SupplyActSkin.ts';

/** The popup of a pack that is on offer for a short time. */
export abstract class TimedOfferView extends viewOf(SupplyActSkin) {
  protected abstract readonly module: typeof ControllerConst.SupplyAct | typeof ControllerConst.TacticsAct;
  protected abstract readonly picture: string;
  private readonly clock = new Ticker(this, (left) => this.showTime(left));

  protected abstract buy(pack: number): void;

  protected override childrenCreated(): void {
    this.bgImg.source = this.picture;
    this.buyBtn.on('tap', this.tryToBuy, this);
  }

  override open(): void {
    super.open();
    const model = modelOf(this.module);
    if (model) model.needPopView = false;
    this.updateByModel();
  }

  override updateByModel(): void {
    const record = modelOf(this.module)?.actData;
    const { orgPrice, discount = 10, reward = [] } = record?.conf ?? {};
    this.dlg.title = record?.name ?? '';
    this.descLb.text = App.tr(1498, formatCount(orgPrice?.[0]?.v ?? 0), 100 - 10 * discount);
    this.itemList.data = reward.map(({ k: id, v: c }) => ({ item: { id, c }, showNum: true, showName: true }));
    this.clock.start(new Countdown(record?.getActivateCD()));
  }

  private showTime(left: number): void {
    this.timeLb.text = left > 0 ? App.tr(1495, DateUtils.formatByType(1000 * left, 5)) : App.tr(1414);
    const { isBought = false, conf } = modelOf(this.module)?.actData ?? {};
    this.buyBtn.price = priceInKind(conf?.disPrice[0]);
    this.buyBtn.enabled = left > 0 && !isBought;
  }

  private tryToBuy(): void {
    const record = modelOf(this.module)?.actData;
    const price = record?.conf?.disPrice[0];
    if (!record?.conf || !price) return;
    if (record.getActivateCD() <= 0) {
      say(1496);
      return;
    }
    const { taskId } = record.conf;
    askPrice(price, 1497, () => this.buy(taskId));
  }
}
