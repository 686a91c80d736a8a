import { claimState } from '#common/rewards/rows/claimState.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { GetTreasureActBody, TreasureConf } from './messages.ts';

export class GetTreasureActVo extends ActivityVo {
  time = 0;
  cost: NonNullable<TreasureConf['cost']> = [];
  award: NonNullable<TreasureConf['award']> = [];
  victory: readonly Reward[] = [];
  fail: readonly Reward[] = [];
  /** Challenge points that the lord holds, and those that he has used. */
  igt = 0;
  uig = 0;
  /** 1: he has won his last challenge. */
  win = 0;
  /** Goals whose rewards were claimed. */
  aw: readonly number[] = [];

  override updateData(body: GetTreasureActBody): void {
    super.updateData(body);
    if (body.conf) this.updataConf(body.conf);
    this.igt = body.igt ?? this.igt;
    this.uig = body.uig ?? this.uig;
    this.win = body.win ?? this.win;
    this.aw = body.aw ?? this.aw;
  }

  private updataConf({ time = 0, cost = [], award = [], victory = [], fail = [] }: TreasureConf): void {
    this.time = time;
    this.cost = cost;
    this.award = award;
    this.victory = victory;
    this.fail = fail;
  }

  getAwardState = (goal: number): AwardState => claimState(this.aw.includes(goal), this.uig >= goal);

  getCanAward = (): number => Number(this.award.some(({ k }) => this.getAwardState(k) === AwardState.CAN_GET));
}
