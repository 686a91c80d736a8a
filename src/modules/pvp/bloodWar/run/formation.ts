import { listToObject } from '#common/cells/pairs.ts';
import { App } from '#framework/App.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { EmbattleConst, EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { FightKind } from '../BloodWarConst.ts';
import type { LineupRecord } from '../messages.ts';
import type { BloodWarVo } from '../records/BloodWarVo.ts';

const mostHeroes = 6;
/** Front and back row open in turns. */
const opened = [1, 4, 2, 5, 3, 6];

const heroesIn = ({ hn }: LineupRecord): number => Math.min(hn, mostHeroes);

/** "3V2": how many heroes against how many enemies. */
export const sidesOf = (lineup: LineupRecord): string => `${heroesIn(lineup)}V${lineup.ms.length}`;

/** Leads to the choice of heroes for a fight of the present stage. */
export function openFormation({ cinfo }: BloodWarVo, bType: FightKind): void {
  const lineup = cinfo?.osList[bType];
  if (!lineup || App.ViewManager.isOpen(ViewConst.Embattle)) return;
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
