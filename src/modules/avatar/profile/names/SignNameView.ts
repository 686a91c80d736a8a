import { writtenIn } from '#common/text/isBlank.ts';
import { WordCheck } from '#common/text/WordCheck.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import { IllegalType } from '../IllegalType.ts';
import { SignNameSkin } from './SignNameSkin.ts';

/** What the lord writes under his city. */
export class SignNameView extends viewOf(SignNameSkin)<AvatarController> {
  private readonly check = new WordCheck(App.tr('个性签名含有敏感词!'));

  protected override childrenCreated(): void {
    this.okBtn.on('tap', () => {
      const text = writtenIn(this.signInput);
      void this.check.send(text, () => this.applyFunc(AvatarConst.AVATAR_SIGN_CHANGE_REQ, text));
    });
  }

  override open(): void {
    super.open();
    const maxChars = Number.parseInt(AvatarConfig.getInitValue('signLength'), 10);
    assign(this.signInput, { text: '', maxChars });
    this.hintLb.text = App.tr(20226, maxChars);
  }

  override close(): void {
    super.close();
    this.check.cancel();
  }

  /** The server has refused the text with this state. */
  showTip(state: number): void {
    if (state !== IllegalType.IllegalCONT && state !== IllegalType.SPECIALCHAR) return;
    this.hintLb.text = App.tr(20230);
    say(20230);
  }
}
