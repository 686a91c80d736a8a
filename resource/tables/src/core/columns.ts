// Writes down what each table has, for the compiler: it names whoever reads a column or a setting that is gone, or takes a
// text for a number.
import type { FoundRow, Tables } from './collect.ts';
import { keep } from './keep.ts';

const stem = (name: string) => name.replace(/\d+$/, '');

/** `exp1`, `exp2` … are told as one: they are read by their number. */
function isInSeries(column: string, columns: readonly string[]): boolean {
  const others = columns.filter((other) => other !== column && stem(other) === stem(column));
  return stem(column) !== column && others.some((other) => other !== stem(column));
}

/** What the cells of each column hold. Rows may leave out what some of them leave out now. */
function columnsOf(rows: readonly FoundRow[]): string[] {
  const names = [...new Set([...new Set(rows.map(({ columns }) => columns))].flatMap(Object.keys))];
  const members = new Map<string, Set<string>>();
  for (const name of names) {
    const kinds = rows.map(({ cells }) => typeof cells[name]);
    const isOne = !isInSeries(name, names);
    const mark = kinds.includes('undefined') ? '?' : '';
    const key = isOne ? `${name}${mark}` : `[name: \`${stem(name)}\${number}\`]`;
    const told = isOne ? kinds.filter((kind) => kind !== 'undefined') : kinds;
    members.set(key, new Set([...(members.get(key) ?? []), ...told]));
  }
  // A column that no row has by now can hold either.
  return [...members].map(([key, kinds]) => `${key}: ${[...kinds].toSorted().join(' | ') || 'number | string'}`);
}

/** As the formatter has it. */
function member(table: string, names: readonly string[], isType: boolean): string {
  const all = names.toSorted();
  const line = isType ? `  ${table}: { ${all.join('; ')} };` : `  ${table}: ${all.join(' | ')};`;
  if (line.length <= 120) return line;
  return isType
    ? `  ${table}: {\n${all.map((each) => `    ${each};`).join('\n')}\n  };`
    : `  ${table}:\n    | ${all.join('\n    | ')};`;
}

function written(tables: Tables): string {
  const members = { Columns: [] as string[], Settings: [] as string[] };
  for (const [table, rows] of [...tables].sort(([a], [b]) => (a < b ? -1 : 1))) {
    if (table.endsWith('_init')) {
      const names = [...rows.keys()].map((name) => `'${name}'`);
      members.Settings.push(member(table, names, false));
    } else members.Columns.push(member(table, columnsOf([...rows.values()]), true));
  }
  const parts = Object.entries(members).map(([name, all]) => `export interface ${name} {\n${all.join('\n')}\n}\n`);
  return parts.join('\n');
}

/** Gives whether the file was out of date. */
export const keepColumns = (tables: Tables): boolean => keep('tables/columns.ts', written(tables));
