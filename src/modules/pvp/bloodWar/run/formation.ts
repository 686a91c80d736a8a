import type { Pair } from '#common/cells/pairs.ts';
import { listToObject, toPairList } from '#common/cells/pairs.ts';
import { product } from '#common/text/decimals.ts';
import { App } from '#framework/App.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { positions } from '#modules/fight/embattle/data/lineUps.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { EmbattleRecord, MonsterGroup } from '#modules/fight/embattle/EmbattleRecord.ts';
import type { Enemy } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { words } from '#modules/fight/embattle/kinds/BattleKind.ts';
import { groupName, monstersOf, nobody } from '#modules/fight/embattle/kinds/enemies.ts';
import { addVersusKinds } from '#modules/fight/embattle/kinds/kinds.ts';
import type { FightKind } from '../BloodWarConst.ts';
import { BloodWarConst } from '../BloodWarConst.ts';
import { ChallengeConfig } from '../ChallengeConfig.ts';
import type { LineupRecord } from '../messages.ts';
import type { BloodWarVo } from '../records/BloodWarVo.ts';

interface Stage extends MonsterGroup {
  readonly bType: number;
  /** Positions and their monsters. */
  readonly mst: readonly Pair[];
  /** The own positions that may be used, as keys. */
  readonly heromap: Readonly<Record<number, number>>;
  /** The share of troops that each hero leads beyond his most. */
  readonly trPercent: number;
}

declare module '#modules/fight/embattle/EmbattleRecord.ts' {
  interface MonsterGroups {
    bloodWar: Stage;
  }
}

const mostHeroes = 6;
/** Front and back row open in turns. */
const opened = [1, 4, 2, 5, 3, 6];

const heroesIn = ({ hn }: LineupRecord): number => Math.min(hn, mostHeroes);

/** "3V2": how many heroes against how many enemies. */
export const sidesOf = (lineup: LineupRecord): string => `${heroesIn(lineup)}V${lineup.ms.length}`;

/** Leads to the choice of heroes for a fight of the present stage. */
export function openFormation({ cinfo }: BloodWarVo, bType: FightKind): void {
  const lineup = cinfo?.osList[bType];
  if (!lineup) return;
  const hv = heroesIn(lineup);
  const pirateData = {
    bType,
    mod: lineup.gid,
    mst: lineup.ms,
    windMap: listToObject((lineup.addon ?? []).map(({ pos: k, fea: v }) => ({ k, v }))),
    heromap: Object.fromEntries(opened.slice(0, hv).map((position) => [position, position])),
    trPercent: modelOf(ControllerConst.BloodWar)?.getEffectAttrValueById(AttrIds.TROOPS) ?? 0,
  };
  App.ControllerManager.applyFunc(ControllerConst.Embattle, EmbattleConst.openEmbattleView, {
    battleType: EmbattleType.BLOODWAR,
    pirateData,
  });
}

const stageOf = ({ pirateData }: EmbattleRecord): Stage | undefined =>
  pirateData?.bType === undefined ? undefined : pirateData;

const guardOf = (stage: Stage | undefined): Enemy =>
  stage ? { units: monstersOf(stage.mod, listToObject(stage.mst), stage.windMap), power: 0 } : nobody;

addVersusKinds({
  [EmbattleType.BLOODWAR]: {
    label: 3247,
    hides: ['troops', 'presets'],
    tip: words(7801),
    target: groupName,
    cost: () => [3281, 0],
    lineUp: () => ({ heroes: {} }),
    barred: (record) => positions.filter((position) => !stageOf(record)?.heromap[position]),
    troops(hero, position, record) {
      const most = hero.getTroopsMaxInArmor(position);
      return { troops: most + Math.floor(product(stageOf(record)?.trPercent ?? 0, most)), most, carry: 0 };
    },
    enemy: (record) => guardOf(stageOf(record)),
    stars() {
      const limits = toPairList(ChallengeConfig.getValue('reduceStar'), true).slice(0, 2);
      return [App.tr('赢得战斗'), ...limits.map(({ k: fallen }) => App.tr(20221, fallen))].map((text) => ({ text }));
    },
    send({ record, hids }) {
      const type = stageOf(record)?.bType ?? 0;
      App.ControllerManager.applyFunc(ControllerConst.BloodWar, BloodWarConst.CHALLENGE_FIGHT_REQ, { type, hids });
      return true;
    },
  },
});
