import type { Container, Texture, TextureSource } from '../pixi.ts';

interface Drawn {
  readonly texture?: Texture;
  /** The pieces of a collage. */
  readonly pieces?: readonly { readonly texture: Texture }[];
}

/** The images of which a node or anything in it has a picture, also where that is hidden at present. */
export function sourcesIn(node: Container & Drawn, found = new Set<TextureSource>()): Set<TextureSource> {
  if (node.texture) found.add(node.texture.source);
  for (const { texture } of node.pieces ?? []) found.add(texture.source);
  for (const child of node.children) sourcesIn(child, found);
  return found;
}
