import { Pace } from '#common/time/Pace.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { CampConst } from '../camp/CampConst.ts';
import { CampUtil } from '../camp/CampUtil.ts';
import { HospitalConst } from '../hospital/HospitalConst.ts';
import { BuildConst } from './BuildConst.ts';
import type { BuildModel } from './BuildModel.ts';
import { BuildState } from './BuildState.ts';
import { neighbours } from './neighbours.ts';

const barracks = [BuildId.ARCHER, BuildId.INFANTRY, BuildId.SOWAR, BuildId.SCHEMER] as const;

/**
 * Once a second looks what is over by now and asks the server to end it, until it has. What other modules have to count
 * down hangs on it too.
 */
export class CityTimer {
  private readonly pace = new Pace();
  /** The hire of the second builder whose end the views have heard of. */
  private endedRent = 0;

  constructor(private readonly model: () => BuildModel) {}

  start(): void {
    App.TimerManager.doTimer(1000, 0, this.tick, this);
  }

  private tick(): void {
    this.checkRent();
    this.checkWorks();
    this.checkTraining();
    this.checkHealing();
    for (const check of neighbours) check(this.pace);
    this.checkDecorations();
  }

  /** At most once a second, also while the timer catches up after a pause. */
  private ask(module: number, request: number, ...args: unknown[]): void {
    if (this.pace.isDue([module, request, ...args].join())) App.ControllerManager.applyFunc(module, request, ...args);
  }

  /** Told once: every change of the city sets back what the player is choosing in a screen. */
  private checkRent(): void {
    const { rentQueueTime, rentQueueLastLoadTime } = this.model();
    if (rentQueueTime <= 0 || this.model().getRentQueueCD() > 0 || this.endedRent === rentQueueLastLoadTime) return;
    this.endedRent = rentQueueLastLoadTime;
    this.model().notify(BuildConst.RENT_QUEUE_CD_REFRESH);
  }

  private checkWorks(): void {
    for (const building of this.model().buildUpdingList) {
      if (building.state !== BuildState.FREE && building.getUpLeftTime() === 0)
        this.ask(ControllerConst.Build, BuildConst.BUILD_QUEUEFINISH_REQ, building.queueId);
    }
  }

  private checkTraining(): void {
    for (const id of barracks) {
      const camp = CampUtil.getCampVo(id);
      if (camp && !camp.isLock && camp.isProducing && camp.getWordCd() === 0)
        this.ask(ControllerConst.Camp, CampConst.BUILD_TRAININGFINISH_REQ, camp.location);
    }
  }

  private checkHealing(): void {
    const hospital = this.model().getBuildDataById(BuildId.HOSPITAL);
    if (hospital?.isHH() && hospital.getLeftTime() === 0)
      this.ask(ControllerConst.Hospital, HospitalConst.BUILD_HEALFINISH_REQ);
  }

  private checkDecorations(): void {
    const model = this.model();
    if (model.bds.some(({ id }) => model.getDecorateCd(id) === 0))
      this.ask(ControllerConst.Build, BuildConst.BUILD_DEC_DUE_REQ);
  }
}
