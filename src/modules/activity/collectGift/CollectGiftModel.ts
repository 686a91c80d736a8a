import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ActivityConfig } from '../activity/ActivityConfig.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { EventBody } from '../activity/messages.ts';
import { CollectState } from './CollectGiftConst.ts';

export interface CollectGiftBody extends EventBody {
  /** 1: the first and the second step are done. */
  r?: number;
  c?: number;
  /** Types of the rewards that were claimed. */
  took?: (number | string)[];
}

/** A row of `activity_collection`: one step. */
interface CollectGiftConfVo {
  readonly ver: number;
  readonly type: number;
  /** Pictures that tell what to do. */
  readonly picture: string;
  readonly pid: string;
  /** Seconds until it is done. */
  readonly time: number;
}

declare module '../activity/ActivityConfig.ts' {
  interface EventTables {
    [ActivityIds.COLLECTGIFT]: CollectGiftConfVo;
  }
}
declare module '#framework/net/Messages.ts' {
  interface Messages {
    COL_ACT_READ_REQ: Empty;
    COL_ACT_READ_RES: CollectGiftBody;
    COL_ACT_MARK_REQ: Empty;
    COL_ACT_MARK_RES: CollectGiftBody;
    COL_ACT_REWARD_REQ: { type: number };
    COL_ACT_REWARD_RES: CollectGiftBody;
  }
}

class CollectGiftVo extends ActivityVo {
  /** The steps, in their order. */
  confs: readonly CollectGiftConfVo[] = [];
  r = 0;
  c = 0;
  took: readonly (number | string)[] = [];

  override updateData(body: CollectGiftBody): void {
    super.updateData(body);
    const rows = Object.values(ActivityConfig.getActivitySub(ActivityIds.COLLECTGIFT) ?? {});
    this.confs = rows.filter(({ ver }) => Number(ver) === Number(this.parVer));
    this.r = body.r ?? this.r;
    this.c = body.c ?? this.c;
    this.took = body.took ?? this.took;
  }
}

export class CollectGiftModel extends ActivityBaseModel<CollectGiftVo> {
  constructor() {
    super(ActivityIds.COLLECTGIFT, CollectGiftVo, ViewConst.CollectGift);
  }

  hasGettAward = (type: number | undefined): boolean =>
    this.actData?.took.some((taken) => Number(taken) === Number(type)) ?? false;

  /** How it stands with a step. */
  stepAt(state: CollectState) {
    const { confs = [], r, c } = this.actData ?? {};
    const row = confs[state];
    return { row, isDone: (state === CollectState.read ? r : c) === 1, isClaimed: this.hasGettAward(row?.type) };
  }

  protected override getTodo(): number {
    return Object.values(CollectState).filter((state) => {
      const { isDone, isClaimed } = this.stepAt(state);
      return isDone && !isClaimed;
    }).length;
  }
}
