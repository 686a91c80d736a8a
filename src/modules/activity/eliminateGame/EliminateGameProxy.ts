import { say } from '#common/tips/say.ts';
import { ActivityBaseProxy } from '../activity/ActivityBaseProxy.ts';
import type { EliminateGameModel } from './EliminateGameModel.ts';

export class EliminateGameProxy extends ActivityBaseProxy<EliminateGameModel> {
  /** The prizes of a play appear when the pieces have fallen. */
  play = (pos: string) =>
    this.requestInTurn(
      'ELIMINATE_REQ',
      { pos },
      (update, key) => {
        say(10615);
        this.mergeUnseen(update, key);
      },
      'any pieces',
    );
  claim = (id: number) => this.act('ELIMINATE_TARGET_REQ', { id });
}
