import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { RankVo } from '#modules/chat/rank/messages.ts';

/** Colours of the words and of the number, on dark ground. */
const [plain, stressed] = ['0xb9c4c0', '0xffdf8a'];

/** The ranking that a tab of rankings or of rewards is about. */
export const rankingOf = (tab: number): RankIds =>
  tab === ViewConst.CentralPlainsWinRank || tab === ViewConst.CentralPlainsWinAward
    ? RankIds.CentralPlainsWin
    : RankIds.CentralPlainsFeat;

/** The player's place in a ranking, and what it rests on: two lines of markup. Both are empty until the ranking has come. */
export function ownPlaceTexts(type: RankIds, me: RankVo | undefined): readonly [place: string, score: string] {
  if (!me) return ['', ''];
  return [
    me.r > 0 ? App.tr(20782, me.r) : App.tr(20783),
    type === RankIds.CentralPlainsFeat
      ? App.tr(20784, formatCount(Number(me.gf ?? 0)))
      : App.tr(20785, plain, stressed, Number(me.ls ?? 0)),
  ];
}
