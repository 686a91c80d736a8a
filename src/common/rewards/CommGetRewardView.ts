import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Notice } from '#framework/Notice.ts';
import { StringUtils } from '../text/StringUtils.ts';
import type { Award } from './EffectAwardItem.ts';
import { EffectAwardView } from './EffectAwardView.ts';

interface Reveal {
  readonly awardItems: readonly Award[];
  /** 1: with the button that closes it alone. */
  readonly viewLayout?: number;
  /** Word on the button that does it again. */
  readonly operateBtn?: string;
  /** What that costs. */
  readonly tokenData?: { readonly costID: number; readonly costNum: number };
  /** Lines above the buttons and below the cards, with markup. */
  readonly buyTipLb?: string;
  readonly tipLb?: string;
  readonly callback?: () => unknown;
  readonly openCallback?: () => unknown;
  readonly closeCallback?: () => unknown;
}

/** The reveal for whoever has no screen of his own for it. */
export class CommGetRewardView extends EffectAwardView {
  private request: Reveal | undefined;

  override open(request: Reveal): void {
    this.request = request;
    super.open(request.awardItems);
    request.openCallback?.();
    this.updateView();
  }

  /** Coins may have come that pay for another try. */
  override updateByModel(_model: BaseModel, message?: Notice): void {
    if (message === ProtoType.AVATAR_CURRENCY_CONVERSION_RES) this.updateView();
  }

  private updateView(): void {
    const { tokenData, buyTipLb = '', tipLb, viewLayout, operateBtn } = this.request ?? {};
    const isAlone = viewLayout === 1;
    this.showCost(isAlone || !tokenData ? undefined : { k: tokenData.costID, v: tokenData.costNum });
    this.buyTipLb.textFlow = StringUtils.formatTextFlow(buyTipLb);
    this.buyTipLb.visible = buyTipLb !== '';
    this.tipLb.textFlow = StringUtils.formatTextFlow(tipLb ?? '');
    this.showTipLb = Boolean(tipLb);
    this.operateBtn.visible = !isAlone;
    this.operateBtn.label = operateBtn ?? App.tr(1550);
    assign(this.confirmBtn, { left: isAlone ? 185 : 38, colour: isAlone ? 'gold' : 'blue' } as const);
  }

  override onClickBtn(): void {
    this.request?.callback?.();
    this.closeSelf();
  }

  override close(): void {
    super.close();
    const { request } = this;
    this.request = undefined;
    request?.closeCallback?.();
  }
}
