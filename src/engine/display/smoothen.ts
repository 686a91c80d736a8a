import type { Texture } from '../pixi.ts';

/**
 * Gives a picture that is shown small its smaller copies to draw from: with more than two of its pixels in one of the
 * stage's, some would be left out, and edges are torn. Only one that has a file of its own: in a sheet its neighbours would
 * shine through.
 */
export function smoothen({ source, frame }: Texture, width: number): void {
  const isAlone = frame.width === source.width && frame.height === source.height;
  const pixels = frame.width * source.resolution;
  if (source.autoGenerateMipmaps || !isAlone || width === 0 || 2 * width >= pixels) return;
  source.autoGenerateMipmaps = true;
  source.mipLevelCount = Math.floor(Math.log2(Math.max(source.pixelWidth, source.pixelHeight))) + 1;
  source.mipmapFilter = 'nearest';
  source.updateMipmaps();
  source.style.update();
}
