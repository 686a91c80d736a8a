import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { CommonTipSkin } from './CommonTipSkin.ts';
import { fitPopup } from './fitPopup.ts';

interface TipRequest {
  /** With markup, like the line above it. */
  readonly contentLb: string;
  readonly topLb?: string;
  readonly title?: string;
  /** 1: nothing to choose, only a button to confirm. */
  readonly viewLayout?: number;
  readonly okBtnLb?: string;
  readonly cancelBtnLb?: string;
  /** A box, ticked at first. Its callback is called if the player confirms with the box ticked. */
  readonly checkBoxData?: { readonly checkBoxCallback?: () => unknown; readonly checkBoxLb?: string };
  readonly callback?: () => unknown;
}

/** Where the confirm button stands beside another one, and alone. */
const [beside, alone] = [272, 152];

/** Tells something and asks whether to go on. */
export class CommonTipView extends viewOf(CommonTipSkin) {
  private request: TipRequest | undefined;

  protected override childrenCreated(): void {
    this.okBtn.on('tap', this.confirm, this);
    this.cancelBtn.on('tap', this.closeSelf, this);
  }

  override open(request: TipRequest): void {
    super.open();
    this.request = request;
    const { topLb = '', contentLb, checkBoxData: box } = request;
    const isAlone = request.viewLayout === 1;
    this.dlg.title = request.title ?? App.tr(10137);
    this.topLb.textFlow = StringUtils.formatTextFlow(topLb);
    this.topLb.visible = topLb !== '';
    this.contentLb.textFlow = StringUtils.formatTextFlow(contentLb);
    this.checkBox.visible = box?.checkBoxCallback !== undefined;
    this.checkBox.selected = true;
    this.checkBox.label = box?.checkBoxLb ?? App.tr(3302);
    this.okBtn.label = request.okBtnLb ?? App.tr(isAlone && !request.callback ? 1561 : 1659);
    this.okBtn.left = isAlone ? alone : beside;
    this.cancelBtn.label = request.cancelBtnLb ?? App.tr(1660);
    this.cancelBtn.visible = !isAlone;
    fitPopup(this.dlg, this.midGrp);
  }

  /** Closes first: what follows may open this view again. */
  private confirm(): void {
    const { callback, checkBoxData } = this.request ?? {};
    const isTicked = this.checkBox.visible && this.checkBox.selected;
    this.closeSelf();
    if (isTicked) checkBoxData?.checkBoxCallback?.();
    callback?.();
  }

  private closeSelf(): void {
    App.ViewManager.closeView(this);
  }

  override close(): void {
    super.close();
    this.request = undefined;
  }
}
