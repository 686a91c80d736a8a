import { Countdown } from '#common/time/Countdown.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import type { SnowmanBody } from './messages.ts';
import { SnowmanConfig } from './SnowmanConfig.ts';
import { SnowmanVo } from './SnowmanVo.ts';

export const boxLimit = (): number => Math.trunc(Number(SnowmanConfig.getInitValue('boxLimit')));

export class SnowmanModel extends ActivityBaseModel<SnowmanVo> {
  /** Countdowns until the next snowman comes, and until this one leaves. */
  private start: Countdown | undefined;
  private end: Countdown | undefined;
  /** Chests that the lord has won in this event. */
  bn = 0;

  constructor() {
    super(ActivityIds.SNOWMAN, SnowmanVo, ViewConst.SnowmanMainView, ViewConst.SnowmanView, ViewConst.SnowmanRebelView);
  }

  override beginAnew(): void {
    super.beginAnew();
    this.bn = 0;
  }

  override updateActivityByServer(body: SnowmanBody | undefined): void {
    if (body?.t !== undefined) this.start = new Countdown(body.t);
    if (body?.e !== undefined) this.end = new Countdown(body.e);
    this.bn = body?.bn ?? this.bn;
    super.updateActivityByServer(body);
  }

  getStartTime = (): number => this.start?.left ?? 0;
  getEndTime = (): number => this.end?.left ?? 0;

  /** The lord can win no more chests. */
  getBoxLimit = (): boolean => this.bn >= boxLimit();

  /** Only while there are chests to win, and once the world is open to the lord. */
  override getRedNum(): number {
    const isOut = !!this.actData?.dots && AvatarUtil.getIsSysOpen(SystemId.world, false);
    return Number(isOut && !this.getBoxLimit());
  }

  /** Out of a list such as "1,Ember;2,Ice": what belongs to the nature of the snowman that is out. */
  getSnowmanData(list: string): string | undefined {
    const nature = this.actData?.dots?.n;
    return list
      .split(';')
      .map((entry) => entry.split(','))
      .find(([key]) => Number(key) === nature)?.[1];
  }
}
