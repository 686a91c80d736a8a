import type { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { CityWarType } from '#modules/world/world/WorldConst.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Army } from '../../fight/battle/Army.ts';
import type { Errand } from '../../world/armies/Errand.ts';
import type { FieldArmy } from '../../world/armies/FieldArmy.ts';
import type { Place } from '../../world/land/Place.ts';
import type { March } from '../../world/March.ts';
import { garrisonOf, type Party } from '../../world/recovery.ts';
import { worldOf } from '../../world/surroundings.ts';
import { leagueOf } from '../membership.ts';

/** A war in which the lord has no part at first: an attack, or a rally that others can join. */
export interface War {
  readonly id: number;
  readonly t: CityWarType;
  readonly tt: WorldTaskType;
  readonly attacker: Party;
  readonly target: Place;
  readonly attackers: Party[];
  /** The cities of those who defend it. */
  readonly defenders: readonly Place[];
  /** The lord's army, as long as it takes part, and what it does at the target. */
  own?: FieldArmy | undefined;
  errand?: Errand;
  /** When the present phase ends, in seconds of the agenda. */
  ends: number;
  length: number;
  /** Present once it has set out. */
  march?: March;
}

interface Hall {
  readonly wars: Map<number, War>;
  isOpen: boolean;
  isBusy: boolean;
}

/** The war camp, with the wars of the lord's alliance that others lead. */
export const halls: GameModule<Hall> = { state: () => ({ wars: new Map(), isOpen: false, isBusy: false }) };

/** Armies that each side of a rally may have. */
export const room = 6;

export const isOfAllies = (lord: Lord, { attacker }: War): boolean => attacker.lord.alliance?.id === leagueOf(lord)?.id;

/** The army that another lord has at home there, if he has any. */
export const garrisonAt = (lord: Lord, place: Place): Army[] =>
  (place.neighbour ? [garrisonOf(lord, place, place.neighbour)] : []).filter(({ units }) => units.length > 0);

/** The lord's armies that stand guard there. */
export const guardsAt = (lord: Lord, target: Place): FieldArmy[] =>
  [...worldOf(lord).armies.values()].filter((army) => army.target === target && army.state === TaskState.garrison);
