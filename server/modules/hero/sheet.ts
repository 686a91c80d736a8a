import { sumListItem, toPairList } from '#common/cells/pairs.ts';
import { product } from '#common/text/decimals.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { EffectTypeIds } from '#framework/ids/EffectTypeIds.ts';
import { SkillType } from '#framework/ids/SkillType.ts';
import type { AttrValue } from '#modules/equip/attributes/AttrLabelView.ts';
import { mainAttributes } from '#modules/hero/hero/HeroRules.ts';
import type { HeroRecord } from '#modules/hero/hero/messages.ts';
import type { HeroBaseRow, MeridianRow } from '#modules/hero/hero/rows.ts';
import type { CharmLevel } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Tables } from '../../core/Tables.ts';
import { bonusesOf } from '../avatar/buff.ts';
import { pointsFor } from './chances.ts';
import { type Hero, listOf, rulesOf } from './Hero.ts';

/** What a hero brings into battle. */
export interface Sheet {
  /** By `AttrIds`: what he has by himself, and that with his gear and his lord's buffs. */
  readonly own: ReadonlyMap<number, number>;
  readonly total: ReadonlyMap<number, number>;
  /** What gear and buffs add to his chances, as shares of 1: see `chances`. */
  readonly lifts: ReadonlyMap<number, number>;
  /** `total` as his page tells it and his power counts it: a share of a chance as the points that bring it. */
  readonly shown: ReadonlyMap<number, number>;
  /** The open ones, his plain attack first. `slot` is the key of its level in `Hero.skillLevels`. */
  readonly skills: readonly { readonly id: number; readonly slot: number; readonly level: number }[];
  readonly charms: readonly CharmLevel[];
  /** The id of the wings that he wears. */
  readonly wings: number | undefined;
  readonly score: number;
}

const effectOfKind = [0, EffectTypeIds.Infantry, EffectTypeIds.Sowar, EffectTypeIds.Archer, EffectTypeIds.Adviser];

/** Attributes that are shares themselves: a buff is added to them, where it multiplies the others. */
const shares: readonly number[] = [
  AttrIds.IGNORATK,
  AttrIds.IGNORTACT,
  AttrIds.ATKADD,
  AttrIds.TACTADD,
  AttrIds.CUREADD,
  AttrIds.VIOLENTTRA,
];
/** Points, of which many heroes have none: a share of 0.15 means 15 more (or fewer) such blows in a hundred. */
const chances: readonly number[] = [
  AttrIds.VIOLENT,
  AttrIds.TENACITY,
  AttrIds.DUCK,
  AttrIds.HITRATE,
  AttrIds.PARRY,
  AttrIds.SUNDER,
];

/** An attribute with a share on top. */
export const liftedBy = (id: number, value: number, share: number): number =>
  shares.includes(id) ? value + share : value * (1 + share);

const openMeridians = (tables: Tables, hero: Hero): MeridianRow[] =>
  listOf(tables, hero.id, 'meridians')
    .slice(0, hero.meridiansNum)
    .flatMap((id) => rulesOf(tables).row<MeridianRow>('hero_meridians', id) ?? []);

function ownAttributes(tables: Tables, hero: Hero, figures: HeroBaseRow): Map<number, number> {
  const rules = rulesOf(tables);
  const sums = sumListItem([
    ...mainAttributes.map((k) => ({ k, v: rules.mainAttribute(figures, hero.star, k) })),
    ...rules.startingAttributes(figures),
    ...shares.map((k) => ({ k, v: 0 })),
    ...rules.passedBonuses(hero),
    ...rules.exerciseBonuses(hero.exes),
    ...rules.soulPoints(hero.id, hero.star).slice(0, hero.soulStar),
    ...[...hero.bonds.values()].flatMap((row) => toPairList(tables.text('hero_fetter', row, 'fetattrs'))),
    ...openMeridians(tables, hero).flatMap(({ exeattrs }) => toPairList(exeattrs)),
  ]);
  const main = (id: number) => sums.find(({ k }) => k === id)?.v ?? 0;
  return new Map(sums.map(({ k, v }) => [k, v + rules.growth(figures, main, k, hero.level - 1, hero.star - 1)]));
}

function openSkills(tables: Tables, hero: Hero): Sheet['skills'] {
  const isPlain = (skill: number) => tables.number('skill_base', skill, 'skilltype') === SkillType.NORMAL;
  const kindOf = (skill: number) => Number.parseInt(tables.text('skill_base', skill, 'kind'), 10);
  const all = listOf(tables, hero.id, 'baseskill');
  const placed = all.filter((skill) => !isPlain(skill)).sort((a, b) => kindOf(a) - kindOf(b));
  const meridians = openMeridians(tables, hero);
  return [
    ...all.filter(isPlain),
    ...placed.slice(0, rulesOf(tables).openSkills(hero.quality, placed.length)),
    ...meridians.flatMap(({ heroskill }) => heroskill ?? []),
  ].map((slot) => ({
    id: meridians.find(({ oldskill }) => oldskill === slot)?.newskill ?? slot,
    slot,
    level: hero.skillLevels.get(slot) ?? 1,
  }));
}

/** What a hero is by himself, whoever sends him: without gear and buffs. */
export function bareSheet(tables: Tables, hero: Hero): Pick<Sheet, 'own' | 'skills'> {
  const figures = rulesOf(tables).row<HeroBaseRow>('hero_base', hero.id) as HeroBaseRow;
  return { own: ownAttributes(tables, hero, figures), skills: openSkills(tables, hero) };
}

/** The sums of the bonuses on each attribute. */
function summed(bonuses: readonly AttrValue[]): Map<number, { plain: number; share: number }> {
  const sums = new Map<number, { plain: number; share: number }>();
  for (const { attr, type, value } of bonuses) {
    const sum = sums.get(attr) ?? { plain: 0, share: 0 };
    if (type === AttrType.VAL) sum.plain += value;
    if (type === AttrType.PERCENT) sum.share += value;
    sums.set(attr, sum);
  }
  return sums;
}

/** A hero's attributes at a position of the formation, with its charts. Their shares are of what he has by himself. */
export function attributesAt(lord: Lord, { own, total }: Sheet, position: number): Map<number, number> {
  const attributes = new Map(total);
  for (const [attr, { plain, share }] of summed(lord.realm.positionGear(lord, position))) {
    const gain = product(own.get(attr) ?? 0, share);
    const whole = attr === AttrIds.TROOPS ? Math.floor(gain) : gain;
    attributes.set(attr, (total.get(attr) ?? 0) + plain + whole);
  }
  return attributes;
}

export function reckon(lord: Lord, hero: Hero): Sheet {
  const { tables } = lord;
  const rules = rulesOf(tables);
  const figures = rules.row<HeroBaseRow>('hero_base', hero.id) as HeroBaseRow;
  const { own, skills } = bareSheet(tables, hero);
  const ofKind = effectOfKind[tables.number('hero_info', hero.id, 'kind')] ?? 0;
  const gear = lord.realm.heroGear(lord, hero.id);
  const bonuses = summed(gear.flatMap((each) => each.bonuses));
  const [forAll, forKind] = [bonusesOf(lord, EffectTypeIds.AllHero), bonusesOf(lord, ofKind)];
  const shareOf = (id: number) => (bonuses.get(id)?.share ?? 0) + (forAll.get(id) ?? 0) + (forKind.get(id) ?? 0);
  const raised = (id: number) => {
    const value = (own.get(id) ?? 0) + (bonuses.get(id)?.plain ?? 0);
    return chances.includes(id) ? value : liftedBy(id, value, shareOf(id));
  };
  const total = new Map([...own.keys(), ...bonuses.keys()].map((id) => [id, raised(id)]));
  const lifts = new Map(chances.map((id) => [id, shareOf(id)]));
  const shown = new Map([...total].map(([id, value]) => [id, value + pointsFor(lifts.get(id) ?? 0)]));
  const charms = gear.flatMap((each) => each.charms ?? []);
  // Every level counts like an open skill, as with monsters.
  const skillLevels = skills.slice(1).reduce((sum, { level }) => sum + level, 0);
  const wings = gear.find((each) => each.wings)?.wings;
  return {
    own,
    total,
    lifts,
    shown,
    skills,
    charms,
    wings,
    score: rules.heroScore(figures, (id) => shown.get(id) ?? 0, skillLevels),
  };
}

export function recordFrom(hero: Hero, { own, shown, skills, score }: Sheet): HeroRecord {
  const { bonds, skillLevels: _, ...plain } = hero;
  const pairs = [...shown].map(([k, v]) => ({ k, v })).filter(({ v }) => v !== 0);
  const added = pairs.map(({ k, v }) => ({ k, v: v - (own.get(k) ?? 0) })).filter(({ v }) => v !== 0);
  return {
    ...plain,
    exes: [...hero.exes],
    life: [...hero.life],
    fetter: [...bonds.values()],
    sc: score,
    attrBase: pairs.filter(({ k }) => mainAttributes.includes(k)),
    attrAttach: { atbs: pairs.filter(({ k }) => !mainAttributes.includes(k)) },
    attrs: [
      { k: 1, v: { atbs: pairs.map(({ k }) => ({ k, v: own.get(k) ?? 0 })) } },
      { k: 2, v: { atbs: added } },
    ],
    skills: skills.map(({ id, level }) => ({ id, level })),
  };
}
