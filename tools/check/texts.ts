/** Checks the texts by number, and the calls in `src/` that ask for them: `tsx tools/check/texts.ts`. */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { pairsOf, textFiles } from '#resource/tables/src/core/words.ts';
import { filesBelow } from '../build/files.ts';
import { root } from '../prepare.mjs';
import { faultsOfCalls, filledIn } from './textCalls.ts';
import { faultsOfNumbers, hasOtherNumbers } from './textNumbers.ts';
import { faultsOfText, type Known } from './textRules.ts';
import { faultsOfWordings } from './wordings.ts';

/**
 * Fills `game` from all text files before any code is checked, since a call may ask for a text of
 * any of them.
 */
function checkTexts(): string[] {
  const read = (path: string) => readFileSync(join(root, path), 'utf8');
  const sources = filesBelow(join(root, 'src'))
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts'))
    .map((file) => ({ file, code: read(`src/${file}`) }));
  // `filled` needs the calls of all sources before the first text is checked: a text that shows
  // arguments is excused if some call gives them.
  const known: Known = {
    filled: new Set(sources.flatMap(({ code }) => filledIn(code))),
    arguments: JSON.parse(read('resource/texts/arguments.json')),
    places: JSON.parse(read('resource/texts/places.json')),
  };
  const start = new Map(pairsOf(read('resource/texts/boot.json')));
  const game = new Map<string, string>();
  const faults: string[] = [];
  for (const { file, texts: group } of textFiles())
    for (const [id, text] of group) {
      // The message quotes the earlier text, so it must come before `set`, which lets the later
      // one win.
      if (game.has(id)) faults.push(`resource/${file}: ${id} is taken: ${game.get(id)}`);
      game.set(id, text);
      for (const fault of faultsOfText(id, text, known)) faults.push(`resource/${file}: ${id} ${fault}: ${text}`);
    }
  for (const { file, code } of sources) {
    // Paths are relative to `src/` here. A bare `tr` in a file whose path begins with "boot" is
    // looked up among the start's texts.
    const own = file.startsWith('boot') ? start : game;
    const checks = [faultsOfCalls, faultsOfWordings, ...(hasOtherNumbers(file) ? [] : [faultsOfNumbers])];
    for (const { line, fault } of checks.flatMap((check) => check(code, { game, start, own })))
      faults.push(`src/${file}:${line}: ${fault}`);
  }
  return faults;
}

// True only when this module is the script that was started; importing it checks nothing.
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const faults = checkTexts();
  for (const fault of faults) console.error(fault);
  // Setting the code instead of exiting lets Node finish writing the faults.
  if (faults.length) process.exitCode = 1;
}
