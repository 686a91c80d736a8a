import { formatStock } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { WorldTaskType as Task } from '#framework/ids/WorldTaskType.ts';
import { WorldConfig } from '#modules/world/world/WorldConfig.ts';
import { powerToBeatAll } from '../../fight/MatchRules.ts';
import { EmbattleType } from '../EmbattleConst.ts';
import type { EmbattleRecord } from '../EmbattleRecord.ts';
import type { BattleKinds } from './BattleKind.ts';
import { help, powerTip } from './BattleKind.ts';
import { total, wholeGroup } from './enemies.ts';
import { alone, hunt, joinRally, march, ofLord, ofPlace, ofSite, rally, timeTo, timeToRally } from './march.ts';

/** Marches to what the map always has. Events bring those to their own foes. */

const { GarrisonSpeed, TeamSpeed } = EffectTypeIds;

/** Who defends the city: the armies of its holders, or guards, and then the power that beats all who are left, one after the other. */
function defendersTip(_forces: unknown, { viewDotMsg: dot }: EmbattleRecord): string {
  if (dot?.getAllianceId()) return App.tr(3218);
  const soldiers = dot?.getNpcDef() ?? 0;
  const city = WorldConfig.getCity(dot?.getSid() ?? 0);
  const tip = help(36)();
  if (soldiers === 0 || !city) return tip;
  const { units, power } = wholeGroup(city.group);
  const armies = Math.ceil(soldiers / total(Object.values(units).map((unit) => unit?.troops)));
  return App.tr(3217, tip, formatStock(powerToBeatAll(power, armies)));
}

/** Marches on which the player sees no enemy. */
export const singleMarches: BattleKinds = {
  [EmbattleType.REBEL_BOSS]: rally(Task.rebelboss, 3267, { tip: help(44), popup: ViewConst.RebelBossView }),
  [EmbattleType.CAMP]: rally(Task.camp, 3267, { popup: ViewConst.CampView }),
  [EmbattleType.TEAM_CITY]: rally(Task.city, 3272, { target: ofLord, tip: help(33) }),
  [EmbattleType.TEAM_CITY_JOIN]: march(Task.city, 3277, {
    clock: timeToRally(TeamSpeed),
    getCostFoodMoveTime: timeToRally(),
    tip: help(37),
    send: joinRally,
  }),
  [EmbattleType.SYS_CITY]: march(Task.theworld, 3273, { target: ofPlace, tip: defendersTip }),
  [EmbattleType.SYS_CITY_GARRISON]: march(Task.theworld, 3274, {
    target: ofPlace,
    clock: timeTo(GarrisonSpeed),
    tip: help(36),
  }),
  [EmbattleType.LEAGUE_BUILD_GRASSION]: march(Task.leagueBuildGrassion, 3274, {
    target: ofPlace,
    clock: timeTo(GarrisonSpeed),
    tip: help(34),
  }),
  [EmbattleType.LEAGUE_MINE]: march(Task.leagueMineCollect, 3275, { target: ofPlace, tip: help(38) }),
  [EmbattleType.LEAGUE_BUILD_CREATE]: march(Task.leagueBuildCreate, 3276, { target: ofPlace, tip: help(35) }),
  [EmbattleType.LEAGUE_BUILD_ATTACK]: march(Task.leagueBuildAttack, 3266, {
    target: ofPlace,
    tip: help(33),
    asks: alone,
  }),
  [EmbattleType.LEAGUE_BUILD_TEAM_ATTACK]: rally(Task.leagueBuildTeamAttack, 3272, {
    target: ofPlace,
    tip: help(33),
  }),
};

/** Marches on what a scout can see. */
export const versusMarches: BattleKinds = {
  [EmbattleType.REBEL]: hunt(Task.rebel, { tip: powerTip, isGated: true }),
  // Gathering costs no grain.
  [EmbattleType.MINE]: march(Task.mine, 3266, {
    enemy: 'scouted',
    target: ofSite,
    tip: powerTip,
    getCostFoodMoveTime: undefined,
  }),
  [EmbattleType.CITY]: march(Task.city, 3266, { enemy: 'scouted', target: ofLord, tip: help(33), asks: alone }),
  [EmbattleType.GARRISON]: march(Task.garrison, 3269, {
    enemy: 'scouted',
    target: ofLord,
    clock: timeTo(GarrisonSpeed),
    tip: help(34),
  }),
};
