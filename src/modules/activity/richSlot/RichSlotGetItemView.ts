import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EarnedSlotResultView } from '../slots/EarnedSlotResultView.ts';
import { play } from './RichSlotActMainView.ts';

export class RichSlotGetItemView extends EarnedSlotResultView {
  protected readonly page = ViewConst.RichSlotView;
  protected readonly play = play;

  protected get model() {
    return modelOf(ControllerConst.RichSlot);
  }
}
