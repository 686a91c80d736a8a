import { FunctionID } from '#boot/platform/FunctionID.ts';
import { writtenIn } from '#common/text/isBlank.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { TalentSkillType } from '#framework/ids/TalentSkillType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ChatConst } from '#modules/chat/chat/ChatConst.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import { TalentSearchViewSkin } from './TalentSearchViewSkin.ts';

const { MINECHECK, CITYCHECK } = TalentSkillType;
type Mode = typeof MINECHECK | typeof CITYCHECK | typeof FunctionID.REPORT;

/** Title, question and button for each use of the view. */
const texts = {
  [MINECHECK]: [10238, 10242, 10240],
  [CITYCHECK]: [10239, 10242, 10240],
  [FunctionID.REPORT]: [20677, 20678, 1029],
} as const;

/** Asks for the name of a lord: a skill finds him, or the player reports him. */
export class TalentSearchView extends viewOf(TalentSearchViewSkin)<AvatarController> {
  private talent = 0;
  private mode: Mode = MINECHECK;

  protected override childrenCreated(): void {
    this.pickBtn.on('tap', () => void App.ViewManager.open(ViewConst.SocialSearchView));
    this.searchBtn.on('tap', this.search, this);
  }

  override open(talent: number | undefined, mode: Mode): void {
    super.open();
    this.talent = talent ?? 0;
    this.mode = mode;
    const [title, tip, button] = texts[mode].map((text) => App.tr(text));
    const isReport = mode === FunctionID.REPORT;
    this.nameInput.text = '';
    assign(this.dlg, { title });
    assign(this.tipLb, { text: tip });
    assign(this.searchBtn, { label: button, colour: isReport ? 'red' : 'jade' });
    this.useLb.visible = mode === MINECHECK;
  }

  /** Takes the name of a player whom the lord knows, and has chosen. */
  setPlayerName(name: string): void {
    this.nameInput.text = name;
  }

  private search(): void {
    const name = writtenIn(this.nameInput);
    const { mode } = this;
    if (name === '') say(texts[mode][1]);
    else if (mode === FunctionID.REPORT) {
      this.applyControllerFunc(ControllerConst.Chat, ChatConst.CHAT_REPORT_AVATAR_CHECK_REQ, name);
    } else this.applyFunc(AvatarConst.AVATAR_TALENT_USE_REQ, this.talent, { talentSkill: mode, name });
  }
}
