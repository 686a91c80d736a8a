import { formatStock } from '#common/text/numbers.ts';
import { assign } from '#engine/assign.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { tweenOf } from '#engine/tween/tweenOf.ts';
import { App } from '#framework/App.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ChatConfig } from '#modules/chat/chat/ChatConfig.ts';
import type { MemberRecord } from '../messages.ts';
import { TeamwarConfig } from '../TeamwarConfig.ts';
import { TeamwarConst } from '../TeamwarConst.ts';
import { TeamwarItemSkin } from './TeamwarItemSkin.ts';

interface MemberRow {
  readonly vo: MemberRecord;
  readonly leader: number;
  /** A member `k` who shows the emoji `v`. */
  readonly eidObj?: Reward | undefined;
  readonly chapterName: string;
}

const invitation = 99;

/** A lord of the team with his heroes. */
export class TeamwarItem extends rowOf(TeamwarItemSkin)<MemberRow> {
  protected override childrenCreated(): void {
    this.invitationBtn.on('tap', this.invite, this);
    this.closeBtn.on('tap', this.leave, this);
  }

  protected override dataChanged(): void {
    const { vo, leader } = this.data;
    const isCaptain = vo.aid === leader;
    this.captainImg.visible = isCaptain;
    this.invitationBtn.visible = isCaptain;
    this.nameLb.text = App.tr(1038, vo.n, vo.level);
    this.severNameLb.text = vo.sname;
    this.powerLb.text = App.tr(4212, formatStock(vo.s));
    this.avaIcon.setAvatarInfo({ icon: vo.icon, wig: vo.wig, v: vo.v }, true);
    for (const place of [0, 1, 2, 3, 4, 5] as const) {
      const hero = vo.heros[place + 1];
      this[`item${place}`].visible = !!hero;
      this[`item${place}`].setData(hero);
    }
    // The captain may send away all others, everybody else only himself.
    this.closeBtn.visible = this.isMe(leader) !== this.isMe(vo.aid);
    this.showEmoji();
  }

  private isMe = (player: number): boolean => modelOf(ControllerConst.Teamwar)?.isCatain(player) ?? false;

  private showEmoji(): void {
    const { vo, eidObj } = this.data;
    const emoji = eidObj?.k === vo.aid && Object.values(ChatConfig.getEmojis()).find(({ id }) => id === eidObj.v);
    this.emojiGp.visible = !!emoji;
    // The time of the one before would end this one early.
    Tween.remove(this.emojiGp);
    if (!emoji) return;
    this.emojiImg.source = emoji.imgname;
    tweenOf(this.emojiGp)
      .wait(Number(TeamwarConfig.getInitValue('faceTime')))
      .call(() => assign(this.emojiGp, { visible: false }));
  }

  private invite(): void {
    const { tid, uid } = modelOf(ControllerConst.Teamwar)?.vo ?? {};
    App.ControllerManager.applyFunc(ControllerConst.Common, CommonConst.SHOW_SHARE, {
      view: this.invitationBtn,
      shareType: ShareType.TEXT,
      shareId: invitation,
      fill: [this.data.chapterName],
      svo: JSON.stringify({ tvo: { tid, uid } }),
    });
  }

  private leave(): void {
    const { vo, leader } = this.data;
    if (this.isMe(leader) && vo.aid !== leader)
      App.ControllerManager.applyFunc(ControllerConst.Teamwar, TeamwarConst.TEAMWAR_KICK_REQ, vo.aid);
    else App.ControllerManager.applyFunc(ControllerConst.Teamwar, TeamwarConst.TEAMWAR_QUIT_REQ);
  }
}
