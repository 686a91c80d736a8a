/** Runs within the client and tells when the first scene stands there with all its pictures. */
import '../../../src/main.ts';
import { resources } from '../../../src/engine/resource/ResourceManager.ts';
import { App } from '../../../src/framework/App.ts';

const frame = () => new Promise(requestAnimationFrame);

Object.assign(globalThis, {
  async sceneDrawn(): Promise<number> {
    while (!App.readyNotify) await frame();
    await resources.idle();
    await frame();
    await frame();
    return performance.now();
  },
});
