import { type Pair, toPairList } from '#common/cells/pairs.ts';
import { stepsTo } from '#common/records/stepsTo.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import type { BaseFigures, ExerciseRow, TransRow } from './rows.ts';
import { GrowthSteps } from './rules/GrowthSteps.ts';

/** How far a hero has come. */
interface Standing {
  readonly id: number;
  readonly level: number;
  readonly star: number;
  readonly quality: number;
}

/** The value of an attribute, 0 for one that is lacking. */
type ValueOf = (attribute: number) => number;

const mainColumns = new Map<number, 'lead' | 'trick' | 'force' | 'manage' | 'charm'>([
  [AttrIds.CAPTAIN, 'lead'],
  [AttrIds.TRICK, 'trick'],
  [AttrIds.FORCE, 'force'],
  [AttrIds.MANAGE, 'manage'],
  [AttrIds.CHARM, 'charm'],
]);
export const mainAttributes: readonly number[] = [...mainColumns.keys()];

/** The main attributes from which others grow, and the column of `hero_trans` for each of those others. */
const feeding = [
  [AttrIds.CAPTAIN, 'lead'],
  [AttrIds.TRICK, 'trick'],
  [AttrIds.FORCE, 'force'],
] as const;
const fed: Readonly<Record<number, keyof TransRow>> = {
  [AttrIds.TROOPS]: 'trpparm',
  [AttrIds.PHYATK]: 'phyatkparm',
  [AttrIds.PHYDEF]: 'phydefparm',
  [AttrIds.TACTATK]: 'magatkparm',
  [AttrIds.TACTDEF]: 'magdefparm',
};

/** Attributes that count for the score as they are, by the setting of their weight. */
const plainWeights: Partial<Record<Setting<'avatar_init'>, number>> = {
  scoreTrp: AttrIds.TROOPS,
  scoreCrit: AttrIds.VIOLENT,
  scoreTou: AttrIds.TENACITY,
  scoreDod: AttrIds.DUCK,
  scoreHit: AttrIds.HITRATE,
  scoreBlock: AttrIds.PARRY,
  scoreBurst: AttrIds.SUNDER,
  scoreInphydef: AttrIds.ATKPHYDEF,
  scoreInmagdef: AttrIds.IGNORTACTDEF,
  scoreDephy: AttrIds.IGNORATK,
  scoreDemag: AttrIds.IGNORTACT,
  scoreRisephy: AttrIds.ATKADD,
  scoreRisemag: AttrIds.TACTADD,
  scoreAbshurt: AttrIds.ABSATK,
  scoreAbsdef: AttrIds.ABSDEF,
};
const plainTerms = Object.entries(plainWeights) as [Setting<'avatar_init'>, number][];

/** The arithmetic of attributes and combat scores. The local server reckons by the same class, so previews come true. */
export class HeroRules extends GrowthSteps {
  /** 0 for what is no main attribute. */
  mainAttribute(figures: BaseFigures, star: number, attribute: number): number {
    const column = mainColumns.get(attribute);
    return column ? Number(figures[column]) + figures[`rise${column}`] * star : 0;
  }

  /** The other attributes before any growth. */
  startingAttributes(figures: BaseFigures): Pair[] {
    return [
      { k: AttrIds.TROOPS, v: figures.basetrp },
      { k: AttrIds.PHYATK, v: figures.basephyatk },
      { k: AttrIds.PHYDEF, v: figures.basephydef },
      { k: AttrIds.TACTATK, v: figures.basemagatk },
      { k: AttrIds.TACTDEF, v: figures.basemagdef },
      { k: AttrIds.CURE, v: figures.becure },
      { k: AttrIds.CUREADD, v: figures.cureparm },
      { k: AttrIds.ATKSPEED, v: figures.atkspeed },
      { k: AttrIds.VIOLENTTRA, v: this.startingCritRatio },
    ];
  }

  /** What the qualities and stars that a hero has left behind add, with all their exercises and soul points. */
  passedBonuses({ id, quality, star }: Standing): readonly Pair[] {
    return this.once(`passed ${id} ${quality} ${star}`, () => {
      const bonuses: Pair[] = [];
      for (const left of stepsTo(quality - 1)) {
        bonuses.push(...this.qualityBonus(id, left + 1), ...this.exerciseBonuses(this.exercises(id).get(left) ?? []));
      }
      for (const left of stepsTo(star - 1)) bonuses.push(...this.soulPoints(id, left));
      return bonuses;
    });
  }

  exerciseBonuses(exercises: readonly number[]): Pair[] {
    return exercises.flatMap((id) => toPairList(this.row<ExerciseRow>('hero_exercise', id)?.exeattrs));
  }

  /** What so many gained levels and stars add to an attribute by way of the main attributes. */
  growth(figures: BaseFigures, main: ValueOf, attribute: number, levels: number, stars = 0): number {
    const column = fed[attribute];
    if (!column) return 0;
    return feeding.reduce((sum, [id, name]) => {
      const points = stars * figures[`rise${name}`] + levels * (main(id) - figures[name]);
      const share = Number(this.row<TransRow>('hero_trans', id)?.[column] ?? 0);
      return sum + (points / Number(this.setting('hero_init', `${name}Parm`))) * share;
    }, 0);
  }

  /** How many of a hero's `count` skills are open at a quality. */
  openSkills(quality: number, count: number): number {
    const openings = Array.from({ length: count }, (_, place) => this.skillOpening(place));
    return openings.filter((opening) => opening !== undefined && quality >= opening).length;
  }

  /** Unrounded. Critical ratio and attack speed count only above what he started with. */
  heroScore(figures: BaseFigures, value: ValueOf, skills: number): number {
    const critical = (value(AttrIds.VIOLENTTRA) - this.startingCritRatio) * this.weight('scoreCritRate');
    const speed = (value(AttrIds.ATKSPEED) - figures.atkspeed) * this.weight('scoreSpeed');
    return this.score(value, skills) + (critical + speed) * this.weight('scoreParm');
  }

  /** The part of the score that heroes and monsters share. */
  score(value: ValueOf, skills: number): number {
    const pair = (name: 'scoreAtk' | 'scoreDef', a: number, b: number) =>
      Math.max(value(a), value(b)) * this.weight(`${name}1`) + Math.min(value(a), value(b)) * this.weight(`${name}2`);
    const sum =
      pair('scoreAtk', AttrIds.PHYATK, AttrIds.TACTATK) +
      pair('scoreDef', AttrIds.PHYDEF, AttrIds.TACTDEF) +
      plainTerms.reduce((total, [name, id]) => total + value(id) * this.weight(name), 0) +
      skills * this.weight('scoreSkill');
    return sum * this.weight('scoreParm');
  }

  private get startingCritRatio(): number {
    return Number(this.setting('fight_init', 'crtIncRto'));
  }

  private weight(name: Setting<'avatar_init'>): number {
    return Number(this.setting('avatar_init', name));
  }
}
