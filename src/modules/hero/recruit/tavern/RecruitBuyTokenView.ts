import { costType } from '#common/alerts/costType.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ColorUtils } from '#common/look/ColorUtils.ts';
import { button, popupDlg } from '#common/nodes.ts';
import { formatCount, formatTimes } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { checkBox, iconLabel } from '#engine/controls/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { CurrencyConst } from '#modules/avatar/currency/CurrencyConst.ts';
import { HeroConst } from '../../hero/HeroConst.ts';
import { type DrawKind, RecruitTypes } from '../RecruitConst.ts';

const RecruitBuyTokenSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    { title: tr(10137), dlgHeight: 340 },
    label('tipLb', { at: [32, 90, 456, 32], look: 'c night' }),
    iconLabel('costLb', { at: [32, 126, 456, 34], look: 'night b gilt', iconSize: 32, align: 'center' }),
    checkBox('askBox', { centerX: 0, top: 176, label: tr(10140), look: 'night s' }),
    popupButtons(button('cancelBtn', { colour: 'blue', label: tr(10138) }), button('okBtn', { label: tr(10139) })),
  ),
);

/** Asks before a draw for which tokens must be bought. */
export class RecruitBuyTokenView extends viewOf(RecruitBuyTokenSkin) {
  private kind: DrawKind = RecruitTypes.Recruit1;

  protected override childrenCreated(): void {
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.okBtn.on('tap', this.confirm, this);
  }

  override open(item: number, count: number, kind: DrawKind): void {
    super.open();
    const { name = '', quality = 0, price = 0 } = ItemConfig.getItemData(item) ?? {};
    this.kind = kind;
    this.askBox.selected = false;
    this.tipLb.markup = App.tr(10075, ColorUtils.getColorByQuality(`${name} ${formatTimes(count)}`, quality));
    assign(this.costLb, {
      icon: ItemConfig.getItemIcon(ItemIds.COIN) ?? '',
      text: App.tr(10076, formatCount(Number(price) * count)),
    });
  }

  private confirm(): void {
    if (this.askBox.selected)
      this.applyControllerFunc(ControllerConst.Currency, CurrencyConst.AVATAR_CANCEL_TIP_REQ, costType.COIN);
    this.applyFunc(HeroConst.RECRUIT_HERO_REQ, this.kind);
    App.ViewManager.closeView(this);
  }
}
