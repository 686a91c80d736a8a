import { AttrIds } from '#framework/ids/AttrIds.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { MarchOrder } from '#modules/world/world/WorldConst.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Amount } from '../../../core/Tables.ts';
import { bonus } from '../../avatar/buff.ts';
import type { Place } from '../land/Place.ts';
import type { FieldArmy } from './FieldArmy.ts';

/** What armies of one `WorldTaskType` do. A new kind needs a line in `errands` of `armies.ts`. */
export interface Errand {
  readonly target: ViewDotType | readonly ViewDotType[];
  /** The table in which the target has its name and level. */
  readonly table?: TableWith<'name'>;
  /** The key of `world_init` with the orders that it costs. */
  readonly cost: 'singleMonsterCost' | 'singleFightCost' | 'encircleMonsterCost' | 'encircleFightCost';
  /** It spares who has become an ally on its way. */
  readonly sparesAllies?: boolean;
  /** Its march takes no grain. */
  readonly isFed?: boolean;
  /** It may be ordered ten times over. */
  readonly isRepeatable?: boolean;
  /** Refuses what only this kind must not do. */
  check?(lord: Lord, target: Place, order: MarchOrder): void;
  /** Refuses to arrive in so many seconds, if there would be nothing to do then. */
  checkArrival?(lord: Lord, seconds: number): void;
  /** It is paid for, and on its way. */
  sent?(army: FieldArmy): void;
  /**
   * Its target is still there. Ends with `army.goHome()` or `army.stayAs(…)`.
   *
   * @param target given for an army that has joined a rally: its own target was the leader
   */
  arrive(army: FieldArmy, target?: Place): void;
}

/**
 * The orders and the grain of one fight; the lord gets them back if it isn't fought. A rally against something that one army
 * may attack, too, costs more orders than that attack.
 */
export function feeOf({ tables }: Lord, { cost }: Errand, isRally: boolean, grain: number): readonly Amount[] {
  const setting = (isRally ? cost.replace('single', 'encircle') : cost) as Errand['cost'];
  const orders = tables.pairs('world_init', setting, 'value');
  return grain > 0 ? [...orders, [Resources.grain, grain]] : orders;
}

/** Takes back that a fee was spent on fights that aren't fought: its orders no longer count. Gives what the lord gets back. */
export function refund(lord: Lord, fee: readonly Amount[], times = 1): Amount[] {
  for (const [id, count] of fee) if (id === Resources.order) lord.did('orders', -count * times);
  return fee.map(([id, count]) => [id, count * times]);
}

/** How much of a resource an army can carry, as the client reckons it. */
export function loadOf({ lord, army }: FieldArmy, resource: number): number {
  const share = lord.tables.setting('fight_init', 'loadParm');
  const own = army.units.reduce(
    (sum, { attributes, trp }) => sum + Math.floor(attributes[AttrIds.MANAGE] * trp * share),
    0,
  );
  const weight = lord.tables.number('item_resource', resource, 'load') || 1;
  return Math.floor(Math.floor(own * (1 + bonus(lord, Effects.load))) / weight);
}
