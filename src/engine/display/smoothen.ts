import type { Texture, TextureSource, WebGLRenderer } from '../pixi.ts';

/** Pixels of the screen for one of the stage's units. */
let density = 1;
export const drawAt = (value: number): void => {
  density = value;
};

/** The first version of WebGL makes smaller copies only of pictures whose sides are powers of two; others turn black. */
let areSidesFree = true;
export const drawWith = ({ context }: Pick<WebGLRenderer, 'context'>): void => {
  areSidesFree = context.supports.nonPowOf2mipmaps;
};

/** The source's own `isPowerOfTwo` is that of the size it had before its image came. */
const hasSidesOfPowers = ({ pixelWidth, pixelHeight }: TextureSource) =>
  [pixelWidth, pixelHeight].every((side) => Number.isInteger(Math.log2(side)));

/** Pixels of a picture in one of the screen from which on edges are torn: those between are left out. */
const torn = 2.5;

/**
 * Gives a picture that is shown small its smaller copies to draw from. Of those that are only a part of their image faces
 * need it, which are cut out of a bust, and the pictures of the map: they are the largest, and the copies cost a third of
 * a sheet's memory. On a fine screen nothing is torn, and the map would be drawn from the copies, too.
 */
export function smoothen({ source, orig, frame }: Texture, width: number, isFaceOrMap: boolean): void {
  const isWhole = frame.width === source.width && frame.height === source.height;
  if (source.autoGenerateMipmaps || !(isWhole || isFaceOrMap)) return;
  if (!areSidesFree && !hasSidesOfPowers(source)) return;
  if (width === 0 || torn * width * density >= orig.width * source.resolution) return;
  source.autoGenerateMipmaps = true;
  source.mipLevelCount = Math.floor(Math.log2(Math.max(source.pixelWidth, source.pixelHeight))) + 1;
  source.mipmapFilter = 'nearest';
  // The style first: it binds the texture. The copies would be made of whatever was bound last, and this one turn black.
  source.style.update();
  source.updateMipmaps();
}
