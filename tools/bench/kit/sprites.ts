/** Runs within the client: reads what it draws, so that the bare drawing library can be given the same. */
import { type Container, NineSliceSprite, Sprite, type Texture } from 'pixi.js';
import { isMarked } from '#engine/display/marks.ts';

/** What is drawn of one sprite in a frame. */
export interface Look {
  readonly texture: Texture;
  readonly x: number;
  readonly y: number;
  readonly scaleX: number;
  readonly scaleY: number;
  readonly rotation: number;
  readonly alpha: number;
  readonly blendMode: Container['blendMode'];
}

const isDrawn = (node: Container): node is Sprite | NineSliceSprite =>
  (node instanceof Sprite || node instanceof NineSliceSprite) && node.texture.width > 1;

/** All sprites that can be seen, from below to above. */
export function spritesIn(node: Container): (Sprite | NineSliceSprite)[] {
  if (!node.visible) return [];
  return [...(isDrawn(node) ? [node] : []), ...node.children.flatMap((child) => spritesIn(child as Container))];
}

/** Where a sprite stands within `map`, whatever groups hold it. */
export function lookOf(sprite: Sprite | NineSliceSprite, map: Container): Look {
  let alpha = 1;
  const place = { x: 0, y: 0, scaleX: 1, scaleY: 1, rotation: 0 };
  for (let at: Container = sprite; at !== map && at.parent; at = at.parent) {
    const { position, pivot, scale } = at;
    place.x = (place.x - pivot.x) * scale.x + position.x;
    place.y = (place.y - pivot.y) * scale.y + position.y;
    place.scaleX *= scale.x;
    place.scaleY *= scale.y;
    place.rotation += at.rotation;
    alpha *= at.alpha;
  }
  const { minX, minY, maxX, maxY } = sprite.bounds;
  const { width, height } = sprite.texture;
  return {
    texture: sprite.texture,
    x: place.x + minX * place.scaleX,
    y: place.y + minY * place.scaleY,
    scaleX: (place.scaleX * (maxX - minX)) / width,
    scaleY: (place.scaleY * (maxY - minY)) / height,
    rotation: place.rotation,
    alpha,
    blendMode: isMarked(sprite, 'glow') ? 'add' : sprite.groupBlendMode,
  };
}

export const same = (a: Look, b: Look) => (Object.keys(a) as (keyof Look)[]).every((key) => a[key] === b[key]);
