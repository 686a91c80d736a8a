import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { attempt } from '#framework/kit/attempt.ts';
import { BuildConst } from './BuildConst.ts';
import type { BuildModel } from './BuildModel.ts';
import { BuildState } from './BuildState.ts';
import { cityChecks } from './cityChecks.ts';

/**
 * Once a second looks what is over by now and asks the server to end it, until it has. What other modules have to count
 * down hangs on it too.
 */
export class CityTimer {
  /** The hire of the second builder whose end the views have heard of. */
  private endedRent = 0;

  constructor(private readonly model: () => BuildModel) {}

  start(): void {
    App.TimerManager.doTimer(1000, 0, this.tick, this);
  }

  private tick(): void {
    this.checkRent();
    this.checkWorks();
    for (const check of cityChecks()) attempt('A check of the city', check);
    this.checkDecorations();
  }

  /** Told once: open screens are drawn anew with every change of the city. */
  private checkRent(): void {
    const { rentQueueTime, rentQueueLastLoadTime } = this.model();
    if (rentQueueTime <= 0 || this.model().getRentQueueCD() > 0 || this.endedRent === rentQueueLastLoadTime) return;
    this.endedRent = rentQueueLastLoadTime;
    this.model().notify(BuildConst.RENT_QUEUE_CD_REFRESH);
  }

  private checkWorks(): void {
    for (const building of this.model().buildUpdingList) {
      const { state, queueId = 0 } = building;
      if (state !== BuildState.FREE && building.getUpLeftTime() === 0)
        App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_QUEUEFINISH_REQ, queueId);
    }
  }

  private checkDecorations(): void {
    const model = this.model();
    if (model.bds.some(({ id }) => model.getDecorateCd(id) === 0))
      App.ControllerManager.applyFunc(ControllerConst.Build, BuildConst.BUILD_DEC_DUE_REQ);
  }
}
