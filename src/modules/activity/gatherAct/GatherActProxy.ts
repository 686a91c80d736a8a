import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { GatherActModel } from './GatherActModel.ts';

export class GatherActProxy extends ActivityBaseProxy<GatherActModel> {
  claim = (type: number, num: number) => this.act('GATHER_STAGE_REQ', { type, num });
  claimPlace = (type: number) => this.act('GATHER_RANK_REQ', { type });
  loadRanks = (type: number, count: number) =>
    this.requestAlways('GATHER_LOAD_RANK_REQ', { type, count }, (update, key) => this.merge(update, key));
}
