import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { charts } from '#server/modules/equip/charts.ts';
import { featherHall } from '#server/modules/equip/featherHall.ts';
import { at, shown, view } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

const { coin } = Resources;
const bag = shown('ArmorBuildView.bag');
const hall = view(ViewConst.FeatherMain);

testDeeds('rich', [
  [at(charts, { bought: 0 }, bag), 'expandBtn', { [coin]: 50 }, 'ARMOR_UPCAPACITY_REQ', {}],
  [at(charts, { bought: 1 }, bag), 'expandBtn', { [coin]: 100 }, 'ARMOR_UPCAPACITY_REQ', {}],
  [at(featherHall, { free: 1 }, hall), 'high', {}, 'FEATHER_BUY_REQ', { type: false, num: 1 }],
  [at(featherHall, { free: 0, high: 0 }, hall), 'high', { [coin]: 80 }, 'FEATHER_BUY_REQ', { type: false, num: 1 }],
  [at(featherHall, { free: 0, high: 8 }, hall), 'high', {}, 'FEATHER_BUY_REQ', null],
]);
