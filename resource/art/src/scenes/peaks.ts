// What lies around a page in a wide window: ranges of peaks in the mist, calm enough to stand behind anything.
import { svg, times } from '../core.ts';

const [width, height] = [1920, 1138];

/** From the farthest range to the nearest: the line of its feet, the height of its peaks, their width, and its colour. */
const ranges = [
  [620, 330, 150, '#9cc3cc'],
  [780, 380, 190, '#6aa0ad'],
  [960, 400, 240, '#3f7784'],
  [1190, 380, 310, '#1d4a55'],
] as const;

/** The same uneven number from 0 to 1 for the same seed. */
const uneven = (seed: number) => Math.abs(Math.sin(seed * 12.9898) * 43758.5453) % 1;

/** A steep rock with a round top and one shoulder. */
function peak(x: number, foot: number, high: number, wide: number, lean: number): string {
  const at = (across: number, up: number) => `${Math.round(x + across * wide * lean)} ${Math.round(foot - up * high)}`;
  const left = `M${at(-0.9, 0)}C${at(-0.4, 0.25)} ${at(-0.42, 0.98)} ${at(-0.08, 1)}`;
  const right = `C${at(0.2, 1)} ${at(0.2, 0.66)} ${at(0.32, 0.6)}C${at(0.58, 0.66)} ${at(0.5, 0.2)} ${at(0.95, 0)}`;
  return left + right;
}

function range([foot, high, wide, colour]: (typeof ranges)[number], depth: number): string {
  const peaks = times(Math.ceil(width / wide) + 1, (at) => {
    const seed = depth * 50 + at + 1;
    const x = (at + uneven(seed) * 0.5 - 0.25) * wide;
    const outline = peak(x, foot, high * (0.45 + 0.55 * uneven(seed + 0.5)), wide, uneven(seed + 0.2) < 0.5 ? 1 : -1);
    return `<path d="${outline}" fill="url(#rock${depth})" stroke="url(#rim)" stroke-width="${2 + depth / 2}"/>`;
  });
  const rock = `<stop stop-color="${colour}"/><stop offset=".6" stop-color="${colour}"/><stop offset="1" stop-color="${colour}" stop-opacity="0"/>`;
  return `<linearGradient id="rock${depth}" x2="0" y2="1">${rock}</linearGradient>${peaks.join('')}`;
}

export const peaksScene = (): string =>
  svg(
    width,
    height,
    `<linearGradient id="sky" x2="0" y2="1"><stop stop-color="#3d7c96"/><stop offset=".42" stop-color="#f3e3b8"/><stop offset=".62" stop-color="#cfe3dc"/><stop offset="1" stop-color="#5d929a"/></linearGradient>
    <linearGradient id="rim" x2="0" y2="1"><stop stop-color="#ffe9ae"/><stop offset=".55" stop-color="#ffe9ae" stop-opacity="0"/></linearGradient>
    <rect width="${width}" height="${height}" fill="url(#sky)"/>
    <circle cx="1590" cy="250" r="118" fill="#fff6d8" opacity=".25"/><circle cx="1590" cy="250" r="84" fill="#fff6d8"/>
    ${ranges.map(range).join('')}`,
  );
