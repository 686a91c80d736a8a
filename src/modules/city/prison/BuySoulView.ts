import { askFirst } from '#common/alerts/askFirst.ts';
import { paidIn } from '#common/alerts/costType.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { nameInText } from '#common/items/nameInText.ts';
import { button, commonDlg, costLine, countChooser } from '#common/nodes.ts';
import { formatCount } from '#common/text/numbers.ts';
import { line } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import { BuildConst } from '#modules/build/build/BuildConst.ts';

const { SOULBALL } = ResourceConst;
const canBuyTimes = 10;

const BuySoulViewSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(11099), dlgHeight: 460 },
    label('desLb', { at: [34, 62, 524, 32], look: 'c muted' }),
    countChooser('count', { at: [34, 104], most: canBuyTimes }),
    label('gainLb', { at: [34, 240, 524, 32], look: 'c h good' }),
    line({ at: [34, 282, 524, 40] }, label({ look: 'muted', text: tr(10204) }), costLine('cost', {})),
    windowButtons(
      button('leftBtn', { colour: 'blue', label: tr(10205) }),
      button('rightBtn', { colour: 'gold', label: tr(10385) }),
    ),
  ),
);

/** Sells soul pearls for coins. */
export class BuySoulView extends viewOf(BuySoulViewSkin) {
  protected override childrenCreated(): void {
    this.desLb.text = App.tr(11098, nameInText(ResourceConst.COIN), nameInText(SOULBALL));
    this.count.on('change', this.show, this);
    this.leftBtn.on('tap', () => App.ViewManager.closeView(this));
    this.rightBtn.on('tap', this.confirm, this);
  }

  override open(): void {
    super.open();
    this.count.value = 1;
    this.show();
  }

  private get pearls(): number {
    return this.count.value * Number(BuildConfig.getInitValue('buyrelive'));
  }

  private show(): void {
    const { id, c } = BuildConfig.getBuyReliveCost(this.count.value);
    this.gainLb.text = App.tr(11097, formatCount(this.pearls));
    this.cost.show(id, c);
  }

  private confirm(): void {
    const times = this.count.value;
    const { id, c: cost } = BuildConfig.getBuyReliveCost(times);
    controllerOf(ControllerConst.Avatar)?.openCostTip({
      content: App.tr(11096, formatCount(cost), nameInText(id), this.pearls),
      isShowCheckBox: false,
      ...paidIn(id),
      cost,
      handler: () => this.buy(times),
    });
  }

  /** What the player can't hold would be lost. */
  private buy(times: number): void {
    const handler = () => this.applyControllerFunc(ControllerConst.Build, BuildConst.BUILD_BUYSOUL_REQ, times);
    const most = Number(BuildConfig.getInitValue('reliveLimit'));
    if (getItemCount(SOULBALL) + this.pearls <= most) handler();
    else {
      const content = App.tr(10630, ItemConfig.getItemName(SOULBALL), most);
      askFirst(content, handler);
    }
  }
}
