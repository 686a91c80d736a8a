import { App } from '#framework/App.ts';
import { SearchKind } from '#framework/ids/SearchKind.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { askWorld } from '../world/askWorld.ts';
import { worldModel } from '../world/neighbours.ts';
import { WorldConfig } from '../world/WorldConfig.ts';
import { WorldConst } from '../world/WorldConst.ts';
import { CpCategory } from '../world/WorldEnums.ts';

const home = (): [Point] => [worldModel().getMyCityMapPos() ?? { x: 0, y: 0 }];

const explain = (tab: number) => ({
  after: () => App.ViewManager.getOpenView(ViewConst.WorldExplainView)?.changeTab(tab),
});

export const openings: Openings = {
  SearchNewView: [],
  CollectPointMain: [],
  WorldExplainView: [],
  'SearchNewView.sites': {
    after: () => App.ViewManager.getOpenView(ViewConst.SearchNewView)?.changeTab(SearchKind.mind),
  },
  WorldSearchKeyBoard: [SearchKind.rebel, 1, 5, 1],
  CollectPointSel: [212, 87, 0, ''],
  'CollectPointMain.full'() {
    askWorld(WorldConst.WORLD_COLLETPOINT_REQ, 212, 87, CpCategory.tab, 0, '');
    askWorld(WorldConst.WORLD_COLLETPOINT_REQ, 190, 95, CpCategory.friend, 14, 'Wenzhao');
    askWorld(WorldConst.WORLD_COLLETPOINT_REQ, 31, 402, CpCategory.enemy, 19, 'Black Mountain Rebels');
    return [];
  },
  WorldSmallMap: home,
  TheWorld: home,
  'TheWorld.capital': () => [WorldConfig.getCityMapPos(1) ?? { x: 0, y: 0 }],
  'WorldExplainView.gathering': explain(1),
  'WorldExplainView.help': explain(2),
};
