/** Runs within the client: changes the open formation as the player's taps do, each with the frame that shows it. */
import '../views/page.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { EmbattleConst } from '#modules/fight/embattle/EmbattleConst.ts';
import { loadedModel } from '#tests/support/models.ts';
import { clientFrame } from '../kit/replay.ts';

const { Embattle } = ControllerConst;
/**
 * The hero that `takeOff` removed, kept for `place`; 0 if position 2 was empty.
 */
let benched = 0;

const changes = {
  takeOff() {
    // Must be read before the call below empties the position.
    benched = loadedModel(Embattle).data.getGoHeroIdByPos(2) ?? 0;
    App.ControllerManager.applyFunc(Embattle, EmbattleConst.outHeroGoIds, 2);
  },
  place: () => App.ControllerManager.applyFunc(Embattle, EmbattleConst.inHeroGoIds, 2, benched),
  swap: () => App.ControllerManager.applyFunc(Embattle, EmbattleConst.changeGoIds, 1, 3),
  clear: () => App.ControllerManager.applyFunc(Embattle, EmbattleConst.initGoHeroIds, {}),
  fill: () => App.ControllerManager.applyFunc(Embattle, EmbattleConst.initBestGoHeroIds, { isTroops: true }),
};

const formation = {
  // Drawing within the same call puts the frame that shows the change into the measured cost.
  change(name: keyof typeof changes): void {
    changes[name]();
    clientFrame();
  },
};

// Expressions that the bench evaluates see only globals, not the names of this module.
Object.assign(globalThis, { formation });
