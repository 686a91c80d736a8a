import { formatPercent } from '#common/text/numbers.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { HeroKind } from '#framework/ids/HeroKind.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import { HeroRebornSelectState } from './HeroRebornActConst.ts';
import type { HeroRebornActBody } from './messages.ts';

/** Why a hero can't be reset; 0 for one who can. */
export const Bar = { none: 0, nothingToReset: 1, away: 2 } as const;
export type Bar = (typeof Bar)[keyof typeof Bar];

export interface Candidate {
  readonly hero: HeroData;
  readonly state: HeroRebornSelectState;
  readonly bar: Bar;
}

function canReborn(hero: HeroData): Bar {
  if (hero.getIsNotCanBattle()) return Bar.away;
  const isRaised =
    hero.quality !== 1 ||
    hero.getExercises().some(({ isActivited }) => isActivited) ||
    hero.getSkillsLv() > 0 ||
    hero.meridiansNum > 0;
  return isRaised ? Bar.none : Bar.nothingToReset;
}

function candidate(hero: HeroData): Candidate {
  const bar = canReborn(hero);
  const { noHave, canReborn: can, canNotReborn } = HeroRebornSelectState;
  return { hero, bar, state: !hero.isOwn ? noHave : bar === Bar.none ? can : canNotReborn };
}

export class HeroRebornActVo extends ActivityVo {
  /** The heroes who can be reset in this run. */
  heroList: readonly number[] = [];

  override updateData(body: HeroRebornActBody): void {
    super.updateData(body);
    this.heroList = body.heroList ?? this.heroList;
  }

  /** The heroes of a kind; those who can be reset come first. An id that no hero has is left out. */
  getHeroList(kind: HeroKind, order: HeroSortType): Candidate[] {
    const heroes = this.heroList.flatMap((id) => modelOf(ControllerConst.Hero)?.getHeroDataById(id) ?? []);
    return HeroUtils.getSortHerosByKeys(heroes, kind, order)
      .map(candidate)
      .sort((a, b) => a.state - b.state);
  }

  /** How much comes back: "80%". */
  get share(): string {
    return formatPercent(Number(this.otherParam ?? 0));
  }
}
