import { ItemUtils } from '#common/items/ItemUtils.ts';
import { isBlank } from '#common/text/isBlank.ts';
import { WordCheck } from '#common/text/WordCheck.ts';
import { Toast } from '#common/tips/Toast.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import { IllegalType } from '../IllegalType.ts';
import { longestName, objectionTo } from './nameRules.ts';
import { RenameSkin } from './RenameSkin.ts';

/** The lord takes another name, for a price. */
export class RenameView extends viewOf(RenameSkin)<AvatarController> {
  private readonly check = new WordCheck(App.tr('名称含有敏感词!'));

  protected override childrenCreated(): void {
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.okBtn.on('tap', this.rename, this);
    this.randomBtn.on('tap', () => {
      this.nameInput.text = AvatarConfig.getRandomName();
    });
  }

  override open(): void {
    super.open();
    assign(this.nameInput, { text: '', maxChars: longestName() });
    this.hintLb.text = App.tr(10345, longestName());
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  override close(): void {
    super.close();
    this.check.cancel();
  }

  private refresh(): void {
    const { id, c } = AvatarConfig.getRenameParam();
    this.nameLb.text = this.controller.model.getName() ?? '';
    this.costLine.show(id, c);
  }

  private rename(): void {
    const { id, c } = AvatarConfig.getRenameParam();
    const { text } = this.nameInput;
    if (!ItemUtils.isItemEnough(id, c)) ItemUtils.buyItem(id, c);
    else if (isBlank(text)) this.showTip(IllegalType.NULL);
    else void this.check.send(text, () => this.applyFunc(AvatarConst.AVATAR_RENAME_REQ, text));
  }

  /** The server has refused the name with this state. */
  showTip(state: number): void {
    const text = objectionTo(state);
    this.hintLb.text = text;
    Toast.showTipsDownToUp(text);
  }
}
