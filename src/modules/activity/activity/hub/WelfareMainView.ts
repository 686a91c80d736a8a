import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ActivityUtil } from '../ActivityUtil.ts';
import { EventHub } from './EventHub.ts';

/** The hub of gifts and offers. */
export class WelfareMainView extends EventHub {
  protected override _resGroup = 'release_act_welfare';
  protected override _commGroups = ['release_activity'];

  protected get type() {
    return ActivityType.WELFARE;
  }

  override open(event?: number): void {
    super.open(event);
    ActivityUtil.openLimitHeroCheck();
  }

  /** The page of the first recharge points at something on days on which the lord has not seen it. */
  protected override beforeSeen(): void {
    const isListed = this.tabs.some(({ actId }) => actId === ActivityIds.FIRST_CHARGE);
    const model = modelOf(ControllerConst.FirstCharge);
    if (model && isListed && !App.ViewManager.isOpen(ViewConst.FirstCharge)) model.preRed = model.getDayLoginRed();
  }

  protected override leave(): void {
    super.leave();
    ActivityUtil.openLimitHeroByNew();
  }
}
