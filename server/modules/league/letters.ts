import type { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { Lord } from '../../core/Lord.ts';
import { post } from '../mail/mailbox.ts';

/** What a lord reads of his place in an alliance: rows of `mail_system`. */
export const Letter = { takenIn: 80, refused: 81, expelled: 82, newLeader: 83, newRole: 84 } as const;
type Letter = (typeof Letter)[keyof typeof Letter];

/** By `LeagueJobId`. */
const roles: Readonly<Record<LeagueJobId, string>> = { 1: 'Leader', 2: 'Deputy', 3: 'Elite', 4: 'Member' };

export function write(lord: Lord, tid: Letter, ...fi: string[]): void {
  post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid, fi }] });
}

/** Who plays sees it himself. */
export function writeIfAway(lord: Lord | undefined, tid: Letter, ...fi: string[]): void {
  if (lord && !lord.send) write(lord, tid, ...fi);
}

/** `by`: a member, or the alliance. */
export function writeRole(lord: Lord | undefined, by: string, job: LeagueJobId): void {
  if (lord) write(lord, Letter.newRole, by, roles[job]);
}
