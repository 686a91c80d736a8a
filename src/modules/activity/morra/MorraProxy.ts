import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { MorraType } from './MorraConst.ts';
import type { MorraModel } from './MorraModel.ts';

export class MorraProxy extends ActivityBaseProxy<MorraModel> {
  openBox = () => this.act('MORRA_DAILY_REQ', {});
  claim = (p: number) => this.act('MORRA_POINT_REQ', { p });
  /** The prizes of a game appear when the hands have been seen. */
  play = (g: MorraType) =>
    this.request('MORRA_GAME_REQ', { g }, (update, key) => {
      this.model.won = update.ob;
      this.mergeUnseen(update, key);
    });
}
