import { Countdown } from '#common/time/Countdown.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { RebateBody, RebatePacket } from './messages.ts';

interface RebateConfVo extends RebatePacket {
  /** For how long the packet is still sold; absent for one that never was. */
  readonly closes: Countdown | undefined;
}

/** A packet that was bought, and when it gives back. */
interface BoughtPacket {
  readonly id: number;
  readonly ready: Countdown;
}

export class RebateVo extends ActivityVo {
  /** In the order of the tabs. */
  confs: readonly RebateConfVo[] = [];
  /** The first entry of a packet counts. */
  buy: readonly BoughtPacket[] = [];
  /** Packets that have given back. */
  aw: readonly number[] = [];

  override updateData(body: RebateBody): void {
    super.updateData(body);
    const { buy = [], aw, conf } = body;
    this.buy = [...this.buy, ...buy.map(({ k: id, v }) => ({ id, ready: new Countdown(v) }))];
    this.aw = aw ?? this.aw;
    if (conf)
      this.confs = conf.map((packet) => ({
        ...packet,
        closes: packet.closeCd === undefined ? undefined : new Countdown(packet.closeCd),
      }));
  }

  override forget(): void {
    this.buy = [];
    this.aw = [];
  }
}
