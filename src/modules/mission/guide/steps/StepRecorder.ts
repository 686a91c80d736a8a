import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ofLord } from '#framework/ofLord.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';

/** Milliseconds between two messages. */
const interval = 300;

/** Tells the server of each step that the player reaches: once in a run of the client, and one at a time. */
export class StepRecorder {
  @ofLord private accessor sendedIds = new Set<number>();
  @ofLord private accessor sendIds: number[] = [];

  record(step: number): void {
    if (this.sendedIds.has(step)) return;
    this.sendedIds.add(step);
    if (this.sendIds.push(step) === 1) App.TimerManager.doTimer(interval, 0, this.send, this);
  }

  forget(): void {
    this.sendedIds.clear();
  }

  private send(): void {
    const step = this.sendIds.shift();
    if (this.sendIds.length === 0) App.TimerManager.remove(this.send, this);
    if (step) App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.AVATAR_GUIDERECORD_REQ, step);
  }
}
