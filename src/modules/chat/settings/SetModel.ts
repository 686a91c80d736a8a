import { clock } from '#engine/clock.ts';
import type { BaseController } from '#framework/BaseController.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SetOpt } from '#framework/ids/SetOpt.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Settings } from './messages.ts';

/** The player's options. Until they are loaded, all that the list holds are off. */
export class SetModel extends BaseModel {
  /** The options and kinds of messages that are on. */
  setting: number[] | undefined;
  /** The quiet hours. */
  times: Settings['t'];

  constructor(controller?: BaseController) {
    super(controller);
    this.addListenerView(ViewConst.SetGameView, ViewConst.SetGameTimeView);
  }

  merge({ s = this.setting, t = this.times }: Settings): void {
    this.setting = s;
    this.times = t;
  }

  flip(option: number): void {
    const { setting = [] } = this;
    this.setting = setting.includes(option) ? setting.filter((other) => other !== option) : [...setting, option];
  }

  /** Whether he is asked before he spends stands in the lord's record. */
  getOptState(option: number): boolean {
    const lord = modelOf(ControllerConst.Avatar)?.avatarInfo;
    if (option === SetOpt.GOLD_COST) return lord?.gt !== 1;
    return option === SetOpt.GOLD_COIN_COST ? lord?.gct !== 1 : !!this.setting?.includes(option);
  }

  /** Whether a message of that kind is on and, while the hours are switched on, the present hour is one of them. */
  isNeedPush(kind: number): boolean {
    if (!this.getOptState(kind)) return false;
    if (!this.getOptState(SetOpt.MESSAGE_FREE) || !this.times) return true;
    const { k: start, v: end } = this.times;
    const hour = new Date(clock.date()).getHours();
    return (hour - start + 24) % 24 < (end - start + 24) % 24;
  }
}
