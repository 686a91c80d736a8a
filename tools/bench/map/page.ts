/** Runs within the client: the world map as it draws it, and the bare drawing library playing the same frames. */
import '../../../src/main.ts';
import { type Container, Sprite } from 'pixi.js';
import { clock } from '#engine/clock.ts';
import { stage } from '#engine/display/Stage.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { LeagueBuildType } from '#modules/league/league/LeagueEnums.ts';
import { enterWorld, marchOf } from '#modules/world/world/map/samples.ts';
import { worldModel } from '#modules/world/world/neighbours.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { Bare, frames, inFrames } from '../kit/Bare.ts';
import { settled } from '../kit/settled.ts';
import { type Look, lookOf, same, spritesIn } from '../kit/sprites.ts';
import { takeTime } from '../kit/takeTime.ts';

const warmUp = 600;
const followed = 9000;
const firstFort = 101;

type Kind = 'nothing' | 'drag' | 'place' | 'follow' | 'bareDrag' | 'bareFollow';

export interface MapBench {
  readonly sprites: number;
  readonly frames: number;
  /** Jumps to where that kind begins. The jump brings a new area and new names, which is no cost of dragging or following. */
  setUp(kind: Kind): Promise<void>;
  /** Draws `frames` frames of that kind, one in each frame of the browser. */
  run(kind: Kind): Promise<void>;
  /** Goes to the city and back, so many times. */
  enterAgain(times: number): Promise<void>;
}

type Step = (frame: number) => void;

/** Replies and pictures need real time. */
async function arrive(milliseconds: number): Promise<void> {
  await new Promise((done) => setTimeout(done, milliseconds));
  await resources.idle();
}

function draw(): void {
  clock.advance(1000 / 60);
  stage.draw();
}

function repeat(step: Step): void {
  for (let frame = 0; frame < warmUp; frame++) step(frame % frames);
}

/** Notes the frames of a movement, with the sprites that come and go, and gives them as the bare library plays them. */
function bareCopyOf(step: Step, map: Container, signs: Container): Step {
  const indices = new Map<object, number>();
  const [first, last]: Look[][] = [[], []];
  let lastOrder = '';
  const played = Array.from({ length: frames }, (_, frame) => {
    step(frame);
    const changes: [number, Look][] = [];
    const order = spritesIn(map).map((sprite) => {
      const [index, look] = [indices.get(sprite.key) ?? indices.size, lookOf(sprite, map)];
      indices.set(sprite.key, index);
      if (!last[index] || !same(look, last[index])) changes.push([index, look]);
      first[index] ??= look;
      last[index] = look;
      return index;
    });
    const isNew = String(order) !== lastOrder;
    lastOrder = String(order);
    return { changes, order: isNew && order, x: map.x, y: map.y };
  });
  const still = new Bare(
    spritesIn(signs).map((sprite) => lookOf(sprite, signs)),
    new Sprite(),
  );
  still.map.isRenderGroup = false;
  const bare = new Bare(first, still.root);
  return (frame) => {
    const { changes, order, x, y } = played[frame];
    if (order) bare.choose(order);
    bare.apply(changes);
    bare.map.position.set(x, y);
    stage.drawing?.render(bare.root);
  };
}

/** To and fro, 8 units a frame. */
const way = (frame: number) => 200 + 8 * Math.abs(frame - frames / 2);

async function prepare(): Promise<MapBench> {
  // Few pixels: filling them is the graphics card's work, which this machine may have to do itself.
  stage.drawing?.resize(stage.width, stage.height, 0.1);
  await settled();
  enterWorld();
  await arrive(2000);
  const [screen, map, home] = [WorldUtils.getWorldView(), WorldUtils.getWorldLayer(), worldModel().getMyCityDotPos()];
  if (!screen || !map || !home) throw new Error('The world is not open');
  // From now on nothing is drawn but what is measured, as on a machine that draws sixty frames a second.
  stage.frame = () => undefined;
  for (const part of [...Object.values(LayerManager), ...stage.children])
    if (part !== LayerManager.GAME && part !== App.StageUtils.getUIStage()) part.removeFromParent();
  takeTime();

  // From all round the city across it, each at another point of its way.
  const round = (turn: number) => ({
    x: home.x + Math.round(14 * Math.sin(turn)),
    y: home.y + Math.round(14 * Math.cos(turn)),
  });
  for (let at = 0; at < 60; at++) {
    const time = { tcd: 900, cd: 300 + ((at * 97 + 220) % 600) };
    worldModel().movePush(marchOf(followed + at, round(at), round(at + 2.6 + (at % 5) / 4), time));
  }
  draw();
  await arrive(1500);

  const drag: Step = (frame) => {
    stage.touches.move(way(frame), 400 + way(frame));
    draw();
  };
  const begin = {
    drag() {
      map.hideWorldDotUi();
      map.jumpToMyCity();
      stage.touches.begin(way(0), 400 + way(0));
    },
    place() {
      begin.drag();
      screen.showLeaguePlaceView(LeagueBuildType.fort, firstFort);
    },
    follow() {
      map.followWarLineHero(followed);
      // The menu is no part of the map.
      screen.hideWarLineHeroMenu();
    },
  };
  const steps: Record<string, Step> = { nothing: () => undefined, drag, place: drag, follow: draw };
  let sprites = 0;
  for (const [kind, copy] of [
    ['drag', 'bareDrag'],
    ['follow', 'bareFollow'],
  ] as const) {
    begin[kind]();
    // The browser compiles what runs often: nobody plays for a second only.
    repeat(steps[kind]);
    await arrive(500);
    repeat(steps[kind]);
    sprites ||= spritesIn(map.contents.node).length;
    steps[copy] = bareCopyOf(steps[kind], map.contents.node, screen.hudGroup.node);
    repeat(steps[copy]);
    stage.touches.cancel(0);
  }
  begin.place();
  await arrive(500);
  repeat(drag);

  return {
    sprites,
    frames,
    async setUp(kind) {
      stage.touches.cancel(0);
      if (kind === 'drag' || kind === 'place' || kind === 'follow') begin[kind]();
      await arrive(100);
      steps[kind](0);
    },
    run: (kind) => inFrames(steps[kind]),
    async enterAgain(times) {
      for (let time = 0; time < times; time++) {
        for (const scene of [SceneConsts.HOME, SceneConsts.WORLD]) {
          App.SceneManager.runScene(scene);
          await arrive(40);
          for (let frame = 0; frame < 3; frame++) draw();
        }
      }
    },
  };
}

Object.assign(globalThis, { prepareMap: prepare });
