// The arena: a floor of sand between stands and a low railing, as long as the way of both armies.
import {
  at,
  type Dice,
  dice,
  dot,
  earth,
  gold,
  jade,
  lacquer,
  leaf,
  line,
  mix,
  oval,
  type Point,
  path,
  silk,
  stone,
  times,
  tone,
  violet,
} from '../../core.ts';
import { balustrade, paving } from '../../world/hall.ts';
import { block, floor, iso, put } from '../../world/iso.ts';
import { banner, stall, standard, warDrum } from '../../world/props.ts';
import { climates } from '../climates.ts';
import { type Area, spotIn, turf } from '../ground.ts';
import { inGrove, Landscape } from '../landscape.ts';
import { broadleaf, pine } from '../trees.ts';
import { gatehouse, marquee, pavilion } from '../works.ts';
import { battleArea, near } from './field.ts';
import { type Battleground, finished, type Sides } from './wide.ts';

const middle: Point = [320, 600];
const size = 1.8;
/** Half the floor's depth and length, in units of `iso`: it is as long as the armies' way. */
const [deep, long] = [18, 54];
/** A spot of the arena: `u` to the front, `v` to the left. */
const spot = (u: number, v: number): Point => {
  const [x, y] = iso(u, v);
  return [middle[0] + x * size, middle[1] + y * size];
};

function sand(): string {
  const chance = dice(9);
  const { soil } = climates.meadow;
  const ground = mix(soil[3], soil[2], 0.35);
  const around: Area = [-long * 8, -long * 8, long * 16, long * 16];
  const slabs = [-deep, deep].flatMap((u) =>
    times(long, (i) => [iso(u - 1.5, i * 2 - long), iso(u + 1.5, i * 2 - long)]),
  );
  const joints = slabs.map(([a, b]) => `M${a.join(' ')}L${b.join(' ')}`).join('');
  const raked = times(7, (i) => {
    const u = (i - 3) * 4.4;
    return `M${iso(u, -long + 4).join(' ')}L${iso(u, long - 4).join(' ')}`;
  });
  const grit = times(900, () => spotIn(around, chance)).filter(([x, y]) => {
    const [u, v] = [(x / 8 + y / 4) / 2, (y / 4 - x / 8) / 2];
    return Math.abs(u) < deep - 2 && Math.abs(v) < long - 2;
  });
  return at(
    ...middle,
    floor(-deep - 3, -long - 3, deep * 2 + 6, long * 2 + 6, 0, tone(climates.meadow.turf[1], -0.1)) +
      floor(-deep - 1.5, -long - 1.5, deep * 2 + 3, long * 2 + 3, 0, paving) +
      line(joints, tone(paving, -0.3), 0.8, 'opacity=".6"') +
      floor(-deep + 1.5, -long + 1.5, deep * 2 - 3, long * 2 - 3, 0, tone(ground, -0.3)) +
      floor(-deep + 1.9, -long + 1.9, deep * 2 - 3.4, long * 2 - 3.4, 0, ground) +
      line(raked.join(''), soil[2], 1.2, 'stroke-dasharray="30 14 9 22" opacity=".5"') +
      [13, 11.8]
        .map((r) => oval(0, 0, r * 11.3, r * 5.65, 'none', `stroke="${soil[1]}" stroke-width="1.4" opacity=".45"`))
        .join('') +
      grit.map(([x, y]) => oval(x, y, 1.6, 0.8, soil[1], 'opacity=".5"')).join(''),
    size,
  );
}

/** What people wear who have come to look on: nothing of an army's colours. */
const clothes = [earth[1], earth[2], leaf[1], silk[0], mix(violet[1], earth[2], 0.5)].map((cloth) =>
  mix(cloth, stone[2], 0.3),
);

/** One who sits there and looks on. Some have a straw hat, a few a parasol. */
function onlooker(chance: Dice): string {
  const cloth = chance.pick(clothes);
  const hair = mix(stone[0], earth[0], 0.4);
  const wide = chance.range(4, 5);
  const looks = chance.next();
  const head =
    looks > 0.72
      ? path('M-5.4 -8Q0 -14 5.4 -8Z', mix(silk[1], earth[3], 0.4))
      : path('M-2.9 -8.4A2.9 2.9 0 0 1 2.9 -8.4Z', hair) + (looks > 0.4 ? dot(0, -11.6, 1.3, hair) : '');
  return (
    path(`M${-wide} 0Q${-wide} -6 0 -6Q${wide} -6 ${wide} 0Z`, cloth) +
    dot(0, -8, 2.8, mix(silk[2], earth[3], 0.35)) +
    head
  );
}
const parasol = (colour: string) =>
  path('M-9 -14Q0 -24 9 -14Q4.5 -16 0 -14Q-4.5 -16 -9 -14Z', colour) + line('M0 -14V0', earth[1], 0.9);

const step = { deep: 3, high: 1.5 };
const podium = 2.2;
/** Stone steps behind a railing, on which people sit in small groups; (0, 0) is its corner in front, at the left. */
function stand(wide: number, chance: Dice): string {
  const rows = [2, 1, 0].map((row) => {
    const [x, z] = [-(row + 1) * step.deep, podium + row * step.high];
    let people = '';
    for (let v = -wide + 0.9; v < -0.7; v += chance.next() > 0.4 ? 1.15 : chance.range(1.8, 3.4)) {
      const shade = chance.next() > 0.9 ? parasol(chance.pick([silk[2], mix(gold[2], silk[1], 0.5)])) : '';
      people += at(...iso(x + chance.range(0.9, 2), v, z), onlooker(chance) + shade, chance.range(0.82, 1));
    }
    const flags =
      row === 2 ? times(wide / 9, (i) => banner(x + 0.4, i * 9 - wide + 4, i % 2 ? jade : violet, z, 34)) : [];
    return block(x, -wide, 0, step.deep, wide, z, tone(paving, row * 0.06 - 0.05)) + flags.join('') + people;
  });
  return rows.join('') + balustrade([0, 0], [0, -wide], podium, tone(paving, 0.2));
}

/** Where the lord of the games sits, between the stands. */
const terrace = (wide: number) =>
  block(-9, -wide, 0, 9.6, wide, podium + 0.8, tone(lacquer[1], -0.1)) +
  floor(-9, -wide, 9.2, wide, podium + 0.8, paving) +
  put(-5, -wide / 2, pavilion('rule'), 1.1, podium + 0.8) +
  warDrum(-1.4, -wide + 1.6, 0.9, podium + 0.8) +
  warDrum(-1.4, -1.6, 0.9, podium + 0.8) +
  balustrade([0.6, 0], [0.6, -wide], podium + 0.8, gold[3]);

/** All that stands round the floor, from end to end. */
function furnish(land: Landscape): void {
  const chance = dice(31);
  const rim = deep + 1.5;
  const [seat, left] = [12, -11];
  land.stand(spot(-rim, left - seat), stand(long + left - seat, chance), size, 0);
  land.stand(spot(-rim, left), terrace(seat), size, 0);
  land.stand(spot(-rim, long), stand(long - left, chance), size, 0);
  land.stand(spot(rim, -long), balustrade([0, 0], [0, long * 2], 0, tone(paving, 0.1)), size, 0);
  for (const v of [-36, -18, 0, 18, 36]) land.stand(spot(rim + 1, v), standard(0, 0, v % 4 ? jade : violet), size, 4);
  land.stand(spot(0, -long - 2), gatehouse(lacquer, 10, 1), size, 0);
  for (const u of [-18, 8]) land.stand(spot(u, long + 1.5), balustrade([0, 0], [10, 0], 0, tone(paving, 0.1)), size, 0);
  for (const [i, v] of [-44, -22, 14, 40].entries())
    land.build(spot(rim + 9, v), i % 2 ? marquee(jade) : stall(0, 0, gold as never, [silk[2], earth[2]]), near);
  for (let u = -deep - 8; u <= deep + 2; u += 6)
    land.keepClear(
      times(30, (i) => spot(u, i * 4 - 58)),
      92,
    );
}

const sides: Sides = {
  roadHalf: 80,
  trees: [broadleaf, broadleaf, pine],
  groves: 0.5,
  isSwept: true,
  lay: (land) => land.lay(sand()),
  build: () => {},
};

export function arena(): Battleground {
  const land = new Landscape(battleArea, climates.meadow, 17);
  land.lay(turf(battleArea, climates.meadow, near), sand());
  furnish(land);
  return finished(land, [broadleaf, broadleaf, pine], (place) => inGrove(place, 140, 0.55), sides);
}
