import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { League } from './League.ts';
import { leaguesOf } from './leagues.ts';

const plain = /^[\p{L}\p{N} .'’-]+$/u;

/** Refuses a name that an alliance cannot take. */
export function checkName(lord: Lord, name: string): void {
  const [least, most] = ['unionNameMin', 'unionNameMax'].map((key) => lord.tables.setting('league_init', key));
  const given = String(name).trim();
  if (given.length < least) refuse(Reason.nameTooShort);
  if (given.length > most) refuse(Reason.nameTooLong);
  if (!plain.test(given)) refuse(Reason.nameForbidden);
  const isTaken = ({ alliance }: League) => alliance.name.toLowerCase() === given.toLowerCase();
  if ([...leaguesOf(lord.realm).values()].some(isTaken)) refuse(Reason.nameTaken);
}

/** Refuses parts of an emblem that are locked to everybody, or to that alliance. */
export function checkEmblem(lord: Lord, flag: number, totem: number, league?: League): void {
  for (const [part, kind] of [
    [flag, 1],
    [totem, 2],
  ]) {
    const row = lord.tables.row('league_flag', part);
    if (Number(row?.type) !== kind) refuse(Reason.unknown);
    const own = league?.unlocked.find(({ k }) => k === part);
    const isInUse = part === league?.flag || part === league?.totem;
    if (Number(row?.unlock) !== -1 && !isInUse && !(own && (own.v === -1 || own.until > lord.now)))
      refuse(Reason.notReached);
  }
}
