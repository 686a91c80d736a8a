import { noticeCount } from '#framework/BaseModel.ts';

/** A hero's red dots, each worked out once a notice however many strips, tabs and slots ask for it. */
export class DotCache {
  private readonly counts = new Map<string, number>();
  private notice = -1;

  /** `reckon` gives the count of the dot, or whether it is lit. */
  get(dot: string, reckon: () => number | boolean | undefined): number {
    if (this.notice !== noticeCount()) this.counts.clear();
    this.notice = noticeCount();
    const count = this.counts.get(dot) ?? Number(reckon() ?? 0);
    this.counts.set(dot, count);
    return count;
  }

  clear(): void {
    this.counts.clear();
  }
}
