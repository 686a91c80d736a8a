import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { RankVo } from './messages.ts';
import { RankConst } from './RankConst.ts';
import { rankShareOf } from './rankTexts.ts';

/**
 * The ranking that a screen shows. Only one is held at a time: the screen asks for its pages with `askForRanks`, and gives
 * the ranking up with `forgetRanks` when it closes.
 */
export const ranking = () => modelOf(ControllerConst.Rank);

/** Fetches the next page of a type of `RankIds`, if there is one. */
export const askForRanks = (type: number, size?: number, isRepeated?: boolean) =>
  App.ControllerManager.applyFunc(ControllerConst.Rank, RankConst.RANK_LOOK_REQ, type, size, isRepeated);

/** The same for the page of an event that shows a ranking of the game: once the event is over, as that has ended. */
export const askForRanksOf = (event: number | undefined, type: number) =>
  App.ControllerManager.applyFunc(ControllerConst.Rank, RankConst.RANK_LOOK_REQ, type, undefined, false, event);

export const forgetRanks = () => App.ControllerManager.applyFunc(ControllerConst.Rank, RankConst.clearRankInfo);

/** Asks the player whom he wants to tell of his place. `button`: the one that he has tapped. */
export function sharePlace(button: Part, type: number, me: RankVo): void {
  const words = rankShareOf(type, me);
  if (words)
    App.ControllerManager.applyFunc(ControllerConst.Common, CommonConst.SHOW_SHARE, {
      view: button,
      shareType: ShareType.RANK,
      ...words,
    });
}
