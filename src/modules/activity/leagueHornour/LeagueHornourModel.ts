import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AllianceContestModel } from '../allianceContests/AllianceContestModel.ts';
import { LeagueHornourVo } from './LeagueHornourVo.ts';

export class LeagueHornourModel extends AllianceContestModel<LeagueHornourVo> {
  constructor() {
    const { LeagueHornour, LHCreditsCollect, LHRankRewards } = ViewConst;
    super(ActivityIds.LEAGUE_HORNOUR, LeagueHornourVo, LeagueHornour, LHCreditsCollect, LHRankRewards);
  }
}
