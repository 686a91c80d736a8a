import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { fitPopup } from './fitPopup.ts';
import { SubmitAlertViewSkin } from './SubmitAlertViewSkin.ts';

interface SubmitRequest {
  /** With markup. */
  readonly content: string;
  readonly title?: string;
  readonly btnStr?: string;
  readonly handler?: () => unknown;
}

/** Tells something, with one thing to do about it. */
export class SubmitAlertView extends viewOf(SubmitAlertViewSkin) {
  private handler: (() => unknown) | undefined;

  protected override childrenCreated(): void {
    this.infoBtn.on('tap', this.submit, this);
  }

  override open({ content, title, btnStr, handler }: SubmitRequest): void {
    super.open();
    this.handler = handler;
    this.commonDlg.title = title ?? App.tr(1046);
    this.descLb.textFlow = StringUtils.formatTextFlow(content);
    this.infoBtn.label = btnStr ?? App.tr(1047);
    fitPopup(this.commonDlg, this.descLb);
  }

  /** Closes first: what follows may open this view again. */
  private submit(): void {
    const { handler } = this;
    App.ViewManager.closeView(this);
    handler?.();
  }

  override close(): void {
    super.close();
    this.handler = undefined;
  }
}
