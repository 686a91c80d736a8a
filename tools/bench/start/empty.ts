/** A page with the client's drawing library and nothing else. It shows the picture that lies behind the login. */
import { ImageSource, Sprite, Texture, WebGLRenderer } from '#engine/pixi.ts';

const canvas = document.body.appendChild(document.createElement('canvas'));
const renderer = new WebGLRenderer();
const ready = renderer.init({ canvas, width: innerWidth, height: innerHeight });
const reply = await fetch('resource/art/scene/login.webp');
const image = await createImageBitmap(await reply.blob());
await ready;
renderer.render(new Sprite(new Texture({ source: new ImageSource({ resource: image }) })));
requestAnimationFrame(() => Object.assign(globalThis, { drawn: performance.now() }));
