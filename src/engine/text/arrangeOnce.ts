import { type ArrangedText, arrangeText, fitLine } from './arrangeText.ts';
import type { TextStyle } from './looks.ts';
import { widthsVersion } from './measure.ts';
import type { TextRun } from './TextRun.ts';

/** Names, counts and the words of buttons return all the time: what is known of them. */
let known = new WeakMap<TextStyle, Map<string, ArrangedText>>();
let count = 0;
let version = widthsVersion;
const most = 3000;

function remembered(
  runs: readonly TextRun[],
  style: TextStyle,
  room: string,
  arrange: () => ArrangedText,
): ArrangedText {
  const run = runs[0];
  if (runs.length > 1 || run?.link !== undefined || run?.picture !== undefined || run?.underline) return arrange();
  if (version !== widthsVersion || count >= most) {
    known = new WeakMap();
    count = 0;
    version = widthsVersion;
  }
  const texts = known.get(style) ?? new Map<string, ArrangedText>();
  const key = run ? `${room} ${run.size} ${run.colour} ${run.text}` : room;
  const found = texts.get(key);
  if (found) return found;
  const text = arrange();
  known.set(style, texts.set(key, text));
  count++;
  return text;
}

/** As `arrangeText`, once for each text and style: the result is one object for all. */
export const arrangeOnce = (runs: readonly TextRun[], style: TextStyle, width?: number, lines?: number): ArrangedText =>
  remembered(runs, style, `${width} ${lines}`, () => arrangeText(runs, style, width, lines));

/** The same as `fitLine`, for a text that is measured once. */
export const fitOnce = (
  runs: readonly TextRun[],
  style: TextStyle,
  width: number,
  least: number,
  full: ArrangedText,
): ArrangedText =>
  full.width <= width + 0.5
    ? full
    : remembered(runs, style, `${width} fitted ${least}`, () => fitLine(runs, style, width, least, full));
