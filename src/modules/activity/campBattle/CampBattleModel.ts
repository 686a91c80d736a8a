import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';
import { RankPages } from '#modules/chat/rank/RankPages.ts';
import { getLeague } from '#modules/league/league/myLeague.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { CampBattleVo } from './CampBattleVo.ts';

export class CampBattleModel extends ActivityBaseModel<CampBattleVo> {
  /** The alliances of one camp, which is their type. */
  readonly ranks = new RankPages();

  constructor() {
    const { CampBattleView, JoinCampView, CampRankView, CampTaskView, CampScoreInfoView, CampRewardView } = ViewConst;
    const views = [CampBattleView, JoinCampView, CampRankView, CampTaskView, CampScoreInfoView, CampRewardView];
    super(ActivityIds.CAMP_BATTLE, CampBattleVo, ...views);
  }

  /** How many goals have a reward that waits. */
  get taskNum(): number {
    const event = this.actData;
    return event?.stageReward.filter((goal) => event.stateOf(goal) === AwardState.CAN_GET).length ?? 0;
  }

  /** The event's start and its days have no dots. */
  override getRedNum(): number {
    return this.taskNum;
  }

  /** The row of the lord's alliance. If its page has not come yet, the server has sent it apart. */
  getMyLeagueRank(): RankVo | undefined {
    const alliance = getLeague()?.id;
    return this.ranks.as?.find(({ i }) => i === alliance) ?? this.ranks.me;
  }
}
