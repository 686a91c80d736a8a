/** Runs within the client: the eight heroes of the first chapter as they charge. */
import '../../../src/main.ts';
import { stage } from '#engine/display/Stage.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { lastPost } from '#modules/modes/campaign/prologue/PrologueStage.ts';
import { bareFrame, clientFrame, record, runFrames, takeOverFrames } from '../kit/replay.ts';

/** The charge, until shortly before they arrive. */
const frames = 140;

const map = () => App.ViewManager.getOpenView(ViewConst.GuideChapter);

const prologue = {
  async prepare() {
    GuideConst.isOpen = false;
    App.TimerManager.removeAll(map());
    App.ViewManager.closeScenceUi();
    await takeOverFrames();
    // Loads all figures, and has the browser compile what runs often.
    for (let round = 0; round < 6; round++) {
      await prologue.rewind();
      for (let frame = 0; frame < frames; frame++) clientFrame();
    }
    await prologue.rewind();
    const sprites = record(map() ?? stage, frames);
    for (let frame = 0; frame < 6 * frames; frame++) bareFrame(frame % frames);
    return { sprites, frames };
  },

  async rewind(): Promise<void> {
    map()?.scenes.withdraw(lastPost);
    for (let frame = 0; frame < 30; frame++) clientFrame();
    await resources.idle();
    map()?.scenes.attack(lastPost, () => undefined);
  },

  run: runFrames,
};

Object.assign(globalThis, { prologue });
