import { LeagueHegemonyBattleContView } from '../wars/battles/LeagueHegemonyBattleContView.ts';
import { LeagueHegemonyBattleView } from '../wars/battles/LeagueHegemonyBattleView.ts';
import { LeagueHegemonyView } from '../wars/LeagueHegemonyView.ts';
import { LeagueHegemonyRankContView } from '../wars/ranks/LeagueHegemonyRankContView.ts';
import { LeagueHegemonyRankView } from '../wars/ranks/LeagueHegemonyRankView.ts';
import { LeagueHegemonyRewardContView } from '../wars/rewards/LeagueHegemonyRewardContView.ts';
import { LeagueHegemonyRewardView } from '../wars/rewards/LeagueHegemonyRewardView.ts';
import { LeagueHegemonyJoinView } from '../wars/sign/LeagueHegemonyJoinView.ts';

/** Screens that are those of the war within a server. What they show differs by the controller's `war`. */

export class LeagueHegemonyCrossView extends LeagueHegemonyView {}
export class LeagueHegemonyCrossJoinView extends LeagueHegemonyJoinView {}
export class LeagueHegemonyCrossBattleView extends LeagueHegemonyBattleView {}
export class LeagueHegemonyCrossBattleContView extends LeagueHegemonyBattleContView {}
export class LeagueHegemonyCrossRankView extends LeagueHegemonyRankView {}
export class LeagueHegemonyCrossRankContView extends LeagueHegemonyRankContView {}
export class LeagueHegemonyCrossRewardView extends LeagueHegemonyRewardView {}
export class LeagueHegemonyCrossRewardContView extends LeagueHegemonyRewardContView {}
