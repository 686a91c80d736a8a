/*
 * Sends the claim for a level of the palace directly, with that level in `target`.
 */
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { PalaceUpgController } from './PalaceUpgController.ts';

export class PalaceUpgProxy extends ActivityBaseProxy<PalaceUpgController> {
  claim = (target: number) => this.act('PALACEUP_GETREWARD_REQ', { target });
}
