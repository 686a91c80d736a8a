import type { TextureSource, WebGLRenderer } from '../pixi.ts';

/**
 * Drivers keep an image aside until it is first drawn, and work it in then: half a second for a city. Reading one pixel has them
 * do so at once. Nobody waits for it, since the pixel stays on the card.
 */
export function takeIn({ gl, texture }: Pick<WebGLRenderer, 'gl' | 'texture'>, source: TextureSource): void {
  // The first version of WebGL can only read while all wait.
  if (!('PIXEL_PACK_BUFFER' in gl)) return;
  const card = gl as WebGL2RenderingContext;
  const [frame, pixel] = [card.createFramebuffer(), card.createBuffer()];
  card.bindFramebuffer(card.READ_FRAMEBUFFER, frame);
  const image = texture.getGlSource(source).texture;
  card.framebufferTexture2D(card.READ_FRAMEBUFFER, card.COLOR_ATTACHMENT0, card.TEXTURE_2D, image, 0);
  card.bindBuffer(card.PIXEL_PACK_BUFFER, pixel);
  card.bufferData(card.PIXEL_PACK_BUFFER, 4, card.STREAM_READ);
  card.readPixels(0, 0, 1, 1, card.RGBA, card.UNSIGNED_BYTE, 0);
  // What is deleted is no longer bound.
  card.deleteBuffer(pixel);
  card.deleteFramebuffer(frame);
}
