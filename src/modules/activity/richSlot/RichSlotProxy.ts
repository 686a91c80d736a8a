import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SlotProxy } from '../slots/SlotProxy.ts';
import type { RichSlotModel } from './RichSlotModel.ts';

export class RichSlotProxy extends SlotProxy<RichSlotModel> {
  protected readonly page = ViewConst.RichSlotView;

  richSlotReq = (type: number) => this.request('RICHSLOT_REQ', { type }, this.played(type));
}
