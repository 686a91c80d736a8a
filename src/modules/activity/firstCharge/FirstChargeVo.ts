import { ActivityVo } from '../activity/ActivityVo.ts';
import type { FirstChargeBody, FirstChargeChapter } from './messages.ts';

export const chapterCount = 3;

export class FirstChargeVo extends ActivityVo {
  /** How much the lord has topped up in all. */
  rc = 0;
  /** Ids of the chapters whose gifts he has. */
  aw: readonly number[] = [];
  /** The gifts by their numbers. */
  confs: Record<number, FirstChargeChapter> = {};

  override updateData(body: FirstChargeBody): void {
    super.updateData(body);
    this.rc = body.rc ?? this.rc;
    this.aw = body.aw ?? this.aw;
    for (const chapter of body.confs ?? []) this.confs[chapter.sec] = chapter;
  }

  /** The chapter to show first: the one after the last whose gift he has. */
  get giftIndex(): number {
    const taken = Object.values(this.confs).filter(({ id, sec }) => sec < chapterCount && this.isGetReward(id));
    return 1 + Math.max(0, ...taken.map(({ sec }) => sec));
  }

  isGetReward = (id: number): boolean => this.aw.includes(id);

  /** Whether he has topped up enough for a gift. */
  hasBuyGiftByGiftId(sec: number): boolean {
    const chapter = this.confs[sec];
    return chapter !== undefined && this.rc >= chapter.price;
  }

  isClaimable(sec: number): boolean {
    return this.hasBuyGiftByGiftId(sec) && !this.isGetReward(this.confs[sec]?.id ?? 0);
  }
}
