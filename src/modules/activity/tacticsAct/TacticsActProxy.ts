import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { TacticsActController } from './TacticsActController.ts';

export class TacticsActProxy extends ActivityBaseProxy<TacticsActController> {
  buy = (id: number) => this.act('TACTICS_REQ', { id });
}
