import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { button, popupDlg } from '#common/nodes.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';

const DetectInquiryViewSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr(3141), dlgHeight: 350 },
    group(
      { at: [32, 86, 456, 84] },
      frame('ui/field-dark'),
      image('resImg', { at: [16, 14, 56] }),
      label('costLb', { left: 86, width: 356, centerY: 0, look: 'night lines', mostLines: 2 }),
    ),
    label('tipLb', { at: [32, 188, 456], look: 'c s night muted lines', text: tr(3140) }),
    popupButtons(
      button('cancelBtn', { colour: 'blue', label: tr(3114) }),
      button('sureBtn', { colour: 'gold', label: tr(3141) }),
    ),
  ),
);

interface Inquiry {
  /** With markup. */
  readonly content: string;
  readonly consumeVo: { readonly id: number; readonly c: number };
  handler(): unknown;
}

/** Asks whether a scout is worth his price. */
export class DetectInquiryView extends viewOf(DetectInquiryViewSkin) {
  private inquiry: Inquiry | undefined;

  protected override childrenCreated(): void {
    fingerWaitsAt(this.sureBtn, 'detect_submit_btn');
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.sureBtn.on('tap', () => {
      this.inquiry?.handler();
      App.ViewManager.closeView(this);
      fingerTapped('detect_submit_btn');
    });
  }

  override open(inquiry: Inquiry): void {
    super.open();
    this.inquiry = inquiry;
    this.costLb.textFlow = StringUtils.formatTextFlow(inquiry.content);
    this.resImg.source = ItemConfig.getItemIcon(inquiry.consumeVo.id) ?? '';
  }

  override close(): void {
    super.close();
    this.inquiry = undefined;
  }
}
