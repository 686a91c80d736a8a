/*
 * Sends the two requests of the rebate event through the inherited `act`, each with the packet's
 * number as `tid`.
 */
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { RebateController } from './RebateController.ts';

export class RebateProxy extends ActivityBaseProxy<RebateController> {
  buy = (tid: number) => this.act('REBATEACT_BUYPACKET_REQ', { tid });
  claim = (tid: number) => this.act('REBATEACT_GETREBATE_REQ', { tid });
}
