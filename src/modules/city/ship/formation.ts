import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { EmbattleRecord, MonsterGroup } from '#modules/fight/embattle/EmbattleRecord.ts';
import type { Enemy } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { getGoBattleHeroIds, powerTip } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { groupName, monstersOf, nobody } from '#modules/fight/embattle/kinds/enemies.ts';
import { addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import { NpcConfig } from '#modules/hero/monsters/NpcConfig.ts';
import { ShipConst } from './ShipConst.ts';

interface Pirates extends MonsterGroup {
  readonly id: number;
  readonly mst: readonly { readonly bid: number; readonly pos: number }[];
  /** Monsters that still stand. */
  readonly mstID: readonly number[];
  readonly bType?: undefined;
}

declare module '#modules/fight/embattle/EmbattleRecord.ts' {
  interface MonsterGroups {
    pirates: Pirates;
  }
}

/** `ty` of the ship while pirates hold it. */
const raid = 2;

const piratesOf = ({ pirateData }: EmbattleRecord): Pirates | undefined =>
  pirateData?.bType === undefined ? pirateData : undefined;

function crewOf(pirates: Pirates | undefined): Enemy {
  if (!pirates) return nobody;
  const { mod, mst, mstID, windMap } = pirates;
  const monsters = Object.fromEntries(mst.map(({ pos, bid }) => [pos, bid]));
  return { units: monstersOf(mod, monsters, windMap), power: NpcConfig.getGroupScore(mod, mstID) };
}

addVersusKinds({
  [EmbattleType.PIRATE]: {
    label: 3247,
    tip: powerTip,
    target: groupName,
    cost: () => [3281, 0],
    enemy: (record) => crewOf(piratesOf(record)),
    send(order) {
      const [f1 = 0, f2 = 0, f3 = 0, f4 = 0, f5 = 0, f6 = 0] = getGoBattleHeroIds(order);
      const crew = { id: piratesOf(order.record)?.id ?? 0, f1, f2, f3, f4, f5, f6 };
      order.saveCommonBattleArray();
      if (modelOf(ControllerConst.Ship)?.ty !== raid) say(3618);
      else App.ControllerManager.applyFunc(ControllerConst.Ship, ShipConst.SHIP_ATK_PIRATE_REQ, crew);
      return true;
    },
  },
});
