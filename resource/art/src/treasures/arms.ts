// Arms and armour as signs: plain pieces that stand for all of their kind.
import { at, dot, gold, jade, lacquer, lake, line, night, path, silk, turned } from '../core.ts';
import { armours } from './gear/armours.ts';
import { boots } from './gear/boots.ts';
import { famous } from './gear/famous.ts';
import { necklaces } from './gear/necklaces.ts';
import { weapons } from './gear/weapons.ts';
import { around, gem, gilt, iron, lit, pale, rod, tassel, twin } from './parts.ts';
import { regalia } from './regalia.ts';
import { relics } from './relics.ts';

const [ashSpear, , sabre, , glaive] = weapons;

/** A battle axe on a red shaft. */
const axe = () =>
  turned(
    38,
    100,
    100,
    rod('M96 8V206', 14, lacquer) +
      path('M96 34L56 22L50 84L96 72Z', lit(iron)) +
      path('M92 28Q130 32 154 4Q186 56 154 108Q130 78 92 82Z', pale(iron, 0.7)) +
      path('M84 22H112V86H84Z', gilt) +
      line('M88 164l16 6M88 178l16 6', gold[3], 4) +
      tassel(98, 92, jade, 36),
  );

/** Round, of lacquered rattan, with a boss of gold. */
const roundShield = (cloth: typeof lake) =>
  dot(100, 100, 92, gilt) +
  dot(100, 100, 78, lit(cloth, 0.68)) +
  around(8, 100, 100, () => path('M100 62Q84 44 100 26Q116 44 100 62Z', gold[3], 'stroke-width="2"')) +
  around(16, 100, 100, () => dot(100, 15, 3.4, gold[0], 'stroke="none"')) +
  dot(100, 100, 32, gilt);

/** Two short sabres, crossed. */
const attack = (cord = lacquer) => {
  const short =
    path('M84 128Q88 60 66 -10Q118 10 126 64Q128 100 116 128Z', pale(iron, 0.6)) +
    path('M66 126H134V146H66Z', gilt) +
    rod('M100 152V196', 17, cord);
  return turned(-42, 100, 100, at(200, 0, short, [-1, 1])) + turned(42, 100, 100, short);
};

/** As high as the man behind it, with a face that frightens horses. */
const defend = () =>
  path('M100 2Q158 6 164 44V150Q158 192 100 198Q42 192 36 150V44Q42 6 100 2Z', gilt) +
  path('M100 18Q144 22 148 50V146Q144 178 100 182Q56 178 52 146V50Q56 22 100 18Z', lit(lake, 0.68)) +
  twin(
    path('M62 62L94 80Q92 98 76 96Q62 90 62 62Z', silk[3]) +
      dot(80, 84, 7, night[0], 'stroke="none"') +
      line('M58 48L94 66', gold[3], 9),
  ) +
  path('M84 98H116L124 114Q100 122 76 114Z', gilt) +
  path('M62 128Q100 114 138 128Q134 162 100 164Q66 162 62 128Z', lacquer[1]) +
  twin(path('M68 128L88 122L78 150Z', silk[3], 'stroke-width="1.5"'));

export const arms = {
  attack,
  defend,
  sword: famous.greenSteelSword,
  armsAttack: sabre,
  swords: famous.twinSwords,
  dagger: relics.dagger,
  spear: ashSpear,
  halberd: famous.skyPiercer,
  glaive,
  axe,
  bow: famous.treasuredBow,
  fan: famous.craneFeatherFan,
  armour: armours[3],
  boots: boots[2],
  saddle: relics.saddle,
  necklace: necklaces[4],
  gloves: () => regalia('bracers', 3),
  belt: () => regalia('belt', 3),
  shield: () => roundShield(lake) + gem(100, 100, 15, lacquer),
  shieldPeace: () => roundShield(jade) + gem(100, 100, 15, lake),
};
