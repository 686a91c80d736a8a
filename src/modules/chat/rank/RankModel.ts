import type { BaseController } from '#framework/BaseController.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { RankVo } from './messages.ts';
import { RankPages } from './RankPages.ts';

const listeners = [
  'RankMain',
  'SysCityWarActivityRank',
  'SysCityWarActivityAward',
  'AnswerRankView',
  'AnswerRewardView',
  'AnswerMain',
  'InvadeActivityRank',
  'InvadeActivityAward',
  'LeagueHegemonyWinRank',
  'LeagueHegemonyLegRank',
  'LeagueHegemonyCrossWinRank',
  'LeagueHegemonyCrossLegRank',
  'BloodWarRank',
  'BloodWarReward',
  'DongZhuoActRank',
  'DZLeagueRank',
  'ZhangJiaoActRank',
  'ZJLeagueRank',
  'KingBattleRank',
  'FeatActRankView',
  'FeatActRewardRankView',
  'GatherActRankView',
  'BattleRank',
  'BattleRankAward',
  'StrengthRankActRank',
  'StrengthRankActTReward',
  'StrengthRankActRReward',
  'ArmyExploreActRank',
  'ArmyExploreActAward',
  'UnionRankView',
  'UnionRewardView',
  'MazeRank',
  'LStrengthRank',
  'LSRankRewards',
  'LHCreditsRank',
  'LHRankRewards',
  'NanmanRankView',
  'NanmanRewardView',
  'TravelRankView',
  'EliminateRankView',
  'CampRankView',
  'CampRewardView',
  'ImperialCourtWeekRankView',
  'ImperialCourtHistroyRankView',
  'CentralPlainsFeatRank',
  'CentralPlainsWinRank',
  'CentralPlainsFeatAward',
  'CentralPlainsWinAward',
  'SnowmanRankView',
  'SnowmanRewardView',
  'TeamwarRankView',
] as const;

/** The one ranking that is held for all screens. It belongs to the one that is open. */
export class RankModel extends RankPages {
  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(...listeners.map((name) => ViewConst[name]));
  }

  /** Kills of the three tiers. */
  getKillStr(kills: RankVo['js']): number[] {
    return [1, 2, 3].map((tier) => kills?.[tier] ?? 0);
  }
}
