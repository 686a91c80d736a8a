/** Runs within the client: a stretch of a battle as it plays it, and the bare drawing library with the same sprites. */
import { lordRecord } from '#tests/support/models.ts';
import '../../../src/main.ts';
import { clock } from '#engine/clock.ts';
import { stage } from '#engine/display/Stage.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ProtoType } from '#framework/ids/ProtoType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import { bareFrame, clientFrame, record, runFrames, takeOverFrames } from '../kit/replay.ts';

/** Six seconds of the battle, from the time at which all units fight. */
const frames = 180;
const from = 5000;

let measured: BattleReport = {};

const scene = () => App.ViewManager.getOpenView(ViewConst.Fight);
const fights = () => controllerOf(ControllerConst.Fight);
const breathe = () => new Promise((done) => setTimeout(done));

async function playUntil(isDone: () => boolean): Promise<void> {
  for (let frame = 0; !isDone(); frame++) {
    clock.advance(1000 / 60);
    if (frame % 20 > 0) continue;
    stage.draw();
    await resources.idle();
    await breathe();
  }
}

function keepEffects(kept: boolean): void {
  const { SkeletonUtils: skeletons, MCUtils: clips } = App;
  if (!skeletons || !clips) return;
  clips.isNoDispose = kept;
  if (kept) Object.assign(skeletons, { destroyRes: () => undefined });
  else Reflect.deleteProperty(skeletons, 'destroyRes');
}

const battle = {
  async prepare(report: BattleReport) {
    await takeOverFrames();
    lordRecord().spd = 2;
    measured = report;
    // What the city offers when one enters would lie over the battle.
    App.ViewManager.goHome();
    App.ViewManager.open(ViewConst.Fight);
    // Whatever is purged and loaded anew meanwhile would be missing in what the bare library gets to draw.
    keepEffects(true);
    // Loads all effects, and has the browser compile what runs often.
    for (let round = 0; round < 5; round++) {
      await battle.rewind();
      for (let frame = 0; frame < frames; frame++) clientFrame();
    }
    await battle.rewind();
    const sprites = record(scene() ?? stage, frames);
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

  run: runFrames,

  async playWhole(report: BattleReport, times: number): Promise<void> {
    keepEffects(false);
    fights()?.endBattle();
    for (let left = times; left > 0; left--) {
      fights()?.playReport(report);
      await playUntil(() => !scene());
      for (let frame = 0; frame < 10; frame++) clientFrame();
    }
  },
};

Object.assign(globalThis, { battle });
