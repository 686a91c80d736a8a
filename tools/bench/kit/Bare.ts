import { Container, Sprite, Texture } from 'pixi.js';
import type { Look } from './sprites.ts';

/** Frames of one measurement. */
export const frames = 60;

/** The sprites as a program without the client's engine would hold them: in one container that moves as a whole. */
export class Bare {
  readonly root = new Container();
  readonly map = new Container({ isRenderGroup: true });
  private readonly sprites: Sprite[];

  /** `cover` lies over the map and does not move with it. */
  constructor(looks: readonly Look[], cover: Container) {
    this.root.addChild(this.map, cover);
    this.sprites = looks.map((look) => {
      const sprite = this.map.addChild(new Sprite());
      sprite.blendMode = look.blendMode;
      this.show(sprite, look.texture);
      return sprite;
    });
    this.apply(looks.entries());
  }

  /** The texture of a text goes when the client paints another one. */
  private show(sprite: Sprite, texture: Texture): void {
    if (sprite.texture === texture) return;
    sprite.texture = texture.destroyed ? Texture.WHITE : texture;
    texture.once('destroy', () => {
      if (sprite.texture !== texture) return;
      sprite.texture = Texture.WHITE;
      if (sprite.parentRenderGroup) sprite.parentRenderGroup.structureDidChange = true;
    });
  }

  /** Only these are drawn from now on, in this order. */
  choose(indices: readonly number[]): void {
    this.map.removeChildren();
    for (const index of indices) this.map.addChild(this.sprites[index] as Sprite);
  }

  apply(changes: Iterable<readonly [number, Look]>): void {
    for (const [index, { texture, x, y, scaleX, scaleY, rotation, alpha }] of changes) {
      const sprite = this.sprites[index] as Sprite;
      this.show(sprite, texture);
      sprite.position.set(x, y);
      sprite.scale.set(scaleX, scaleY);
      sprite.rotation = rotation;
      sprite.alpha = alpha;
    }
  }
}

const nextFrame = () => new Promise(requestAnimationFrame);

export async function inFrames(step: (frame: number) => void): Promise<void> {
  for (let frame = 0; frame < frames; frame++) {
    await nextFrame();
    step(frame);
  }
}
