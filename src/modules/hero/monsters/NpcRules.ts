import { splitMuilt, toNumbers } from '#common/cells/pairs.ts';
import type { HeroRules } from '../hero/HeroRules.ts';
import { attributeOfFigure, figureNames, type MonsterRow, type NpcFigures, type NpcGroupRow } from './rows.ts';

/** Ids by formation position. A marked position uses up its entry of the list even if that is empty. */
export function placed(ids: string | undefined, positions: string | undefined): Record<number, number> {
  const list = String(ids ?? '').split(';');
  const marked = splitMuilt(positions ?? '', ';', ',').filter(([, flag]) => flag === '1');
  return Object.fromEntries(marked.flatMap(([position = ''], at) => (list[at] ? [[position, Number(list[at])]] : [])));
}

/** A monster's figures inside an army. Without a row of ratios only the army's own are left. */
export function scaledFigures(group: NpcGroupRow, monster: MonsterRow, ratio: NpcFigures | undefined): NpcFigures {
  const scaled = (name: keyof NpcFigures) => Number(group[name]) + monster[name] * (ratio?.[name] ?? 0);
  return Object.fromEntries(figureNames.map((name) => [name, scaled(name)])) as NpcFigures;
}

/** Unrounded, on the scale of the heroes' scores. */
export function monsterScore(rules: HeroRules, group: NpcGroupRow, monster: MonsterRow, ratio: NpcFigures): number {
  const figures = scaledFigures(group, monster, ratio);
  const values = new Map<number, number>(figureNames.map((name) => [attributeOfFigure[name], figures[name]]));
  const skills = group.skilllv * Math.max(0, toNumbers(monster.baseskill, ';').length - 1);
  return rules.score((attribute) => values.get(attribute) ?? 0, skills);
}
