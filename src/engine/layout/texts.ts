import type { Wordings } from '#resource/texts/wordings.ts';

/** What the text of that id says: the editor shows it where the text is asked for. */
export type Wording<Id> = Id extends keyof Wordings ? Wordings[Id] : unknown;

/** A text of the language table within a layout. */
interface TextNumber {
  readonly tr: readonly [id: number | string, ...args: (string | number)[]];
}

/** Where the texts come from. The game puts its language table here. */
export const language = {
  tr: (id: number | string, ..._args: (string | number)[]): string => `{${id}}`,
};

/**
 * For every text in a layout: `label({ text: tr(1018) })`, `button('go', { label: tr(1221) })`. It only becomes a text when
 * the part is made, so nothing can be joined to it.
 */
export const tr = <Id extends number | string, _Says = Wording<Id>>(id: Id, ...args: (string | number)[]): string =>
  ({ tr: [id, ...args] }) as TextNumber as unknown as string;

/** A value of a layout with its texts filled in. */
export function worded(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  if ('tr' in value) return language.tr(...(value as TextNumber).tr);
  return Array.isArray(value) ? value.map(worded) : value;
}

/** A text that stands in the code in Chinese. It is its own key in the language table, and without a row shows as written. */
export const isWording = (id: number | string): id is string => typeof id === 'string' && /\p{Script=Han}/u.test(id);
