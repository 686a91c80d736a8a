/** A page with the client's drawing library and nothing else: the least that showing some pictures can cost. */
import { Container, ImageSource, Sprite, Texture, WebGLRenderer } from '#engine/pixi.ts';

const canvas = document.body.appendChild(document.createElement('canvas'));
const renderer = new WebGLRenderer();
const ready = renderer.init({ canvas, width: innerWidth, height: innerHeight });

async function spriteOf(url: string): Promise<Sprite> {
  const image = await createImageBitmap(await (await fetch(url)).blob());
  return new Sprite(new Texture({ source: new ImageSource({ resource: image }) }));
}

Object.assign(globalThis, {
  /** Loads them side by side and draws them. Tells when it began and when it was done. */
  async show(urls: readonly string[]): Promise<[from: number, to: number]> {
    const from = performance.now();
    const [children] = await Promise.all([Promise.all(urls.map(spriteOf)), ready]);
    renderer.render(new Container({ children }));
    await new Promise(requestAnimationFrame);
    return [from, performance.now()];
  },
});
