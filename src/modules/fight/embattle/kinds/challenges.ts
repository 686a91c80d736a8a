import { toPairList } from '#common/cells/pairs.ts';
import { fingerTapped } from '#common/guide.ts';
import { product } from '#common/text/decimals.ts';
import { say } from '#common/tips/say.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ShipConst } from '#modules/city/ship/ShipConst.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { AltarConst } from '#modules/modes/altar/AltarConst.ts';
import { PrewarDrillConst } from '#modules/modes/drill/PrewarDrillConst.ts';
import { PassGeneralConst } from '#modules/modes/expedition/PassGeneralConst.ts';
import { ArenaConst } from '#modules/pvp/arena/ArenaConst.ts';
import { BloodWarConst } from '#modules/pvp/bloodWar/BloodWarConst.ts';
import { ChallengeConfig } from '#modules/pvp/bloodWar/ChallengeConfig.ts';
import { KingBattleUtils } from '#modules/pvp/duel/KingBattleUtils.ts';
import { positions } from '../data/lineUps.ts';
import { EmbattleType } from '../EmbattleConst.ts';
import type { EmbattleRecord } from '../EmbattleRecord.ts';
import type { BattleKind, BattleKinds } from './BattleKind.ts';
import { getGoBattleHeroIds, help, isHasZeroTroops, powerTip, refuse, words } from './BattleKind.ts';
import { arenaRival, bloodWarGuard, expeditionStage, leagueTeam, pirateCrew, wholeGroup } from './enemies.ts';

/** Fights of the modes, against an enemy whom the player sees. */

const leagueArena = () => modelOf(ControllerConst.League)?.arenaData;
const groupName = ({ pirateData }: EmbattleRecord): string => NpcConfig.getGroup(pirateData?.mod ?? 0)?.name ?? '';
const bloodWarOf = ({ pirateData }: EmbattleRecord) => (pirateData?.bType === undefined ? undefined : pirateData);
const piratesOf = ({ pirateData }: EmbattleRecord) => (pirateData?.bType === undefined ? pirateData : undefined);

/** A stage of the drill, or an altar. */
const stage = (ask: (id: number, hids: string) => void): BattleKind => ({
  label: 3247,
  noTroops: 20425,
  tip: powerTip,
  target: ({ prewar }) => App.tr(3223, prewar?.name ?? ''),
  enemy: ({ prewar }) => wholeGroup(prewar?.monsters ?? 0),
  send({ record, hids, saveCommonBattleArray }) {
    saveCommonBattleArray();
    ask(record.prewar?.id ?? 0, hids);
    return true;
  },
});

const pirates: BattleKind = {
  label: 3247,
  tip: powerTip,
  target: groupName,
  cost: () => [3281, 0],
  enemy: (record) => pirateCrew(piratesOf(record)),
  send(order) {
    const raid = 2;
    const [f1, f2, f3, f4, f5, f6] = getGoBattleHeroIds(order);
    const crew = { id: piratesOf(order.record)?.id ?? 0, f1, f2, f3, f4, f5, f6 };
    order.saveCommonBattleArray();
    if (modelOf(ControllerConst.Ship)?.ty !== raid) say(3618);
    else App.ControllerManager.applyFunc(ControllerConst.Ship, ShipConst.SHIP_ATK_PIRATE_REQ, crew);
    return true;
  },
};

const bloodWar: BattleKind = {
  label: 3247,
  hides: ['troops', 'presets'],
  tip: words(7801),
  target: groupName,
  cost: () => [3281, 0],
  lineUp: () => ({ heroes: {} }),
  barred: (record) => positions.filter((position) => !bloodWarOf(record)?.heromap[position]),
  troops(hero, position, record) {
    const most = hero.getTroopsMaxInArmor(position);
    return { troops: most + Math.floor(product(bloodWarOf(record)?.trPercent ?? 0, most)), most, carry: 0 };
  },
  enemy: (record) => bloodWarGuard(bloodWarOf(record)),
  stars() {
    const limits = toPairList(ChallengeConfig.getValue('reduceStar'), true).slice(0, 2);
    return [App.tr(10454), ...limits.map(({ k: fallen }) => App.tr(20221, fallen))].map((text) => ({ text }));
  },
  send({ record, hids }) {
    const type = bloodWarOf(record)?.bType ?? 0;
    App.ControllerManager.applyFunc(ControllerConst.BloodWar, BloodWarConst.CHALLENGE_FIGHT_REQ, { type, hids });
    return true;
  },
};

const expedition: BattleKind = {
  label: 3247,
  hides: ['troops'],
  tip: help(47),
  target: () => App.tr(3243, App.tr(1213)),
  lineUp: ({ passGeneralData }) => ({ heroes: passGeneralData?.myWJMap ?? {} }),
  pick: (position) => void App.ViewManager.open(ViewConst.PassGeneralSelectHeroView, position),
  noFill: () => (modelOf(ControllerConst.PassKillGeneral)?.getHasAliveHero() === false ? 3297 : undefined),
  troops(hero, position) {
    const most = hero.getTroopsMaxInArmor(position);
    return { troops: hero.getLeftBloodInArmor(position), most, carry: HeroUtils.getHeroCarry(hero, most) };
  },
  enemy: ({ passGeneralData }) => expeditionStage(passGeneralData?.enemyMap ?? {}),
  send(order) {
    if (order.isTooSoon()) return false;
    if (isHasZeroTroops(order)) return refuse(3268);
    App.ControllerManager.applyFunc(
      ControllerConst.PassKillGeneral,
      PassGeneralConst.EXPEDITE_CHALLENGE_REQ,
      order.hids,
    );
    return true;
  },
};

const leagueArenaChallenge: BattleKind = {
  label: 3247,
  tip: help(41),
  target: ({ leagueArenaTarget = '' }) => App.tr(3223, escapeMarkup(leagueArenaTarget)),
  lineUp: () => ({ heroes: {} }),
  troops(hero, position) {
    const most = hero.getTroopsMaxInArmor(position);
    const stored: number = leagueArena()?.getMyChallengeHeroSoldierInArmor(hero.id, position) ?? most;
    if (stored > most) leagueArena()?.setMyChallengeHeroSoldier(hero.id, most);
    const troops = Math.min(stored, most);
    return { troops, most, carry: troops };
  },
  forgetTroops(hero) {
    if (hero) leagueArena()?.clearMyChallengeHeroSoldier(hero);
    else leagueArena()?.clearMyChallengeHeroSoldiers();
  },
  enemy: ({ leagueArenaData = [] }) => leagueTeam(leagueArenaData),
  send(order) {
    fingerTapped('embattle_challenge_btn');
    if (isHasZeroTroops(order)) return refuse(3268);
    // The server expects the troops packed to the front, whatever the positions of their heroes.
    const army = [...getGoBattleHeroIds(order), ...order.placed.map(({ troops }) => troops)];
    const challenge = leagueArena()?.getCurChallengeId() ?? 0;
    App.ControllerManager.applyFunc(ControllerConst.League, LeagueConst.LEAGUE_ARENA_FIGHT_REQ, challenge, ...army);
    return true;
  },
};

const arenaChallenge: BattleKind = {
  label: 10401,
  hides: ['troops'],
  tip: help(48),
  target: ({ arenaData }) =>
    arenaData?.target ? App.tr(10412, `${escapeMarkup(arenaData.target.name)} Lv.${arenaData.target.level}`) : '',
  lineUp: ({ arenaData }) => ({ heroes: arenaData?.myba ?? {} }),
  enemy: ({ arenaData }) => arenaRival(arenaData?.target),
  send({ record, hids }) {
    const rival = record.arenaData?.target;
    if (rival)
      App.ControllerManager.applyFunc(ControllerConst.Arena, ArenaConst.ARENA_FIGHT_REQ, rival.rank, rival.aid, hids);
    return true;
  },
};

export const challenges: BattleKinds = {
  [EmbattleType.PIRATE]: pirates,
  [EmbattleType.BLOODWAR]: bloodWar,
  [EmbattleType.PASSGENERAL]: expedition,
  [EmbattleType.LEAGUEARENA]: leagueArenaChallenge,
  [EmbattleType.ARENAFIGHT]: arenaChallenge,
  [EmbattleType.PrewarDrill]: stage((bi, hids) =>
    App.ControllerManager.applyFunc(ControllerConst.WarDrill, PrewarDrillConst.DRILL_CHALLENGE_REQ, { bi, hids }),
  ),
  [EmbattleType.Altar]: stage((oid, hids) =>
    App.ControllerManager.applyFunc(ControllerConst.Altar, AltarConst.ALTAR_FIGHT_REQ, { oid, hids }),
  ),
  // `Duel` does the rest, and sends by its own button.
  [EmbattleType.KINGBATTLE]: {
    label: 3295,
    hides: ['troops', 'presets'],
    tip: help(69),
    lineUp: ({ kingBattleData = {} }) => ({ heroes: kingBattleData }),
    lentHero: (id) => KingBattleUtils.getBattleHero(id),
    isFixed: () => !!modelOf(ControllerConst.KingBattle)?.isHadArray,
    troops: (hero) => ({ troops: hero.getTroopsMax(), most: hero.getTroopsMax(), carry: 0 }),
    send: () => false,
  },
};
