import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { LeagueUtil } from '#modules/league/league/LeagueUtil.ts';
import { ChannelView } from './ChannelView.ts';

/** The alliance's channel, or the way to an alliance. */
export class LeagueChatView extends ChannelView {
  protected readonly channel = ChatChannel.LEAGUE;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.joinLeagueBtn.on(
      'tap',
      () => AvatarUtil.getIsSysOpen(SystemId.alliance) && App.ViewManager.open(ViewConst.LeagueJoin),
    );
  }

  override open(): void {
    this.updateMyLeague();
    super.open();
  }

  override updateByModel(model: BaseModel, notice?: Notice, detail?: unknown): void {
    this.updateMyLeague();
    super.updateByModel(model, notice, detail);
  }

  private updateMyLeague(): void {
    this.chatGp.visible = LeagueUtil.isHave();
    this.noLeagueGp.visible = !LeagueUtil.isHave();
  }
}
