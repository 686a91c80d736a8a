import { Countdown } from '#common/time/Countdown.ts';
import type { TreasureRecord } from './messages.ts';

/** A treasure that members dig up. `TreasureRecord` explains the keys. */
export class TreasureVo {
  readonly tid: number;
  readonly tsid: number;
  readonly forHelp: boolean;
  readonly helpName: string | undefined;
  readonly id: number;
  readonly isNpc: boolean;
  readonly pname: string;
  readonly icon: number;
  readonly wig: number;
  readonly vipLv: number;
  /** The treasure is another member's, and the player has helped with it. */
  isMyHelp = false;
  /** Countdowns until the treasure is lost, and until it can be taken. */
  readonly gone: Countdown;
  readonly take: Countdown;

  constructor({ tid, tsid, fh, gcd, hn, tcd, id = 0, isNpc, n = '', a = 0, w = 0, vipLv = 0 }: TreasureRecord) {
    this.tid = tid;
    this.tsid = tsid;
    this.forHelp = fh === 1;
    this.helpName = hn || undefined;
    this.id = id;
    this.isNpc = isNpc === 1;
    this.pname = n;
    this.icon = a;
    this.wig = w;
    this.vipLv = vipLv;
    this.gone = new Countdown(gcd);
    this.take = new Countdown(tcd);
  }

  get goneCd(): number {
    return this.gone.left;
  }
  get takeCd(): number {
    return this.take.left;
  }
}
