/** Runs within the client and opens its views as the bench asks, each with the frame that shows it. */
import '../../../src/main.ts';
import { clock } from '#engine/clock.ts';
import { stage } from '#engine/display/Stage.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { allViews, argumentsOf, type Opening, openView } from '../../gallery/views.ts';

let views = allViews();
let opening: Opening | undefined;
let given: readonly unknown[] = [];

function frame(): void {
  clock.frame();
  stage.draw();
}

const bench = {
  /** From now on nothing is drawn but what is measured. */
  async hold(): Promise<void> {
    stage.frame = () => undefined;
    // Few pixels: filling them is the graphics card's work, which this machine may have to do itself.
    stage.drawing?.resize(stage.width, stage.height, 0.1);
    await resources.idle();
    for (let times = 0; times < 5; times++) frame();
  },

  /** Name of the view whose turn it is; nothing after the last one, and then the first one again. */
  next(): string | undefined {
    opening = views.next().value ?? undefined;
    if (opening) given = argumentsOf(opening);
    else views = allViews();
    return opening?.name;
  },

  open(): void {
    openView(opening as Opening, given);
    frame();
  },

  /** Also lets replies arrive, pictures load and the browser do what it has put off. */
  async close(): Promise<void> {
    await new Promise((done) => setTimeout(done, 20));
    await resources.idle();
    App.ViewManager.closeScenceUi();
    for (let times = 0; times < 3; times++) frame();
  },

  frame,
};

Object.assign(globalThis, { bench });
