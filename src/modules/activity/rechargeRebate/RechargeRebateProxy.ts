/*
 * Sends the claim of a top-up gift, with the gift's number as `targe`.
 */
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { RechargeRebateController } from './RechargeRebateController.ts';

export class RechargeRebateProxy extends ActivityBaseProxy<RechargeRebateController> {
  claim = (targe: number) => this.act('RECHARGERETURNACT_GETAWARD_REQ', { targe });
}
