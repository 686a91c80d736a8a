import { listToObject, toPairList } from '#common/cells/pairs.ts';
import { fingerTapped } from '#common/guide.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { CentralPlainsConst } from '#modules/activity/centralPlains/CentralPlainsConst.ts';
import { CityWallConst } from '#modules/city/wall/CityWallConst.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { TeamwarConst } from '#modules/modes/teamwar/TeamwarConst.ts';
import { ArenaConst } from '#modules/pvp/arena/ArenaConst.ts';
import { positionsOf } from '../data/lineUps.ts';
import { EmbattleType } from '../EmbattleConst.ts';
import type { BattleKind, BattleKinds } from './BattleKind.ts';
import { getGoBattleHeroIds, help, isHasZeroTroops, refuse, words } from './BattleKind.ts';

/** Line-ups that are saved for battles to come: defences, and armies signed up for a mode. */

const leagueArena = () => modelOf(ControllerConst.League)?.arenaData;
const plains = () => modelOf(ControllerConst.CentralPlains);

const leagueArenaDefence: BattleKind = {
  label: 5071,
  noHeroes: 5073,
  tip: help(40),
  lineUp: ({ leagueArenaDefenceHids }) => ({ heroes: positionsOf(leagueArenaDefenceHids) }),
  troops(hero, position) {
    const most = hero.getTroopsMaxInArmor(position);
    const stored: number = leagueArena()?.getMyDefenceHeroSoldierInArmor(hero.id, position) ?? most;
    if (stored > most) leagueArena()?.setMyDefenceHeroSoldier(hero.id, most);
    return { troops: Math.min(stored, most), most, carry: stored };
  },
  send(order) {
    fingerTapped('embattle_challenge_btn');
    if (isHasZeroTroops(order)) return refuse(3268);
    // The server expects the troops packed to the front, whatever the positions of their heroes.
    const troops = order.placed.map((placed) => placed.troops);
    App.ControllerManager.applyFunc(
      ControllerConst.League,
      LeagueConst.LEAGUE_SET_CAST_REQ,
      ...getGoBattleHeroIds(order),
      ...troops,
    );
    return true;
  },
};

const cityWall: BattleKind = {
  isExceptOut: true,
  isCostTroops: true,
  label: 5071,
  tip: help(43),
  cost: () => [3281, 0],
  lineUp: ({ cityWallDefendData: wall }) => ({
    heroes: positionsOf(wall?.hids),
    troops: listToObject(toPairList(wall?.trps)),
  }),
  send(order) {
    if (isHasZeroTroops(order)) return refuse(3268);
    App.ControllerManager.applyFunc(
      ControllerConst.CityWall,
      CityWallConst.BUILD_SET_DEFENDER_REQ,
      order.hids,
      order.htrp,
    );
    return true;
  },
};

export const standingLineUps: BattleKinds = {
  [EmbattleType.LEAGUEARENADEFENCE]: leagueArenaDefence,
  [EmbattleType.CITYWALLDEFENCE]: cityWall,
  [EmbattleType.ARENAEMBATTLE]: {
    label: 10414,
    hides: ['troops'],
    target: () => App.tr(10412, App.tr(10413)),
    tip: help(48),
    lineUp: ({ arenaData }) => ({ heroes: arenaData?.myba ?? {} }),
    button: () => ({ dot: !!modelOf(ControllerConst.Arena)?.getHasHigherScore() }),
    send({ hids }) {
      App.ControllerManager.applyFunc(ControllerConst.Arena, ArenaConst.ARENA_SET_BATTLEARRAY_REQ, hids);
      return true;
    },
  },
  [EmbattleType.CENTRALPLAINS]: {
    label: 5270,
    hides: ['troops'],
    target: words(20770),
    tip: words(20828),
    lineUp: ({ CentralPlainsType: army = 1 }) => ({ heroes: plains()?.getMap(army) ?? {} }),
    filter: ({ CentralPlainsType: army = 1 }) => ({ cannotHeros: plains()?.getMapDict(army) }),
    send({ record: { CentralPlainsType: army = 1 }, hids }) {
      App.ControllerManager.applyFunc(
        ControllerConst.CentralPlains,
        CentralPlainsConst.PLAINS_SET_ARMY_REQ,
        army,
        hids,
      );
      return true;
    },
  },
  [EmbattleType.Teamwar]: {
    label: 10414,
    hides: ['troops', 'carry'],
    target: () => App.tr(3223, App.tr(20949)),
    tip: words(20950),
    lineUp: () => ({ heroes: modelOf(ControllerConst.Teamwar)?.getHeroIdObj() ?? {} }),
    send({ hids }) {
      App.ControllerManager.applyFunc(ControllerConst.Teamwar, TeamwarConst.TEAMWAR_ARRANGE_REQ, hids);
      return false;
    },
  },
};
