/*
 * Supplies the arguments with which a gallery opens the artifact windows, by view name and an
 * optional variant after the dot. Each entry is a function, so it reads the model only when
 * called. All of them work on the one model of the player, and some change it, so their order
 * matters.
 */
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackArtifactKind } from '#framework/ids/PackArtifactKind.ts';
import { PackArtifactSort } from '#framework/ids/PackArtifactSort.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { holdThousands } from '../strengthen/samples.ts';
import { ArtifactConfig } from './ArtifactConfig.ts';
import { ArtifactMode } from './ArtifactConst.ts';
import { ArtifactVo } from './ArtifactVo.ts';

/** A lord who has none is given some. */
function all(): ArtifactVo[] {
  const model = modelOf(ControllerConst.Artifact);
  // Only an empty model is filled, so relics the player has stay alone and a second call adds
  // nothing.
  if (model?.asDict.size === 0)
    model.addArtifactVosByPack([
      { u: 'r1', i: 70001, w: 20008 },
      { u: 'r2', i: 70002 },
    ]);
  return model?.getArtifactList(PackArtifactKind.ALL, PackArtifactSort.QUALITY_DOWN) ?? [];
}
/**
 * Relies on worn relics standing at the front of the list and free ones at its end: of the two
 * samples, r1 and r2.
 */
const worn = () => all()[0] as ArtifactVo;
const free = () => all().at(-1) as ArtifactVo;

export const openings: Openings = {
  ArtifactDetail: () => [worn(), ArtifactMode.HERO, worn().w],
  'ArtifactDetail.bag': () => [free(), ArtifactMode.BAG],
  'ArtifactDetail.preview': () => [ArtifactConfig.createArtifactVo(70021), ArtifactMode.PREVIEW],
  'ArtifactDetail.shared': () => [new ArtifactVo({ i: 70015, sl: 42, qua: 5 }), ArtifactMode.SHARED],
  ArtifactTip: () => [ItemConfig.getItemsByEffect(PackEff.ARTIFACTUP)[0] ?? 0],
  SelectArtifact: () => [worn().w],
  ArtifactEnhanced: () => [worn().u],
  'ArtifactEnhanced.filled': {
    args: () => [worn().u],
    after: () => App.ViewManager.getOpenView(ViewConst.ArtifactEnhanced)?.fillUp(),
  },
  'ArtifactEnhanced.thousands'() {
    holdThousands(ItemConfig.getItemsByEffect(PackEff.ARTIFACTEXP));
    return [worn().u];
  },
  'ArtifactEnhanced.top': () => [assign(free(), { sl: 60, bt: 6 }).u],
  // Last: it takes the lord's relics away.
  'SelectArtifact.empty'() {
    // The wearer is read before the relics go. Afterwards worn() would find an empty model and add
    // the samples again.
    const { w } = worn();
    modelOf(ControllerConst.Artifact)?.artifactLoadRes({ as: [] });
    return [w];
  },
};
