import { isBlank } from '#common/text/isBlank.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { saveLineUp } from '../data/savedLineUps.ts';
import { EmbattleNameViewSkin } from './EmbattleNameViewSkin.ts';

const limit = (key: 'nameMin' | 'nameMax'): number => Number.parseInt(AvatarConfig.getInitValue(key), 10);

/** Gives a preset another name. */
export class EmbattleNameView extends viewOf(EmbattleNameViewSkin) {
  private preset = 0;

  protected override childrenCreated(): void {
    this.nameInput.maxChars = limit('nameMax');
    this.tipLb.text = App.tr(3213, limit('nameMin'), limit('nameMax'));
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.submitBtn.on('tap', this.submit, this);
  }

  override open(preset: number, name: string): void {
    super.open();
    this.preset = preset;
    assign(this.nameInput, { prompt: name, text: '' });
  }

  private submit(): void {
    const { text } = this.nameInput;
    const [least, most] = [limit('nameMin'), limit('nameMax')];
    if (isBlank(text)) say(3250);
    else if (text.length < least || text.length > most) say(3251, least, most);
    else {
      saveLineUp(this.preset, text, modelOf(ControllerConst.Hero)?.getBattleArrayById(this.preset)?.getHids() ?? '');
      App.ViewManager.closeView(this);
    }
  }
}
