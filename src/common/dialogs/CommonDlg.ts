import { registerClasses } from '#engine/classes.ts';
import { stageOf } from '#engine/display/Stage.ts';
import { withSkin } from '#engine/layout/Component.ts';
import { Ease } from '#engine/tween/Ease.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { Finger } from '#framework/ids/GuideConst.ts';
import { fingerAt } from '../guide.ts';
import { setGrayFilter } from '../look/filters.ts';
import { DlgFrame } from './DlgFrame.ts';

/** The frame of a dialog that floats over the scene. A tap beside it closes it. */
export class CommonDlg extends withSkin(DlgFrame, 'CommonDlgSkin') {
  /** The button at the foot closes the dialog as well. */
  clickOKCloseDlg = true;
  private okHandler: (() => unknown) | undefined;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.rectBg.on('tap', this.onClickClose, this);
    this.btnClose.on('tap', this.onClickClose, this);
    this.btnOK.on('tap', this.onClickOK, this);
    this.btnBack.on('tap', this.onClickBack, this);
  }

  protected override initUI(): void {
    super.initUI();
    this.view?.on('dismiss', this.onClickClose, this);
    if (this.view) App.ViewManager.addCommonDlg(this.view);
    this.grow();
  }

  protected override closeDlg(): void {
    this.view?.off('dismiss', this.onClickClose, this);
    if (this.view) App.ViewManager.removeCommonDlg(this.view);
    Tween.remove(this.grpDlg);
    super.closeDlg();
  }

  private grow(): void {
    this.grpDlg.scale = 0.9;
    Tween.get(this.grpDlg)
      .to({ scale: 1 }, 150, Ease.quadOut)
      .call(() => stageOf(this)?.snapTexts(this.grpDlg));
  }

  // ---- looks ----

  get dlgHeight(): number {
    this.make();
    return this.grpDlg.height;
  }
  set dlgHeight(height: number) {
    this.make();
    this.grpDlg.height = height;
  }

  /** Word on the button at the foot. */
  set strBtnOK(text: string) {
    this.make();
    this.btnOK.label = text;
  }

  set showBackBtn(visible: boolean) {
    this.make();
    this.btnBack.visible = visible;
  }

  setCloseBtnVisible(visible: boolean): void {
    this.btnClose.visible = visible;
  }

  setOkBtnVisible(visible: boolean): void {
    this.btnOK.visible = visible;
  }

  setOKEnable(enabled = true): void {
    this.btnOK.enabled = enabled;
    setGrayFilter(this.btnOK, !enabled);
  }

  getBtnOK(): CommonDlg['btnOK'] {
    return this.btnOK;
  }

  // ---- taps ----

  setOKHandler(handler: (() => unknown) | null, owner?: unknown, closes = true): void {
    this.okHandler = handler?.bind(owner);
    this.clickOKCloseDlg = closes;
  }

  onClickOK(): void {
    this.okHandler?.();
    if (this.clickOKCloseDlg) this.onClickClose();
  }

  onClickBack(): void {
    this.backHandler?.();
    this.onClickClose();
  }

  /** Lets the tutorial point at the close button. */
  setCloseNewGudie(finger: Finger): void {
    fingerAt(this.btnClose, finger);
  }
}

registerClasses({ 'com.CommonDlg': CommonDlg });
