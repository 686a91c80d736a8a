import type { HeroData } from '#modules/hero/hero/records/HeroData.ts';
import type { EmbattleType } from '../EmbattleConst.ts';
import type { LineUp } from '../kinds/BattleKind.ts';
import { heroById, idleTroops } from './army.ts';
import type { Positions, TroopsByHero } from './lineUps.ts';
import { onlyHeroes, ownSeatIn, pairsText, placeOf, positions, slotsText } from './lineUps.ts';

/**
 * The formation that is being set: who stands where, and with how many troops. For each kind of troops, those in the pool
 * and those given to heroes always add up to the idle ones.
 */
export class EmbattleViewData {
  /** The position that the hero picker fills. */
  selectHeroPos = 0;
  private currentBattleType: EmbattleType | undefined;

  private heroGoIds: Record<number, number> = {};
  /** Troops by hero, so that they stay with him when he changes places. */
  private fillTroops: Record<number, number> = {};
  /** Numbers that the player has chosen, where the hero could lead more: only these are saved. */
  private chosen: Record<number, number> = {};
  /** Heroes whom auto-fill has put in for others who are on a march. */
  private readonly standIns = new Set<number>();
  /** Heroes of the default line-up are on a march, so that it came without them; and whether it has been changed since. */
  private isShort = false;
  private isChanged = false;
  /** Troops that no hero leads, by `HeroKind` less 1. */
  private pools = [0, 0, 0, 0];
  /** Troops that are not at home because the army on screen holds them. */
  private held: TroopsByHero = {};

  /** The battle of the formation screen that was opened last. */
  getCurrentBattleType = (): EmbattleType | undefined => this.currentBattleType;

  setCurrentBattleType(type: EmbattleType): void {
    this.currentBattleType = type;
  }

  // ---- positions ----

  getGoHeroids = (): Positions => this.heroGoIds;
  getGoHeroIdByPos = (position: number): number | undefined => this.heroGoIds[position];
  getGoHeroStr = (heroes: Positions = this.heroGoIds): string => pairsText(heroes);
  getGoHeroIdsStr = (): string => slotsText(this.heroGoIds);

  getHeroIsGoDict(): Readonly<Record<number, boolean>> {
    return Object.fromEntries(Object.values(this.heroGoIds).map((hero) => [hero, true]));
  }

  /** Takes no troops, and asks for no hero's record. */
  initGoHeroIds(heroes: Positions): void {
    this.heroGoIds = { ...heroes };
  }

  changeGoIds(a: number, b: number): void {
    const swapped = Object.entries({ ...this.heroGoIds, [a]: this.heroGoIds[b], [b]: this.heroGoIds[a] });
    this.heroGoIds = Object.fromEntries(swapped.filter((entry): entry is [string, number] => !!entry[1]));
  }

  /** The game has made the formation of those who were left at home: no line-up to begin the next battles with. */
  get isMakeshift(): boolean {
    return (this.isShort && !this.isChanged) || Object.values(this.heroGoIds).some((hero) => this.standIns.has(hero));
  }

  /** The formation stands as its battle begins it. */
  begin(isShort = false): void {
    this.isShort = isShort;
    this.isChanged = false;
  }

  /** Auto-fill has found a hero. `isStandIn`: a better one is on a march. */
  fillIn(position: number, hero: number, isStandIn: boolean): void {
    this.setOneFillTroops(position, hero);
    if (isStandIn || this.isShort) this.standIns.add(hero);
  }

  // ---- troops ----

  getRemainRes = (): readonly number[] => this.pools;
  getHeroFillTroops = (hero: number): number => this.fillTroops[hero] ?? 0;

  /** Troops of all heroes who have some. */
  getAllHeroFillTroops(): TroopsByHero {
    return Object.fromEntries(Object.entries(this.fillTroops).filter(([, troops]) => troops > 0));
  }

  /** The troops of heroes to whom the player has given fewer than they can lead. */
  getChosenTroops = (): TroopsByHero => ({ ...this.chosen });

  /** "20001:300;20008:500" */
  getFillTroopsStr = (): string => pairsText(this.getAllHeroFillTroops());

  /** Begins a formation: nobody stands, all troops are free. */
  initRemainTroops(): void {
    this.heroGoIds = {};
    this.fillTroops = {};
    this.chosen = {};
    this.standIns.clear();
    this.begin();
    this.held = {};
    this.updateRemainTroops();
  }

  /** The lord has more or fewer troops now. If they are too few, the heroes with the lowest ids keep theirs. */
  updateRemainTroops(): void {
    this.pools = idleTroops();
    for (const [id, troops] of Object.entries(this.held)) {
      const hero = heroById(Number(id));
      if (hero) this.refill(hero, troops);
    }
    for (const [id, troops] of Object.entries(this.fillTroops)) {
      const hero = heroById(Number(id));
      if (hero) this.give(hero, troops);
    }
  }

  /** The troops of a registered army count as free until the next formation begins. */
  setHegemonyHeroIds(troops: TroopsByHero): void {
    this.held = troops;
    this.updateRemainTroops();
  }

  /** Replaces the hero of a position. Without a number of troops he gets as many as fit. */
  setOneFillTroops(position: number, id?: number, troops = 0): void {
    this.takeOff(position);
    this.isChanged = true;
    const hero = heroById(id);
    if (!hero) return;
    // A hero stands only once, and gets troops only once.
    for (const other of positions) if (this.heroGoIds[other] === hero.id) this.takeOff(other);
    this.heroGoIds[position] = hero.id;
    this.setHeroFillTroops(hero.id, troops || Number.POSITIVE_INFINITY, position);
    // What a signed-up army holds is no choice.
    if (troops && troops !== this.held[hero.id]) this.chosen[hero.id] = troops;
  }

  setAllFillTroops(heroes: Positions, troops: TroopsByHero = {}): void {
    // All heroes leave first: the new ones may need their troops.
    for (const position of positions) this.takeOff(position);
    for (const position of positions) {
      const hero = heroes[position];
      this.setOneFillTroops(position, hero, troops[hero ?? 0]);
    }
  }

  /**
   * The server has told a new line-up in place of `before`, out of which the player has made his own. What he has changed stays: a
   * hero whom only the new one has takes the place to which the player has moved his predecessor, unless that one stood in for him.
   */
  follow(before: Positions, { heroes: now, troops }: LineUp): void {
    const mine = { ...this.heroGoIds };
    const isChosen = (hero: number) => !placeOf(before, hero);
    const isTakenOff = (hero: number) => !isChosen(hero) && !placeOf(mine, hero);
    const heroes: Record<number, number> = { ...onlyHeroes(mine, isChosen) };
    // Places belong to those whom the new line-up names: in the old one others may have stood in for them.
    for (const position of positions) {
      const [hero, seat] = [now[position], ownSeatIn(mine, before, now, position)];
      if (hero && !heroes[seat] && !placeOf(heroes, hero) && !isTakenOff(hero)) heroes[seat] = hero;
    }
    const numbers = Object.entries(troops ?? {}).filter(([hero]) => !placeOf(mine, Number(hero)));
    this.setAllFillTroops(heroes, { ...Object.fromEntries(numbers), ...this.chosen });
  }

  /** A hero gets the least of what is asked, what he can lead at that position, and what the pool holds. */
  setHeroFillTroops(id: number, troops: number, position: number): void {
    const hero = heroById(id);
    if (!hero) return;
    this.refill(hero, this.getHeroFillTroops(id));
    this.give(hero, Math.min(troops, hero.getTroopsMaxInArmor(position)));
  }

  /** The player has chosen how many a hero leads. All that he can lead are no number that stays. */
  chooseTroops(hero: HeroData, troops: number, position: number): void {
    if (troops < hero.getTroopsMaxInArmor(position)) this.chosen[hero.id] = troops;
    else delete this.chosen[hero.id];
  }

  private refill({ kind }: HeroData, troops: number): void {
    this.pools[kind - 1] = (this.pools[kind - 1] ?? 0) + troops;
  }

  private give(hero: HeroData, wanted: number): void {
    const given = Math.min(wanted, this.pools[hero.kind - 1] ?? 0);
    this.fillTroops[hero.id] = given;
    this.refill(hero, -given);
  }

  private takeOff(position: number): void {
    const id = this.heroGoIds[position];
    if (id === undefined) return;
    this.setHeroFillTroops(id, 0, position);
    delete this.fillTroops[id];
    delete this.chosen[id];
    this.standIns.delete(id);
    delete this.heroGoIds[position];
  }
}
