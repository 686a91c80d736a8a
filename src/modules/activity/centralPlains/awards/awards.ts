import type { Pair } from '#common/cells/pairs.ts';
import type { ActivityAward } from '#common/rewards/rows/ActivityAwardItem.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { formatPlaces } from '#common/text/places.ts';
import type { RankAward } from '#common/text/StringUtils.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { CentralPlainsConfig } from '../CentralPlainsConfig.ts';
import { CentralPlainsConst, PlainsAward } from '../CentralPlainsConst.ts';
import type { CentralPlainsModel } from '../CentralPlainsModel.ts';

/** What the battlefield pays, row by row. Places and victories count while there is no battle, goals always. */

const { NO_SHOW } = AwardState;

const awardOf = (
  award: PlainsAward,
  titleLb: string,
  items: readonly Pair[],
  isReached: boolean,
  isTaken: boolean,
): ActivityAward => ({
  titleLb,
  award: items,
  awardState: claimState(isReached && isTaken, isReached, NO_SHOW),
  callback: () =>
    App.ControllerManager.applyFunc(ControllerConst.CentralPlains, CentralPlainsConst.PLAINS_TAKE_AWARD_REQ, award),
});

const ofPlaces = (
  { isFighting }: CentralPlainsModel,
  award: PlainsAward,
  title: number,
  bands: readonly RankAward[],
  [place, isTaken]: readonly [number, number],
): ActivityAward[] =>
  bands.map(({ rank1, rank2 = rank1, items }) => {
    const isReached = !isFighting && rank1 <= place && place <= rank2;
    return awardOf(award, App.tr(title, formatPlaces(rank1, rank2)), items, isReached, !!isTaken);
  });

/** For the victory of the camp, then for the places in merit. */
export function meritAwards(model: CentralPlainsModel): ActivityAward[] {
  const { lw, lm, itcw, mr, itmr, isFighting } = model;
  const hasWon = !isFighting && lw > 0 && lw === lm;
  return [
    awardOf(PlainsAward.camp, App.tr(20825), CentralPlainsConfig.getCampReward(), hasWon, !!itcw),
    ...ofPlaces(model, PlainsAward.merit, 20826, CentralPlainsConfig.getFeatReward(), [mr, itmr]),
  ];
}

export const winAwards = (model: CentralPlainsModel): ActivityAward[] =>
  ofPlaces(model, PlainsAward.wins, 20827, CentralPlainsConfig.getWinReward(), [model.kr, model.ithkr]);

export const goalAwards = ({ tp, rris }: CentralPlainsModel): ActivityAward[] =>
  Object.entries(CentralPlainsConfig.mission).map(([key, goal]) => {
    const [done, { target }] = [tp[goal.type] ?? 0, goal];
    const isReached = done >= target;
    return {
      titleLb: goal.describe,
      way: { reached: done, goal: target },
      award: CentralPlainsConfig.getGoalReward(goal),
      awardState: claimState(isReached && rris.includes(goal.id), isReached, NO_SHOW),
      callback: () =>
        App.ControllerManager.applyFunc(ControllerConst.CentralPlains, CentralPlainsConst.PLAINS_REWARD_REQ, key),
    };
  });
