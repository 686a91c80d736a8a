import { attributeKeys } from '#framework/ids/AttrIds.ts';
import type { FighterRow } from '../hero/rows.ts';

const { trp: troop, ...others } = attributeKeys;

/** The columns in which monsters have what heroes have as attributes. */
export const attributeOfFigure = { troop, ...others };

type FigureName = keyof typeof attributeOfFigure;
export type NpcFigures = Readonly<Record<FigureName, number>>;
export const figureNames = Object.keys(attributeOfFigure) as readonly FigureName[];

/** A row of `npc_groups`: an army of the computer. Its figures are added to those of each of its monsters. */
export interface NpcGroupRow extends NpcFigures {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  /** The level that is shown; `npclevel` is that of its monsters. */
  readonly level: number;
  readonly npclevel: number;
  readonly npcstar: number;
  readonly npcquality: number;
  /** "1152;1025", for the positions that are marked with 1 in "1,1;2,0;3,1". */
  readonly monsterids: string;
  readonly position: string;
  /** The same for wings; "-1" for none. */
  readonly featherids: string;
  readonly featherposition: string;
  readonly skilllv: number;
  /** The monster who stands for the whole army of a boss. */
  readonly front: number;
}

/** A row of `npc_base`. */
export interface MonsterRow extends FighterRow, NpcFigures {
  readonly level: number;
  readonly baseskill: string;
  readonly anchorbx: number;
  readonly anchorby: number;
  readonly atkrange: number;
  readonly speed: number;
}
