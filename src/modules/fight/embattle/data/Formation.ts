import { HeroSortType } from '#modules/hero/hero/HeroConst.ts';
import { HeroUtils } from '#modules/hero/hero/HeroUtils.ts';
import { carryOf } from '#modules/hero/hero/rules/carry.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import type { EmbattleRecord } from '../EmbattleRecord.ts';
import type { BattleKind, Placed } from '../kinds/BattleKind.ts';
import { kindOf } from '../kinds/kinds.ts';
import type { HeroFilter } from './army.ts';
import { heroById, unlockOf } from './army.ts';
import type { FillOptions } from './autoFill.ts';
import { fillGoHeroIds } from './autoFill.ts';
import type { EmbattleViewData } from './EmbattleViewData.ts';
import type { HeroTroops } from './lineUps.ts';
import { positions } from './lineUps.ts';
import { commonLineUp } from './savedLineUps.ts';

/** The working formation under the rules of one battle: who may stand where, and what the army adds up to. It draws nothing. */
export class Formation {
  readonly kind: BattleKind;
  /** By ascending position, as `updateHeroTroops` has last found them. */
  placed: readonly Placed[] = [];

  constructor(
    readonly data: EmbattleViewData,
    readonly record: EmbattleRecord,
  ) {
    this.kind = kindOf(record.battleType);
  }

  /** Begins anew, with the line-up that the battle starts from. */
  load(): void {
    const { data, kind, record } = this;
    data.setCurrentBattleType(record.battleType);
    data.initRemainTroops();
    const lineUp = kind.lineUp ? kind.lineUp(record) : commonLineUp(this.filter);
    if (lineUp?.isHeld) data.setHegemonyHeroIds(lineUp.troops ?? {});
    if (!lineUp) fillGoHeroIds(data, this.fillOptions(HeroSortType.combat));
    else if (kind.lentHero) data.initGoHeroIds(lineUp.heroes);
    else data.setAllFillTroops(lineUp.heroes, lineUp.troops);
    data.begin(lineUp?.isShort);
  }

  // ---- what the battle allows ----

  get filter(): HeroFilter {
    return { isExceptOut: this.kind.isExceptOut, ...this.kind.filter?.(this.record) };
  }

  get barred(): readonly number[] {
    return this.kind.barred?.(this.record) ?? [];
  }

  get isFixed(): boolean {
    return !!this.kind.isFixed?.();
  }

  /** Heroes can be added and taken off. */
  get takesHeroes(): boolean {
    return !this.isFixed && !this.kind.lentHero;
  }

  lockOf(position: number): ReturnType<typeof unlockOf> {
    return this.kind.lentHero ? { isUnlock: true, needLv: undefined } : unlockOf(position);
  }

  fillOptions(order: HeroSortType): FillOptions {
    const { isCostTroops: isTroops, isSpent } = this.kind;
    const sortType = order === HeroSortType.carry && isTroops ? HeroSortType.carry2 : order;
    return { ...this.filter, sortType, isTroops, isSpent, barred: this.barred };
  }

  // ---- what stands there ----

  /** After every change: finds the heroes and their troops, and cuts those that are too many for their position. */
  updateHeroTroops(): void {
    this.placed = positions.flatMap((position) => this.countAt(position) ?? []);
  }

  private countAt(position: number): Placed | undefined {
    const { data, kind } = this;
    const id = data.getGoHeroIdByPos(position);
    const hero = id && (kind.lentHero ?? heroById)(id);
    if (!hero) return undefined;
    if (kind.troops) return { position, hero, ...kind.troops(hero, position, this.record) };
    const most = hero.getTroopsMaxInArmor(position);
    // The hero may have come from a position where he could lead more.
    if (kind.isCostTroops && data.getHeroFillTroops(id) > most) data.setHeroFillTroops(id, most, position);
    const troops = kind.isCostTroops ? data.getHeroFillTroops(id) : most;
    return { position, hero, troops, most, carry: carryOf(hero, troops) };
  }

  placedAt = (position: number): Placed | undefined => this.placed.find((each) => each.position === position);

  /** A hero stands on every open position. */
  get isFullPos(): boolean {
    return positions.every((position) => !this.lockOf(position).isUnlock || this.placedAt(position));
  }

  /** Somebody stands there, and everybody leads troops. */
  get isReady(): boolean {
    const { kind, placed } = this;
    return placed.length > 0 && !(kind.isCostTroops && placed.some(({ troops }) => troops <= 0));
  }

  get pairs(): HeroTroops {
    return Object.fromEntries(this.placed.map(({ position, hero, troops }) => [position, [hero.id, troops]]));
  }

  get myPower(): number {
    return this.total(({ hero }) => hero.getSc());
  }

  get myCarry(): number {
    return HeroUtils.getArmyCarry(this.total(({ carry }) => carry));
  }

  /** Grain for all attacks of the march; nothing where a battle costs none. */
  get costFood(): number | undefined {
    const { kind, record } = this;
    if (!record.viewDotMsg || !kind.getCostFoodMoveTime) return undefined;
    const troops = this.total((placed) => placed.troops);
    return WorldUtils.getFoodCost(kind.getCostFoodMoveTime(record), troops) * (record.rebelAskTime ?? 1);
  }

  private total(of: (placed: Placed) => number): number {
    return this.placed.reduce((all, placed) => all + of(placed), 0);
  }
}
