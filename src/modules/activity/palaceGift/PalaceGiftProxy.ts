/*
 * Sends the purchase of a palace pack directly, with the number it is given.
 */
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { PalaceGiftController } from './PalaceGiftController.ts';

export class PalaceGiftProxy extends ActivityBaseProxy<PalaceGiftController> {
  buy = (tid: number) => this.act('GIFTPALACE_BUY_REQ', { tid });
}
