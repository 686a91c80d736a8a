import type { Point } from '#framework/kit/MathUtils.ts';
import { FightInfluence } from '../../fight/FightConst.ts';

/** Middles of the columns. Each column of heroes looks at its own enemy. */
const columns = [112, 288, 464] as const;

/** How the rows share the height of the picture. */
export interface Rows {
  /** How large figures and panels are. */
  readonly size: number;
  /** Height of the feet of each row, from above: back and front of the enemy, front and back of the player. */
  readonly feet: readonly [theirBack: number, theirFront: number, ownFront: number, ownBack: number];
  /** Middle of the free strip between the two sides. */
  readonly between: number;
}

const largest = 1.34;
/** What the names of both sides cover at the picture's head, and with the tip below it. */
const heads = { plain: 44, withTip: 72 } as const;

export function rowsIn(height: number, hasTip: boolean, hasEnemy: boolean): Rows {
  if (!hasEnemy) return { size: largest, feet: [0, 0, height - 336, height - 112], between: 0 };
  const head = hasTip ? heads.withTip : heads.plain;
  const pitch = (height - 62 - head) / 4.38;
  const at = (step: number) => head + pitch * step;
  const feet = [at(0.8), at(1.8), at(3.16), at(4.16)] as const;
  return { size: Math.min(largest, pitch / 166), feet, between: feet[1] + 66 + pitch * 0.05 };
}

/** Where the hero of a position stands. */
export function feetAt({ feet }: Rows, side: FightInfluence, position: number): Point {
  const isBack = position > 3;
  const row = side === FightInfluence.LD ? (isBack ? 3 : 2) : isBack ? 0 : 1;
  return { x: columns[(position - 1) % 3] ?? 0, y: feet[row] ?? 0 };
}
