import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Amount } from '../../core/Tables.ts';
import type { Contest } from '../chat/Contest.ts';
import { post } from '../mail/mailbox.ts';

/** The contests whose seasons can be ended by hand. They put themselves in. */
export const seasons = {} as Record<'duel' | 'bloodWar', Contest>;

/** Ends a season now. */
export function endSeason(lord: Lord, contest: keyof typeof seasons): void {
  seasons[contest].end(lord.realm);
  lord.realm.settle(lord);
  lord.report();
}

/** The reward of a place. `fill` stands in the letter. */
export function postPrize(lord: Lord, letter: number, fill: string, things: readonly Amount[]): void {
  const att = things.map(([k, v]) => ({ k, v }));
  post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: letter, fi: [fill], att }] });
}
