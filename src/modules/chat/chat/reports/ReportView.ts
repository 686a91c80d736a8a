import { button, commonDlg } from '#common/nodes.ts';
import { textInput } from '#engine/input/nodes.ts';
import { heading } from '#engine/layout/furniture/blocks.ts';
import { windowButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ChatConst } from '../ChatConst.ts';
import type { ChatController } from '../ChatController.ts';
import { ReasonChoice, reasonBoxes } from './reasons.ts';

const ReportSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(1029), dlgHeight: 736 },
    label({ at: [34, 62, 524, 32], look: 'h', text: tr(1012) }),
    label('nameLab', { at: [34, 98, 524, 32], look: 'b' }),
    heading({ at: [34, 140, 524, 36] }, tr(20680)),
    reasonBoxes(188),
    label('tipLab', { at: [34, 354, 524, 28], look: 's muted', text: tr(20681) }),
    image({ source: 'ui/field', at: [34, 386, 524, 150] }),
    textInput('textInput', { at: [50, 398, 492, 126], look: 'lines', prompt: tr(20682), maxChars: 200 }),
    label('ruleLb', { at: [34, 554, 524, 50], look: 'c s muted lines', text: tr(1009) }),
    windowButtons(button('sureBtn', { colour: 'red', label: tr(1029) })),
  ),
);

/** Reports a lord who was found by his name. */
export class ReportView extends viewOf(ReportSkin)<ChatController> {
  private reasons!: ReasonChoice;
  private lord = 0;

  protected override childrenCreated(): void {
    this.reasons = new ReasonChoice(this);
    this.sureBtn.on('tap', () =>
      this.applyFunc(ChatConst.CHAT_REPORT_AVATAR_REQ, this.lord, this.textInput.text, this.reasons.cause),
    );
  }

  override open(lord: number, name: string): void {
    super.open();
    this.lord = lord;
    this.nameLab.text = App.tr(20679, name);
    this.textInput.text = '';
    this.reasons.clear();
  }
}
