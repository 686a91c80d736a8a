import { formatCount } from '#common/text/numbers.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { modelOf } from '#framework/modelOf.ts';
import { allianceLine } from '../allianceContests/allianceLine.ts';
import { killMissionsPage } from '../hunts/killMissionsPage.ts';
import { MissionItem } from '../hunts/MissionItem.ts';
import { prizesPage } from '../hunts/prizesPage.ts';
import { seekPrey } from '../hunts/seekPrey.ts';
import { rankPage } from '../ranks/rankPage.ts';
import { DongZhuoConfig } from './DongZhuoConfig.ts';
import { DongZhuoConst } from './DongZhuoConst.ts';

/** The tabs of the hunt for Dong Zhuo that look like those of the other hunts. */

const event = () => modelOf(ControllerConst.DongZhuo)?.actData;

class DongZhuoRebelItem extends MissionItem {
  protected event = event;
  protected seek = () => seekPrey(SearchCategory.dz_rebel, DongZhuoConfig.npc);
  protected claim(mission: number): void {
    App.ControllerManager.applyFunc(ControllerConst.DongZhuo, DongZhuoConst.DONGZHUO_KILL_REWARD_REQ, mission);
  }
}

export class DongZhuoActRebelView extends killMissionsPage(DongZhuoRebelItem, event) {}

export class DZLeagueRankView extends rankPage(RankIds.DongZhuo, (me) => ({
  name: allianceLine(me?.r),
  score: me ? App.tr(3563, formatCount(Number(me.itl ?? 0))) : '',
})) {}

export class DongZhuoActRankView extends prizesPage({
  rankType: RankIds.DongZhuo,
  score: 'itl',
  holder: 'tn',
  tiers: () => DongZhuoConfig.pointRankAwards,
  size: () => DongZhuoConfig.pointRank,
  tip: () => TipsConfig.getHelpContent(65),
  points: 3563,
}) {}
