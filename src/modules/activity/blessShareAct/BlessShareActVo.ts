import { Countdown } from '#common/time/Countdown.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { BlessGift, BlessPack, BlessShareBody } from './messages.ts';

export interface HeldGift extends BlessGift {
  readonly left: Countdown;
}

const held = (gift: BlessGift): HeldGift => ({ ...gift, left: new Countdown(gift.cd) });

export class BlessShareActVo extends ActivityVo {
  conf: readonly BlessPack[] = [];
  /** Gifts from the alliance. */
  vs: readonly HeldGift[] = [];

  override updateData(body: BlessShareBody): void {
    super.updateData(body);
    this.conf = body.conf ?? this.conf;
    this.vs = body.vs?.map(held) ?? this.vs;
    if (body.avo) this.vs = [...this.vs, held(body.avo)];
  }

  /** The pack from which a gift comes. */
  getBoxRewar(tid: number): BlessPack | undefined {
    return this.conf.find((pack) => pack.tid === tid);
  }

  /** Seconds until a gift is gone. */
  getCd(id: number): number {
    return this.vs.find((gift) => gift.id === id)?.left.left ?? 0;
  }

  /** Drops the gifts whose time is up; true if there were any. */
  dropExpired(): boolean {
    const fresh = this.vs.filter(({ left }) => left.left > 0);
    const hasDropped = fresh.length < this.vs.length;
    this.vs = fresh;
    return hasDropped;
  }
}
