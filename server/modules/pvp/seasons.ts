import { clock } from '#engine/clock.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Amount, Tables } from '../../core/Tables.ts';
import { perRealm } from '../chat/people.ts';
import { post } from '../mail/mailbox.ts';

interface Season {
  /** Rises when one has ended. */
  number: number;
  /** In milliseconds. */
  ends: number;
}

/** Minutes of a season: rankings close at its end, for all lords at once. */
const lengths = {
  duel: (tables: Tables) => tables.setting('kingbattle_init', 'cycle'),
  bloodWar: () => 7 * 24 * 60,
};
export type Contest = keyof typeof lengths;

const seasonsOf = perRealm(({ tables }) => {
  const first = (contest: Contest): Season => ({ number: 0, ends: clock.date() + lengths[contest](tables) * 60_000 });
  return { duel: first('duel'), bloodWar: first('bloodWar') };
});

/** The season that is on. */
export function seasonOf({ realm, tables }: Lord, contest: Contest): Season {
  const season = seasonsOf(realm)[contest];
  while (season.ends <= clock.date()) {
    season.number += 1;
    season.ends += lengths[contest](tables) * 60_000;
  }
  return season;
}

/** Ends a season now. */
export function endSeason(lord: Lord, contest: Contest): void {
  seasonsOf(lord.realm)[contest].ends = clock.date();
  lord.realm.settle(lord);
  lord.report();
}

/** The reward of a place. `fill` stands in the letter. */
export function postPrize(lord: Lord, letter: number, fill: string, things: readonly Amount[]): void {
  const att = things.map(([k, v]) => ({ k, v }));
  post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: letter, fi: [fill], att }] });
}
