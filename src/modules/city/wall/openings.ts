import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation, savedHeroes } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { CityWallUtil } from './CityWallUtil.ts';

const defence = () => App.ViewManager.getOpenView(ViewConst.CityDefendView);
const question = { tip1: 'Send no armies to the wall?', tip2: 'Attackers will meet no army.', fun: () => undefined };

function fillWithTraps(): void {
  const wall = loadedModel(ControllerConst.CityWall);
  wall.refreshDatasByService({ tr: CityWallUtil.kinds.map((k) => ({ k, v: CityWallUtil.getTrapCapacity() })) });
  wall.notify(ProtoType.BUILD_LOAD_CASTLE_RES);
}

export const openings: Openings = {
  'EmbattleSingle.CITYWALLDEFENCE': formation('CITYWALLDEFENCE', () => ({
    cityWallDefendData: { hids: [0, savedHeroes()[2], 0, 0, savedHeroes()[5]], trps: `${savedHeroes()[2]}:300` },
  })),
  CityDefendView: [],
  'CityDefendView.editing': { args: [], after: () => defence()?.editOrder() },
  'CityDefendView.orders': { args: [], after: () => defence()?.showOrders(true) },
  CityTipsView: [question],
  TrapMainView: [],
  'TrapMainView.full': { args: [], after: fillWithTraps },
};
