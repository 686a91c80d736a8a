/*
 * Sends the requests for red packets and turns answers and pushes into model data, notices and
 * views. An answer about one packet goes into the model first, because the view that opens next
 * reads it from there and gets no packet handed over.
 */
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BaseProxy } from '#framework/BaseProxy.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { NoticeId } from '#framework/Notice.ts';
import { RedPacketState } from '../chat/ChatConst.ts';
import type { PacketDetail } from './messages.ts';
import { RedPacketConst } from './RedPacketConst.ts';
import type { RedPacketController } from './RedPacketController.ts';

const notices: Readonly<Record<number, NoticeId | undefined>> = {
  [ChatChannel.PRIVATE]: RedPacketConst.ENVELOPE_NOTICE_PUSH_PRIVATE,
  [ChatChannel.WORLD]: RedPacketConst.ENVELOPE_NOTICE_PUSH_WORLD,
  [ChatChannel.LEAGUE]: RedPacketConst.ENVELOPE_NOTICE_PUSH_LEAGUE,
};

/** What red packets ask of the server, and what its answers do. */
export class RedPacketProxy extends BaseProxy<RedPacketController> {
  constructor(controller: RedPacketController) {
    super(controller);
    this.listen('ENVELOPE_NOTICE_PUSH', (note) => {
      // A note with `red` changes a state and adds no line to the chat, hence the early return.
      if (note.red) {
        this.model.setState(note.rid ?? 0, note.red);
        return;
      }
      const chat = modelOf(ControllerConst.Chat);
      chat?.addRedPacketRecord(note);
      // One grab settles a private packet, so the note itself marks it as taken.
      if (note.c === ChatChannel.PRIVATE && note.rid) chat?.setRedPacketStateById(note.rid, RedPacketState.HAVEGOT);
      if (notices[note.c]) this.model.notify(notices[note.c]);
    });
  }

  /**
   * Arrow functions keep `this`, as the controller registers them as bare functions.
   */
  sendToChannel = (c: number, item: string) => this.request('ENVELOPE_SEND_REQ', { c, item }, () => say(1828));
  sendToFriend = (item: string, target: number) =>
    this.request('ENVELOPE_SEND_FRIEND_REQ', { item, target }, () => say(1828));

  check = (eid: number, isPersonal = false) =>
    this.requestOnce('ENVELOPE_CHECK_REQ', { eid }, (packet) => {
      this.take(packet);
      // Without `vos` a share can still be grabbed, so the packet is offered for opening; the
      // sender of a personal one sees the detail all the same.
      if (isPersonal || packet.vos) App.ViewManager.open(ViewConst.RedPacketDetail, isPersonal);
      else App.ViewManager.open(ViewConst.UnpackRedPacket);
      // An empty list opens the detail too, but leaves the packet in the rain.
      if (packet.vos?.length) this.model.notify(RedPacketConst.REMOVE_ENVELOPE, packet.id);
    });

  grab = (eid: number) =>
    this.request('ENVELOPE_GRAB_REQ', { eid }, (packet) => {
      this.take(packet);
      // An answer without `ob` brought no share: the others were faster.
      this.model.setState(packet.id, packet.ob ? RedPacketState.HAVEGOT : RedPacketState.GOTALL);
      this.model.notify(RedPacketConst.REMOVE_ENVELOPE, packet.id);
      App.ViewManager.open(ViewConst.RedPacketDetail);
    });

  private take(packet: PacketDetail): void {
    this.model.setGrabDetail(packet);
    if (packet.ob) ItemUtils.showItems(packet.ob);
  }
}
