import { say } from '#common/tips/say.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { GetTreasureActModel } from './GetTreasureActModel.ts';

export class GetTreasureActProxy extends ActivityBaseProxy<GetTreasureActModel> {
  challenge = (cost: number) =>
    this.requestEachTime('CHESTACT_MERRO_REQ', { cost }, (update, key) => {
      say(update.win === 1 ? 20178 : 20179);
      this.merge(update, key);
    });
  claim = (itergral: number) => this.act('CHESTACT_GETAWARD_REQ', { itergral }, 7307);
}
