import { App } from '#framework/App.ts';
import { CommIconRender } from '../items/icons/CommIconRender.ts';
import '../items/icons/CommIconRender.ts';
import { StringUtils } from '../text/StringUtils.ts';
import { RewardPopup } from './RewardPopup.ts';

type Grid = Parameters<RewardPopup['showGrid']>[0];

interface Rewards {
  readonly title?: string;
  /** Words above and below the rewards, with markup. */
  readonly topLab?: string;
  readonly botLab?: string;
  readonly btnData?: { readonly label?: string; readonly handler?: () => unknown };
  /** Absent: `CommIconRender`. */
  readonly render?: Grid['render'];
  readonly renderData: Grid['cells'];
  readonly renderSize?: Grid['size'];
}

/** What can be won, or what was. The button closes it. */
export class RewardShowView extends RewardPopup {
  private handler: (() => unknown) | undefined;

  override open({ title, topLab, botLab, btnData, render, renderData, renderSize }: Rewards): void {
    super.open();
    this.handler = btnData?.handler;
    this.dlg.title = title ?? App.tr(10618);
    this.sureBtn.label = btnData?.label ?? App.tr(btnData ? 1659 : 1561);
    for (const [label, text] of [
      [this.topLb, topLab],
      [this.botLb, botLab],
    ] as const) {
      label.visible = Boolean(text);
      label.textFlow = StringUtils.formatTextFlow(text ?? '');
    }
    this.showGrid({ cells: renderData, render: render ?? CommIconRender, size: renderSize });
  }

  protected override confirm(): void {
    const { handler } = this;
    App.ViewManager.closeView(this);
    handler?.();
  }
}
