import type { Reward } from '#framework/net/Messages.ts';
import type { Row } from '#resource/tables/load.ts';
import type { TableWith } from '#resource/tables/src/ids/columns.ts';
import { moneyFor } from '../../account/channels.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { standings } from '../../core/situations.ts';
import { type Amount, pairs } from '../../core/Tables.ts';
import { type AnyEvent, isFirstRun } from './events.ts';

/** What the rewards of several events need: `30001:5;2:100` in the tables, `{ k, v }` in messages. */

export const rewardsOf = (cell: string | number | undefined): Reward[] => pairs(cell).map(([k, v]) => ({ k, v }));
export const amountsOf = (rewards: readonly Reward[]): Amount[] => rewards.map(({ k, v }) => [k, v]);

/** The parts of a list such as `600,2:35;30001:2|3000,2:165`: numbers, and the rewards at the end. */
export const partsOf = (cell: string | number | undefined): { numbers: number[]; rewards: Reward[] }[] =>
  String(cell)
    .split('|')
    .map((part) => {
      const [rewards, ...numbers] = part.split(',').reverse();
      return { numbers: numbers.reverse().map(Number), rewards: rewardsOf(rewards) };
    });

/** Rewards by the amounts that they take, from the table of an event. */
export const stagesOf = (lord: Lord, table: TableWith<'stages'>): { target: number; rewards: Reward[] }[] =>
  partsOf(lord.tables.text(table, 1, 'stages')).map(({ numbers: [target = 0], rewards }) => ({ target, rewards }));

/** The same for money: `target` is what the lord's client knows of it. */
export const moneyStagesOf = (lord: Lord, table: TableWith<'stages'>) =>
  stagesOf(lord, table).map(({ target: cents, rewards }) => ({ cents, target: moneyFor(lord, cents), rewards }));

/** Notes that a lord claims something, or refuses: only what he has reached, and nothing twice. */
export function claimOnce<Key>(claimed: Key[], key: Key, isReached: boolean): void {
  if (claimed.includes(key)) refuse(Reason.alreadyClaimed);
  if (!isReached) refuse(Reason.notReached);
  claimed.push(key);
}

/** The product of channel 0 in a cell such as `0:31;2:231`: the server knows it by that number. */
export const productIn = (cell: string | number | undefined): number => pairs(cell)[0]?.[1] ?? 0;
/** Whether such a cell names that product. */
export const isProductOf = (cell: string | number | undefined, { pid }: Row<'pid'>): boolean =>
  productIn(cell) === Number(pid);

/** What a lord has already topped up in the events that he finds when he first comes, in cents. */
export const paidBefore = (lord: Lord, event: AnyEvent): number =>
  isFirstRun(lord, event) ? standings[lord.situation].paid : 0;
