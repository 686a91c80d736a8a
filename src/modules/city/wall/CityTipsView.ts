import { button, popupDlg } from '#common/nodes.ts';
import { popupButtons } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';

interface Question {
  readonly tip1: string;
  /** What happens then. */
  readonly tip2: string;
  readonly fun: (isSure: boolean) => unknown;
}

const CityTipsSkin = skin(
  { width: '100%', height: '100%' },
  popupDlg(
    'dlg',
    { title: tr(3703), dlgHeight: 270, closes: false },
    label('tip1Lb', { at: [32, 86, 456, 34], look: 'night c h' }),
    label('tip2Lb', { at: [32, 124, 456, 30], look: 'night c muted' }),
    popupButtons(
      button('cancelBtn', { colour: 'blue', label: tr(3705) }),
      button('confirmBtn', { colour: 'red', label: tr(3704) }),
    ),
  ),
);

/** Asks before a defence of the city is switched off. */
export class CityTipsView extends viewOf(CityTipsSkin) {
  private question: Question | undefined;

  protected override childrenCreated(): void {
    this.dlg.setCloseHandler(() => this.answer(false));
    this.cancelBtn.on('tap', () => this.answer(false));
    this.confirmBtn.on('tap', () => this.answer(true));
  }

  override open(question: Question): void {
    super.open();
    this.question = question;
    this.tip1Lb.text = question.tip1;
    this.tip2Lb.text = question.tip2;
  }

  private answer(isSure: boolean): void {
    this.question?.fun(isSure);
    App.ViewManager.closeView(this);
  }
}
