import type { Tables } from '../../core/Tables.ts';

/** The level of a lord that opens a feature (`SystemId`) to him. */
export const levelToOpen = ({ tables }: { readonly tables: Tables }, system: number): number =>
  tables.pairs('avatar_open', system, 'condition')[0]?.[1] ?? 0;
