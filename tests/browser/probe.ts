/** Runs within the client of the browser tests: where parts are in the window, and what is really drawn. */

import { clock } from '#engine/clock.ts';
import { curtain } from '#engine/display/Curtain.ts';
import { Fill } from '#engine/display/Fill.ts';
import { Group } from '#engine/display/Group.ts';
import { fadeTime, Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { Strip } from '#engine/display/Strip.ts';
import { streaming } from '#engine/display/streaming.ts';
import { restsAt } from '#engine/input/rest.ts';
import { toStage } from '#engine/input/touch.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { TextStrip } from '#engine/text/TextStrip.ts';
import { App } from '#framework/App.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { WorldDotMenuBtn } from '#modules/world/menus/parts/WorldDotMenuBtn.ts';
import { WorldActionType } from '#modules/world/world/WorldEnums.ts';
import { isFree, partNamed, partsOf } from '../support/screen.ts';
import { whatIsShown } from '../support/whatIsShown.ts';
import { world } from './worldProbe.ts';

/** Milliseconds. Battles count no more of a longer frame. */
const frameTime = 30;

/** Colour of the canvas at a point of the stage. */
function colourAt(x: number, y: number): string {
  stage.draw();
  const { element, density } = stage;
  const context = new OffscreenCanvas(1, 1).getContext('2d');
  // At once: the canvas is empty as soon as the browser has shown it.
  if (element) context?.drawImage(element, -x * density, -y * density);
  return `${context?.getImageData(0, 0, 1, 1).data}`;
}

async function loseContext(): Promise<void> {
  const told = (event: string) => new Promise((done) => stage.element?.addEventListener(event, () => setTimeout(done)));
  const extension = stage.drawing?.gl.getExtension('WEBGL_lose_context');
  extension?.loseContext();
  await told('webglcontextlost');
  extension?.restoreContext();
  await told('webglcontextrestored');
}

/** The middle of a part in the window's pixels; nothing while it can't be seen, or takes no finger yet. */
function placeOf(part: Part | undefined): [x: number, y: number] | undefined {
  if (!part?.onStage || curtain.waits) return undefined;
  const { x, y } = toStage(part, part.width / 2, part.height / 2);
  if (restsAt(stage.touches, x, y)) return undefined;
  const { offsetLeft = 0, offsetTop = 0, clientWidth = innerWidth } = stage.element ?? {};
  const scale = clientWidth / stage.width;
  return [offsetLeft + x * scale, offsetTop + y * scale];
}

/** The same, only while a finger there would reach the part. */
function targetOf(part: Part | undefined): [x: number, y: number] | undefined {
  const place = placeOf(part);
  if (!part || !place) return undefined;
  const { x, y } = toStage(part, part.width / 2, part.height / 2);
  return isFree(part, x, y) ? place : undefined;
}

/** Milliseconds for which a part must have rested before a player would aim at it. */
const settled = 150;

let aim = { x: 0, y: 0, since: 0 };

/** Milliseconds by which the game's time is ahead of the machine's. */
let ahead = 0;
for (const source of [performance, Date]) {
  const now = source.now.bind(source);
  source.now = () => now() + ahead;
}

const probe = {
  world,
  find: (name: string) => placeOf(partNamed(stage, name)),
  /** Of a list's rows, the last one may lie below its edge. */
  target(name: string) {
    const places = partsOf(stage).flatMap((part) => (part.name === name && [targetOf(part)]) || []);
    return places.findLast(Boolean);
  },
  /** A place that has been the same for a moment: windows grow, and lists slide in. */
  resting(place: [x: number, y: number] | undefined) {
    const [x, y] = place ?? [Number.NaN, Number.NaN];
    const now = performance.now();
    if (!(Math.hypot(x - aim.x, y - aim.y) < 1)) aim = { x, y, since: now };
    return now - aim.since >= settled ? place : undefined;
  },
  /** The button of an action in the ring that is open. */
  action(name: keyof typeof WorldActionType) {
    const buttons = partsOf(stage).filter((part) => part instanceof WorldDotMenuBtn);
    return targetOf(buttons.find((button) => button.getType() === WorldActionType[name]));
  },
  words: (text: string) => targetOf(partsOf(stage).findLast((part) => part instanceof Label && part.text === text)),
  /** What leads to the list of the lord's own armies. */
  armies: () => targetOf(partsOf(stage).find(({ name }) => name === 'ownArmies')),
  whatIsShown: () => placeOf(whatIsShown()?.part),

  /** Lets the game live through so many milliseconds, frame by frame, of which only the last one is drawn. */
  pass(milliseconds: number): void {
    for (let passed = 0; passed < milliseconds; passed += frameTime) {
      ahead += frameTime;
      clock.frame();
    }
  },

  /** For tests in which a new lord goes his own way. */
  skipTutorial(): void {
    GuideConst.isOpen = false;
    App.NewGuideManager?.resetGuide();
    App.NewGuideManager?.newGuideDialog?.close();
  },

  /** How many frames are drawn within so many milliseconds. */
  async framesDrawn(milliseconds: number): Promise<number> {
    const renderer = stage.drawing;
    if (!renderer) throw new Error('Nothing is drawn at all');
    let frames = 0;
    const count = { postrender: () => frames++ };
    renderer.runners.postrender.add(count);
    await new Promise((done) => setTimeout(done, milliseconds));
    renderer.runners.postrender.remove(count);
    return frames;
  },

  /**
   * What a picture looks like when it is there, after its file was given up while it is on the stage, when it returns there
   * without its file, when that has come again, after a lost drawing context, and in grey.
   */
  async unloaded(name: string): Promise<string[]> {
    const board = stage.add(new Group());
    board.add(Object.assign(new Fill('#000000'), { width: 100, height: 100 }));
    board.add(Object.assign(new Image(name), { width: 100, height: 100 }));
    const look = async () => {
      await resources.idle();
      await new Promise((done) => setTimeout(done, fadeTime));
      stage.frame();
      return colourAt(50, 50);
    };
    const first = await look();
    resources.unload(name);
    const kept = colourAt(50, 50);
    board.removeFromParent();
    resources.unload(name);
    stage.add(board);
    const without = colourAt(50, 50);
    const again = await look();
    await loseContext();
    stage.draw();
    const restored = await look();
    board.grey = true;
    const grey = await look();
    board.destroy();
    return [first, kept, without, again, restored, grey];
  },

  /**
   * Whether a white area shows at points of a board, which several clips cut off: one to the right, one above, one the corner
   * and the last one, which lies deeper than the shader can clip, the left side. Then the same when the board has moved.
   * The clip of that number has a layer of its own, as what scrolls has.
   */
  clipped(points: readonly (readonly [x: number, y: number])[], layer?: number): boolean[] {
    const board = stage.add(Object.assign(new Group(), { width: 300, height: 300 }));
    board.add(Object.assign(new Fill('#000000'), { width: 300, height: 300 }));
    let inner: Group = board;
    for (const [at, [left, top, clipCorner]] of [
      [-100, 0, 0],
      [0, 100, 0],
      [0, -100, 80],
      [150, 0, 0],
    ].entries()) {
      const ownLayer = at === layer;
      const look = { left, top, clipCorner, width: 300, height: 300, clip: true, ownLayer };
      inner = inner.add(Object.assign(new Group(), look));
    }
    inner.add(Object.assign(new Fill('#ffffff'), { left: -300, top: -300, width: 900, height: 900 }));
    const look = () => points.map(([x, y]) => colourAt(board.x + x, board.y + y) === '255,255,255,255');
    const seen = look();
    Object.assign(board, { x: 200, y: 300 });
    seen.push(...look());
    board.destroy();
    return seen;
  },

  /** The colour that a light makes of the ground below it. */
  lit(ground: string, light: string): string {
    const board = stage.add(new Group());
    board.add(Object.assign(new Fill(ground), { width: 100, height: 100 }));
    board.add(Object.assign(new Fill(light), { width: 100, height: 100, glowing: true }));
    const colour = colourAt(50, 50);
    board.destroy();
    return colour;
  },

  /** Colours along a streaming row of pictures, each time when it has moved on by that share of one. */
  async streamed(name: string, ...shares: number[]): Promise<string[]> {
    const { width = 0, height = 0 } = (await resources.loadPicture(name))?.texture ?? {};
    const board = stage.add(new Group());
    board.add(Object.assign(new Fill('#000000'), { width: 3 * width, height }));
    board.add(Object.assign(new Strip(name), { width: 3 * width, streams: true }));
    const points = Array.from({ length: 8 }, (_, at) => width * (1 + at / 8));
    const seen = shares.map((share) => {
      Object.assign(streaming, { share, isAhead: true });
      return points.map((x) => colourAt(x, height / 2)).join(' ');
    });
    board.destroy();
    return seen;
  },

  /**
   * Changes texts one after the other to what others show already, and frees what was painted for them: the drawing library
   * must let go of it, although it draws with the same pictures as before.
   */
  emptied(): void {
    for (const texts of [
      ['', '', ''],
      ['two', 'two', 'two'],
    ]) {
      const board = stage.add(new Group());
      const labels = ['one', 'two', 'three'].map((text) => {
        const label = board.add(new Label(text));
        stage.draw();
        return label;
      });
      for (const [at, label] of labels.entries()) {
        label.text = texts[at] as string;
        stage.draw();
        TextStrip.freeIdle();
        stage.draw();
      }
      board.destroy();
    }
  },
};

Object.assign(globalThis, { probe });
