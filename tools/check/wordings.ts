import { isWording } from '#engine/layout/texts.ts';
import { type TextTables, tableOf } from './textCalls.ts';

/** Comments and texts. Comments come first, so that a quotation mark in one opens no text. */
export const pieces = /\/\/.*|\/\*[\s\S]*?\*\/|'((?:[^'\\\n]|\\.)*)'|`((?:[^`\\]|\\.)*)`/g;

/**
 * Chinese texts in the code that would reach the player untranslated: each stands in a call of `tr` and has a row. Logs and
 * errors stay as they are; so does what is no text for the player (a key, a numeral), if its line says `// as written`.
 */
export function faultsOfWordings(code: string, tables: TextTables) {
  const faults: { line: number; fault: string }[] = [];
  for (const { 1: plain, 2: template, index } of code.matchAll(pieces)) {
    const text = (plain ?? template ?? '').replaceAll('\\n', '\n');
    if (!isWording(text)) continue;
    const before = code.slice(0, index);
    const line = before.split('\n').length;
    const call = /(?:(\w*)\??\.?\btr(?:\?\.)?|\bsay)\(\s*$/.exec(before.slice(-60));
    const isLogged = /\b(?:Log\.\w+|console\.\w+|Error)\([^;]*$/.test(before.slice(-200));
    if (call) {
      if (!tableOf(call[1] ?? 'App', tables).has(text))
        faults.push({ line, fault: `there is no English for "${text}"` });
    } else if (!isLogged && !code.split('\n')[line - 1]?.includes('// as written'))
      faults.push({ line, fault: `"${text}" does not pass through tr` });
  }
  return faults;
}
