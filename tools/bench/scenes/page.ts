/** Runs within the client: a scene in which much moves, as it draws it, and the bare drawing library with the same sprites. */
import '../../../src/main.ts';
import { stage } from '#engine/display/Stage.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { openView, viewNamed } from '../../gallery/views.ts';
import { bareFrame, clientFrame, record, runFrames, takeOverFrames } from '../kit/replay.ts';

/** Three seconds. */
const frames = 180;

async function play(seconds: number): Promise<void> {
  for (let frame = 0; frame < 60 * seconds; frame++) {
    clientFrame();
    if (frame % 20 > 0) continue;
    await resources.idle();
    await new Promise((done) => setTimeout(done, 5));
  }
}

const scene = {
  /** By the name of the gallery. Loads its effects, and has the browser compile what runs often. */
  async prepare(name: string) {
    const [opening] = viewNamed(name);
    if (!opening) throw new Error(`No view is called ${name}`);
    await takeOverFrames();
    App.ViewManager.closeScenceUi();
    openView(opening);
    await play(8);
    const sprites = record(App.ViewManager.getOpenView(opening.id as never) ?? stage, frames);
    for (let frame = 0; frame < 3 * frames; frame++) bareFrame(frame % frames);
    return { sprites, frames };
  },
  run: runFrames,
};

Object.assign(globalThis, { scene });
