import type { RankRow } from '../config/rows.ts';
import { player } from '../config/tables.ts';

/** From the lowest on. */
export const ranks = (): RankRow[] => Object.values(player.rank).sort((a, b) => a.ranklv - b.ranklv);
