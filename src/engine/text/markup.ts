import type { TextRun } from './TextRun.ts';

// Players write some of what is read here. No pattern may try a stretch of text in more than one way, or a line of chat
// could stop the client for seconds.
const tagAt = /<((?:[^<>'"]|'[^']*'|"[^"]*")*)>/y;
const tagHead = /^(\/\s*)?([a-zA-Z]+)/;
const attribute = /([a-zA-Z]+)\s*(?:=\s*(?:'([^']*)'|"([^"]*)"|([^\s'"]*)))?/g;

/**
 * Reads the markup of texts: `<font color='0x2a8a4c' size='20'>…</font>`, `<u>…</u>`, `<a href="…">…</a>` and `<br/>`, with
 * values bare or quoted. Throws on markup that is not closed in its order or that it does not know.
 */
export function parseMarkup(markup: string): TextRun[] {
  const runs: TextRun[] = [];
  const open: { readonly tag: string; readonly style: Omit<TextRun, 'text'> }[] = [];
  const style = () => open.at(-1)?.style ?? {};
  let at = 0;
  const text = (end: number) => {
    if (end > at) runs.push({ ...style(), text: unescaped(markup.slice(at, end)) });
  };
  for (let start = markup.indexOf('<'); start >= 0; start = markup.indexOf('<', at)) {
    tagAt.lastIndex = start;
    const tag = tagAt.exec(markup)?.[1]?.trim() ?? '';
    const [head, closing, name] = tagHead.exec(tag) ?? [];
    if (!head || !name) throw new Error(`Markup has a tag that can't be read: ${markup}`);
    text(start);
    at = tagAt.lastIndex;
    const kind = name.toLowerCase();
    if (kind === 'br') runs.push({ ...style(), text: '\n' });
    else if (closing) {
      if (open.pop()?.tag !== kind) throw new Error(`Markup closes <${kind}> out of order: ${markup}`);
    } else if (!tag.endsWith('/')) {
      open.push({ tag: kind, style: { ...style(), ...styleOf(kind, tag.slice(head.length), markup) } });
    }
  }
  if (open.length > 0) throw new Error(`Markup leaves <${open.at(-1)?.tag}> open: ${markup}`);
  text(markup.length);
  return runs;
}

function styleOf(tag: string, attributes: string, markup: string): Omit<TextRun, 'text'> {
  if (tag === 'u') return { underline: true };
  if (tag === 'b' || tag === 'i') return {};
  const values: Record<string, string> = {};
  for (const [, key = '', quoted, double, bare] of attributes.matchAll(attribute)) {
    values[key.toLowerCase()] = unescaped(quoted ?? double ?? bare ?? '');
  }
  if (tag === 'a') return { link: values.href ?? '', underline: true };
  if (tag !== 'font') throw new Error(`Markup has an unknown tag <${tag}>: ${markup}`);
  const size = Number(values.size);
  return { ...(values.color && { colour: values.color }), ...(size > 0 && { size }) };
}

const entities: Readonly<Record<string, string>> = {
  '&lt;': '<',
  '&gt;': '>',
  '&amp;': '&',
  '&quot;': '"',
  '&apos;': "'",
  '&#39;': "'",
};

const unescaped = (text: string) =>
  text.replace(/&(?:lt|gt|amp|quot|apos|#39);/g, (entity) => entities[entity] ?? entity);

/** For texts that players wrote, where they enter markup. */
export const escapeMarkup = (text: string): string =>
  text.replace(/[<>&'"]/g, (letter) => `&${{ '<': 'lt', '>': 'gt', '&': 'amp', "'": '#39', '"': 'quot' }[letter]};`);
