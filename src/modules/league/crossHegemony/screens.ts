import { LeagueHegemonyBattleContView } from '../hegemony/battles/LeagueHegemonyBattleContView.ts';
import { LeagueHegemonyBattleView } from '../hegemony/battles/LeagueHegemonyBattleView.ts';
import { LeagueHegemonyView } from '../hegemony/LeagueHegemonyView.ts';
import { LeagueHegemonyRankContView } from '../hegemony/ranks/LeagueHegemonyRankContView.ts';
import { LeagueHegemonyRankView } from '../hegemony/ranks/LeagueHegemonyRankView.ts';
import { LeagueHegemonyRewardContView } from '../hegemony/rewards/LeagueHegemonyRewardContView.ts';
import { LeagueHegemonyRewardView } from '../hegemony/rewards/LeagueHegemonyRewardView.ts';
import { LeagueHegemonyJoinView } from '../hegemony/sign/LeagueHegemonyJoinView.ts';

/** Screens that are those of the war within a server. What they show differs by the controller's `war`. */

export class LeagueHegemonyCrossView extends LeagueHegemonyView {}
export class LeagueHegemonyCrossJoinView extends LeagueHegemonyJoinView {}
export class LeagueHegemonyCrossBattleView extends LeagueHegemonyBattleView {}
export class LeagueHegemonyCrossBattleContView extends LeagueHegemonyBattleContView {}
export class LeagueHegemonyCrossRankView extends LeagueHegemonyRankView {}
export class LeagueHegemonyCrossRankContView extends LeagueHegemonyRankContView {}
export class LeagueHegemonyCrossRewardView extends LeagueHegemonyRewardView {}
export class LeagueHegemonyCrossRewardContView extends LeagueHegemonyRewardContView {}
