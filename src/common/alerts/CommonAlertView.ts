import { letRest } from '#engine/input/rest.ts';
import { Log } from '#engine/Log.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { CurrencyConst } from '#modules/avatar/currency/CurrencyConst.ts';
import { checkCosts } from '../items/checkCosts.ts';
import { checkFirstGift } from '../jumps/checkFirstGift.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { CommonAlertSkin } from './CommonAlertSkin.ts';
import { type CostRequest, costType } from './costType.ts';
import { fitPopup } from './fitPopup.ts';

/**
 * Where the player's record keeps what he owns, and whether he is asked before it is spent. `silence`: the text of the box
 * that ends all such questions, and that says where they can be had back.
 */
const purses = {
  [costType.GOLD]: { balance: 'g', isNotAsked: 'gt', silence: 3324 },
  [costType.COIN]: { balance: 'gc', isNotAsked: 'gct', silence: 3325 },
} as const;

/** Asks before something is done, and once more where the player has too little: then it leads him to where he gets it. */
export class CommonAlertView extends viewOf(CommonAlertSkin) {
  private request: CostRequest | undefined;
  private goCurrencyConversion = false;
  private goRecharge = false;

  protected override childrenCreated(): void {
    this.okBtn.on('tap', this.confirm, this);
    this.cancelBtn.on('tap', this.refuse, this);
    this.checkBox.on('change', () => this.request?.cbHandler?.());
  }

  override open(request?: CostRequest): void {
    super.open();
    // A finger may be on its way to answer the question that stood there.
    if (this.request) letRest(this);
    this.request = undefined;
    this.goCurrencyConversion = false;
    this.goRecharge = false;
    this.checkBox.selected = true;
    if (!request?.content) {
      Log.error('文字提示框必须传入内容--');
      return;
    }
    const { title, btnStr, btnLeft, qianghua, isShowCheckBox = false } = request;
    this.request = request;
    const isInThings = request.item !== undefined || request.costTp === costType.OTHER;
    this.checkBox.label = App.tr(purses[request.costTp === costType.COIN ? costType.COIN : costType.GOLD].silence);
    this.dlg.title = title ?? App.tr(1658);
    this.cancelBtn.colour = qianghua ? 'jade' : 'blue';
    // The box ends the questions about gold or coins: whoever pays in other things doesn't mean those.
    this.show(request.content, btnStr, btnLeft, isShowCheckBox && !isInThings);
  }

  private show(content: string, btnStr = App.tr(1659), btnLeft = App.tr(1660), isShowCheckBox = false): void {
    this.contentLb.textFlow = StringUtils.formatTextFlow(content);
    this.okBtn.label = btnStr;
    this.cancelBtn.label = btnLeft;
    this.checkBox.visible = isShowCheckBox;
    fitPopup(this.dlg, this.midGrp);
  }

  private confirm(): void {
    const { request } = this;
    const kind = (request?.costTp ?? costType.GOLD) as keyof typeof purses;
    // Nothing for other kinds of prices.
    const purse: (typeof purses)[typeof kind] | undefined = purses[kind];
    const lord = modelOf(ControllerConst.Avatar)?.avatarInfo;
    // The server turns the question off or on again, whichever it is not.
    if (this.checkBox.visible && this.checkBox.selected && purse && lord?.[purse.isNotAsked] !== 1) {
      this.applyControllerFunc(ControllerConst.Currency, CurrencyConst.AVATAR_CANCEL_TIP_REQ, kind);
    }
    if (this.goCurrencyConversion) this.leave(() => App.ViewManager.open(ViewConst.CurrencyConversion));
    else if (this.goRecharge) this.leave(() => checkFirstGift(), request?.closeHandler);
    else if (request?.item !== undefined) {
      const { item, cost = 0, handler } = request;
      this.leave(() => checkCosts([item, cost]) && handler?.());
    } else if (purse && Number(request?.cost ?? 0) > (lord?.[purse.balance] ?? 0)) this.tellShortage(purse.balance);
    else this.leave(request?.handler);
  }

  private tellShortage(balance: 'g' | 'gc'): void {
    this.goCurrencyConversion = balance === 'gc';
    this.goRecharge = balance === 'g';
    this.show(App.tr(this.goRecharge ? 1664 : 1663));
  }

  private refuse(): void {
    this.leave(this.request?.qianghua);
  }

  /** Closes first: what follows may ask the next question in this very view. */
  private leave(...then: readonly ((() => unknown) | undefined)[]): void {
    App.ViewManager.closeView(this);
    for (const each of then) each?.();
  }

  override close(): void {
    super.close();
    this.request = undefined;
  }
}
