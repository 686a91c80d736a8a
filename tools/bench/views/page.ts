/** Runs within the client and opens its views as the bench asks, each with the frames that show it. */
import '../../../src/main.ts';
import { type Cancel, clock } from '#engine/clock.ts';
import { stage } from '#engine/display/Stage.ts';
import { whenIdle } from '#engine/idle.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { allViews, argumentsOf, justOpen, type Opening, viewNamed } from '../../gallery/views.ts';

/** Milliseconds in which a server on this machine has answered. */
const replyTime = 50;

let views: Iterator<Opening> = allViews();
let opening: Opening | undefined;
let given: readonly unknown[] = [];
/** Lets the files be fetched that the open view has asked for. */
let held: (() => void)[] | undefined;
let stopFrames: Cancel | undefined;

const pause = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

function frame(elapsed = 16): void {
  clock.advance(elapsed);
  stage.draw();
}

function* viewsNamed(names: readonly string[]): Generator<Opening> {
  for (const name of names) {
    const found = viewNamed(name);
    if (found.length === 0) throw new Error(`No view is called ${name}`);
    yield* found;
  }
}

function* eachOf<Item>(items: Iterable<Item>, step: number): Generator<Item> {
  let at = 0;
  for (const item of items) if (at++ % step === 0) yield item;
}

const bench = {
  /** Lets the login run, without drawing it. */
  begin(): void {
    clock.takeOver(Date.now());
    const frames = setInterval(() => clock.advance(20), 20);
    stopFrames = () => clearInterval(frames);
  },

  async hold(): Promise<void> {
    // Few pixels: filling them is the graphics card's work, which this machine may have to do itself.
    stage.drawing?.resize(stage.width, stage.height, 0.1);
    await pause(1000);
    await resources.idle();
    // What is done while the player looks at his city would count for the first views.
    await new Promise<void>(whenIdle);
    stopFrames?.();
    for (let times = 0; times < 5; times++) frame();
  },

  /**
   * For measuring what views cost themselves. Handing pixels over depends on the graphics card, and files arrive one by one
   * in later frames: from now on they are fetched only with `complete`.
   */
  leaveOutPictures(): void {
    const { fetch } = resources.loader;
    resources.loader.fetch = async (url) => {
      if (held) await new Promise<void>((go) => held?.push(go));
      return fetch(url);
    };
    // Texts still count: a canvas paints them only when its pixels are asked for.
    const paintOnly = (...values: unknown[]) => {
      const image = values.at(-1);
      if (image instanceof OffscreenCanvas) image.getContext('2d')?.getImageData(0, 0, 1, 1);
    };
    Object.assign(stage.drawing?.gl ?? {}, { texImage2D: paintOnly, texSubImage2D: paintOnly });
  },

  /** Begins a round: of these views, or of all. With a `step` of 3 every third of them has its turn. */
  choose(names: readonly string[], step = 1): void {
    views = eachOf(names.length > 0 ? viewsNamed(names) : allViews(), step);
  },

  /** Name of the view whose turn it is; nothing after the last one. */
  async next(): Promise<string | undefined> {
    opening = views.next().value ?? undefined;
    if (opening) given = argumentsOf(opening);
    // What was opened in search of a page is still to be answered and freed, and would count for the view.
    await pause(replyTime);
    await resources.idle();
    for (let times = 0; times < 3; times++) frame(300);
    return opening?.name;
  },

  /** Until it is drawn with its replies. */
  async open(): Promise<void> {
    held = [];
    justOpen(opening as Opening, given);
    frame();
    await pause(replyTime);
    frame();
  },

  /** Milliseconds from the tap to the first frame that answers it, and to the one that lacks nothing any more. */
  async tap(): Promise<readonly [answered: number, whole: number]> {
    const tapped = performance.now();
    const sinceTap = () => performance.now() - tapped;
    justOpen(opening as Opening, given);
    frame();
    const answered = sinceTap();
    let isWaiting: boolean;
    do {
      await pause(16);
      isWaiting = resources.isBusy || sinceTap() < answered + replyTime;
      frame();
    } while (isWaiting);
    return [answered, sinceTap()];
  },

  /** Waits for its pictures and draws them. */
  async complete(): Promise<void> {
    for (const go of held ?? []) go();
    held = undefined;
    await resources.idle();
    frame();
  },

  /** Also lets the browser do what it has put off. */
  async close(): Promise<void> {
    App.ViewManager.closeScenceUi();
    for (let times = 0; times < 3; times++) frame(300);
    await pause(20);
  },

  /** Megabytes of all textures, those of texts as well, and of the decoded images that are kept beside them. */
  pictureMemory(): number {
    const sources = stage.drawing?.texture.managedTextures.filter(Boolean) ?? [];
    const copies = (resource: unknown) => (resource instanceof ImageBitmap ? 2 : 1);
    const sizes = sources.map(
      ({ pixelWidth, pixelHeight, resource }) => pixelWidth * pixelHeight * 4 * copies(resource),
    );
    return sizes.reduce((sum, size) => sum + size, 0) / 2 ** 20;
  },
};

Object.assign(globalThis, { bench });
