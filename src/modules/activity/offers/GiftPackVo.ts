import { DateUtils } from '#common/time/DateUtils.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { EventBody } from '../activity/messages.ts';

export interface GiftPackBody extends EventBody {
  /** `taskid` of the packs that the lord has bought. */
  buys?: number[];
  /** Seconds for which the pack is on offer. */
  cd?: number;
  /** Row of the pack, where it does not follow from how far the lord is. */
  tid?: number;
  /** The pack has just been made: its popup comes up. */
  t?: boolean;
}

/** What the rows of all packs have. */
export interface GiftPackRow {
  readonly taskid: number;
  /** What is left of the full price, in tenths. */
  readonly discount: number;
  /** "30001:5;2:100" */
  readonly reward: string;
}

/** A pack that comes with what the lord has achieved, for a short time. */
export abstract class GiftPackVo<Row extends GiftPackRow> extends ActivityVo {
  buys: readonly number[] = [];
  cd = 0;
  /** When `cd` was told, in seconds. */
  lastTime = 0;
  tid = 0;

  /** The row of the pack that is on offer. */
  abstract getPalaceGiftData(): Row | undefined;

  override updateData(body: GiftPackBody): void {
    super.updateData(body);
    this.buys = body.buys ?? this.buys;
    this.tid = body.tid || this.tid;
    if (body.cd) {
      this.cd = body.cd;
      this.lastTime = DateUtils.getTime(true);
    }
  }

  isBuy = (taskid: number): boolean => this.buys.includes(taskid);

  /** Seconds for which it is still on offer; 0 or less when it is over. */
  getTimeCd(): number {
    return this.cd && this.cd - (DateUtils.getTime(true) - this.lastTime);
  }
}
