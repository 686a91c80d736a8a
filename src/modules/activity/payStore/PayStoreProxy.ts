/*
 * Sends the request for a pack directly, with its number as `id`.
 */
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { PayStoreController } from './PayStoreController.ts';

export class PayStoreProxy extends ActivityBaseProxy<PayStoreController> {
  take = (id: number) => this.act('NEW_SALE_REQ', { id });
}
