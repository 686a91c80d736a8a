import type { Tables } from '#framework/start/content.ts';
import { rowsOf } from '../cells/tables.ts';

export interface Drop {
  readonly id: number;
  readonly c: number;
}

interface GroupRow {
  readonly gid: number;
  readonly id?: number;
  readonly num: number;
}

/** Each slot has its columns. */
type SlotRow = { readonly [column: `${'id' | 'num' | 'isg'}${number}`]: number };

const slots = Array.from({ length: 12 }, (_, at) => at + 1);

/** All that may come of each drop, in the order of its slots. A slot holds a thing or names a group of things. */
export function parseDropItems(tables: Tables): Map<number, readonly Drop[]> {
  const groups = new Map<number, Drop[]>();
  for (const { gid, id, num } of Object.values(rowsOf<GroupRow, 'drop_group'>(tables, 'drop_group'))) {
    if (!id) continue;
    const group = groups.get(gid) ?? [];
    group.push({ id, c: num });
    groups.set(gid, group);
  }
  const drops = new Map<number, readonly Drop[]>();
  for (const [key, row] of Object.entries(rowsOf<SlotRow, 'drop_base'>(tables, 'drop_base'))) {
    const filled = slots.filter((slot) => row[`id${slot}`] !== undefined);
    if (filled.length === 0) continue;
    const entries = filled.flatMap((slot): readonly Drop[] => {
      const id = Number(row[`id${slot}`]);
      // Without a flag it is a group, too.
      return Number(row[`isg${slot}`]) === 0 ? [{ id, c: Number(row[`num${slot}`]) }] : (groups.get(id) ?? []);
    });
    drops.set(Number(key), entries);
  }
  return drops;
}
