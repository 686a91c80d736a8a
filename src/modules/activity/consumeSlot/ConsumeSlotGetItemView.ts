import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EarnedSlotResultView } from '../slots/EarnedSlotResultView.ts';
import { play } from './ConsumeSlotActMainView.ts';

export class ConsumeSlotGetItemView extends EarnedSlotResultView {
  protected readonly page = ViewConst.ConsumeSlotView;
  protected readonly play = play;

  protected get model() {
    return modelOf(ControllerConst.ConsumeSlot);
  }
}
