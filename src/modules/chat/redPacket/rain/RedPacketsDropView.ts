/*
 * Lets red packets fall over the current screen until they are grabbed or their time is up. New
 * ones come from the queue of the chat's controller, unfinished ones from `copyData`. Both lists
 * are emptied as they are read, so that no packet falls twice. With its last packet the view
 * closes itself.
 */
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { Notice } from '#framework/Notice.ts';
import { BaseUiView } from '#framework/view/BaseUiView.ts';
import { ChatConst } from '../../chat/ChatConst.ts';
import { RedPacketConst } from '../RedPacketConst.ts';
import type { RedPacketController } from '../RedPacketController.ts';
import type { Fall } from './RedPacket.ts';
import { newFall, RedPacket } from './RedPacket.ts';

/** Seconds after which a packet that has waited no longer falls. */
const stale = 21;

/** The rain of red packets. It lies over every screen, so only the packets take touches. */
export class RedPacketsDropView extends BaseUiView<RedPacketController> {
  private readonly packets = new Set<RedPacket>();

  override open(): void {
    super.open();
    for (const fall of this.controller.copyData.splice(0)) if (fall.lifeTime > 0) this.drop(fall);
  }

  override updateByModel(model: BaseModel, notice?: Notice, id?: unknown): void {
    if (model === this.controller.model) {
      // If the packet is not in the rain, `end` gets undefined and just checks whether any are
      // left.
      if (notice === RedPacketConst.REMOVE_ENVELOPE) this.end([...this.packets].find(({ rid }) => rid === id));
    } else if (notice === ChatConst.CHAT_REDPACKET_MSG) {
      for (const entry of controllerOf(ControllerConst.Chat)?.redPackets.splice(0) ?? []) {
        // One that has waited 20 seconds still falls, one of 21 no longer does.
        if (clock.now() - entry.createTime < stale * 1000) this.drop(newFall(entry, this));
      }
      // If all were stale, nothing has been dropped, and the view must not stay open empty.
      this.end(undefined);
    }
  }

  private drop(fall: Fall): void {
    const packet: RedPacket = new RedPacket(fall, () => this.end(packet));
    this.packets.add(this.add(packet));
  }

  /** The rain ends with its last packet. */
  private end(packet: RedPacket | undefined): void {
    // `delete` is true just once for a packet, so a second end cannot destroy it again.
    if (packet && this.packets.delete(packet)) packet.destroy();
    if (this.packets.size === 0) App.ViewManager.closeView(this);
  }

  override close(): void {
    super.close();
    for (const packet of this.packets) {
      // Place and remaining life are read before `destroy`. After a normal end the set is empty
      // and nothing is saved.
      this.controller.copyData.push(packet.toData());
      packet.destroy();
    }
    this.packets.clear();
  }
}
