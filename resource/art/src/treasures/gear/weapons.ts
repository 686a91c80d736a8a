// The common weapons, one for each quality. All stand upright round x = 100 and are leant over at the end.
import {
  at,
  dot,
  earth,
  gold,
  jade,
  lacquer,
  lake,
  line,
  mix,
  night,
  path,
  type Shades,
  silk,
  turned,
} from '../../core.ts';
import { gem, gilt, golden, iron, lit, pale, plain, rod, shine, tassel, thin, twin } from '../parts.ts';

export const lean = (body: string) => turned(42, 100, 100, at(12, 30, body, 0.88));
/** Of long weapons one sees the head and a piece of the shaft. */
export const leanPole = (body: string) => turned(42, 100, 100, at(2, 37, body, 0.98));
export const bronze: Shades = [earth[0], mix(earth[1], gold[1], 0.4), mix(earth[2], gold[2], 0.5), gold[3]];
/** Cloth or cord round a grip. */
export const wound = (y: number, turns: number, colour: string, half = 8) =>
  line(Array.from({ length: turns }, (_, i) => `M${100 - half} ${y + i * 11}l${half * 2} 6`).join(''), colour, 3.4);
/** Two clouds that part the blade from the grip. */
export const guard =
  'M100 128Q120 134 128 122Q134 110 146 116Q156 126 148 142Q138 158 116 158H84Q62 158 52 142Q44 126 54 116Q66 110 72 122Q80 134 100 128Z';
/** Horsehair below the head of a long weapon. */
export const mane = (y: number, colours: Shades) =>
  path(
    `M84 ${y}H116Q144 ${y + 30} 132 ${y + 62}L118 ${y + 46}L104 ${y + 72}L90 ${y + 48}L72 ${y + 64}Q56 ${y + 30} 84 ${y}Z`,
    lit(colours),
  ) + line(`M92 ${y + 12}L82 ${y + 42}M108 ${y + 12}L114 ${y + 40}`, colours[0], 3);

const ashSpear = () =>
  rod('M100 62V186', 13) +
  path('M100 -34L128 26L112 66H88L72 26Z', pale(iron, 0.48)) +
  rod('M86 72H114M86 84H114M86 96H114', 8, silk);

const bronzeSword = () =>
  path('M76 146Q88 92 70 40L100 -24L130 40Q112 92 124 146Z', lit(bronze, 0.5)) +
  line('M100 8V140', bronze[0], 4) +
  rod('M100 160V202', 17, earth) +
  wound(168, 3, silk[2]) +
  path('M58 140H142L132 164H68Z', lit(bronze)) +
  dot(100, 212, 16, lit(bronze));

const steelSabre = () =>
  path('M80 142Q84 60 58 -12Q112 6 126 62Q134 104 118 142Z', pale(iron, 0.55)) +
  line('M104 134Q112 70 84 18', iron[1], 4) +
  rod('M100 158V200', 17, lacquer) +
  wound(164, 3, gold[3]) +
  path('M60 138H140V158H60Z', gilt) +
  rod('M82 218a18 18 0 1 0 36 0a18 18 0 1 0 -36 0', 7, golden) +
  tassel(100, 226, lacquer, 14);

const fangs = (colour: string) => path('M122 6Q170 -46 196 14Q214 86 142 124L156 92L128 88L150 62L124 56Z', colour);
const tigerFangAxe = () =>
  rod('M100 -26V186', 14, lacquer) +
  wound(146, 3, gold[3]) +
  fangs(pale(iron, 0.5)) +
  path('M74 26L20 46L74 70Z', pale(iron)) +
  path('M66 4L78 14H122L134 4L138 32Q142 84 100 94Q58 84 62 32Z', lit([gold[0], gold[1], gold[2], gold[3]], 0.8)) +
  line('M100 16V34M84 18L88 30M116 18L112 30M64 48L78 52M136 48L122 52', night[0], 6) +
  twin(dot(84, 48, 6, silk[3], thin) + dot(85, 49, 2.6, night[0], plain)) +
  path('M82 68H118L112 86L104 74H96L88 86Z', silk[3], thin) +
  tassel(100, 108, jade, 40);

const officersGlaive = () =>
  rod('M100 96V186', 13, lacquer) +
  path('M86 100Q78 46 96 -42Q150 -4 150 52Q148 86 120 100Z', pale(iron, 0.55)) +
  path('M88 62L58 44L80 34Z', pale(iron)) +
  line('M112 88Q126 40 108 -6', lake[2], 6) +
  mane(106, lacquer) +
  path('M74 94H130L122 114H82Z', gilt);

/** The blade comes out of a dragon’s mouth. */
const dragonSpear = () =>
  rod('M100 110V186', 13, night) +
  path('M100 -50L132 14L114 58H86L68 14Z', pale(iron, 0.48)) +
  line('M100 -20V44', lake[2], 6) +
  mane(112, lake) +
  twin(path('M74 62Q36 52 40 16Q56 44 84 44Z', gilt)) +
  path('M66 46L100 68L134 46L142 92Q126 124 100 126Q74 124 58 92Z', lit(jade, 0.7)) +
  twin(dot(78, 82, 9, gold[3], thin) + dot(80, 83, 4, night[0], plain)) +
  line('M88 108h2M110 108h2', jade[0], 6);

const sky: Shades = [night[0], lake[0], lake[1], lake[2]];
const spark = (x: number, y: number, r: number) =>
  path(
    `M${x} ${y - r}L${x + r * 0.3} ${y - r * 0.3}L${x + r} ${y}L${x + r * 0.3} ${y + r * 0.3}L${x} ${y + r}L${x - r * 0.3} ${y + r * 0.3}L${x - r} ${y}L${x - r * 0.3} ${y - r * 0.3}Z`,
    gold[4],
    plain,
  );
const starSword = () =>
  path('M72 132L66 12L100 -46L134 12L128 132Z', gilt) +
  path('M82 132L78 16L100 -22L122 16L118 132Z', lit(sky, 0.5)) +
  spark(100, 12, 17) +
  spark(94, 54, 12) +
  spark(106, 90, 15) +
  rod('M100 158V202', 17, silk) +
  wound(166, 3, gold[1]) +
  path(guard, gilt) +
  gem(100, 142, 13, lake) +
  path('M78 204H122L114 230H86Z', gilt) +
  shine('M70 28V70', 4);

export const weapons = [
  () => leanPole(ashSpear()),
  () => lean(bronzeSword()),
  () => lean(steelSabre()),
  () => leanPole(tigerFangAxe()),
  () => leanPole(officersGlaive()),
  () => leanPole(dragonSpear()),
  () => lean(starSword()),
];
