import { setMark } from '../display/marks.ts';
import { type Container, Point, Sprite, Texture } from '../pixi.ts';
import { resources } from '../resource/ResourceManager.ts';
import type { Sequence } from './Film.ts';
import type { Pose, Track } from './Track.ts';

/** What shows one track. */
interface Layer {
  readonly track: Track;
  readonly node: Container;
  /** The cells of its picture; none for a slot. */
  readonly textures: readonly Texture[];
}

/** Sprites for reuse: effects come and go all the time, and each has a dozen of them. */
const idle: Sprite[] = [];
const mostIdle = 1000;

/** One for all: it is written and read at once. */
const pose: Pose = { x: 0, y: 0, scaleX: 1, scaleY: 1, turn: 0, alpha: 1 };

/** Hiding a node by `visible` would have the whole scene put together anew. */
export function conceal(node: Container): void {
  node.alpha = 0;
  node.scale.set(0);
}

/** The nodes in which an animation is seen: one for each track, in their order. */
export class Layers {
  private readonly root: Container;
  private readonly slot: (name: string) => Container;
  private layers: readonly Layer[] = [];
  /** Hidden above the others until an animation of the film has more tracks: coming and going costs more than waiting. */
  private spares: Sprite[] = [];
  private sequence: Sequence | undefined;
  /** What was drawn last is right from the one time up to the other. */
  private drawnAt = 0;
  private restsUntil = 0;

  constructor(root: Container, slot: (name: string) => Container) {
    this.root = root;
    this.slot = slot;
  }

  show(sequence: Sequence | undefined): void {
    if (sequence === this.sequence) return;
    this.sequence = sequence;
    this.restsUntil = 0;
    const sprites = [...this.sprites(), ...this.spares];
    for (const { node } of this.layers) conceal(node);
    this.layers = sequence?.tracks.map((track) => this.layer(track, sprites)) ?? [];
    this.spares = sequence ? sprites : [];
    if (!sequence) for (const sprite of sprites) free(sprite);
    this.layers.forEach(({ node }, at) => {
      if (this.root.children[at] !== node) this.root.addChildAt(node, at);
    });
  }

  /** Goes on with the sprites that are there. */
  private layer(track: Track, sprites: Sprite[]): Layer {
    if (track.slot !== undefined) return { track, node: this.slot(track.slot), textures: [] };
    const picture = resources.picture(track.picture ?? '');
    const textures = picture?.textures ?? [Texture.EMPTY];
    const [texture] = textures as [Texture];
    const [x, y] = picture?.anchor ?? [texture.width / 2, texture.height / 2];
    const node = sprites.shift() ?? idle.pop() ?? new Sprite();
    node.texture = texture;
    node.anchor.set(x / texture.width, y / texture.height);
    node.tint = track.tint;
    setMark(node, 'glow', track.add);
    return { track, node, textures };
  }

  /** Whether it looks different from what was drawn last. Soldiers change a few times in a second, and there are many. */
  hasChanged(time: number): boolean {
    return time < this.drawnAt || time >= this.restsUntil;
  }

  draw(time: number): void {
    this.drawnAt = time;
    this.restsUntil = Number.POSITIVE_INFINITY;
    for (const { track, node, textures } of this.layers) {
      this.restsUntil = Math.min(this.restsUntil, track.restsUntil(time));
      if (!track.read(time, pose)) {
        conceal(node);
        continue;
      }
      node.position.set(pose.x, pose.y);
      node.scale.set(pose.scaleX, pose.scaleY);
      node.rotation = pose.turn;
      node.alpha = pose.alpha;
      if (textures.length > 1) (node as Sprite).texture = textures[track.cellAt(time)] as Texture;
    }
  }

  /** Whether a picture is seen at this point. */
  hit(x: number, y: number): boolean {
    return this.sprites().some((sprite) => {
      sprite.updateLocalTransform();
      const { minX, maxX, minY, maxY } = sprite.visualBounds;
      const point = sprite.localTransform.applyInverse(new Point(x, y));
      return sprite.alpha > 0 && point.x >= minX && point.x <= maxX && point.y >= minY && point.y <= maxY;
    });
  }

  private sprites(): Sprite[] {
    return this.layers.flatMap(({ node }) => (node instanceof Sprite ? node : []));
  }
}

/** Frees the sprites that wait for their next use. */
export function freeIdleSprites(): void {
  for (const sprite of idle.splice(0)) sprite.destroy();
}

function free(sprite: Sprite): void {
  sprite.removeFromParent();
  sprite.texture = Texture.EMPTY;
  if (idle.length < mostIdle) idle.push(sprite);
  else sprite.destroy();
}
