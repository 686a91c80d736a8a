import { ItemConfig } from '#common/items/ItemConfig.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { holdThousands } from '../strengthen/samples.ts';
import { ArmorConfig } from './ArmorConfig.ts';
import { ArmorOpenType } from './ArmorConst.ts';
import type { ArmorModel } from './ArmorModel.ts';
import type { ArmorVo } from './ArmorVo.ts';

const { ARMOR_TYPE, MY_TYPE, PACK_TYPE, PREVIEW_TYPE } = ArmorOpenType;

/** A lord who has none is given some. */
function stock(): ArmorModel {
  const model = modelOf(ControllerConst.Armor) as ArmorModel;
  const as = ['c1', 'c2'].map((u) => ({ u, i: 80011, sl: 0, exp: 0, qua: 1 }));
  if (model.asDict.size === 0) model.armorLoadRes({ as, onds: [{ pos: 1, locs: [{ k: 1, v: 'c1' }] }] });
  return model;
}
const worn = () => stock().getChartsAt(1);
const inBag = () => stock().getPackArmor()[0]?.armor;
/** He may have taken all of them off, or wear them all. */
const first = () => (worn()[0] ?? inBag()) as ArmorVo;
const free = () => (inBag() ?? worn()[0]) as ArmorVo;

export const openings: Openings = {
  ArmorBuildView: [],
  'ArmorBuildView.empty': { after: () => App.ViewManager.getOpenView(ViewConst.ArmorView)?.selectArmor(6) },
  'ArmorBuildView.bag': [ViewConst.ArmorDepotView],
  MyArmorView: [{ index: 1, pos: 3 }],
  'MyArmorView.empty': [{ index: 0, pos: 3 }],
  ArmorDetailView: () => [{ type: ARMOR_TYPE, armor: first(), index: 1, pos: 1 }],
  'ArmorDetailView.wear': () => [{ type: MY_TYPE, armor: first(), index: 1, pos: 3 }],
  'ArmorDetailView.bag': () => [{ type: PACK_TYPE, armor: free() }],
  'ArmorDetailView.preview': () => [{ type: PREVIEW_TYPE, armor: ArmorConfig.getArmorVoByID(80076) }],
  ArmorSuitEffectTips: () => [worn()],
  ArmorEnhancedView: () => [{ armor: first() }],
  'ArmorEnhancedView.filled': {
    args: () => [{ armor: first() }],
    after: () => App.ViewManager.getOpenView(ViewConst.ArmorEnhancedView)?.fillUp(),
  },
  'ArmorEnhancedView.thousands'() {
    holdThousands(ItemConfig.getArmorintensifyItemIds());
    return [{ armor: first() }];
  },
  'ArmorEnhancedView.top': () => [{ armor: assign(free(), { sl: 60 }) }],
};
