import type { RankIds } from '#framework/ids/RankIds.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { Setting, SettingsTable, TableWith } from '#resource/tables/src/ids/columns.ts';
import { highestRebel } from '#resource/tables/src/ids/world.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { placeIn } from '../../chat/rank.ts';
import { post } from '../../mail/mailbox.ts';
import { bossOf, troopsOfGroup } from '../../world/armies/bosses.ts';
import type { Errand } from '../../world/armies/Errand.ts';
import { byLevel, countRebels, huntOf, type PreyTable } from '../../world/armies/hunt.ts';
import type { Place } from '../../world/land/Place.ts';
import { worldOf } from '../../world/surroundings.ts';
import { hasJoinedLate, tiersIn } from '../contests.ts';
import { type AnyEvent, spanOf } from '../events.ts';
import { claimOnce } from '../stages.ts';
import { type Foe, type Offset, putNear, rowFor } from './prey.ts';

/** What the hunts on the world map have in common. */

/** A lord in one of them. */
export interface Hunter {
  kills: number;
  /** Goals that he has claimed. */
  readonly claimed: number[];
  /** Bosses that he has helped to beat, and chests that he has taken from them. */
  bosses: number;
  chests: number;
  points: number;
}
export const newHunter = (): Hunter => ({ kills: 0, claimed: [], bosses: 0, chests: 0, points: 0 });

const [perRebel, perBoss] = [10, 1000];
export const perStrike = 200;

export const settingOf = <Table extends SettingsTable>(lord: Lord, table: Table, key: Setting<Table>) =>
  lord.tables.setting(table, key);
export const groupIn =
  (table: TableWith<'group'>) =>
  (lord: Lord, { dot }: Place) =>
    lord.tables.number(table, dot.tid ?? 0, 'group');

export function countKills(hunter: Hunter, kills: number): void {
  hunter.kills += kills;
  hunter.points += kills * perRebel;
}

/** Gives the reward of a goal, or refuses. */
export function claimGoal(lord: Lord, hunter: Hunter, table: TableWith<'num' | 'reward'>, id: number): Reward[] {
  const row = lord.tables.row(table, id) ?? refuse(Reason.unknown);
  claimOnce(hunter.claimed, id, hunter.kills >= row.num);
  return lord.gain(row.reward);
}

export const goalsIn = (lord: Lord, table: TableWith<'id'>): number[] =>
  lord.tables.rows(table).map(({ id }) => Number(id));

/** Two bands that the lord can beat, and then one that he reaches after some victories. */
export function layRebels(
  lord: Lord,
  t: ViewDotType,
  table: TableWith<'id' | 'level'>,
  offsets: readonly Offset[],
  size = 1,
): void {
  const suited = rowFor(lord, table, worldOf(lord).beaten + 1);
  const strongest = rowFor(lord, table, highestRebel);
  for (const [at, offset] of offsets.entries())
    putNear(lord, offset, { dot: { t, tid: Math.min(strongest, suited + Math.floor(at / 2)) }, size });
}

/** Seconds that a boss stays, if the event lasts as long. */
const stay = 3600;

export function newBoss(lord: Lord, event: AnyEvent, t: ViewDotType, table: TableWith<'group'>, tid: number): Foe {
  const troops = troopsOfGroup(lord.tables, lord.tables.number(table, tid, 'group'));
  const leavesAt = Math.min(worldOf(lord).agenda.now + stay, spanOf(lord, event).end);
  return { dot: { t, tid, trp: troops, ztrp: troops }, size: 2, leavesAt };
}

export const rebelErrand = (target: ViewDotType, table: PreyTable, hunterOf: (lord: Lord) => Hunter): Errand =>
  huntOf({
    target,
    table,
    isRepeatable: true,
    check: byLevel(table),
    won(army, victories) {
      countKills(hunterOf(army.lord), victories);
      countRebels(army, army.target, table, victories);
    },
  });

/** Refuses a lord who has helped to beat as many of the event's chiefs as he may. */
export function checkBosses(lord: Lord, event: 'dongzhuo' | 'tribes', { bosses }: Pick<Hunter, 'bosses'>): void {
  if (bosses >= settingOf(lord, `${event}_init`, 'killLimit')) refuse(Reason.noneLeftInEvent);
}

/** A chief who falls to rallies. */
export const chiefErrand = (
  target: ViewDotType,
  event: 'dongzhuo' | 'tribes',
  hunterOf: (lord: Lord) => Hunter,
  fell?: (lord: Lord) => void,
): Errand =>
  bossOf({
    lasts: 90,
    target,
    table: `${event}_boss`,
    cost: 'encircleMonsterCost',
    group: groupIn(`${event}_boss`),
    check: (lord) => checkBosses(lord, event, hunterOf(lord)),
    fell(lord) {
      const hunter = hunterOf(lord);
      hunter.bosses += 1;
      hunter.points += perBoss;
      fell?.(lord);
    },
  });

/** What the id of a letter with the reward for a place adds to the event's id. */
export const LetterFor = { lords: 10_000, alliances: 20_000 } as const;

/** The event is over: the reward for the place comes by letter, if there is one. */
export function sendPrize(lord: Lord, module: AnyEvent, ranking: RankIds, rewards: string, letter: number): void {
  if (letter === LetterFor.alliances && hasJoinedLate(lord, module)) return;
  const place = placeIn(lord, ranking);
  const tier = tiersIn(rewards).find(({ r }) => Number(r.k) <= place && place <= Number(r.v));
  const mail = { ty: MailSenderType.ACTIVITY, tid: module.event.id + letter, fi: [String(place)] };
  if (tier) post(lord, { mails: [{ ...mail, att: [...tier.items] }] });
}
