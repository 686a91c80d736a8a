// Writes down the wording of each text, so that the editor shows it where the text is named by its number.
import { keep } from './keep.ts';
import { textFiles } from './words.ts';

/** Gives whether the file was out of date. */
export function keepWordings(): boolean {
  const texts = new Map(textFiles().flatMap(({ texts }) => texts));
  const members = [...texts].map(
    ([id, words]) => `  ${/^\d+$/.test(id) ? id : JSON.stringify(id)}: ${JSON.stringify(words)};`,
  );
  return keep('texts/wordings.ts', `export interface Wordings {\n${members.join('\n')}\n}\n`);
}
