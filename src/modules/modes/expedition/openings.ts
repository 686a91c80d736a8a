/*
 * Lists the states in which the expedition's windows can be shown. An entry may first change the
 * model as a fight would, then opens the view and lets time pass, so that a scene is caught at a
 * chosen moment.
 */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { letPass } from '#tests/support/letPass.ts';
import { loadedModel } from '#tests/support/models.ts';
import { formation, rivals, savedHeroes } from '#tests/support/sampleFormations.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import type { ExpeditionState } from './messages.ts';

const expedition = () => loadedModel(ControllerConst.PassKillGeneral);

/** The window as it is `time` after it has opened. */
function at(time: number, prepare: () => unknown = () => {}, isBack = false) {
  // `prepare` runs as the arguments are asked for, so the model has changed by the time the view
  // reads them.
  return {
    args(): [number, boolean] {
      prepare();
      return [ViewConst.PassGeneral, isBack];
    },
    after() {
      letPass(time);
    },
  };
}

/** A fight is over that changes the stage so. */
const fought = (change: ExpeditionState) => () => {
  const model = expedition();
  // Starts from an expedition that is not yet won, so that `ip` in the change decides whether it
  // is.
  model.isPassAll = 0;
  model.saveLatestFightData({ rep: {}, ...change } as never);
  model.applyFight();
};
const nextStage = () => {
  // A won fight shows as a higher `cid`: stage 4 becomes 5. A lost one changes nothing.
  const stage = expedition().expediteVo;
  fought(stage ? { c: { ...stage, cid: stage.cid + 1 } } : {})();
};

/**
 * The times fit the scenes: the walk in takes 1200 ms, so 500 shows the general on his way and
 * 1600 shows him at rest.
 */
export const openings: Openings = {
  'Embattle.PASSGENERAL': formation('PASSGENERAL', () => ({
    passGeneralData: {
      myWJMap: savedHeroes(),
      enemyMap: Object.fromEntries(
        rivals.map((id, at) => [at + 1, { id, isNpc: 0, lv: 34, b: 600 * at, mb: 3000, s: 4000 }]),
      ),
    },
  })),
  PassKillGeneralMain: at(1600),
  'PassKillGeneralMain.walk': at(500),
  'PassKillGeneralMain.won': at(900, nextStage, true),
  'PassKillGeneralMain.lost': at(600, fought({}), true),
  'PassKillGeneralMain.cleared': at(3500, fought({ ip: 1 }), true),
  'PassKillGeneralMain.reports': [ViewConst.PassGeneralReport],
  'PassKillGeneralMain.shop': [ViewConst.PassGeneralShop],
};
