import { sortedBy } from '#common/records/sortedBy.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { productOf } from '#modules/avatar/profile/recharge/products.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { MonthBody } from './messages.ts';

interface CardRow {
  readonly id: number;
  /** Days for which it lasts; −1: it never ends. */
  readonly cycle: number;
  /** The products that buy it: "0:21;2:221". */
  readonly pid: string;
  readonly sort: number;
  readonly name: string;
  readonly reward: string;
  readonly icon: string;
  /** Markup: what it brings at once, and every day. */
  readonly des1: string;
  readonly des2: string;
}

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.MONTHLY_CARD]: CardRow;
  }
}

export interface MonthConfVo extends Omit<CardRow, 'pid'> {
  /** The product that buys it on this channel. */
  readonly pid: number;
  /** Days left, 0 on the last one; −1 while it does not run. */
  readonly leftTime: number;
  readonly awdState: AwardState;
}

const endless = -1;

function cardOf(id: number): MonthConfVo | undefined {
  const row = ActivityConfig.getActivitySub(ActivityIds.MONTHLY_CARD)?.[id];
  return row && { ...row, pid: productOf(row.pid), leftTime: -1, awdState: AwardState.CANNOT_GET };
}

export class MonthVo extends ActivityVo {
  /** What can be claimed stands first. */
  confs: readonly MonthConfVo[] = [];
  /** The card without an end, if one is sold. */
  zzCard: MonthConfVo | undefined;
  es: readonly number[] = [];
  effect: NonNullable<MonthBody['effect']> = [];
  award: readonly number[] = [];

  override updateData(body: MonthBody): void {
    super.updateData(body);
    this.es = body.es?.map(Number) ?? this.es;
    this.effect = body.effect ?? this.effect;
    this.award = body.award?.map(Number) ?? this.award;
    if (body.confs) {
      const cards = body.confs.flatMap((id) => cardOf(id) ?? []);
      this.zzCard = cards.findLast(({ cycle }) => cycle === endless);
      this.confs = cards.filter(({ cycle }) => cycle !== endless);
    }
    this.showStates();
  }

  private showStates(): void {
    const hasPaid = (id: number) => this.award.includes(Number(id));
    const { zzCard } = this;
    if (zzCard)
      this.zzCard = { ...zzCard, awdState: claimState(hasPaid(zzCard.id), this.es.includes(Number(zzCard.id))) };
    const cards = this.confs.map((card) => {
      const running = this.effect.find(({ k }) => Number(k) === Number(card.id));
      const leftTime = running ? (running.v ?? -1) : card.leftTime;
      return { ...card, leftTime, awdState: claimState(hasPaid(card.id), !!running && leftTime >= 0) };
    });
    this.confs = sortedBy(
      cards,
      ({ awdState }) => awdState,
      ({ sort }) => sort,
    );
  }
}
