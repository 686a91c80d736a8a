/** Runs within the client and opens its views as the bench asks, each with the frame that shows it. */
import '../../../src/main.ts';
import { clock } from '../../../src/engine/clock.ts';
import { stage } from '../../../src/engine/display/Stage.ts';
import { resources } from '../../../src/engine/resource/ResourceManager.ts';
import { App } from '../../../src/framework/App.ts';
import { eachView, type Opening, openView } from '../../gallery/views.ts';

function frame(): void {
  clock.frame();
  stage.draw();
}

const views: Opening[] = [];
const pause = (milliseconds: number) => new Promise((done) => setTimeout(done, milliseconds));

const bench = {
  /** From now on nothing is drawn but what is measured. */
  async hold(): Promise<void> {
    stage.frame = () => undefined;
    await resources.idle();
    for (let times = 0; times < 5; times++) frame();
  },

  open(at: number): void {
    openView(views[at] as Opening);
    frame();
  },

  /** Also lets the browser do what it has put off. */
  async close(): Promise<void> {
    App.ViewManager.closeScenceUi();
    for (let times = 0; times < 3; times++) {
      await pause(0);
      frame();
    }
  },
  views,
  eachView, frame, pause
};

Object.assign(globalThis, { bench });
