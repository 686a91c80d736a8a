import { isBlank } from '#common/text/isBlank.ts';
import { WordCheck } from '#common/text/WordCheck.ts';
import { Toast } from '#common/tips/Toast.ts';
import { pressedBy } from '#engine/input/keys.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { IllegalType } from '#modules/avatar/profile/IllegalType.ts';
import { longestName, objectionTo } from '#modules/avatar/profile/names/nameRules.ts';
import { MissionRenameSkin } from './MissionRenameSkin.ts';

/** A new lord gives his name, for nothing. The tutorial opens it. */
export class MissionRenameView extends viewOf(MissionRenameSkin) {
  private readonly check = new WordCheck(App.tr('名称含有敏感词!'));

  protected override childrenCreated(): void {
    this.setResGp('release_rename');
    // The lesson waits for the name: a tap beside it is no answer.
    this.dlg.rectBg.offAll(this.dlg);
    this.dlg.rectBg.touchEnabled = true;
    this.okBtn.on('tap', this.rename, this);
    pressedBy('Enter', this.okBtn);
    this.nameInput.on('submit', this.rename, this);
    this.randomBtn.on('tap', this.propose, this);
  }

  override open(): void {
    super.open();
    this.nameInput.maxChars = longestName();
    this.hintLb.text = App.tr(10345, longestName());
    this.propose();
  }

  override close(): void {
    super.close();
    this.check.cancel();
  }

  /** The name may have arrived although its reply was lost. It can be given only once. */
  override dataReloaded(): void {
    if (modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.rm) App.ViewManager.closeView(this);
  }

  private propose(): void {
    this.nameInput.text = AvatarConfig.getRandomName();
  }

  private rename(): void {
    const { text } = this.nameInput;
    const send = () =>
      App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.AVATAR_RENAMEMISSION_REQ, text);
    if (isBlank(text)) this.showTip(IllegalType.NULL);
    else void this.check.send(text, send);
  }

  /** The name was refused with this state. */
  showTip(state: number): void {
    this.hintLb.text = objectionTo(state);
    Toast.showTipsDownToUp(objectionTo(state));
  }
}
