import { Log } from '#engine/Log.ts';
import type { MessageBody, Reward } from '#framework/net/Messages.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { MailRecord } from '#modules/mail/records/wire.ts';
import type { RequestName } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { Refusal } from '../../core/refuse.ts';
import { sumOfRewards } from '../../core/Tables.ts';
import { post } from './mailbox.ts';

/** The requests that claim rewards, each with all bodies that could be sent. What the lord can't claim is refused as ever. */
export type Claims = { readonly [Name in RequestName]?: readonly MessageBody<Name>[] };

type Letter = Omit<MailRecord, 'id' | 'att'>;
/** The letter for all that has none of its own: `from` says where the rewards come from. */
const letterFrom = (from: string) => ({ ty: MailSenderType.SYSTEM, tid: 11, fi: [from] });

/**
 * A day, a week, a round or an event is over, and what waits there is about to go: the lord gets it by letter. Each claim is
 * made as if he had tapped it himself, so that nothing comes twice. Call it before the state is renewed:
 *
 *     postUnclaimed(lord, 'Daily Quests', { MISSION_DAILY_REQ: boxes.map((id) => ({ id })) });
 */
export const postUnclaimed = (lord: Lord, from: string | Letter, claims: Claims): void =>
  postRewards(lord, from, claimAll(lord, claims));

/** Sends rewards by letter, if there are any. For those that a request can still claim there is `postUnclaimed`. */
export function postRewards(lord: Lord, from: string | Letter, att: readonly Reward[]): void {
  const letter = typeof from === 'string' ? letterFrom(from) : from;
  if (att.length > 0) post(lord, { mails: [{ ...letter, att: sumOfRewards(att) }] });
}

/** Makes all claims that the lord can make, and lists what they bring instead of giving it to him. */
export const claimAll = (lord: Lord, claims: Claims): Reward[] =>
  lord.setAside(() => {
    for (const [name, bodies] of Object.entries(claims)) for (const body of bodies) claim(lord, name, body);
  });

function claim(lord: Lord, request: string, body: unknown): void {
  try {
    lord.realm.answerTo(request)?.(lord, body);
  } catch (error) {
    // The other claims are made already: their rewards must still come.
    if (!(error instanceof Refusal)) Log.error(`The server fails at ${request} for a letter:`, error);
  }
}
