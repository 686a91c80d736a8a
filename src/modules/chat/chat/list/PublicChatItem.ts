import { IconViewType } from '#common/heads/IconViewType.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { SoundConst } from '#framework/sound/SoundConst.ts';
import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { ChatConfig } from '../ChatConfig.ts';
import { ChatMsgType, CrossChatChannel, RedPacketState } from '../ChatConst.ts';
import type { Contact } from '../messages.ts';
import { bubbles, ChatItem, onSilk } from './ChatItem.ts';
import { followMessage } from './followMessage.ts';

/** Text id of the first `RedPacketState`; the others follow it. */
const firstStateWord = 1800;

/** A message in any channel but the private one. */
export class PublicChatItem extends ChatItem {
  protected override childrenCreated(): void {
    this.avatarIcon.on('tap', this.clickAvatarIcon, this);
    this.bubbleGp.on('tap', () => followMessage(this.msg));
    this.redPacketGp.on('tap', () => this.clickRedPacket());
  }

  protected draw(): void {
    const { c, t, st, sAct, temp, red = RedPacketState.CANGET } = this.msg;
    const isSystem = c === ChatChannel.SYSTEM || t === ChatMsgType.SYSNOTICE || t === ChatMsgType.WEBNOTICE;
    const horn = t === ChatMsgType.HORN ? ChatConfig.getHornDataByType(temp) : undefined;
    this.takeSide(78);
    if (isSystem || !sAct) {
      this.avatarIcon.setNpcIcon({ icon: 'v1_img_xitongtouxiang_png' });
      this.showName(App.tr(1017, DateUtils.formatByType(st, 6)), undefined);
    } else {
      this.avatarIcon.update(sAct.i, sAct.w, IconViewType.ROLE, false, sAct.v, true);
      this.showName(this.nameLine(sAct), sAct);
    }
    // The tails of the dark bubbles point left.
    this.bgImg.scaleX = (isSystem || horn) && this.isOwn ? -1 : 1;
    if (t === ChatMsgType.REDPACKET) this.showRedPacket(App.tr(firstStateWord + red - 1));
    else if (isSystem) this.showBubble(bubbles.system, true);
    else if (horn) this.showBubble(horn.skin, true);
    else this.showBubble(this.isOwn ? bubbles.own : bubbles.others);
  }

  private nameLine({ n, ln, lo, ava }: Contact): string {
    const { c, st } = this.msg;
    const [colour, title] = this.title;
    if (c === ChatChannel.LEAGUE) {
      const { job, color } = LeagueConfig.getJobNameAndColor(lo);
      const prefix = job && lo !== LeagueJobId.level1 ? `[${job}]` : '';
      return App.tr(1051, onSilk(color), prefix, escapeMarkup(n), colour, title, DateUtils.formatByType(st, 6));
    }
    const server = ava && CrossChatChannel.includes(c) ? ` ${App.tr(21004, escapeMarkup(ava.sn))}` : '';
    return App.tr(
      1018,
      ln ? `[${escapeMarkup(ln)}] ` : '',
      escapeMarkup(n),
      colour,
      title + server,
      DateUtils.formatByType(st, 6),
    );
  }

  private clickAvatarIcon(): void {
    const { msg: chatData } = this;
    const { s, c } = chatData;
    if (!s || this.isOwn || c === ChatChannel.BOAT || c === ChatChannel.CentralPlains) return;
    App.SoundManager?.playEffect(SoundConst.button_effect);
    const isQuiz = c === ChatChannel.AnswerChatPd;
    WorldUtils.getPlayerInfo(s, { chatData, isShowReport: !isQuiz, ...(isQuiz && { isShowconBtn: true }) });
  }
}
