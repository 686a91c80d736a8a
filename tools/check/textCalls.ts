import { isWording } from '#engine/layout/texts.ts';
import { marksOf } from './textRules.ts';

type Texts = ReadonlyMap<string, string>;

export interface TextTables {
  readonly game: Texts;
  readonly start: Texts;
  /** The texts that a bare `tr` means in this file. */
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

interface Call {
  readonly owner: string | undefined;
  readonly line: number;
  readonly id: string;
  /** The call may ask for another text instead, with the same arguments. */
  readonly isChoice: boolean;
  /** Nothing where the caller fills the text later, or spreads a list. */
  readonly given: number | undefined;
}

/** What calls of `tr` and `say` ask for by a number or a wording that stands in them. */
function* callsIn(code: string): Generator<Call> {
  for (const call of code.matchAll(/(?<![\w$.])(?:(\w*)\??\.?\btr(?:\?\.)?|say)\(/g)) {
    const [first = '', ...values] = argumentsAt(code, call.index + call[0].length);
    const given = values.length > 0 && !values.some((one) => one.startsWith('...')) ? values.length : undefined;
    const line = code.slice(0, call.index).split('\n').length;
    // `12` and `open ? 12 : 'Go'`, but not the 3 of `kind === 3 ? 12 : 13`.
    const asked = [...first.matchAll(/(?:^|[?:])\s*(?:(\d+)\b(?!\s*[=<>])|'([^']*)')/g)];
    for (const [match, number, wording = ''] of asked)
      yield { owner: call[1] ?? 'App', line, id: number ?? wording, isChoice: match !== first, given };
  }
}

/** The texts of the game to which the code gives arguments, so that `faultsOfCalls` can count them. */
export const filledIn = (code: string): string[] =>
  [...callsIn(code)].flatMap(({ owner, id, given }) => (owner !== 'LoginUtil' && given !== undefined ? id : []));

/** Calls that ask for a text that no table has, or give a text another number of arguments than it shows. */
export function faultsOfCalls(code: string, tables: TextTables) {
  const faults: { line: number; fault: string }[] = [];
  for (const { owner, line, id, isChoice, given } of callsIn(code)) {
    // `wordings.ts` looks at those in Chinese.
    if (isWording(id)) continue;
    const text = tableOf(owner, tables).get(id);
    const shown = Math.max(-1, ...marksOf(text ?? '')) + 1;
    if (text === undefined) faults.push({ line, fault: `there is no text ${id}` });
    else if (given !== undefined && (given < shown || (given > shown && !isChoice)))
      faults.push({ line, fault: `text ${id} shows ${shown} arguments and gets ${given}` });
  }
  return faults;
}
