import type { Reward } from '#framework/net/Messages.ts';
import { AllianceContestVo } from '../allianceContests/AllianceContestVo.ts';
import type { LeagueHornourBody } from './messages.ts';

const nothing: Reward = { k: 0, v: 0 };

export class LeagueHornourVo extends AllianceContestVo {
  /** What the lord has gathered, robbed and earned in merit, and the honour that it has brought. */
  collect = nothing;
  rob = nothing;
  military = nothing;
  /** How much of each brings how much honour. */
  collectConf = nothing;
  robConf = nothing;
  militaryConf = nothing;

  override updateData(body: LeagueHornourBody): void {
    super.updateData(body);
    this.collect = body.collect ?? this.collect;
    this.rob = body.rob ?? this.rob;
    this.military = body.m ?? this.military;
    this.collectConf = body.collectConf ?? this.collectConf;
    this.robConf = body.robConf ?? this.robConf;
    this.militaryConf = body.mConf ?? this.militaryConf;
  }

  getMyTotalCredits(): number {
    return [this.collect, this.rob, this.military].reduce((sum, { v }) => sum + (v || 0), 0);
  }
}
