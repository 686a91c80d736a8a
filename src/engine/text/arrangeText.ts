import type { Colour } from './colour.ts';
import { boxOf } from './fonts.ts';
import { litColour } from './litColour.ts';
import type { TextStyle } from './looks.ts';
import { textWidth } from './measure.ts';
import type { TextRun } from './TextRun.ts';

/** A stretch of one line that is drawn in one go. */
export interface Piece {
  readonly text: string;
  readonly x: number;
  readonly width: number;
  readonly size: number;
  readonly colour: Colour;
  readonly run: TextRun | undefined;
}

export interface Line {
  readonly pieces: readonly Piece[];
  readonly width: number;
  readonly top: number;
  readonly height: number;
  /** Distance of the base line from the top of the line. */
  readonly base: number;
}

export interface ArrangedText {
  readonly lines: readonly Line[];
  readonly width: number;
  readonly height: number;
  /** True where the text was cut and ends in "…". */
  readonly cut: boolean;
}

/**
 * Words with the blanks behind them; "Lv. 7" and "Pass II" are one, and so is what a no-break blank joins. Lines also break
 * behind each Chinese letter.
 */
const breakable =
  /\n|[⺀-鿿豈-﫿＀-￯]|(?:\p{Lu}\p{Ll}\. (?=\d)|\p{Lu}\p{L}+ (?=[IVX]+(?!\S)))?[^\t-\r ⺀-鿿豈-﫿＀-￯]*[\t\v-\r ]*/gu;
/** Where a word breaks that is longer than a line, before it breaks anywhere. */
const hyphen = /(?<=\p{L}-)(?=\p{L})|(?<=\u00a0)/u;

interface OpenLine {
  pieces: { -readonly [Key in keyof Piece]: Piece[Key] }[];
  width: number;
}

const pieceOf = (text: string, size: number, run: TextRun, { colour }: TextStyle): OpenLine['pieces'][number] => ({
  text,
  x: 0,
  width: 0,
  size,
  colour: run.colour === undefined ? colour : litColour(run.colour, colour),
  run,
});

/**
 * Puts runs into lines. `width` breaks them (absent: only "\n" does), `most` is the number of lines that fit: what is
 * beyond ends in "…".
 */
export function arrangeText(
  runs: readonly TextRun[],
  style: TextStyle,
  width?: number,
  most = Number.POSITIVE_INFINITY,
): ArrangedText {
  if (width === undefined && !runs.some((run) => run.text.includes('\n'))) {
    const pieces = runs.filter((run) => run.text !== '' || run.picture);
    const line = { pieces: pieces.map((run) => pieceOf(run.text, run.size ?? style.size, run, style)), width: 0 };
    return { ...stacked([measured(line, style)], style), cut: false };
  }
  const open: OpenLine[] = [{ pieces: [], width: 0 }];
  const limit = width === undefined ? Number.POSITIVE_INFINITY : width + 0.5;
  const current = () => open[open.length - 1] as OpenLine;
  const put = (text: string, size: number, run: TextRun) => {
    const line = current();
    const width = run.picture ? size : textWidth(text, style, size);
    const last = line.pieces.at(-1);
    line.width += width;
    // Joined again, so that letters keep their distances and a line is drawn in few strokes.
    if (last?.run === run && !run.picture) last.text += text;
    else line.pieces.push(pieceOf(text, size, run, style));
  };
  const fits = (text: string, size: number) => {
    const room = limit - current().width;
    return textWidth(text, style, size) <= room || textWidth(text.trimEnd(), style, size) <= room;
  };
  const putWord = (word: string, size: number, run: TextRun) => {
    if (current().width > 0 && !fits(word, size)) open.push({ pieces: [], width: 0 });
    const letters = [...word];
    if (letters.length === 1 || fits(word, size)) return put(word, size, run);
    const parts = word.split(hyphen);
    for (const part of parts.length > 1 ? parts : letters) putWord(part, size, run);
  };
  for (const run of runs) {
    const size = run.size ?? style.size;
    if (run.picture) {
      if (current().width > 0 && current().width + size > limit) open.push({ pieces: [], width: 0 });
      put('', size, run);
      continue;
    }
    for (const word of run.text.match(breakable) ?? []) {
      if (word === '\n') {
        open.push({ pieces: [], width: 0 });
      } else if (word !== '') {
        putWord(word, size, run);
      }
    }
  }
  const cut = open.length > most;
  if (cut) open.length = most;
  const lines = open.map((line) => measured(line, style));
  if (cut) lines[most - 1] = shortened(lines[most - 1] as OpenLine, style, limit);
  return { ...stacked(lines, style), cut };
}

/** Places the pieces: words that stand together are a little narrower than each by itself. */
function measured({ pieces }: OpenLine, style: TextStyle): OpenLine {
  let x = 0;
  for (const piece of pieces) {
    piece.x = x;
    piece.width = piece.run?.picture ? piece.size : textWidth(piece.text, style, piece.size);
    x += piece.width;
  }
  return { pieces, width: x };
}

function stacked(open: readonly OpenLine[], style: TextStyle) {
  const [above, below] = boxOf(style.font);
  let top = 0;
  let width = 0;
  const lines = open.map((line): Line => {
    const size = line.pieces.reduce(
      (most, piece) => Math.max(most, piece.size),
      line.pieces.length > 0 ? 0 : style.size,
    );
    const height = size * style.lineHeight;
    const placed = { ...line, top, height, base: (height - (above + below) * size) / 2 + above * size };
    top += height;
    width = Math.max(width, line.width);
    return placed;
  });
  return { lines, width, height: top };
}

/** Takes letters off the end until "…" fits behind the rest. */
function shortened(line: OpenLine, style: TextStyle, limit: number): OpenLine {
  const pieces = [...line.pieces];
  while (pieces.length > 0) {
    const last = pieces.pop() as Piece;
    const letters = [...last.text.trimEnd()];
    while (letters.length > 0) {
      const text = `${letters.join('').trimEnd()}…`;
      const width = textWidth(text, style, last.size);
      if (last.x + width <= limit) return { pieces: [...pieces, { ...last, text, width }], width: last.x + width };
      letters.pop();
    }
  }
  return { pieces: [], width: 0 };
}

/** Fits one line into a width: first smaller, down to `least` of its size, then cut. `full` is what it is by itself. */
export function fitLine(
  runs: readonly TextRun[],
  style: TextStyle,
  width: number,
  least: number,
  full = arrangeText(runs, style),
): ArrangedText {
  if (full.width <= width + 0.5) return full;
  const share = Math.max(least, width / full.width);
  const smaller = { ...style, size: style.size * share };
  const shrunk = runs.map((run) => (run.size ? { ...run, size: run.size * share } : run));
  const fitted = arrangeText(shrunk, smaller);
  if (fitted.width <= width + 0.5) return fitted;
  const lines = fitted.lines.map((line) => {
    const { pieces, width: cut } = shortened({ pieces: [...line.pieces], width: line.width }, smaller, width);
    return { ...line, pieces, width: cut };
  });
  return { lines, width: Math.max(...lines.map((line) => line.width)), height: fitted.height, cut: true };
}

/** Whether both look the same. */
export const alike = (one: ArrangedText, other: ArrangedText): boolean =>
  one.width === other.width &&
  one.height === other.height &&
  one.lines.every(({ pieces }, line) =>
    pieces.every((piece, at) => {
      const { text, x, size, colour, run } = other.lines[line]?.pieces[at] ?? {};
      return (
        piece.text === text && piece.x === x && piece.size === size && piece.colour === colour && piece.run === run
      );
    }),
  );
