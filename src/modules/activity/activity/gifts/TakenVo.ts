import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../ActivityVo.ts';
import type { EventBody } from '../messages.ts';

export interface TakenBody extends EventBody {
  /** 1: the gift was taken. */
  take?: number;
  /** The gift. */
  show?: Reward[];
}

/** An event that tells its gift itself, and pays it once. */
export class TakenVo extends ActivityVo {
  take = 0;
  show: readonly Reward[] = [];

  override updateData(body: TakenBody): void {
    super.updateData(body);
    this.take = body.take ?? this.take;
    this.show = body.show ?? this.show;
  }
}
