import { claimState } from '#common/rewards/rows/claimState.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { ArcheryActBody } from './messages.ts';

export class ArcheryActVo extends ActivityVo {
  /** Shots that daily quests have brought so far. */
  timeConf = 0;
  awardConf: NonNullable<ArcheryActBody['awardConf']> = {};
  signConf: readonly Reward[] = [];
  victoryConf: NonNullable<ArcheryActBody['victoryConf']> = {};
  sid = 0;
  sTime = 0;
  hasShootTime = 0;
  count: NonNullable<ArcheryActBody['count']> = {};
  sign: number | boolean = false;
  /** News without it mean that the last shot was no critical hit. */
  isCrit = false;

  override updateData(body: ArcheryActBody): void {
    super.updateData(body);
    this.timeConf = body.timeConf ?? this.timeConf;
    this.awardConf = body.awardConf ?? this.awardConf;
    this.signConf = body.signConf ?? this.signConf;
    this.victoryConf = body.victoryConf ?? this.victoryConf;
    this.sid = body.sid ?? this.sid;
    this.sTime = body.sTime ?? this.sTime;
    this.hasShootTime = body.hasShootTime ?? this.hasShootTime;
    this.count = body.count ?? this.count;
    this.sign = body.sign ?? this.sign;
    this.isCrit = !!body.isCrit;
  }

  getAwardState = (shots: string): AwardState => claimState(!!this.count[shots], this.hasShootTime >= Number(shots));

  /** The first count of shots whose reward is still to be claimed. */
  getNextGoal = (): string | undefined => Object.keys(this.awardConf).find((shots) => !this.count[shots]);

  getCanAward = (): number =>
    Number(Object.keys(this.awardConf).some((shots) => this.getAwardState(shots) === AwardState.CAN_GET));
}
