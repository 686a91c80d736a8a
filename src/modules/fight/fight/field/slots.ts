import { FightConfig } from '../FightConfig.ts';
import { FightInfluence } from '../FightConst.ts';

/** Where a unit belongs on the screen: its side, and its position from 1 to 6. */
export interface Seat {
  readonly influence: FightInfluence;
  readonly pos: number;
}

export const getEnemyInFluence = (side: FightInfluence): FightInfluence =>
  side === FightInfluence.LD ? FightInfluence.RU : FightInfluence.LD;

/** A report's slots 1 to 6 are the attacker's, 7 to 12 the defender's. The attacker stands on the viewer's side. */
export const parseIndexToPos = (slot: number): Seat =>
  slot <= FightConfig.matrixMax
    ? { influence: FightInfluence.LD, pos: slot }
    : { influence: FightInfluence.RU, pos: slot - FightConfig.matrixMax };

/** The same for a viewer who is the defender. */
export function parseIndexToPosInDefer(slot: number): Seat {
  const { influence, pos } = parseIndexToPos(slot);
  return { influence: getEnemyInFluence(influence), pos };
}

/** 1 to 6 on the lower left, 7 to 12 on the upper right. */
export const slotOf = ({ influence, pos }: Seat): number =>
  influence === FightInfluence.LD ? pos : pos + FightConfig.matrixMax;

export const isFrontRow = (pos: number): boolean => pos <= FightConfig.matrixCol;
export const columnOf = (pos: number): number => ((pos - 1) % FightConfig.matrixCol) + 1;
