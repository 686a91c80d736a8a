/** Runs within the client: reads what it draws, so that the bare drawing library can be given the same. */
import { type Container, Sprite, type Texture } from 'pixi.js';
import { Collage, type Piece } from '#engine/animation/Collage.ts';
import { Frame } from '#engine/display/Frame.ts';
import { isMarked } from '#engine/display/marks.ts';
import { streaming } from '#engine/display/streaming.ts';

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

/** One picture that is drawn, and the node that draws it. */
export interface Drawn {
  readonly node: Container;
  /** The piece of a collage. */
  readonly piece?: Piece;
  /** The same for one picture in all frames. */
  readonly key: object;
}

const isDrawn = (node: Container): node is Sprite | Frame =>
  (node instanceof Sprite || node instanceof Frame) && node.texture.width > 1;

function drawnBy(node: Container): Drawn[] {
  if (node instanceof Collage) return node.pieces.flatMap((piece) => (piece.track ? { node, piece, key: piece } : []));
  return isDrawn(node) ? [{ node, key: node }] : [];
}

/** All pictures that can be seen, from below to above. */
export function spritesIn(node: Container): Drawn[] {
  if (!node.visible) return [];
  return [...drawnBy(node), ...node.children.flatMap((child) => spritesIn(child as Container))];
}

/** Where a picture stands within `map`, whatever groups hold it. */
export function lookOf({ node, piece }: Drawn, map: Container): Look {
  const sprite = node as Sprite | Frame;
  const { x = 0, y = 0, scaleX = 1, scaleY = 1, turn: rotation = 0 } = piece?.pose ?? {};
  let alpha = piece?.pose.alpha ?? 1;
  const place = { x, y, scaleX, scaleY, rotation };
  for (let at = node; at !== map && at.parent; at = at.parent) {
    const { position, pivot, scale } = at;
    place.x = (place.x - pivot.x) * scale.x + position.x;
    place.y = (place.y - pivot.y) * scale.y + position.y;
    place.scaleX *= scale.x;
    place.scaleY *= scale.y;
    place.rotation += at.rotation;
    alpha *= at.alpha;
  }
  const { texture, bounds } = piece ?? sprite;
  const { minX, minY, maxX, maxY } = bounds;
  if (isMarked(node, 'stream')) {
    // The bare library has to move such a row by itself.
    const ahead = streaming.share * texture.source.width * place.scaleX;
    place.x += ahead * Math.cos(place.rotation);
    place.y += ahead * Math.sin(place.rotation);
  }
  return {
    texture,
    x: place.x + minX * place.scaleX,
    y: place.y + minY * place.scaleY,
    scaleX: (place.scaleX * (maxX - minX)) / texture.width,
    scaleY: (place.scaleY * (maxY - minY)) / texture.height,
    rotation: place.rotation,
    alpha,
    blendMode: piece?.track?.add || isMarked(node, 'glow') ? 'add' : node.groupBlendMode,
  };
}

export const same = (a: Look, b: Look) => (Object.keys(a) as (keyof Look)[]).every((key) => a[key] === b[key]);
