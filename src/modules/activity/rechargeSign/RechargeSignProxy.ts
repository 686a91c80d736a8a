/*
 * Sends the claim of a daily top-up reward for the given day.
 */
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { RechargeSignController } from './RechargeSignController.ts';

export class RechargeSignProxy extends ActivityBaseProxy<RechargeSignController> {
  claim = (day: number) => this.act('RECHARGESIGN_REWARD_REQ', { day });
}
