/*
 * Makes the equipment, artifacts and charts with which a lord begins, chosen by his `situation`.
 * Equipment is rolled and raised into a ready stock, while artifacts and charts are returned as
 * plain lists of ids and levels. A new lord gets equipment only.
 */
import { positions } from '#modules/equip/armor/ArmorConst.ts';
import { type AnyQuality, chartId, GearPart, gearId, heroId, relics } from '#resource/tables/src/ids/index.ts';
import { chanceFrom } from '../../core/drops.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Situation } from '../../core/situations.ts';
import { rulesOf } from '../hero/Hero.ts';
import { allHeroes } from '../hero/heroes.ts';
import { type Equipment, raiseBase, rollPiece } from './equipmentPieces.ts';
import { Stock } from './Stock.ts';

/** The gear with which the named lords appear. Each leaves a slot to fill, something better to wear, and something to feed. */

const sixParts = Object.values(GearPart);
const [guanYu, zhaoYun, zhangFei, huangZhong] = [
  heroId('guanYu'),
  heroId('zhaoYun'),
  heroId('zhangFei'),
  heroId('huangZhong'),
];
const [tiger, ox] = [501, 507];

/**
 * One row makes one piece for each part: Zhao Yun's weapon and armour with 3, 2 and `ox` are two
 * pieces of quality 3 at level 2, both of suit 507. With 0 as the wearer they are spares.
 */
type Outfit = readonly [wearer: number, parts: readonly GearPart[], quality: AnyQuality, level: number, suit?: number];

const spareSpear: Outfit = [0, [GearPart.weapon], 1, 0];
const ofTwoWeeks: readonly Outfit[] = [
  [guanYu, sixParts, 3, 4, tiger],
  [zhaoYun, [GearPart.weapon, GearPart.armour], 3, 2, ox],
  [zhangFei, [GearPart.weapon], 2, 1],
  [0, [GearPart.weapon, GearPart.helmet], 4, 0],
  [0, sixParts, 2, 0],
  [0, sixParts, 1, 0],
];
const outfits: Readonly<Record<Situation, readonly Outfit[]>> = {
  // The lesson on strengthening needs a worn piece, and something cheap to feed it with. Zhao Yun joins with the first task.
  new: [[zhaoYun, [GearPart.weapon], 2, 0], spareSpear, spareSpear, spareSpear],
  mid: ofTwoWeeks,
  poor: ofTwoWeeks,
  rich: [
    [guanYu, sixParts, 7, 12, tiger],
    [zhaoYun, sixParts, 6, 15, ox],
    [zhangFei, sixParts, 5, 8],
    [huangZhong, [GearPart.weapon, GearPart.armour], 5, 3],
    ...([7, 6, 5, 4, 3] as const).map((quality): Outfit => [0, sixParts, quality, 0]),
  ],
};

export function startingEquipment(lord: Lord): Stock<Equipment> {
  const stock = new Stock<Equipment>('e');
  // Not the realm's luck: that would change with whoever has logged in before.
  const chance = chanceFrom(1);
  for (const [w, parts, quality, sl, suit] of outfits[lord.situation]) {
    // A hero whom the lord does not have counts as quality 1, and so does the missing wearer of
    // spares.
    const { quality: reached = 1 } = allHeroes(lord).find(({ id }) => id === w) ?? {};
    // Spares are made for each part listed, but a worn piece only where the hero's quality has
    // opened that part. A part without a rule opens at 1.
    const isOpen = (part: number) => !w || reached >= (rulesOf(lord.tables).gearOpening(part) ?? 1);
    for (const part of parts.filter(isOpen)) {
      // The piece joins the stock first, and `raiseBase` then works on it with the level of its
      // row. Without a suit the spread adds no field.
      const piece = stock.add({ ...rollPiece(lord, gearId(part, quality), chance), w, sl, ...(suit && { suit }) });
      raiseBase(lord, piece, sl);
    }
  }
  return stock;
}

export function startingArtifacts({ situation }: Lord): { i: number; w?: number; sl?: number; qua?: number }[] {
  if (situation === 'new') return [];
  // A relic may be both worn and spare: where the lord is not rich, the marching drum comes twice.
  const spare =
    situation === 'rich'
      ? Object.values(relics)
      : [relics.marchingDrum, relics.campBell, relics.herdersWhip, relics.thumbRing];
  const worn =
    situation === 'rich'
      ? [
          { i: relics.imperialSeal, w: guanYu, sl: 34, qua: 4 },
          { i: relics.oathCup, w: zhaoYun, sl: 60, qua: 6 },
          { i: relics.plumWineJar, w: zhangFei, sl: 20, qua: 2 },
        ]
      : [
          { i: relics.marchingDrum, w: guanYu, sl: 6 },
          { i: relics.bronzeMirror, w: zhaoYun, sl: 2 },
        ];
  return [...worn, ...spare.map((i) => ({ i }))];
}

export function startingCharts({ situation }: Lord): { i: number; sl: number; pos: number }[] {
  // `set(1, 2, 3, 6)` gives charts of quality 3 at level 6 for the first two slots, all with `pos`
  // 1. Those with `pos` 0 are left at level 0.
  const set = (pos: number, slots: number, quality: AnyQuality, sl = 0) =>
    positions.slice(0, slots).map((slot) => ({ i: chartId(slot, quality), sl, pos }));
  if (situation === 'new') return [];
  if (situation !== 'rich') return [...set(1, 2, 3, 6), ...set(2, 1, 1, 2), ...set(0, 3, 2), ...set(0, 6, 1)];
  return [
    ...set(1, 6, 7, 52),
    ...set(2, 6, 5, 32),
    ...set(3, 4, 4, 20),
    ...set(0, 6, 6),
    ...set(0, 6, 4),
    ...set(0, 6, 2),
  ];
}
