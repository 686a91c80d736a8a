import { ItemConfig } from '#common/items/ItemConfig.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { allWingSkills } from '#resource/tables/src/tables/gear/skills.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { holdThousands } from '../strengthen/samples.ts';
import { FeatherBuyType, FeatherItemType, FeatherShowType } from './FeatherConst.ts';
import type { FeatherModel } from './FeatherModel.ts';
import { FeatherVo } from './records/FeatherVo.ts';
import type { SoulVo } from './records/SoulVo.ts';

const { operate, operateJump, see, shared } = FeatherShowType;

/** Gives the player, whoever he is, the best wings on his first hero, spare ones, and some souls. */
function stocked() {
  const model = modelOf(ControllerConst.Feather) as FeatherModel;
  const hero = modelOf(ControllerConst.Hero)?.heroList[0]?.id ?? 0;
  const atbs = [1, 2, 3, 4, 5, 11, 12, 13, 14, 15].map((k) => ({ k, v: k > 10 ? 0.018 : 1400 / k }));
  const [sks] = allWingSkills;
  model.refreshSoulDict([
    { i: 82_061, u: 's1', fid: 'w1', pos: 1, sl: 20 },
    { i: 82_059, u: 's2', fid: 'w1', pos: 3, sl: 7, exp: 900 },
    { i: 82_034, u: 's3', sl: 2, exp: 20, sExp: 900 },
    { i: 82_026, u: 's4', sExp: 300 },
  ]);
  model.refreshFeatherDict([
    { i: 81_008, u: 'w1', w: hero, star: 4, stre: 18_640, sks, atbs, sids: ['s1', 's2'] },
    { i: 81_001, u: 'w2', star: 1, stre: 950, atbs: atbs.slice(0, 5) },
  ]);
  const [worn, spare] = model.getFeatherVos() as [FeatherVo, FeatherVo];
  const [top, fitted, free] = model.getSoulVos() as [SoulVo, SoulVo, SoulVo];
  return { hero, worn, spare, top, fitted, free };
}

function withStock<const Args>(args: Args): () => Args {
  return () => {
    stocked();
    return args;
  };
}

function withoutWings<const Args>(args: Args): () => Args {
  return () => {
    modelOf(ControllerConst.Feather)?.refreshFeatherDict([]);
    return args;
  };
}

export const openings: Openings = {
  FeatherMain: [],
  'FeatherMain.wings': () => [ViewConst.FeatherSet, stocked().hero],
  'FeatherMain.wingless': () => [ViewConst.FeatherSet, modelOf(ControllerConst.Hero)?.heroList.at(-1)?.id],
  'FeatherMain.depot': withStock([ViewConst.FeatherStore]),
  'FeatherMain.emptyDepot': withoutWings([ViewConst.FeatherStore]),
  'FeatherMain.souls': withStock([ViewConst.FeatherStore, FeatherItemType.Soul]),
  FeatherBuySelect: [FeatherBuyType.low],
  FeatherShowView: () => [new FeatherVo({ i: 81_006 })],
  FeatherDetailView: () => [stocked().worn, operateJump],
  'FeatherDetailView.choice': () => [stocked().spare, operate],
  'FeatherDetailView.shared': () => [assign(stocked().spare, { souls: [{ i: 82_042, sl: 12 }] }), shared],
  FeatherSoulDetailView: () => [stocked().fitted, operateJump],
  'FeatherSoulDetailView.choice': () => [stocked().free, operate, 'w1', 2],
  'FeatherSoulDetailView.ofAnother': () => [stocked().fitted, operate, 'w2', 2],
  'FeatherSoulDetailView.top': () => [stocked().top, see],
  SelectFeatherView: () => [FeatherItemType.Feather, stocked().hero],
  'SelectFeatherView.empty': withoutWings([FeatherItemType.Feather, 0]),
  'SelectFeatherView.souls': withStock([FeatherItemType.Soul, 'w1', 2]),
  FeatherEnhancedView: withStock(['s2']),
  'FeatherEnhancedView.filled': {
    args: withStock(['s3']),
    after: () => App.ViewManager.getOpenView(ViewConst.FeatherEnhancedView)?.fillUp(),
  },
  'FeatherEnhancedView.thousands'() {
    holdThousands(ItemConfig.getItemsByEffect(PackEff.FEATHEREXP));
    return [stocked().fitted.uid];
  },
  'FeatherEnhancedView.top': withStock(['s1']),
};
