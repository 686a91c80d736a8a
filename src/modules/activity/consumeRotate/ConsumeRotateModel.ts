import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import { ConsumeRotateVo } from './ConsumeRotateVo.ts';

export class ConsumeRotateModel extends ActivityBaseModel<ConsumeRotateVo> {
  constructor() {
    super(ActivityIds.CONSUME_ROTATE, ConsumeRotateVo, ViewConst.ConsumeRotate);
  }

  getItems(): readonly Reward[] {
    return this.actData?.conf.s.map(({ v }) => v) ?? [];
  }

  /** Place of a prize on the wheel. */
  getRewardIdx({ k }: Reward): number {
    return Math.max(
      0,
      this.getItems().findIndex((item) => item.k === k),
    );
  }

  /** What has to be spent for a turn. */
  getSinleCost(): Reward | undefined {
    const { conf } = this.actData ?? {};
    return conf && { k: conf.type, v: conf.fc };
  }

  protected override getTodo(): number {
    return Number((this.actData?.c ?? 0) > 0);
  }
}
