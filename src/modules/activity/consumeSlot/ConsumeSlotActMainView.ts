import { nameInText } from '#common/items/nameInText.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EarnedSlotView } from '../slots/EarnedSlotView.ts';
import type { SlotPrize } from '../slots/messages.ts';
import { SlotKind } from '../slots/SlotConst.ts';
import { ConsumeSlotConst } from './ConsumeSlotConst.ts';
import type { ConsumeSlotVo } from './ConsumeSlotVo.ts';

export const play = (type: number) =>
  App.ControllerManager.applyFunc(ControllerConst.ConsumeSlot, ConsumeSlotConst.CONSUMESLOT_REQ, type);

/** The page of the reels whose plays come from spending. */
export class ConsumeSlotActMainView extends EarnedSlotView<ConsumeSlotVo> {
  protected override _resGroup = 'release_10044';
  protected readonly kind = SlotKind.spending;
  protected readonly showWon = (times: number, rewards: readonly SlotPrize[]) =>
    App.ViewManager.open(ViewConst.ConsumeSlotGetItemView, times, rewards);
  protected readonly play = play;

  protected get model() {
    return modelOf(ControllerConst.ConsumeSlot);
  }

  protected tipOf({ singleCost, canDrawCount }: ConsumeSlotVo): string {
    return App.tr(1441, singleCost.v, nameInText(singleCost.k), canDrawCount);
  }
}
