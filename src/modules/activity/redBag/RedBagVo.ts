import { sortedBy } from '#common/records/sortedBy.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import type { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { RedBagBody } from './messages.ts';

/** The envelope for an amount. */
export interface RedBagGoal {
  /** The amount as the server writes it: so it goes back. */
  readonly tarRecharge: string;
  readonly dropItems: readonly Reward[];
  readonly awdState: AwardState;
}

export class RedBagVo extends ActivityVo {
  /** What was topped up since the event started. */
  hasRecharge = 0;
  takes: readonly number[] = [];
  /** What can be opened stands first. */
  targetConfs: readonly RedBagGoal[] = [];

  override updateData(body: RedBagBody): void {
    super.updateData(body);
    this.hasRecharge = body.rc ?? this.hasRecharge;
    this.takes = body.ac?.map(Number) ?? this.takes;
    const envelopes = body.items
      ? Object.entries(body.items).map(([tarRecharge, dropItems]) => ({ tarRecharge, dropItems }))
      : this.targetConfs;
    this.targetConfs = sortedBy(
      envelopes.map(({ tarRecharge, dropItems }) => {
        const amount = Number(tarRecharge);
        return {
          tarRecharge,
          dropItems,
          awdState: claimState(this.takes.includes(amount), this.hasRecharge >= amount),
        };
      }),
      ({ awdState }) => awdState,
      ({ tarRecharge }) => Number(tarRecharge),
    );
  }
}
