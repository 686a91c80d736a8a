// What the cooks lay on the table.
import {
  at,
  dot,
  earth,
  gold,
  jade,
  lacquer,
  lake,
  leaf,
  line,
  mix,
  oval,
  path,
  type Shades,
  silk,
  times,
} from '../core.ts';
import { fret, gilt, lit, pale, rod, shine, thin, twin, verdigris } from './parts.ts';

const china: Shades = [lake[1], mix(silk[1], lake[3], 0.5), mix(silk[3], lake[3], 0.35), '#ffffff'];
const roast: Shades = [earth[0], lacquer[1], mix(lacquer[3], gold[1], 0.4), mix(lacquer[3], gold[3], 0.5)];
const dough: Shades = [silk[0], silk[1], silk[2], silk[3]];
const bamboo: Shades = [gold[0], mix(gold[1], earth[2], 0.5), mix(gold[2], earth[3], 0.5), silk[2]];

/** A bowl with a lid, on its saucer. */
const tea = () =>
  oval(100, 172, 84, 18, pale(china)) +
  path('M70 150H130L124 176H76Z', pale(china)) +
  path('M28 78Q34 146 74 160H126Q166 146 172 78Z', pale(china, 0.7)) +
  line('M42 106q14 -16 28 0t28 0t28 0t28 0M52 128q12 -12 24 0t24 0t24 0t22 -2', lake[1], 6) +
  path('M20 78Q40 34 100 32Q160 34 180 78Q100 96 20 78Z', pale(china, 0.7)) +
  path('M78 34Q72 10 100 10Q128 10 122 34Q100 42 78 34Z', lit(lake)) +
  shine('M52 62Q64 48 82 46', 6);

const rice = () =>
  rod('M116 84L178 10M134 92L194 26', 8, earth) +
  path(
    'M24 96Q20 58 54 54Q70 22 104 34Q142 26 150 56Q182 62 176 96Z',
    pale([silk[1], silk[1], silk[3], '#ffffff'], 0.7),
  ) +
  line('M56 74l8 5M84 56l9 3M112 60l7 -5M136 74l9 4M98 78l9 -2M70 92l8 2M126 92l7 -3', silk[0], 5) +
  path('M66 168H134V190H66Z', lacquer[0]) +
  path('M12 92H188Q182 166 132 178H68Q18 166 12 92Z', lit(lacquer)) +
  line('M18 104H182', gold[3], 7) +
  fret(50, 126, 6, gold[3], 15);

/** Steamed, in a basket of bamboo. */
const dumpling = () => {
  const bun = (x: number, y: number, size: number) =>
    at(
      x,
      y,
      path('M-40 26Q-46 -14 -8 -26Q0 -38 8 -26Q46 -14 40 26Q0 40 -40 26Z', pale(dough, 0.68)) +
        line('M0 -26Q-22 -12 -26 8M0 -26Q-8 -8 -8 10M0 -26Q8 -8 8 10M0 -26Q22 -12 26 8', silk[0], 4),
      size,
    );
  return (
    oval(100, 112, 92, 34, lit(bamboo)) +
    bun(100, 66, 1) +
    bun(56, 88, 1) +
    bun(144, 88, 1) +
    path('M8 108Q100 156 192 108V156Q160 188 100 190Q40 188 8 156Z', lit(bamboo)) +
    line('M10 128Q100 174 190 128', bamboo[0], 5) +
    times(7, (i) => line(`M${34 + i * 22} ${140 + (3 - Math.abs(i - 3)) * 5}v24`, bamboo[0], 4)).join('')
  );
};

const meat = () =>
  oval(98, 160, 94, 28, gilt) +
  oval(98, 154, 78, 18, gold[1]) +
  rod('M140 66L172 30', 15, silk) +
  dot(168, 20, 12, silk[3]) +
  dot(184, 34, 12, silk[3]) +
  path('M28 132Q14 74 66 50Q116 28 146 58Q170 90 138 128Q104 166 60 160Q36 156 28 132Z', lit(roast, 0.75)) +
  line('M58 72L104 130M88 58L128 110M44 112L92 62M66 140L126 72', lacquer[1], 5) +
  shine('M40 106Q42 82 62 68', 7) +
  path('M8 152Q26 126 54 150Q40 176 8 152ZM128 156Q148 132 180 148Q162 176 128 156Z', lit(leaf));

const peach = () =>
  path(
    'M100 36Q128 20 150 44Q186 60 178 112Q164 172 100 190Q36 172 22 112Q14 60 50 44Q72 20 100 36Z',
    lit([lacquer[2], mix(lacquer[3], silk[1], 0.25), mix(lacquer[3], silk[3], 0.55), silk[3]], 0.72),
  ) +
  line('M102 44Q76 108 100 178', lacquer[2], 6) +
  path('M100 44Q58 46 36 14Q82 0 100 44ZM100 44Q110 0 166 12Q152 50 100 44Z', lit(leaf)) +
  rod('M100 44Q98 24 110 8', 7) +
  shine('M40 92Q44 72 60 64', 8);

/** A bronze tripod, full to the brim. */
const soup = () =>
  twin(rod('M46 58Q30 6 64 10Q78 14 76 48', 10, verdigris) + path('M44 130L34 190H60L76 140Z', lit(verdigris))) +
  path('M88 140H112L110 192H90Z', lit(verdigris)) +
  path('M14 66Q18 152 74 158H126Q182 152 186 66Z', lit(verdigris)) +
  oval(100, 66, 88, 28, verdigris[3]) +
  oval(100, 66, 72, 19, mix(lacquer[3], gold[2], 0.35)) +
  dot(70, 64, 9, silk[3], thin) +
  oval(104, 58, 14, 7, lacquer[2], thin) +
  dot(132, 68, 8, jade[2], thin) +
  oval(94, 74, 10, 5, leaf[2], thin) +
  fret(40, 104, 7, verdigris[3], 14);

const lantern = () =>
  line('M100 8V30', gold[1], 7) +
  rod('M100 168V192', 8, lacquer) +
  path('M52 34H148Q196 66 188 100Q182 146 148 166H52Q18 146 12 100Q4 66 52 34Z', lit(lacquer, 0.72)) +
  line('M72 36Q36 100 72 164M128 36Q164 100 128 164', lacquer[0], 5) +
  dot(100, 100, 30, gold[3]) +
  line('M84 90H116M100 80V122M84 108H116', lacquer[1], 7) +
  path('M58 22H142V42H58ZM58 158H142V178H58Z', gilt) +
  shine('M34 82Q38 62 52 52', 7);

export const food = { tea, rice, dumpling, meat, peach, soup, lantern };
