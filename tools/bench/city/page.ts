/** Runs within the client: the city as it draws it, and the bare drawing library with the same sprites, moved alike. */
import { loadedModel } from '#tests/support/models.ts';
import '../../../src/main.ts';
import { Sprite } from 'pixi.js';
import { clock } from '#engine/clock.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { Bare, frames, inFrames } from '../kit/Bare.ts';
import { settled } from '../kit/settled.ts';
import { type Look, lookOf, same, spritesIn } from '../kit/sprites.ts';
import { takeTime } from '../kit/takeTime.ts';

const warmUp = 1500;

export interface CityBench {
  readonly sprites: number;
  readonly frames: number;
  /** Draws `frames` frames of that kind, one in each frame of the browser. */
  run(kind: 'nothing' | 'drag' | 'zoom' | 'bareDrag' | 'bareZoom'): Promise<void>;
}

/** To and fro over half of the map. */
const way = (frame: number) => 200 + Math.abs(((frame * 8) % 800) - 400);
/** Frames that a zoom takes. */
const zoomFrames = 12;
const scaleAt = (frame: number) => 1 + (frame % zoomFrames) / zoomFrames / 2;

async function prepare(): Promise<CityBench> {
  const renderer = stage.drawing;
  const map = App.ViewManager.getOpenView(ViewConst.HomeBase);
  const city = loadedModel(ControllerConst.Build);
  const palace = city?.getBuildByCell(1);
  if (!renderer || !map || !palace) throw new Error('The city is not open');
  // Few pixels: filling them is the graphics card's work, which this machine may have to do itself.
  renderer.resize(stage.width, stage.height, 0.1);
  await settled();
  // From now on nothing is drawn but what is measured.
  stage.frame = () => undefined;
  for (const part of [...Object.values(LayerManager), ...stage.children])
    if (part !== LayerManager.GAME && part !== App.StageUtils.getUIStage()) part.removeFromParent();
  App.ViewManager.close(ViewConst.HomeUi);
  // As on a machine that draws sixty frames a second, however fast this one is.
  takeTime(Date.UTC(2026, 0, 5, 12));
  const draw = () => {
    clock.advance(1000 / 60);
    stage.draw();
  };

  const drag = (frame: number) => {
    stage.touches.move(way(frame), 300 + way(frame) / 2);
    draw();
  };
  const zoom = (frame: number) => {
    if (frame % zoomFrames === 0) map.scaleBuild(true, frame % (2 * zoomFrames) ? 1 : 1.5, palace);
    draw();
  };

  // The browser compiles what runs often: nobody plays for a second only.
  const repeat = (step: (frame: number) => void) => {
    for (let frame = 0; frame < warmUp; frame++) step(frame % frames);
  };
  repeat(zoom);
  map.scaleBuild(true, 1, palace, false);
  stage.touches.begin(way(0), 500);
  repeat(drag);

  const { node } = map.homeGroup;
  const sprites = spritesIn(node);
  const looks = () => sprites.map((sprite) => lookOf(sprite, node));
  let last = looks();
  const sunlight = spritesIn(map.sunlight.node)[0]?.node as Sprite | undefined;
  const cover = Object.assign(new Sprite(sunlight?.texture), { width: stage.width, height: stage.height });
  const bare = new Bare(last, cover);
  const changes: (readonly [number, Look])[][] = [];
  await inFrames((frame) => {
    drag(frame);
    const now = looks();
    changes.push([...now.entries()].filter(([index, look]) => !same(look, last[index] as Look)));
    last = now;
  });

  const bareFrame = (frame: number) => {
    bare.apply(changes[frame] ?? []);
    renderer.render(bare.root);
  };
  const bareDrag = (frame: number) => {
    bare.map.position.set(way(frame) - 600, way(frame) / 2 - 400);
    bareFrame(frame);
  };
  const bareZoom = (frame: number) => {
    bare.map.scale.set(scaleAt(frame));
    bareFrame(frame);
  };

  stage.touches.end(way(0), 500);
  for (const step of [bareDrag, bareZoom]) repeat(step);
  const steps = { nothing: () => undefined, drag, zoom, bareDrag, bareZoom };
  return {
    sprites: sprites.length,
    frames,
    async run(kind) {
      // What the last one has left: a zoom that runs, a finger, a scale.
      map.scaleBuild(true, 1, palace, false);
      bare.map.scale.set(1);
      if (kind === 'drag') stage.touches.begin(way(0), 500);
      await inFrames(steps[kind]);
      if (kind === 'drag') stage.touches.end(way(0), 500);
    },
  };
}

Object.assign(globalThis, { prepareCity: prepare });
