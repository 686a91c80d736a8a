import { Rectangle, Texture } from '../pixi.ts';

/** Where the face of a bust is, as shares of its width. */
const left = 0.217;
const top = 0.151;
const side = 0.755;

const faces = new WeakMap<Texture, Texture>();

/** The square with the face of a bust, cut out of the same image: a mask for each portrait would cost far more. */
export function faceOf(bust: Texture): Texture {
  const known = faces.get(bust);
  if (known) return known;
  const { frame, orig, trim } = bust;
  const size = orig.width * side;
  const [x, y] = [orig.width * left - (trim?.x ?? 0), orig.width * top - (trim?.y ?? 0)];
  const [fromX, fromY] = [Math.max(0, x), Math.max(0, y)];
  const [width, height] = [Math.min(frame.width, x + size) - fromX, Math.min(frame.height, y + size) - fromY];
  const face = new Texture({
    source: bust.source,
    frame: new Rectangle(frame.x + fromX, frame.y + fromY, width, height),
    orig: new Rectangle(0, 0, size, size),
    trim: new Rectangle(fromX - x, fromY - y, width, height),
  });
  faces.set(bust, face);
  return face;
}
