import { stepsTo } from '#common/records/stepsTo.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ActivityBaseModel, type Gains } from '../activity/ActivityBaseModel.ts';
import type { WarOrderBody } from './messages.ts';
import { WarOrderConfig } from './WarOrderConfig.ts';
import { WarOrderAwardState } from './WarOrderConst.ts';
import { WarOrderVo } from './WarOrderVo.ts';

const { CanGet } = WarOrderAwardState;
const { WarOrderMainView, WarOrderAwardView, WarOrderMissionView, WarOrderLvUpView } = ViewConst;
const { WarOrderViewAwardView, WarOrderViewHighView } = ViewConst;

export class WarOrderModel extends ActivityBaseModel<WarOrderVo> {
  constructor() {
    super(
      ActivityIds.WARORDER,
      WarOrderVo,
      ...[WarOrderMainView, WarOrderAwardView, WarOrderMissionView, WarOrderLvUpView],
      ...[WarOrderViewAwardView, WarOrderViewHighView],
    );
  }

  protected override gainsOf({ level = 0, ob }: WarOrderBody): Gains {
    const before = this.actData?.level;
    return { toast: !!before && level > before && [20970, level], things: ob };
  }

  override getOpenLevel(): number {
    return WarOrderConfig.getInitValue('openLevel');
  }

  /** 1 until the lord has looked at what the pass costs. */
  getLockRedNum(): number {
    return Number(!!this.actData?.isClick && !this.actData.isBought);
  }

  /** Levels with something to claim. */
  getAwardRedNum(): number {
    const record = this.actData;
    if (record?.level === undefined) return 0;
    return stepsTo(record.level, 0).filter(
      (level) => record.getBaseAwardState(level) === CanGet || record.getLvAwardState(level) === CanGet,
    ).length;
  }

  /** Who may not open its page could not clear a dot. */
  override getRedNum(): number {
    return (modelOf(ControllerConst.Avatar)?.getLv() ?? 0) < this.getOpenLevel() ? 0 : super.getRedNum();
  }

  protected override getTodo(): number {
    return this.getLockRedNum() + this.getAwardRedNum();
  }
}
