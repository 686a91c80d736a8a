/*
 * Holds the state that the rules of a battle read and change together. `Battle` extends it and
 * moves the clock, while blows and charms get it as an argument and draw their luck from the same
 * `chance`. Hence the order of draws is part of the outcome.
 */
import type { FightAct } from '#modules/fight/fight/FightConst.ts';
import { Armies } from '#modules/fight/fight/field/Armies.ts';
import type { ReportAct } from '#modules/fight/fight/messages.ts';
import type { Chance } from '../../../core/drops.ts';
import type { Tables } from '../../../core/Tables.ts';
import type { Fighter } from './Fighter.ts';

/** What all rules of one battle share: its fighters, its clock, its luck and its record. */
export class Field {
  readonly tables: Tables;
  readonly chance: Chance;
  readonly armies = new Armies<Fighter>();
  readonly acts: ReportAct[] = [];
  /** In ms. */
  now = 0;

  constructor(tables: Tables, chance: Chance) {
    this.tables = tables;
    this.chance = chance;
  }

  /**
   * Stamps the act with the present time, so the clock must have moved before anything of that
   * tick is recorded.
   */
  record(a: FightAct, { slot }: Fighter, details: Omit<ReportAct, 't' | 'a' | 'p'>): void {
    this.acts.push({ t: this.now, a, p: slot, ...details });
  }

  /** The fallen too. */
  friendsOf({ influence }: Fighter): Fighter[] {
    return this.armies.all.filter((other) => other.influence === influence);
  }

  enemiesOf({ influence }: Fighter): Fighter[] {
    return this.armies.all.filter((other) => other.influence !== influence && other.alive);
  }

  /** Gives the new anger. */
  addAnger(fighter: Fighter, points: number): number {
    // Kept between 0 and `angerTop`; what goes beyond is lost.
    fighter.anger = Math.max(0, Math.min(this.tables.setting('fight_init', 'angerTop'), fighter.anger + points));
    return fighter.anger;
  }
}
