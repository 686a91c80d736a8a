import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import type { HeroFilter } from './army.ts';
import { isAway, unlockOf } from './army.ts';
import type { EmbattleViewData } from './EmbattleViewData.ts';
import { backRow, frontRow, kindsAt, rowOfPosition } from './lineUps.ts';

export interface FillOptions extends HeroFilter {
  readonly sortType?: HeroSortType;
  /** A hero who would get no troops is passed over. */
  readonly isTroops?: boolean | undefined;
  /** Heroes whom the battle passes over. */
  readonly isSpent?: ((hero: HeroData) => boolean) | undefined;
  /** Positions that the battle does not let the player use. */
  readonly barred?: readonly number[];
}

interface Placing {
  readonly pos: number;
  readonly heroId: number;
  /** Somebody better is on a march. */
  readonly isStandIn: boolean;
}

const rows = [frontRow, backRow];

const candidatesOf = ([first = 0]: readonly number[], { sortType = HeroSortType.combat }: FillOptions): HeroData[] =>
  modelOf(ControllerConst.Hero)?.getHerosByOrders(sortType, kindsAt(first)) ?? [];

/** Whom the player's order would put where. Changes nothing. */
function getBestGoHeroIds(data: EmbattleViewData, options: FillOptions, skipsPlaced = false): Placing[] {
  const placed = skipsPlaced ? data.getHeroIsGoDict() : {};
  const pools = [...data.getRemainRes()];
  const best: Placing[] = [];
  for (const row of rows) {
    const free = row.filter((position) => unlockOf(position).isUnlock && !options.barred?.includes(position));
    let isStandIn = false;
    for (const hero of free.length > 0 ? candidatesOf(row, options) : []) {
      const [pos] = free;
      if (!pos) break;
      if (options.isSpent?.(hero) || options.cannotHeros?.[hero.id] || placed[hero.id]) continue;
      if (isAway(hero, options)) {
        isStandIn ||= hero.getIsOut();
        continue;
      }
      if (options.isTroops) {
        const given = data.getHeroFillTroops(hero.id);
        const left = pools[hero.kind - 1] ?? 0;
        const more = Math.max(0, Math.min(hero.getTroopsMaxInArmor(pos) - given, left));
        pools[hero.kind - 1] = left - more;
        if (given + more === 0) continue;
      }
      best.push({ pos, heroId: hero.id, isStandIn });
      free.shift();
    }
  }
  return best;
}

export function fillGoHeroIds(data: EmbattleViewData, options: FillOptions): void {
  for (const { pos, heroId, isStandIn } of getBestGoHeroIds(data, options, true)) data.fillIn(pos, heroId, isStandIn);
}

/** Whether auto-fill would bring a hero into a row in which he does not stand yet, or take one off who has found no troops. */
export function getHasBestGoHeroid(data: EmbattleViewData, options: FillOptions): boolean {
  const best = getBestGoHeroIds(data, options);
  const hasNone = (hero: number) => data.getHeroFillTroops(hero) === 0;
  if (options.isTroops && best.length > 0 && Object.values(data.getGoHeroids()).some(hasNone)) return true;
  return best.some(
    ({ pos, heroId }) => !rowOfPosition(pos).some((position) => data.getGoHeroIdByPos(position) === heroId),
  );
}

/** Whether auto-fill finds more heroes than stand there. */
export const bringsMore = (data: EmbattleViewData, options: FillOptions): boolean =>
  getBestGoHeroIds(data, options).length > Object.keys(data.getGoHeroids()).length;

/** Whether an open position stays empty though a hero for it is at home: then he has found no troops. */
export function getIsHeroNoTroops(data: EmbattleViewData, options: FillOptions): boolean {
  const placed = data.getHeroIsGoDict();
  const isEmpty = (position: number) => unlockOf(position).isUnlock && !data.getGoHeroIdByPos(position);
  const waits = (hero: HeroData) => !hero.getIsNotCanBattle() && !placed[hero.id];
  return !!options.isTroops && rows.some((row) => row.some(isEmpty) && candidatesOf(row, {}).some(waits));
}
