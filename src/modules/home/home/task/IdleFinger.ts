import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';

const { home_task_layer, task_enter_btn } = GuideConst;
const interval = 500;

const finger = () => App.NewGuideManager?.guideFinger;

/** Points a new lord to his quest when he has done nothing for a while. */
export class IdleFinger {
  constructor(private readonly target: () => Part) {}

  /** From a certain level on a lord knows his way. */
  private get isOff(): boolean {
    return AvatarUtil.getLevel() >= Number(AvatarConfig.getInitValue('standbyLock'));
  }

  start(): void {
    if (this.isOff) this.stop();
    else if (!App.TimerManager.isExists(this.tick, this)) App.TimerManager.doTimer(interval, 0, this.tick, this);
  }

  stop(): void {
    App.TimerManager.remove(this.tick, this);
  }

  tick(): void {
    const guide = App.NewGuideManager;
    if (!guide || this.isOff) return;
    const isBusy = App.ViewManager.isOtherView() || SequeneceUtils.currShowSeq !== undefined || finger()?.visible;
    const isIdle = DateUtils.getTime(true) - guide.breakTime > guide.standbyTime;
    if (!isBusy && !isIdle) return;
    if (!isBusy) guide.setFingerInUi(this.target(), false, home_task_layer);
    guide.resetBreakTime();
  }

  /** Only a finger that stands for the line of quests. */
  cancel(): void {
    const shown = finger();
    if (shown?.along === home_task_layer || shown?.along === task_enter_btn) App.NewGuideManager?.hideGudieFinger();
  }
}
