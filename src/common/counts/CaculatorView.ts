import { pressedBy } from '#engine/input/keys.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { BaseButton } from '../buttons/BaseButton.ts';
import { say } from '../tips/say.ts';
import { CaculatorSkin, digitKeys } from './CaculatorSkin.ts';

interface CaculatorOptions {
  /** The number to begin with. */
  readonly selecteNum?: number;
  /** Digits that lead beyond it are refused. */
  readonly maxNumLimit?: number;
  /** Told the number if the player confirms it. It has no lower limit: whoever asks sees to that. */
  readonly handler?: (count: number) => unknown;
  readonly handlerObj?: unknown;
}

/** A keypad for counts: `App.ViewManager.open(ViewConst.Caculator, options)`. */
export class CaculatorView extends viewOf(CaculatorSkin) {
  protected override _resGroup = 'release_caculator';
  private maxNumLimit: number | undefined;
  private sureBtnCallBack: ((count: number) => unknown) | undefined;

  protected override childrenCreated(): void {
    for (const [digit, key] of this.numBtns.entries()) key.on('tap', () => this.exportNum(digit));
    for (const [digit, key] of this.numBtns.entries()) pressedBy(String(digit), key);
    pressedBy('Backspace', this.deleteBtn);
    pressedBy('Enter', this.sureBtn);
    this.deleteBtn.on('tap', this.clickdeleteBtn, this);
    this.sureBtn.on('tap', this.clickSureBtn, this);
  }

  /** The buttons of the digits, by their digits. */
  get numBtns() {
    return digitKeys<BaseButton>(this);
  }

  override open({ selecteNum, maxNumLimit, handler, handlerObj }: CaculatorOptions = {}): void {
    super.open();
    this.chooseNumLb.text = selecteNum ?? '';
    this.maxNumLimit = maxNumLimit === undefined ? undefined : Math.trunc(maxNumLimit);
    this.sureBtnCallBack = handler?.bind(handlerObj);
  }

  private exportNum(digit: number): void {
    const { maxNumLimit, chooseNumLb } = this;
    const typed = `${chooseNumLb.text === '0' ? '' : chooseNumLb.text}${digit}`;
    if (maxNumLimit !== undefined && Number(typed) > maxNumLimit) say(10092, maxNumLimit);
    else chooseNumLb.text = typed;
  }

  private clickdeleteBtn(): void {
    this.chooseNumLb.text = 0;
  }

  private clickSureBtn(): void {
    const { sureBtnCallBack, chooseNumLb } = this;
    this.closeSelf();
    sureBtnCallBack?.(Number(chooseNumLb.text));
  }

  closeSelf(): void {
    App.ViewManager.closeView(this);
  }

  override close(): void {
    super.close();
    this.sureBtnCallBack = undefined;
  }
}
