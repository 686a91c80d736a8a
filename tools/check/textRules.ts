import { isWording } from '#engine/layout/texts.ts';

/** Letters that fit, with four for each argument: see resource/texts/README.md. */
const lengths = { tab: 15, title: 21, button: 15, toast: 40, question: 188 } as const;

export interface Known {
  /** How many arguments the client gives to a text, by its number, where no call says so itself. */
  arguments: Readonly<Record<string, number>>;
  /** The texts whose arguments are counted where they are called. */
  filled: ReadonlySet<string>;
  /** Where a text stands, by its number. */
  places: Readonly<Record<string, keyof typeof lengths>>;
}

/** Texts whose first "{0}" takes a colour; what is left is a template for the name and the value of an attribute. */
const filledTwice = new Set(['21078']);

export const marksOf = (text: string) => [...text.matchAll(/\{(\d+)\}/g)].map(([, mark]) => Number(mark));
const withoutMarkup = (text: string) => text.replace(/<[^>]*>/g, '');

function markupFault(text: string): string | undefined {
  const open: string[] = [];
  for (const [tag, closing, name = '', rest = ''] of text.matchAll(/<(\/?)(\w+)([^>]*)>/g)) {
    if (closing) {
      if (open.pop() !== name) return `${tag} closes nothing`;
    } else {
      const known = /^(?:u|font(?: color='(?:0x[0-9a-f]{6}|(?:0x)?\{\d\})')?(?: size='\d+')?)$/i.test(name + rest);
      if (!known) return `${tag} is no markup of ours`;
      open.push(name);
    }
  }
  return open.length ? `<${open.pop()}> stays open` : undefined;
}

export function faultsOfText(id: string, text: string, known: Known): string[] {
  const faults: (string | undefined | false)[] = [markupFault(text)];
  const marks = marksOf(text);
  const wanted = known.arguments[id];
  if (!text) faults.push('is empty');
  if (new Set(marks).size < marks.length && !filledTwice.has(id)) faults.push('holds a placeholder twice');
  if (wanted !== undefined && [...new Set(marks)].sort().join() !== [...Array(wanted).keys()].join())
    faults.push(`gets ${wanted} arguments`);
  if (wanted === undefined && marks.length > 0 && !isWording(id) && !known.filled.has(id))
    faults.push('shows arguments, and no call with its number gives any: count them in arguments.json');
  if (/[\u3000-\u9fff\uff00-\uffef]/.test(text)) faults.push('holds Chinese letters or signs');
  if (withoutMarkup(text).includes("'")) faults.push("holds ' instead of ’");

  const place = known.places[id];
  const lines = withoutMarkup(text)
    .replace(/\{\d\}/g, '0000')
    .split('\n');
  const length = Math.max(...lines.map((line) => line.length));
  if (place && length > lengths[place]) faults.push(`has ${length} letters, a ${place} ${lengths[place]}`);
  return faults.filter((fault) => typeof fault === 'string');
}
