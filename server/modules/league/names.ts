import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { League } from './League.ts';
import { leaguesOf } from './leagues.ts';

const plain = /^[\p{L}\p{N} .'’-]+$/u;

/** Refuses a name that an alliance cannot take. */
export function checkName(lord: Lord, name: string): void {
  const [least, most] = (['unionNameMin', 'unionNameMax'] as const).map((key) =>
    lord.tables.setting('league_init', key),
  );
  const given = String(name).trim();
  if (given.length < least) refuse(Reason.nameTooShort);
  if (given.length > most) refuse(Reason.nameTooLong);
  if (!plain.test(given)) refuse(Reason.nameForbidden);
  const isTaken = ({ alliance }: League) => alliance.name.toLowerCase() === given.toLowerCase();
  if ([...leaguesOf(lord.realm).values()].some(isTaken)) refuse(Reason.nameTaken);
}
