import type { IconCell } from '#common/items/icons/kindIcons.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { App } from '#framework/App.ts';
import { LeagueHReward } from '../../hegemony/LeagueHConst.ts';

/** The rewards for a range of places. */
export interface LeagueHRewardVo {
  readonly type: LeagueHReward;
  readonly rewards: readonly IconCell[];
  /** 0: for everybody who took part. */
  readonly startRank: number;
  readonly endRank: number;
}

/** The rewards of a war's table of settings. The best alliance also gets a title and a buff. */
export const rewardTiers = (
  read: (key: 'winReward' | 'legReward' | 'titleId' | 'buffIcon') => string,
  type: LeagueHReward,
): LeagueHRewardVo[] =>
  StringUtils.initAwards(read(type === LeagueHReward.Win ? 'winReward' : 'legReward')).map(
    ({ rank1, rank2 = rank1, items }) => {
      const isBest = type === LeagueHReward.League && rank1 === 1 && rank2 === 1;
      return {
        type,
        startRank: rank1,
        endRank: rank2,
        rewards: [
          ...items.map(({ k: id, v: c }) => ({ item: { id, c }, showName: true, showNum: true })),
          ...(isBest ? (['titleId', 'buffIcon'] as const) : []).map((key) => ({
            item: { id: Number(read(key)), c: 1 },
            showName: true,
            showNum: false,
          })),
        ],
      };
    },
  );

/** Text id of Monday; the other days follow. */
const monday = 5494;

/** The days of the war, from "3,6", with what follows them. */
export const daysText = (days: string, time: string): string =>
  days
    .split(',')
    .filter(Boolean)
    .map((day) => App.tr(monday + Number(day) - 1))
    .join(App.tr('、')) + time;
