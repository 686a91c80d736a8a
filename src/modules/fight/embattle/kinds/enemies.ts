import { product } from '#common/text/decimals.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import type { ReportMsg } from '#modules/mail/records/ReportMsg.ts';
import { positions } from '../data/lineUps.ts';
import type { EmbattleRecord } from '../EmbattleRecord.ts';
import type { Unit } from '../field/Stand.ts';
import type { Enemy } from './BattleKind.ts';

/** The enemy's side as monsters, or as a scout has seen it. Modes with records of their own build theirs from `unitsBy`. */

type Monsters = Readonly<Record<number, number>>;

export const nobody: Enemy = { units: {}, power: 0 };

export const unitsBy = (unitAt: (position: number) => Unit | undefined): Enemy['units'] =>
  Object.fromEntries(positions.map((position) => [position, unitAt(position)]));

export const total = (scores: readonly (number | undefined)[]): number =>
  scores.reduce<number>((all, score) => all + (score ?? 0), 0);

/** Monsters come with all their troops, at the level of their group. */
export function monstersOf(
  groupId: number,
  monsters: Monsters,
  wings: Readonly<Record<number, number | undefined>> = {},
): Enemy['units'] {
  const group = NpcConfig.getGroup(groupId);
  const factor = Number(NpcConfig.getRatioInfoByLevel(group?.npclevel ?? 0)?.troop ?? 0);
  return unitsBy((position) => {
    const monster = NpcConfig.getMonster(monsters[position] ?? 0);
    if (!group || !monster) return undefined;
    const troops = Math.floor(Number(group.troop ?? 0) + product(Number(monster.troop), factor));
    return { id: monster.id, isNpc: true, wing: wings[position], level: group.npclevel, troops };
  });
}

export const wholeGroup = (group: number): Enemy => ({
  units: monstersOf(group, NpcConfig.getMonsterIds(group), NpcConfig.getFeatherIds(group)),
  power: NpcConfig.getGroupScore(group),
});

export const groupName = ({ pirateData }: EmbattleRecord): string =>
  NpcConfig.getGroup(pirateData?.mod ?? 0)?.name ?? '';

/** The first army that a scout has seen, but for the lord's own. Monsters show all their troops; heroes without troops are left out. */
export function scoutedArmy(report: ReportMsg): Enemy {
  const lord = modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.id;
  const army = report.getArmys().find(({ defe }) => defe.getIsNpc() || defe.getId() !== lord);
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
  const power = ofMonsters + total(standing.map((fighter) => (fighter.getIsNpc() ? 0 : fighter.getScore())));
  return { units, power, against: AvatarUtil.getLockPos(report.getSlv()) };
}
