import type { BattleReport, ReportUnit } from '#modules/fight/fight/messages.ts';
import type { CharmLevel } from '../../../core/GameModule.ts';

/** A hero or monster as it goes into a battle: what the report tells of it, and what decides its fights. */
export interface Combatant extends ReportUnit {
  /** By `AttrIds`. A unit that leads fewer troops than its `TROOPS` strikes more weakly. */
  readonly attributes: Readonly<Record<number, number>>;
  /** The lower attack beside the higher one, as all monsters have it. Heroes have what is usual for their kind. */
  readonly otherAttack?: number;
  /** What it has beside its points, by `AttrIds`: a dodge of 0.08 means that 8 more blows in a hundred miss it. */
  readonly lifts?: Readonly<Record<number, number>>;
  /** The level of each skill, by its id. */
  readonly skills: Readonly<Record<number, number>>;
  /** Skills of its relic and wings. */
  readonly charms?: readonly CharmLevel[];
  /** With which it begins. */
  readonly anger?: number;
}

export interface Army {
  /** The lord's id and level; monsters have none. */
  readonly id?: number;
  readonly level?: number;
  /** Of monsters: their row of `npc_groups`. */
  readonly group?: number;
  readonly name: string;
  /** An id of the lords' icon table, or a picture. */
  readonly head: string | number;
  readonly units: readonly Combatant[];
}

interface UnitOutcome {
  readonly pos: number;
  readonly hid: number;
  /** Troops at the start, at the end, and the difference. */
  readonly troops: number;
  readonly left: number;
  readonly lost: number;
  /** Troops that it has taken from the enemy. */
  readonly dealt: number;
  /** Troops that were taken from it, also those that it got back; and troops that it gave back to anybody. */
  readonly taken: number;
  readonly healed: number;
}

export interface ArmyOutcome {
  readonly units: readonly UnitOutcome[];
  /** Sums of all units. */
  readonly troops: number;
  readonly left: number;
  readonly lost: number;
  /** Units that have no troops left. */
  readonly fallen: number;
}

export interface Outcome {
  /** For the client's `playReport`. */
  readonly report: BattleReport;
  /** The attacker has won. */
  readonly won: boolean;
  /** In ms of the battle's clock. */
  readonly time: number;
  readonly attacker: ArmyOutcome;
  readonly defender: ArmyOutcome;
}
