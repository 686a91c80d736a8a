/** Runs within the client: frames as it draws them, and the same sprites drawn by the bare library. */
import { Container, Sprite, Texture } from 'pixi.js';
import { clock } from '#engine/clock.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { partsOf } from '#tests/support/screen.ts';
import { settled } from './settled.ts';
import { type Look, lookOf, same, spritesIn } from './sprites.ts';
import { takeTime } from './takeTime.ts';

/** One frame for the bare library: what looks different, and the new order if sprites have come, gone or changed places. */
interface Frame {
  readonly changes: readonly (readonly [Sprite, Look])[];
  readonly order: readonly Sprite[] | undefined;
}

const bare = new Container();
const recorded: Frame[] = [];

export function clientFrame(): void {
  clock.advance(1000 / 60);
  stage.draw();
}

export function bareFrame(frame: number): void {
  const { changes, order } = recorded[frame];
  for (const [sprite, { texture, x, y, scaleX, scaleY, rotation, alpha, blendMode }] of changes) {
    sprite.texture = texture;
    sprite.position.set(x, y);
    sprite.scale.set(scaleX, scaleY);
    sprite.rotation = rotation;
    sprite.alpha = alpha;
    sprite.blendMode = blendMode;
  }
  if (order) {
    // The cheapest way that the library allows: nothing is taken out and put in again that has only moved up or down.
    const stays = new Set<Container>(order);
    for (const child of bare.children.filter((child) => !stays.has(child))) bare.removeChild(child);
    for (const sprite of order) if (sprite.parent !== bare) bare.addChild(sprite);
    bare.children.splice(0, order.length, ...order);
    if (bare.renderGroup) bare.renderGroup.structureDidChange = true;
  }
  stage.drawing?.render(bare);
}

/** Plays so many frames of the client and notes what `shown` draws. Gives the most sprites that were drawn at once. */
export function record(shown: Part, frames: number): number {
  const twins = new Map<object, { readonly sprite: Sprite; look?: Look }>();
  /** Textures of texts go when the client paints others. */
  const lasting = (look: Look, isText: boolean): Look => (isText ? { ...look, texture: Texture.WHITE } : look);
  let last: Sprite[] = [];
  let most = 0;
  for (let frame = 0; frame < frames; frame++) {
    clientFrame();
    const changes: [Sprite, Look][] = [];
    const texts = new Set<Container>(partsOf(stage).flatMap((part) => (part instanceof Label ? part.node : [])));
    const order = spritesIn(shown.node).map((drawn) => {
      const twin = twins.get(drawn.key) ?? { sprite: new Sprite() };
      const look = lasting(lookOf(drawn, stage.node), texts.has(drawn.node));
      if (!twin.look || !same(look, twin.look)) changes.push([twin.sprite, look]);
      twins.set(drawn.key, Object.assign(twin, { look }));
      return twin.sprite;
    });
    const isSame = order.length === last.length && order.every((sprite, at) => sprite === last[at]);
    recorded.push({ changes, order: isSame ? undefined : order });
    last = order;
    most = Math.max(most, order.length);
  }
  return most;
}

/** From now on the bench moves the time and draws. */
export async function takeOverFrames(): Promise<void> {
  // Few pixels: filling them is the graphics card's work, which this machine may have to do itself.
  stage.drawing?.resize(stage.width, stage.height, 0.1);
  await settled();
  stage.frame = () => undefined;
  takeTime();
}

export async function runFrames(kind: 'nothing' | 'client' | 'bare'): Promise<void> {
  const step = { nothing: () => undefined, client: clientFrame, bare: bareFrame }[kind];
  for (let frame = 0; frame < recorded.length; frame++) {
    await new Promise(requestAnimationFrame);
    step(frame);
  }
}
