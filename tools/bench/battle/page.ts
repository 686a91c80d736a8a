/** Runs within the client: a stretch of a battle as it plays it, and the bare drawing library with the same sprites. */
import { lordRecord } from '#tests/support/models.ts';
import '../../../src/main.ts';
import { Container, Sprite, Texture } from 'pixi.js';
import { clock } from '#engine/clock.ts';
import { Label } from '#engine/display/Label.ts';
import { stage } from '#engine/display/Stage.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import { partsOf } from '#tests/support/screen.ts';
import { type Look, lookOf, same, spritesIn } from '../kit/sprites.ts';

/** Six seconds of the battle, from the time at which all units fight. */
const frames = 180;
const from = 5000;

/** One frame for the bare library: what looks different, and the new order if sprites have come, gone or changed places. */
interface Frame {
  readonly changes: readonly (readonly [Sprite, Look])[];
  readonly order: readonly Sprite[] | undefined;
}

const bare = new Container();
const recorded: Frame[] = [];
let measured: BattleReport = {};

const scene = () => App.ViewManager.getOpenView(ViewConst.Fight);
const fights = () => controllerOf(ControllerConst.Fight);
const breathe = () => new Promise((done) => setTimeout(done));

function clientFrame(): void {
  clock.advance(1000 / 60);
  stage.draw();
}

function bareFrame(frame: number): void {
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

/** Gives the most sprites that were drawn at once. */
function record(): number {
  const twins = new Map<Container, { readonly sprite: Sprite; look?: Look }>();
  /** Textures of texts go when the client paints others. */
  const lasting = (look: Look, isText: boolean): Look => (isText ? { ...look, texture: Texture.WHITE } : look);
  let last: Sprite[] = [];
  let most = 0;
  for (let frame = 0; frame < frames; frame++) {
    clientFrame();
    const changes: [Sprite, Look][] = [];
    const texts = new Set<Container>(partsOf(stage).flatMap((part) => (part instanceof Label ? part.node : [])));
    const order = spritesIn(scene()?.node ?? stage.node).map((drawn) => {
      const twin = twins.get(drawn) ?? { sprite: new Sprite() };
      const look = lasting(lookOf(drawn, stage.node), texts.has(drawn));
      if (!twin.look || !same(look, twin.look)) changes.push([twin.sprite, look]);
      twins.set(drawn, Object.assign(twin, { look }));
      return twin.sprite;
    });
    const isSame = order.length === last.length && order.every((sprite, at) => sprite === last[at]);
    recorded.push({ changes, order: isSame ? undefined : order });
    last = order;
    most = Math.max(most, order.length);
  }
  return most;
}

async function playUntil(isDone: () => boolean): Promise<void> {
  for (let frame = 0; !isDone(); frame++) {
    clock.advance(1000 / 60);
    if (frame % 20 > 0) continue;
    stage.draw();
    await resources.idle();
    await breathe();
  }
}

const battle = {
  async prepare(report: BattleReport) {
    await resources.idle();
    // Few pixels: filling them is the graphics card's work, which this machine may have to do itself.
    stage.drawing?.resize(stage.width, stage.height, 0.1);
    stage.frame = () => undefined;
    clock.takeOver(Date.now());
    lordRecord().spd = 2;
    measured = report;
    App.ViewManager.open(ViewConst.Fight);
    // Loads all effects, and has the browser compile what runs often.
    for (let round = 0; round < 5; round++) {
      await battle.rewind();
      for (let frame = 0; frame < frames; frame++) clientFrame();
    }
    await battle.rewind();
    const sprites = record();
    for (let frame = 0; frame < 5 * frames; frame++) bareFrame(frame % frames);
    return { sprites, frames };
  },

  /** The test mode plays the report anew, and keeps what it has loaded. */
  async rewind(): Promise<void> {
    const model = fights()?.model;
    if (model) model.testReport = measured;
    model?.notify(ProtoType.GET_RPT_RES);
    await playUntil(() => (scene()?.playback?.overTime ?? from) >= from);
  },

  async run(kind: 'nothing' | 'client' | 'bare'): Promise<void> {
    const step = { nothing: () => undefined, client: clientFrame, bare: bareFrame }[kind];
    for (let frame = 0; frame < frames; frame++) {
      await new Promise(requestAnimationFrame);
      step(frame);
    }
  },

  async playWhole(report: BattleReport, times: number): Promise<void> {
    fights()?.endBattle();
    for (let left = times; left > 0; left--) {
      fights()?.playReport(report);
      await playUntil(() => !scene());
      for (let frame = 0; frame < 10; frame++) clientFrame();
    }
  },
};

Object.assign(globalThis, { battle });
