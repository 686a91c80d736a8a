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
  if (name.length < least) refuse(Reason.nameTooShort);
  if (name.length > most) refuse(Reason.nameTooLong);
  if (!plain.test(name)) refuse(Reason.nameForbidden);
  const isTaken = ({ alliance }: League) => alliance.name.toLowerCase() === name.toLowerCase();
  if ([...leaguesOf(lord.realm).values()].some(isTaken)) refuse(Reason.nameTaken);
}
