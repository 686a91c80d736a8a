import { LoginUtil } from '#boot/LoginUtil.ts';
import { formatCount } from '#common/text/numbers.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { modelOf } from '#framework/modelOf.ts';
import { prizesPage } from '../hunts/prizesPage.ts';
import { rankPage } from '../ranks/rankPage.ts';
import { SnowmanConfig } from './SnowmanConfig.ts';

const ownName = () => modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.n ?? '';

/** Lords of all servers are ranked. */
export class SnowmanRankView extends rankPage(RankIds.SnowmanRank, (me) => ({
  place: me?.r ?? 0,
  name: me?.r
    ? App.tr(7733, escapeMarkup(`${me.srv ?? LoginUtil.accountData?.lastServer?.ne ?? ''}.${ownName()}`))
    : App.tr(1744, App.tr(10803)),
  score: me ? App.tr(20951, formatCount(Number(me.xr))) : '',
})) {}

export class SnowmanRewardView extends prizesPage({
  rankType: RankIds.SnowmanRank,
  score: 'xr',
  tiers: () => SnowmanConfig.rankAwards,
  tip: () => App.tr(21079),
  words: [1744, 20951],
}) {}
