// What people of no realm, or one of their own, wear on their heads.
import { both, cel, dot, earth, glow, gold, ink, jade, lacquer, line, mix, path, silk, times } from '../../../core.ts';
import { cheekGuard, gilt, mane, type OwnHat } from '../../headgear.ts';
import { rose, silver } from '../../traits.ts';

/** Two long pheasant feathers over a crown of gold. */
const longFeathers: OwnHat = {
  worn: (hair, cloth) => {
    const way = 'M106 52Q94 8 56 14Q20 22 18 92';
    return (
      both(
        line(way, ink, 10) +
          line(way, gold[3], 6) +
          path(way, 'none', `stroke="${lacquer[0]}" stroke-width="6" stroke-dasharray="3 9"`),
      ) +
      path('M102 56Q96 32 120 26Q144 32 138 56Z', hair) +
      mane(hair) +
      path('M80 98Q76 60 96 62L92 40L108 50L120 24L132 50L148 40L144 62Q164 60 160 98Q120 74 80 98Z', gilt) +
      line('M88 84Q104 70 120 70Q136 70 152 84', gold[0], 2.2) +
      dot(120, 56, 7, glow('#fff', cloth[2], cloth[1])) +
      both(dot(98, 72, 4, cloth[2]) + dot(92, 39, 3.6, gold[4]))
    );
  },
};

const rim = `M64 108Q52 92 66 80${'q7 -13 18 -4'.repeat(2)}q9 -10 18 -2q9 -8 18 2${'q11 -9 18 4'.repeat(2)}Q190 92 176 108Q120 84 64 108Z`;
/** Broad cap of fur from Xiliang, with foxes' tails. */
const foxCap: OwnHat = {
  behind: () =>
    both(
      path('M74 88Q44 104 46 150Q46 176 58 194Q80 180 84 150L92 100Z', cel(['#d88a4a', '#a8602c'])) +
        path('M47 160Q48 178 58 194Q72 186 78 172Q62 174 47 160Z', silk[3]),
    ),
  worn: (_, cloth, metal) =>
    path('M74 92Q70 38 120 30Q170 38 166 92Z', cel([cloth[2], cloth[1]])) +
    line('M120 32V74M96 38Q88 58 90 78M144 38Q152 58 150 78', metal[1], 4) +
    path('M108 34Q106 14 120 8Q134 14 132 34Q120 28 108 34Z', gilt) +
    path(rim, cel(['#d88a4a', '#a8602c'])) +
    line('M84 84l-3 9M104 80l-2 9M136 80l2 9M156 84l3 9', '#7c4420', 2.2) +
    path('M104 88Q100 64 120 56Q140 64 136 88L120 98Z', gilt) +
    dot(120, 76, 7, cloth[2]),
};

const balls = [
  [76, 52],
  [92, 32],
  [120, 22],
  [148, 32],
  [164, 52],
] as const;
/** Golden helmet under balls of red silk. */
const silkBalls: OwnHat = {
  worn: (_, cloth, metal) =>
    balls
      .map(
        ([x, y]) =>
          line(`M120 70L${x} ${y}`, gold[1], 3) +
          dot(x, y, 10.5, cel([lacquer[3], lacquer[2]])) +
          dot(x - 3, y - 3, 2.6, '#ffd0b0', 'stroke="none"'),
      )
      .join('') +
    both(
      path(cheekGuard, cel([metal[1], metal[2]])) + dot(72, 94, 7, lacquer[2]) + line('M70 102V126', lacquer[2], 4),
    ) +
    path('M78 104Q74 58 120 50Q166 58 162 104Q142 88 120 88Q98 88 78 104Z', cel(metal, 0.58)) +
    [
      [100, 66],
      [140, 66],
    ]
      .map(([x, y]) => dot(x, y, 6, lacquer[2]))
      .join('') +
    path('M74 108Q98 86 120 86Q142 86 166 108V94Q142 70 120 70Q98 70 74 94Z', gilt) +
    path('M104 86L108 62L120 46L132 62L136 86L120 94Z', gilt) +
    dot(120, 72, 6, jade[3]) +
    cloth[0].slice(0, 0),
};

/** The yellow scarf of his followers, wound high, with a charm. */
const yellowScarf: OwnHat = {
  behind: (hair) =>
    path(
      'M78 96L60 130L70 140L58 168L76 172L72 196L96 190H144L168 196L164 172L182 168L170 140L180 130L162 96Z',
      mix(hair, ink, 0.15),
    ),
  worn: (hair, cloth) =>
    path('M80 124Q76 98 82 88L92 92L88 124ZM160 124Q164 98 158 88L148 92L152 124Z', hair) +
    path('M158 84Q186 88 190 126Q192 152 182 168Q172 158 170 136Q170 112 152 98Z', cel([cloth[2], cloth[1]])) +
    path('M96 50Q92 16 122 12Q152 14 146 50Z', cel([cloth[3], cloth[2]])) +
    path('M76 102Q62 50 120 40Q178 50 164 102Q142 80 120 80Q98 80 76 102Z', cel([cloth[2], cloth[1]])) +
    line('M80 90Q100 54 152 56M86 74Q110 48 138 46M102 84Q130 62 160 80M100 34Q118 20 142 28', cloth[0], 2.2) +
    path('M110 56H130V98L120 92L110 98Z', silk[3]) +
    line('M115 64H125M120 64V84M114 74L126 78', lacquer[2], 2.6),
};

/** White hair in a knot, a leaf and two needles in it. */
const needles: OwnHat = {
  worn: (hair, cloth) =>
    path('M104 58Q100 28 120 26Q140 28 136 58Z', hair) +
    path(
      'M80 118Q74 82 92 70Q104 60 120 60Q136 60 148 70Q166 82 160 118Q156 92 146 84Q134 72 120 74Q106 72 94 84Q84 92 80 118Z',
      hair,
    ) +
    line('M92 86Q96 76 108 70M146 86Q144 76 132 70', mix(hair, ink, 0.25), 2) +
    line('M76 34L158 52', ink, 6.4) +
    line('M76 34L158 52', earth[2], 3) +
    line('M162 30L88 54', ink, 5) +
    line('M162 30L88 54', silver[0], 2.2) +
    path('M134 42Q142 12 176 12Q172 40 138 50Z', cloth[2]) +
    line('M138 46L168 18', cloth[0], 2) +
    path('M132 46Q150 62 172 54Q160 38 136 42Z', cloth[3]) +
    path('M103 57Q120 48 137 57V48Q120 39 103 48Z', cloth[2]),
};

/** The silver crescent of the southern mountains on an embroidered band. */
const silverCrescent: OwnHat = {
  behind: (hair) => path('M78 96Q64 160 80 204H160Q176 160 162 96Z', mix(hair, ink, 0.35)),
  worn: (hair, cloth) =>
    path('M78 122Q66 56 120 50Q174 56 162 122Q158 96 146 90Q120 80 94 90Q82 96 78 122Z', hair) +
    path('M120 70Q50 70 38 14Q72 46 120 46Q168 46 202 14Q190 70 120 70Z', cel(silver, 0.6)) +
    line('M54 36Q82 58 120 58Q158 58 186 36', silver[2], 2.4) +
    times(7, (i) => dot(84 + i * 12, 58 - (i - 3) ** 2 * 0.8, 2.4, silver[2], 'stroke="none"')).join('') +
    path('M76 102Q120 74 164 102V80Q120 52 76 80Z', lacquer[2]) +
    line('M82 90l8 -10l8 6l8 -11l7 9l7 -10l7 10l7 -9l8 11l8 -6l8 10', silk[3], 2.8) +
    times(7, (i) => line(`M${84 + i * 12} ${95 - (3 - Math.abs(i - 3)) * 3.4}v9`, silver[1], 3.4)).join('') +
    cloth[0].slice(0, 0),
};

/** A golden phoenix before the moon. */
const moonPhoenix: OwnHat = {
  behind: (hair) =>
    path('M78 90Q50 160 62 250Q84 244 96 220H144Q156 244 178 250Q190 160 162 90Z', mix(hair, ink, 0.35)),
  worn: (hair, cloth) =>
    dot(120, 48, 39, glow('#ffffff', '#fff6d2', gold[3])) +
    both(path('M100 66Q70 60 74 30Q80 12 98 18Q90 30 98 40Q106 50 112 60Z', hair)) +
    mane(hair) +
    path('M120 74Q94 70 66 42Q90 48 100 52Q96 28 120 10Q144 28 140 52Q150 48 174 42Q146 70 120 74Z', gilt) +
    line('M108 58L113 40M132 58L127 40M84 54L98 62M156 54L142 62', gold[0], 2) +
    dot(120, 52, 6.5, glow('#ffe0d8', cloth[2], cloth[1])) +
    path('M82 94Q120 66 158 94V85Q120 56 82 85Z', gilt) +
    both(line('M68 46V92', gold[3], 3, 'stroke-dasharray=".1 5.6"') + dot(68, 98, 5, rose[1], 'stroke-width="1.6"')),
};

export const otherHats = { longFeathers, foxCap, silkBalls, yellowScarf, needles, silverCrescent, moonPhoenix };
