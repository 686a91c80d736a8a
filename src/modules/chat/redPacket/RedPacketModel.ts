import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { GrabRecord, PacketDetail } from './messages.ts';
import { RedPacketConst } from './RedPacketConst.ts';

export interface GrabEntry extends GrabRecord {
  readonly isSelf: boolean;
  /** The largest share, once all are taken; of equal ones the earliest. */
  readonly isBest: boolean;
}

interface GrabDetail {
  readonly redId: number;
  readonly sendId: number;
  readonly sendName: string;
  readonly icon: number | undefined;
  readonly totalNum: number;
  readonly totalMoney: number;
  /** Seconds in which all shares were taken. */
  readonly seconds: number;
  /** The newest first; absent while the player can still grab. */
  readonly grabRecords: readonly GrabEntry[] | undefined;
}

/** The packet that was looked at last. */
export class RedPacketModel extends BaseModel {
  private detail: GrabDetail | undefined;

  constructor(controller?: BaseController) {
    super(controller);
    const { SendRedPacketToFriend, WorldChat, LeagueChat, PrivateChat, RedPacketsDrop } = ViewConst;
    this.addListenerView(SendRedPacketToFriend, WorldChat, LeagueChat, PrivateChat, RedPacketsDrop);
  }

  setGrabDetail({ id, s, n, i, num, gold, sec = 0, vos }: PacketDetail): void {
    const me = modelOf(ControllerConst.Avatar)?.avatarInfo?.id;
    const best = vos && vos.length >= num ? vos.toSorted((a, b) => b.gold - a.gold || a.t - b.t)[0] : undefined;
    const grabRecords = vos
      ?.toSorted((a, b) => b.t - a.t)
      .map((each) => ({ ...each, isSelf: each.id === me, isBest: each === best }));
    this.detail = {
      redId: id,
      sendId: s,
      sendName: n,
      icon: i,
      totalNum: num,
      totalMoney: gold,
      seconds: Math.ceil(sec / 1000),
      grabRecords,
    };
  }

  getRedPacketGrabDetail(): GrabDetail | undefined {
    return this.detail;
  }

  /** Gives the packet's messages in the chat that `RedPacketState`. */
  setState(packet: number, state: number): void {
    const chat = modelOf(ControllerConst.Chat);
    if (chat?.getRedPacketStateById(packet) === state) return;
    chat?.setRedPacketStateById(packet, state);
    this.notify(RedPacketConst.UPDATE_ENVELOPE_STATE);
  }
}
