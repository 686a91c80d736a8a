import { FunctionID } from '#boot/platform/FunctionID.ts';
import { askPrice } from '#common/alerts/askPrice.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { checkFirstGift } from '#common/jumps/checkFirstGift.ts';
import { ColorUtils } from '#common/look/ColorUtils.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { AvatarConfig } from '../profile/AvatarConfig.ts';
import { CurrencyConst } from './CurrencyConst.ts';
import type { CurrencyController } from './CurrencyController.ts';
import { CurrencyConversionSkin } from './CurrencyConversionSkin.ts';

const setting = (key: Setting<'avatar_init'>): number => Math.trunc(Number(AvatarConfig.getInitValue(key))) || 0;

/** Changes gold into coins. */
export class CurrencyConversionView extends viewOf(CurrencyConversionSkin)<CurrencyController> {
  /** The most gold that can be changed at once, and the coins for each. */
  private readonly most = setting('convertMoney');
  private readonly rate = setting('goldExchangeRate');
  private readonly canRecharge = platform.enableFunc(FunctionID.RECHARGE);

  protected override childrenCreated(): void {
    this.count.on('change', this.showAmount, this);
    this.convertBtn.on('tap', this.convert, this);
    this.convertBtn.visible = this.canRecharge;
  }

  private get lord(): { readonly g: number; readonly gc: number } {
    const { g = 0, gc = 0 } = modelOf(ControllerConst.Avatar)?.avatarInfo ?? {};
    return { g, gc };
  }

  override open(): void {
    super.open();
    this.refresh();
  }

  /** The next exchange begins anew. */
  override updateByModel(_model: BaseModel, message?: Notice): void {
    if (message === ProtoType.AVATAR_CURRENCY_CONVERSION_RES) this.count.value = 0;
    this.refresh();
  }

  /** The gold may have been changed although the reply was lost. */
  override dataReloaded(): void {
    this.count.value = 0;
    this.refresh();
  }

  private refresh(): void {
    for (const [id, icon, name] of [
      [ResourceConst.GOLD, this.goldIcon, this.goldNameLb],
      [ResourceConst.COIN, this.coinIcon, this.coinNameLb],
    ] as const) {
      icon.update(id);
      ColorUtils.setTextColorByQuality(name, ItemConfig.getItemName(id), ItemConfig.getItemQuality(id) ?? 0);
    }
    const { g } = this.lord;
    this.tipLb.visible = this.canRecharge && g === 0;
    this.convertBtn.label = App.tr(g === 0 ? 1657 : 1651);
    this.count.most = Math.min(g, this.most);
    this.count.propose(0);
    this.showAmount();
  }

  private showAmount(): void {
    const { g, gc } = this.lord;
    const amount = this.count.value;
    this.goldLb.text = App.tr(1661, formatCount(g - amount));
    this.coinLb.text = App.tr(1661, formatCount(gc + this.rate * amount));
    this.convertBtn.enabled = amount > 0 || g === 0;
  }

  private convert(): void {
    if (this.lord.g === 0) {
      checkFirstGift(() => App.ViewManager.closeView(this));
      return;
    }
    // The view may show another amount by the time the player has answered.
    const amount = this.count.value;
    askPrice({ k: ItemIds.GOLD, v: amount }, App.tr(1662, formatCount(amount), formatCount(this.rate * amount)), () =>
      this.controller.applyFunc(CurrencyConst.AVATAR_CURRENCY_CONVERSION_REQ, amount),
    );
  }
}
