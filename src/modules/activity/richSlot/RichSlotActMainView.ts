import { channelFeatures } from '#common/game/channelFeatures.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EarnedSlotView } from '../slots/EarnedSlotView.ts';
import type { SlotPrize } from '../slots/messages.ts';
import { SlotKind } from '../slots/SlotConst.ts';
import { RichSlotConst } from './RichSlotConst.ts';
import type { RichSlotVo } from './RichSlotVo.ts';

export const play = (type: number) =>
  App.ControllerManager.applyFunc(ControllerConst.RichSlot, RichSlotConst.RICHSLOT_REQ, type);

/** The page of the reels whose plays come from topping up. */
export class RichSlotActMainView extends EarnedSlotView<RichSlotVo> {
  protected override _resGroup = 'release_10043';
  protected readonly kind = SlotKind.topUp;
  protected readonly showWon = (times: number, rewards: readonly SlotPrize[]) =>
    App.ViewManager.open(ViewConst.RichSlotGetItemView, times, rewards);
  protected readonly play = play;

  protected get model() {
    return modelOf(ControllerConst.RichSlot);
  }

  protected tipOf({ singleCost, canDrawCount }: RichSlotVo): string {
    return App.tr(1440, channelFeatures.getPrice(singleCost), canDrawCount);
  }
}
