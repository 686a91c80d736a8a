import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { DongZhuoModel } from './DongZhuoModel.ts';

export class DongZhuoProxy extends ActivityBaseProxy<DongZhuoModel> {
  /** The map itself tells of him when he comes. */
  summon = (itemID: number, x: number, y: number) => void this.request('DONGZHUO_CALL_REQ', { itemID, x, y });
  claim = (id: number) => void this.act('DONGZHUO_KILL_REWARD_REQ', { id });
}
