/** Runs within the client and tells when the first scene stands there with all its pictures. */
import '../../../src/main.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';

const frame = () => new Promise(requestAnimationFrame);

function lacksPicture(part: Part): boolean {
  if (!part.visible) return false;
  if (part instanceof Image) return part.source !== '' && !resources.picture(part.source);
  return part instanceof Group && part.children.some(lacksPicture);
}

Object.assign(globalThis, {
  async sceneDrawn(): Promise<number> {
    while (!App.readyNotify || lacksPicture(stage)) await frame();
    await frame();
    return performance.now();
  },
});
