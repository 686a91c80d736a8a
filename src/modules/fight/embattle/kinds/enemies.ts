import { listToObject } from '#common/cells/pairs.ts';
import { product } from '#common/text/decimals.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import type { ReportMsg } from '#modules/mail/mail/records/ReportMsg.ts';
import { KingBattleUtils } from '#modules/pvp/duel/KingBattleUtils.ts';
import type { Positions } from '../data/lineUps.ts';
import { positions } from '../data/lineUps.ts';
import type { ArenaRival, BloodWarStage, ExpeditionFoe, LeagueFighter, Pirates } from '../EmbattleRecord.ts';
import type { Unit } from '../field/Stand.ts';
import type { Enemy } from './BattleKind.ts';

/** The enemy's side, from each of the records in which a mode describes it. */

type Monsters = Readonly<Record<number, number>>;

const nobody: Enemy = { units: {}, power: 0 };

const unitsBy = (unitAt: (position: number) => Unit | undefined): Enemy['units'] =>
  Object.fromEntries(positions.map((position) => [position, unitAt(position)]));

const total = (scores: readonly (number | undefined)[]): number =>
  scores.reduce<number>((all, score) => all + (score ?? 0), 0);

/** Monsters come with all their troops, at the level of their group. */
function monstersOf(groupId: number, monsters: Monsters, wings: Readonly<Record<number, number | undefined>> = {}) {
  const group = NpcConfig.getGroup(groupId);
  const factor = Number(NpcConfig.getRatioInfoByLevel(group?.npclevel ?? 0)?.troop ?? 0);
  return unitsBy((position) => {
    const monster = NpcConfig.getMonster(monsters[position]);
    if (!group || !monster) return undefined;
    const troops = Math.floor(Number(group.troop ?? 0) + product(Number(monster.troop), factor));
    return { id: monster.id, isNpc: true, wing: wings[position], level: group.npclevel, troops };
  });
}

export const wholeGroup = (group: number): Enemy => ({
  units: monstersOf(group, NpcConfig.getMonsterIds(group), NpcConfig.getFeatherIds(group)),
  power: NpcConfig.getGroupScore(group),
});

export function pirateCrew(crew: Pirates | undefined): Enemy {
  if (!crew) return nobody;
  const monsters = Object.fromEntries(crew.mst.map(({ pos, bid }) => [pos, bid]));
  return { units: monstersOf(crew.mod, monsters, crew.windMap), power: NpcConfig.getGroupScore(crew.mod, crew.mstID) };
}

export const bloodWarGuard = (stage: BloodWarStage | undefined): Enemy =>
  stage ? { units: monstersOf(stage.mod, listToObject(stage.mst), stage.windMap), power: 0 } : nobody;

export const leagueTeam = (team: readonly (LeagueFighter | undefined)[]): Enemy => ({
  units: unitsBy((position) => {
    const fighter = team[position - 1];
    return fighter && { id: fighter.hid, wing: fighter.getFeatId(), level: fighter.lv, troops: fighter.so };
  }),
  power: total(team.map((fighter) => fighter?.sc)),
});

/** Those who are beaten still count towards the power. */
export const expeditionStage = (foes: Readonly<Record<number, ExpeditionFoe | undefined>>): Enemy => ({
  units: unitsBy((position) => {
    const foe = foes[position];
    if (!foe) return undefined;
    const { id, isNpc, addon, lv: level, b: troops, mb: most } = foe;
    return { id, isNpc: isNpc === 1, wing: addon?.fea, level, troops, most, isBeaten: troops <= 0, isSilent: true };
  }),
  power: total(Object.values(foes).map((foe) => foe?.s)),
});

export const arenaRival = (rival: ArenaRival | undefined): Enemy => ({
  units: unitsBy((position) => {
    const fighter = rival?.getFightHeroByPos(position);
    if (!fighter) return undefined;
    const troops = 'getTroopsMax' in fighter ? fighter.getTroopsMax() : Math.floor(fighter.troop);
    return {
      id: fighter.id,
      isNpc: !!rival?.isNpc(),
      wing: fighter.addon?.fea,
      level: fighter.level,
      troops,
      isSilent: true,
    };
  }),
  power: rival?.score ?? 0,
});

/** He stands alone, in the middle of the front row. */
export function worldBoss(groupId: number | undefined, troops = 0, wing?: number): Enemy {
  const group = groupId ? NpcConfig.getGroup(groupId) : undefined;
  if (!group) return nobody;
  const id = Number.parseInt(String(group.front), 10);
  return { units: { 2: { id, isNpc: true, wing, level: group.level, troops, isLarge: true } }, power: 0 };
}

export const duelRival = (heroes: Positions): Enemy => ({
  units: unitsBy((position) => {
    const hero = heroes[position] ? KingBattleUtils.getBattleHero(heroes[position]) : undefined;
    return hero && { id: hero.id, level: hero.level, troops: hero.getTroopsMax(), isSilent: true };
  }),
  power: 0,
});

/** The first army that a scout has seen. Monsters show all their troops; heroes without troops are left out. */
export function scoutedArmy(report: ReportMsg): Enemy {
  const [army] = report.getArmys();
  if (!army) return nobody;
  const [side, fighters] = [army.getAvaVo(), army.getFighterVos()];
  const standing = fighters.filter((fighter) => fighter.getIsNpc() || fighter.getTroops() > 0);
  const ofMonsters = side.getIsNpc()
    ? NpcConfig.getGroupScore(
        side.getId(),
        fighters.map((fighter) => fighter.getId()),
      )
    : 0;
  const units = unitsBy((position) => {
    const fighter = standing.find((each) => each.getPos() === position);
    if (!fighter) return undefined;
    const [isNpc, most] = [fighter.getIsNpc(), fighter.getTroopsMax()];
    return {
      id: fighter.getId(),
      isNpc,
      wing: fighter.getFeatId(),
      level: fighter.lv,
      troops: isNpc ? most : fighter.getTroops(),
      most,
    };
  });
  return { units, power: ofMonsters + total(standing.map((fighter) => (fighter.getIsNpc() ? 0 : fighter.getScore()))) };
}
