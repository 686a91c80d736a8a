import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';

/** What the formation asks of the lord and his heroes. */

export const heroById = (id: number | undefined): HeroData | undefined =>
  id ? modelOf(ControllerConst.Hero)?.getHeroById(id) : undefined;

/** Whether a position is open, and the lord's level that opens it. */
export const unlockOf = (position: number) =>
  modelOf(ControllerConst.Avatar)?.getEmbattlePosUnlock(position) ?? { isUnlock: false, needLv: undefined };

const troopResources = [ResourceConst.INFANTRY, ResourceConst.SOWAR, ResourceConst.ARCHER, ResourceConst.ADVISER];

/** Troops at home, by `HeroKind` less 1. */
export const idleTroops = (): number[] =>
  troopResources.map((resource) => modelOf(ControllerConst.Avatar)?.getAvatarRes(resource) ?? 0);

/** Which heroes may be placed. */
export interface HeroFilter {
  /** Not those who are on a march, captured or dead. */
  readonly isExceptOut?: boolean | undefined;
  /** Heroes who are offered though they are away: they serve in the very army that is being changed. */
  readonly canHeros?: Readonly<Record<number, unknown>> | undefined;
  /** Never these: they serve in another army of the same mode. */
  readonly cannotHeros?: Readonly<Record<number, unknown>> | undefined;
}

export const isAway = (hero: HeroData, { isExceptOut, canHeros }: HeroFilter): boolean =>
  !!isExceptOut && hero.getIsNotCanBattle() && !canHeros?.[hero.id];
