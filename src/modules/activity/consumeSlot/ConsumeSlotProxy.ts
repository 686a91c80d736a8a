import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SlotProxy } from '../slots/SlotProxy.ts';
import type { ConsumeSlotModel } from './ConsumeSlotModel.ts';

export class ConsumeSlotProxy extends SlotProxy<ConsumeSlotModel> {
  protected readonly page = ViewConst.ConsumeSlotView;

  consumeSlotReq = (type: number) => this.request('CONSUMESLOT_REQ', { type }, this.played(type));
}
