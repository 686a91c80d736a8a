// Treasures that serve as general icons, where the icon sets have only things of another age or land.
import { at, dot, gold, jade, lacquer, lake, line, night, path, silk, times } from '../core.ts';
import { cased, slips, stitched } from './bindings.ts';
import { gem, gilt, lit, penned, rod, tassel, twin } from './parts.ts';
import { regalia } from './regalia.ts';
import { relics } from './relics.ts';

/** The gilt pass of one who has the court's favour. */
const favour = () =>
  twin(tassel(26, 92, lacquer, 56) + line('M50 60Q24 62 26 92', lacquer[2], 4)) +
  rod('M86 24a14 14 0 1 1 28 0', 4, lacquer) +
  path('M100 20Q122 18 128 36Q158 32 156 62V164L100 196L44 164V62Q42 32 72 36Q78 18 100 20Z', gilt) +
  path('M58 66H142V156L100 180L58 156Z', lit(lacquer)) +
  path('M68 82H90L100 128L110 82H132L110 156H90Z', gold[4]) +
  gem(100, 45, 9, jade);

const letter = () =>
  path('M48 10H152V190H48Z', lit([silk[0], silk[1], silk[3], silk[3]], 0.85)) +
  path('M80 28H120V172H80Z', lacquer[2]) +
  line('M100 46V120', night[1], 9, 'stroke-dasharray="10 16"') +
  dot(100, 150, 11, gilt);

const drawings = {
  stitchedBook: () => stitched(lake),
  casedBooks: () => cased(lacquer) + at(40, 48, stitched(lake), 0.76),
  slips: () =>
    slips(lacquer) +
    times(7, (i) =>
      line(`M${32 + i * 18} ${70 - i * 2}l7 ${70 - (i % 3) * 16}`, night[1], 5, 'stroke-dasharray="6 10"'),
    ).join(''),
  beadCrown: () => regalia('crown', 6),
  favour,
  letter,
  warDrum: relics.drum,
  bronzeMirror: relics.mirror,
  glazedJar: relics.wine,
  jadeSeal: relics.seal,
  jewelRing: () => regalia('ring', 6),
};
/** On the grid of 64 that the other icons have. */
export const treasureIcons = Object.fromEntries(
  Object.entries(drawings).map(([name, draw]) => [name, () => at(0, 0, penned(draw()), 0.32)]),
);
