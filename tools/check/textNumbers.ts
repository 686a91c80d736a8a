import type { TextTables } from './textCalls.ts';
import { pieces } from './wordings.ts';

/** Times, sizes and ids that look like numbers of texts. */
const others: ReadonlySet<number> = new Set([
  1089, 1101, 1138, 1705, 2001, 2002, 2003, 2004, 2005, 2006, 2007, 2008, 2009, 2276, 3136, 10192, 20001, 20042,
]);

/** Files whose numbers are ids or samples, and those that are loaded before the game's texts. */
export const hasOtherNumbers = (file: string): boolean =>
  /^(?:boot|engine)\/|\/ids\/|\/(?:openings|samples)\.ts$/.test(file);

/**
 * Numbers of texts also reach `tr` through rows, constants and other calls. Any number from 1001 to 21999 is taken for one, but for
 * keys, ids that name their type (`1068 as FunctionId`), and round ones of four digits, which are times and sizes.
 */
export function faultsOfNumbers(code: string, { game }: TextTables) {
  const plain = code.replace(pieces, (text) => text.replace(/[^\n]/g, ' '));
  return [...plain.matchAll(/(?<![\w.$#{-])(?:\d{3}[1-9]|[12]\d{4})(?![\w.:]| as )/g)].flatMap(({ 0: id, index }) => {
    const isOther = Number(id) > 21_999 || others.has(Number(id)) || game.has(id);
    const fault = `there is no text ${id}; if it is no text, \`others\` of textNumbers.ts names it`;
    return isOther ? [] : { line: plain.slice(0, index).split('\n').length, fault };
  });
}
