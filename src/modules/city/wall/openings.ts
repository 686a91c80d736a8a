import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { formation, savedHeroes } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { CityWallConst } from './CityWallConst.ts';
import { TrapState } from './TrapMakeQueVo.ts';

const defence = () => App.ViewManager.getOpenView(ViewConst.CityDefendView);
const question = { tip1: 'Send no armies to the wall?', tip2: 'Attackers will meet no army.', fun: () => undefined };

/** With more traps than a low wall has room for. */
function fullWall(): [] {
  const wall = modelOfCity().getBuildDataById(BuildId.CITYWALL);
  if (wall) wall.level = 1;
  return [];
}

/** Men are at work on traps, as if the server had told it once the page has loaded. No clock waits for them. */
async function beginBatch(): Promise<void> {
  await App.ControllerManager.applyFunc(ControllerConst.CityWall, CityWallConst.BUILD_LOAD_CASTLE_REQ);
  const model = modelOf(ControllerConst.CityWall);
  model?.getCwvo().refreshDatasByService({ q: [{ uid: 1, ty: 1, n: 5, st: TrapState.making, cd: 600_000 }] });
  model?.notify();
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
  'TrapMainView.full': fullWall,
  'TrapMainView.atWork': { args: [], after: beginBatch },
};
