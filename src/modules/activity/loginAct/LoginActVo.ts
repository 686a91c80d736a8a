import { secondsToNewDay } from '#common/time/serverDate.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { LoginActBody } from './messages.ts';

/** The gift of one day. */
export interface LoginDay {
  readonly logDay: number;
  readonly awards: readonly Reward[];
  awdState: AwardState;
}

export class LoginActVo extends ActivityVo {
  /** Days on which the lord has logged in. */
  logDay = 0;
  takes: readonly (number | string)[] = [];
  /** 1: there is nothing left to take. */
  takeAll = 1;
  /** What can be claimed first. */
  confs: LoginDay[] = [];

  override updateData(body: LoginActBody): void {
    super.updateData(body);
    this.logDay = body.d || this.logDay;
    this.takes = body.t ?? this.takes;
    this.takeAll = body.all ?? this.takeAll;
    if (body.reward) this.confs = daysOf(body.reward);
    for (const day of this.confs) {
      if (this.takes.some((taken) => Number(taken) === day.logDay)) day.awdState = AwardState.HAVE_GOT;
      else if (this.logDay >= day.logDay) day.awdState = AwardState.CAN_GET;
    }
    this.confs.sort((a, b) => a.awdState - b.awdState || a.logDay - b.logDay);
  }

  /** The event's sign on the home screen: that of the next gift, with the time until then. The first day has none. */
  getHomeData(): { readonly idx?: number; readonly cd?: number; readonly lab?: string } {
    const next = this.confs
      .toSorted((a, b) => a.logDay - b.logDay)
      .find(({ logDay, awdState }) => logDay > 1 && awdState !== AwardState.HAVE_GOT);
    if (!next) return {};
    const idx = next.logDay - 2;
    if (next.awdState === AwardState.CAN_GET) return { idx, lab: App.tr(1419, App.tr(20261)) };
    return { idx, cd: secondsToNewDay() };
  }
}

const daysOf = (gifts: NonNullable<LoginActBody['reward']>): LoginDay[] =>
  Object.entries(gifts).map(([day, awards]) => ({ logDay: Number(day), awards, awdState: AwardState.CANNOT_GET }));
