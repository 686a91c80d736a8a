// What people of no realm, or one of their own, wear on their heads.
import { both, cel, dot, glow, gold, ink, jade, lacquer, line, mix, path, silk, times, turned } from '../../../core.ts';
import { flowing } from '../../hair.ts';
import { cheekGuard, fallen, mane, type OwnHat, temples } from '../../headgear.ts';
import { gilt, rose, silver } from '../../traits.ts';

/** A pheasant's long feather: it grows thin towards its end and is barred all along. */
function longFeather(): string {
  const bend = [
    [108, 58],
    [100, -5],
    [34, -5],
    [27, 106],
  ] as const;
  const spot = (t: number) => {
    const shares = [(1 - t) ** 3, 3 * (1 - t) ** 2 * t, 3 * (1 - t) * t ** 2, t ** 3];
    return [0, 1].map((axis) => shares.reduce((sum, share, i) => sum + share * bend[i][axis], 0).toFixed(1)).join(' ');
  };
  const pieces = 40;
  const draw = (colour: (i: number) => string, edge: number) =>
    times(pieces, (i) => line(`M${spot(i / pieces)}L${spot((i + 1) / pieces)}`, colour(i), 9.6 - i * 0.15 + edge));
  return [...draw(() => ink, 4.6), ...draw((i) => (i % 5 ? gold[3] : lacquer[1]), 0)].join('');
}
/** Two long pheasant feathers over a crown of gold. */
const longFeathers: OwnHat = {
  worn: (hair, cloth) =>
    both(longFeather()) +
    path('M102 56Q96 32 120 26Q144 32 138 56Z', hair) +
    mane(hair) +
    path(
      'M80 100Q72 70 86 56Q92 66 100 62Q94 44 106 34Q108 44 114 44Q114 28 120 16Q126 28 126 44Q132 44 134 34Q146 44 140 62Q148 66 154 56Q168 70 160 100Q120 76 80 100Z',
      gilt,
    ) +
    line('M88 86Q104 72 120 72Q136 72 152 86', gold[0], 2.2) +
    path('M120 42L128 56L120 68L112 56Z', cloth[2]) +
    both(dot(98, 74, 4, cloth[2])),
};

const fox = ['#d88a4a', '#a8602c'] as const;
const rim = `M64 108Q52 92 66 80${'q7 -13 18 -4'.repeat(2)}q9 -10 18 -2q9 -8 18 2${'q11 -9 18 4'.repeat(2)}Q190 92 176 108Q120 84 64 108Z`;
/** Broad cap of fur from Xiliang. */
const foxCap: OwnHat = {
  worn: (_, cloth, metal) =>
    path('M74 92Q70 38 120 30Q170 38 166 92Z', cel([cloth[2], cloth[1]])) +
    line('M120 32V74M96 38Q88 58 90 78M144 38Q152 58 150 78', metal[1], 4) +
    path('M108 35Q104 16 120 10Q136 16 132 35Q120 28 108 35Z', gilt) +
    both(
      path('M70 96Q58 118 64 146Q70 158 84 152Q94 128 86 100Z', cel(fox)) +
        line('M70 118l4 9M74 134l5 7', '#7c4420', 2.2),
    ) +
    path(rim, cel(fox)) +
    line('M84 84l-3 9M104 80l-2 9M136 80l2 9M156 84l3 9', '#7c4420', 2.2) +
    path('M104 88Q100 64 120 56Q140 64 136 88L120 98Z', gilt) +
    dot(120, 76, 7, cloth[2]),
};

const balls = [
  [70, 62, 8],
  [170, 62, 8],
  [78, 46, 9.5],
  [162, 46, 9.5],
  [95, 33, 10.5],
  [145, 33, 10.5],
  [120, 29, 11.5],
  [104, 44, 8],
  [136, 44, 8],
] as const;
/** Golden helmet under balls of red silk. */
const silkBalls: OwnHat = {
  worn: (_, __, metal) =>
    path('M74 76Q58 60 68 46Q70 32 88 31Q100 20 120 20Q140 20 152 31Q170 32 172 46Q182 60 166 76Z', gilt) +
    balls
      .map(
        ([x, y, radius]) =>
          dot(x, y, radius, cel([lacquer[3], lacquer[2]])) + dot(x - 3, y - 3, 2.4, '#ffd0b0', 'stroke="none"'),
      )
      .join('') +
    both(
      path(cheekGuard, cel([metal[1], metal[2]])) + line('M70 100V134', lacquer[2], 4) + dot(70, 96, 7, lacquer[2]),
    ) +
    path('M76 106Q72 62 120 52Q168 62 164 106Q142 88 120 88Q98 88 76 106Z', cel(metal, 0.58)) +
    path('M74 110Q98 88 120 88Q142 88 166 110V96Q142 72 120 72Q98 72 74 96Z', gilt) +
    path('M100 88Q98 72 108 66Q110 54 120 46Q130 54 132 66Q142 72 140 88L120 98Z', gilt) +
    dot(120, 72, 7, jade[3]),
};

/** The yellow scarf of his followers, wound high, with a charm. */
const yellowScarf: OwnHat = {
  behind: (hair) =>
    path(
      'M78 96L60 130L70 140L58 168L76 172L72 196L96 190H144L168 196L164 172L182 168L170 140L180 130L162 96Z',
      mix(hair, ink, 0.15),
    ),
  worn: (hair, cloth) =>
    temples(hair) +
    path('M158 84Q186 88 190 126Q192 152 182 168Q172 158 170 136Q170 112 152 98Z', cel([cloth[2], cloth[1]])) +
    path('M96 54Q92 20 122 16Q152 18 146 54Z', cel([cloth[3], cloth[2]])) +
    path('M76 104Q62 54 120 44Q178 54 164 104Q142 82 120 82Q98 82 76 104Z', cel([cloth[2], cloth[1]])) +
    line('M80 92Q100 58 152 60M86 78Q110 52 138 50M102 86Q130 66 160 84M100 38Q118 24 142 32', cloth[0], 2.2) +
    path('M109 58H131V102L120 96L109 102Z', silk[3]) +
    line('M114 66H126M120 66V87M113 76L127 81', lacquer[2], 2.6),
};

/** White hair in a knot, herbs and a needle in it. */
const needles: OwnHat = {
  worn: (hair) =>
    path('M130 40Q138 8 176 12Q174 38 136 50Z', jade[2]) +
    line('M136 44L168 18', jade[0], 2) +
    path('M128 48Q150 66 178 52Q164 34 132 42Z', jade[3]) +
    line('M136 47Q152 52 168 50', jade[1], 2) +
    path('M102 60Q96 28 120 25Q144 28 138 60Z', hair) +
    line('M108 44Q108 32 120 31', mix(hair, ink, 0.25), 2) +
    path(
      'M80 118Q74 82 92 70Q104 60 120 60Q136 60 148 70Q166 82 160 118Q156 92 146 84Q134 72 120 74Q106 72 94 84Q84 92 80 118Z',
      hair,
    ) +
    line('M92 86Q96 76 108 70M146 86Q144 76 132 70', mix(hair, ink, 0.25), 2) +
    path('M101 60Q120 50 139 60V50Q120 40 101 50Z', jade[2]) +
    line('M64 30L130 52', ink, 5.4) +
    line('M64 30L130 52', silver[0], 2.4) +
    dot(64, 30, 4.4, gold[3]),
};

/** The silver crescent of the southern mountains on an embroidered band. */
const silverCrescent: OwnHat = {
  behind: fallen,
  worn: (hair) =>
    path('M78 122Q66 56 120 50Q174 56 162 122Q158 96 146 90Q120 80 94 90Q82 96 78 122Z', hair) +
    path('M104 84L108 56H132L136 84Z', silver[1]) +
    path('M120 76Q46 78 36 16Q40 10 46 14Q70 44 120 46Q170 44 194 14Q200 10 204 16Q194 78 120 76Z', cel(silver, 0.6)) +
    line('M50 32Q76 58 120 59Q164 58 190 32', silver[2], 2.2) +
    times(9, (i) => dot(72 + i * 12, 67 - (i - 4) ** 2 * 0.75, 2.6, silver[2], 'stroke="none"')).join('') +
    both(dot(38, 14, 5, silver[0])) +
    dot(120, 58, 13, silver[0]) +
    times(8, (i) => turned(i * 45, 120, 58, line('M120 55V49', silver[2], 2))).join('') +
    path('M76 104Q120 76 164 104V82Q120 54 76 82Z', lacquer[2]) +
    line('M82 92l8 -10l8 6l8 -11l7 9l7 -10l7 10l7 -9l8 11l8 -6l8 10', silk[3], 2.8) +
    times(7, (i) => line(`M${84 + i * 12} ${97 - (3 - Math.abs(i - 3)) * 3.4}v9`, silver[1], 3.4)).join(''),
};

/** A golden phoenix before the moon. */
const moonPhoenix: OwnHat = {
  behind: flowing,
  worn: (hair, cloth) =>
    dot(120, 53, 43, gold[2]) +
    dot(120, 53, 36, glow('#ffffff', '#fffbe8', '#f6e3ae'), 'stroke-width="1.6"') +
    path('M98 62Q92 40 120 34Q148 40 142 62Z', hair) +
    mane(hair) +
    path(
      'M120 82Q92 78 54 50Q82 54 99 60Q98 42 113 38Q110 28 120 20Q130 28 127 38Q142 42 141 60Q158 54 186 50Q148 78 120 82Z',
      gilt,
    ) +
    line('M76 60L97 71M164 60L143 71M106 66L110 50M134 66L130 50', gold[0], 2) +
    path('M116 27L120 36L124 27Z', lacquer[2], 'stroke-width="1.4"') +
    dot(120, 60, 6.5, glow('#ffe0d8', cloth[2], cloth[1])) +
    path('M82 98Q120 70 158 98V88Q120 60 82 88Z', gilt) +
    both(line('M58 56V102', gold[3], 3, 'stroke-dasharray=".1 5.6"') + dot(58, 108, 5, rose[1], 'stroke-width="1.6"')),
};

export const otherHats = { longFeathers, foxCap, silkBalls, yellowScarf, needles, silverCrescent, moonPhoenix };
