import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { formation, savedHeroes } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const defence = () => App.ViewManager.getOpenView(ViewConst.CityDefendView);
const question = { tip1: 'Send no armies to the wall?', tip2: 'Attackers will meet no army.', fun: () => undefined };

export const openings: Openings = {
  'EmbattleSingle.CITYWALLDEFENCE': formation('CITYWALLDEFENCE', () => ({
    cityWallDefendData: { hids: [0, savedHeroes()[2], 0, 0, savedHeroes()[5]], trps: `${savedHeroes()[2]}:300` },
  })),
  CityDefendView: [],
  'CityDefendView.editing': { args: [], after: () => defence()?.editOrder() },
  'CityDefendView.orders': { args: [], after: () => defence()?.showOrders(true) },
  CityTipsView: [question],
  TrapMainView: [],
};
