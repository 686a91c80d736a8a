import { formatCount } from '#common/text/numbers.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SearchCategory } from '#framework/ids/SearchCategory.ts';
import { modelOf } from '#framework/modelOf.ts';
import { killMissionsPage } from '../hunts/killMissionsPage.ts';
import { MissionItem } from '../hunts/MissionItem.ts';
import { prizesPage } from '../hunts/prizesPage.ts';
import { seekPrey } from '../hunts/seekPrey.ts';
import { yourPlace } from '../ranks/OwnPlace.ts';
import { rankPage } from '../ranks/rankPage.ts';
import { ZhangJiaoConfig } from './ZhangJiaoConfig.ts';
import { ZhangJiaoConst } from './ZhangJiaoConst.ts';

/** The tabs of the hunt for Zhang Jiao that look like those of the other hunts. */

const event = () => modelOf(ControllerConst.ZhangJiao)?.actData;

class ZhangJiaoRebelItem extends MissionItem {
  protected event = event;
  protected seek = () => seekPrey(SearchCategory.zj_rebel, ZhangJiaoConfig.npc);
  protected claim(mission: number): void {
    const { ZHANGJIAO_SCARVES_REWARD_REQ } = ZhangJiaoConst;
    App.ControllerManager.applyFunc(ControllerConst.ZhangJiao, ZHANGJIAO_SCARVES_REWARD_REQ, mission);
  }
}

export class ZhangJiaoActRebelView extends killMissionsPage(ZhangJiaoRebelItem, event) {}

export class ZJLeagueRankView extends rankPage(RankIds.ZhangJiao, (me) => ({
  name: yourPlace(me?.r),
  score: me ? App.tr(1745, formatCount(Number(me.itl ?? 0))) : '',
})) {}

export class ZhangJiaoActRankView extends prizesPage({
  rankType: RankIds.ZhangJiao,
  score: 'itl',
  tiers: () => ZhangJiaoConfig.pointRankAwards,
  tip: () => TipsConfig.getHelpContent(64),
  points: 1745,
}) {}
