import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AllianceContestModel } from '../allianceContests/AllianceContestModel.ts';
import { LeagueStrengthVo } from './LeagueStrengthVo.ts';

export class LeagueStrengthModel extends AllianceContestModel<LeagueStrengthVo> {
  constructor() {
    const { LeagueStrength, LStrengthRank, LSRankRewards } = ViewConst;
    super(ActivityIds.LEAGUE_STRENGTH, LeagueStrengthVo, LeagueStrength, LStrengthRank, LSRankRewards);
  }
}
