import { DateUtils } from '#common/time/DateUtils.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { EventBody } from '../activity/messages.ts';

export interface OfferedPack {
  taskId: number;
  /** The first entry is what the pack costs now, and what it costs as a rule. */
  disPrice: Reward[];
  orgPrice: Reward[];
  /** What is left of the full price, in tenths. */
  discount: number;
  reward: Reward[];
  /** Seconds in the game after which an offer shows itself. */
  delay?: number;
}

export interface TimedOfferBody extends EventBody {
  conf?: OfferedPack;
  /** Seconds for which the pack is on offer. */
  cd?: number;
  isBought?: boolean;
  /** The pack has just been made: its popup comes up. */
  isFirstActive?: boolean;
}

/** One pack for a short time, for gold or coins. */
export class TimedOfferVo extends ActivityVo {
  conf: OfferedPack | undefined;
  cd = 0;
  /** When `cd` was told, in seconds. */
  lastLoadTime = 0;
  isBought = false;
  /** False while it hides. */
  isShowActIcon = true;

  override updateData(body: TimedOfferBody): void {
    super.updateData(body);
    this.conf = body.conf ?? this.conf;
    if (body.cd !== undefined) {
      this.cd = body.cd;
      this.lastLoadTime = DateUtils.getTime(true);
    }
    if (body.ob) this.isBought = true;
    this.isBought = body.isBought ?? this.isBought;
  }

  /** Seconds for which it is still on offer. */
  getActivateCD(): number {
    return Math.max(0, this.cd - (DateUtils.getTime(true) - this.lastLoadTime));
  }
}
