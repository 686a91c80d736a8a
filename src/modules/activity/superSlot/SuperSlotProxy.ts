import { ViewConst } from '#framework/ids/ViewConst.ts';
import { SlotProxy } from '../slots/SlotProxy.ts';
import type { SuperSlotModel } from './SuperSlotModel.ts';

export class SuperSlotProxy extends SlotProxy<SuperSlotModel> {
  protected readonly page = ViewConst.SuperSlotView;

  superSlotReq = (type: number) => this.requestInTurn('SUPERSLOT_REQ', { type }, this.played(type));
}
