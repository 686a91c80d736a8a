/** Runs within the client: enters as a player does, and tells when the city stands there with all its pictures. */
import '../../../src/main.ts';
import { curtain } from '#engine/display/Curtain.ts';
import { stage } from '#engine/display/Stage.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { partNamed, press } from '#tests/support/screen.ts';

const frame = () => new Promise(requestAnimationFrame);

Object.assign(globalThis, {
  /** Milliseconds from the tap that enters the server. Who has played on none is led in without one. */
  async enterCity(logIn: () => void): Promise<number> {
    logIn();
    while (!partNamed(stage, 'version')) await frame();
    const from = performance.now();
    if (partNamed(stage, 'enterBtn')) press('enterBtn');
    while (!App.readyNotify || curtain.isDropped || resources.isBusy) await frame();
    await frame();
    return performance.now() - from;
  },
});
