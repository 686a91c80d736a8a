import { AllianceContestVo } from '../allianceContests/AllianceContestVo.ts';
import type { LeagueStrengthBody } from './messages.ts';

export class LeagueStrengthVo extends AllianceContestVo {
  /** The alliance's power when the contest has ended. */
  score = 0;

  override updateData(body: LeagueStrengthBody): void {
    super.updateData(body);
    this.score = body.score ?? this.score;
  }
}
