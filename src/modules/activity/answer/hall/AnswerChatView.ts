import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { CrossChatView } from '#modules/chat/chat/tabs/channelViews.ts';
import { QuizState } from '../AnswerConst.ts';
import { panelHeight } from './AnswerPageSkin.ts';

const { AnswerPage } = ViewConst;

/** The chat of the quiz. While one runs its questions stand below the messages. */
export class AnswerChatView extends CrossChatView {
  protected override get channel(): number {
    return ChatChannel.AnswerChatPd;
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // A frame later: sizes are just being worked out.
    this.chatSc.on('resize', () => App.TimerManager.doFrame(1, 1, this.chatSc.scrollToBottom, this.chatSc));
  }

  override open(): void {
    super.open();
    this.newMsgImg.visible = false;
    this.showQuestions();
  }

  override updateByModel(model: BaseModel, notice?: Notice, detail?: unknown): void {
    if (model === modelOf(ControllerConst.Answer)) this.showQuestions();
    else super.updateByModel(model, notice, detail);
  }

  private showQuestions(): void {
    const state = modelOf(ControllerConst.Answer)?.s ?? QuizState.over;
    const isOn = state > QuizState.over && AvatarUtil.getIsSysOpen(SystemId.quiz, false);
    this.chatGp.bottom = isOn ? panelHeight + 8 : 0;
    if (!isOn) App.ViewManager.close(AnswerPage);
    else if (!App.ViewManager.isOpen(AnswerPage)) {
      const page = App.ViewManager.open(AnswerPage);
      // Within the hall, or it would lie over whatever else is open before it.
      if (page) assign(this.add(page), { top: 0, height: '100%' });
    }
  }

  override close(): void {
    super.close();
    App.ViewManager.close(AnswerPage);
  }
}
