// The colours of a landscape. One drawing in another climate is another country.
import { earth, gold, jade, lacquer, lake, leaf, mix, night, type Shades, silk, stone, tone, violet } from '../core.ts';

export interface Climate {
  turf: Shades;
  /** Trodden ground: roads, yards and banks. */
  soil: Shades;
  water: Shades;
  rock: Shades;
  /** What lies on the shoulders of mountains and rocks. */
  cap: Shades;
  needles: Shades;
  /** Crowns of broad-leaved trees; the first is the commonest. */
  crowns: readonly Shades[];
  flowers: readonly string[];
  mist: string;
  snowy?: boolean;
}

const blend = ([a, b, c, d]: Shades, other: Shades, share: number): Shades => [
  mix(a, other[0], share),
  mix(b, other[1], share),
  mix(c, other[2], share),
  mix(d, other[3], share),
];
export const amber: Shades = [gold[0], gold[1], gold[2], gold[3]];
const maple = blend(lacquer, amber, 0.25);
const white = '#ffffff';
const rose = mix(lacquer[2], violet[2], 0.3);
const pink: Shades = [rose, mix(rose, white, 0.45), mix(rose, white, 0.7), mix(rose, white, 0.92)];
const snow = blend(lake, [stone[2], stone[3], white, white], 0.82);
const limestone = blend(stone, silk, 0.42);

const meadow: Climate = {
  turf: blend(leaf, earth, 0.16),
  soil: earth,
  water: lake,
  rock: limestone,
  cap: blend(leaf, jade, 0.5),
  needles: blend(leaf, jade, 0.35),
  crowns: [leaf, leaf, blend(leaf, amber, 0.22), blend(leaf, jade, 0.3), pink],
  flowers: [silk[3], gold[3], pink[2]],
  mist: mix(silk[3], leaf[3], 0.12),
};

export const climates = {
  meadow,
  forest: {
    ...meadow,
    turf: blend(blend(leaf, jade, 0.2), earth, 0.14),
    soil: blend(earth, leaf, 0.2),
    water: blend(lake, jade, 0.45),
    crowns: [blend(leaf, jade, 0.55), leaf, blend(leaf, jade, 0.25)],
    needles: blend(jade, night, 0.2),
  },
  autumn: {
    ...meadow,
    turf: blend(blend(leaf, amber, 0.42), earth, 0.3),
    cap: blend(leaf, amber, 0.4),
    crowns: [maple, amber, blend(maple, amber, 0.5), blend(leaf, amber, 0.4)],
    flowers: [silk[3], maple[2], maple[3]],
    mist: silk[3],
  },
  steppe: {
    ...meadow,
    turf: blend(blend(earth, amber, 0.2), leaf, 0.17),
    soil: blend(earth, silk, 0.4),
    water: blend(lake, jade, 0.4),
    rock: blend(earth, maple, 0.3),
    cap: blend(maple, earth, 0.35),
    needles: blend(leaf, earth, 0.25),
    crowns: [amber, maple, amber, blend(leaf, amber, 0.35)],
    flowers: [silk[3], earth[0]],
    mist: silk[2],
  },
  snow: {
    ...meadow,
    turf: snow,
    soil: blend(snow, blend(earth, stone, 0.5), 0.5),
    water: blend(lake, snow, 0.3),
    rock: blend(stone, lake, 0.24),
    cap: snow,
    needles: blend(jade, night, 0.4),
    crowns: [snow, snow, snow, blend(pink, lacquer, 0.35)],
    flowers: [snow[3], lake[3]],
    mist: snow[3],
    snowy: true,
  },
  dusk: {
    ...meadow,
    turf: blend(blend(leaf, night, 0.42), violet, 0.22),
    soil: blend(blend(earth, night, 0.28), violet, 0.08),
    water: blend(lake, violet, 0.35),
    rock: blend(stone, violet, 0.3),
    cap: blend(night, violet, 0.55),
    needles: blend(jade, night, 0.5),
    crowns: [blend(violet, lake, 0.3), maple, blend(jade, night, 0.4)],
    flowers: [gold[3], violet[3]],
    mist: tone(violet[3], 0.2),
  },
} satisfies Record<string, Climate>;
