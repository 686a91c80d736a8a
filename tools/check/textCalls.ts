import { isWording } from '#engine/layout/texts.ts';
import { marksOf } from './textRules.ts';

type Texts = ReadonlyMap<string, string>;

export interface TextTables {
  readonly game: Texts;
  readonly start: Texts;
  /** Those that a bare `tr` means in this file. */
  readonly own: Texts;
}

/** `App` and `client` have the game's texts, `LoginUtil` those of the start. */
export const tableOf = (owner: string | undefined, tables: TextTables): Texts =>
  ({ App: tables.game, client: tables.game, LoginUtil: tables.start })[owner ?? ''] ?? tables.own;

const closing: Readonly<Record<string, string>> = { '(': ')', '[': ']', '{': '}', "'": "'", '"': '"', '`': '`' };

/** The arguments of a call, given the code from behind its opening bracket on. */
function argumentsAt(code: string, start: number): string[] {
  const found = [''];
  const open = [')'];
  for (let at = start; at < code.length && open.length; at++) {
    const sign = code[at] ?? '';
    const inText = /['"`]/.test(open.at(-1) ?? '');
    if (inText && sign === '\\') at++;
    else if (sign === open.at(-1)) open.pop();
    else if (!inText && closing[sign]) open.push(closing[sign]);
    else if (sign === ',' && open.length === 1) {
      found.push('');
      continue;
    }
    if (open.length) found[found.length - 1] += sign;
  }
  return found.map((argument) => argument.trim()).filter(Boolean);
}

/** Calls of `tr` and `say` that ask for a text that no table has, or give a text fewer arguments than it shows. */
export function faultsOfCalls(code: string, tables: TextTables) {
  const faults: { line: number; fault: string }[] = [];
  for (const call of code.matchAll(/(?<![\w$.])(?:(\w*)\??\.?\btr(?:\?\.)?|say)\(/g)) {
    const table = tableOf(call[1] ?? 'App', tables);
    const [first = '', ...given] = argumentsAt(code, call.index + call[0].length);
    const line = code.slice(0, call.index).split('\n').length;
    // `12` and `open ? 12 : 'Go'`, but not the 3 of `kind === 3 ? 12 : 13`.
    for (const [, number, wording = ''] of first.matchAll(/(?:^|[?:])\s*(?:(\d+)\b(?!\s*[=<>])|'([^']*)')/g)) {
      const id = number ?? wording;
      // `wordings.ts` looks at those in Chinese.
      if (isWording(id)) continue;
      const text = table.get(id);
      const shown = Math.max(-1, ...marksOf(text ?? '')) + 1;
      if (text === undefined) faults.push({ line, fault: `there is no text ${id}` });
      // Without any arguments the caller fills the text later.
      else if (given.length > 0 && given.length < shown && !given.some((one) => one.startsWith('...')))
        faults.push({ line, fault: `text ${id} shows ${shown} arguments and gets ${given.length}` });
    }
  }
  return faults;
}
