import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { prizesPage } from '../hunts/prizesPage.ts';
import { yourPlace } from '../ranks/OwnPlace.ts';
import { rankPage } from '../ranks/rankPage.ts';
import { SnowmanConfig } from './SnowmanConfig.ts';

/** Lords of all servers are ranked. */
export class SnowmanRankView extends rankPage(RankIds.SnowmanRank, (me) => ({
  name: yourPlace(me?.r),
  score: me ? App.tr(20951, formatCount(Number(me.xr ?? 0))) : '',
})) {}

export class SnowmanRewardView extends prizesPage({
  rankType: RankIds.SnowmanRank,
  score: 'xr',
  tiers: () => SnowmanConfig.rankAwards,
  tip: () => App.tr(21079),
  points: 20951,
}) {}
