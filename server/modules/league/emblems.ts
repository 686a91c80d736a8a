import { EmblemUnlock } from '#resource/tables/src/ids/kinds.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Tables } from '../../core/Tables.ts';
import { worldOf } from '../world/surroundings.ts';
import type { League } from './League.ts';
import { leagueOf, ownDetails } from './membership.ts';

/** The parts of emblems that an alliance may use, for good. */
const openParts = (tables: Tables, league?: League): { k: number; v: number }[] =>
  tables
    .rows('league_flag')
    .filter(({ unlock }) => unlock === EmblemUnlock.free || league?.emblemsWon.has(unlock))
    .map(({ id }) => ({ k: id, v: -1 }));

ownDetails.push((lord) => ({ uft: openParts(lord.tables, leagueOf(lord)) }));

/** An alliance may bear from now on what is won with that. All its members see it. */
export function winEmblems(tables: Tables, league: League | undefined, unlock: number): void {
  if (!league || league.emblemsWon.has(unlock)) return;
  league.emblemsWon.add(unlock);
  league.announce({ uft: openParts(tables, league) });
}

/** Refuses parts of an emblem that are locked to everybody, or to that alliance. */
export function checkEmblem({ tables }: Lord, flag: number, totem: number, league?: League): void {
  for (const [part, kind] of [
    [flag, 1],
    [totem, 2],
  ]) {
    if (tables.number('league_flag', part, 'type') !== kind) refuse(Reason.unknown);
    if (!openParts(tables, league).some(({ k }) => k === part)) refuse(Reason.emblemLocked);
  }
}

export const emblems: GameModule = {
  /** Cities are taken in the world of one member, or have been held since before he came. */
  settle(lord) {
    const league = leagueOf(lord);
    if (!league || league.emblemsWon.has(EmblemUnlock.cityWar)) return;
    const isHeld = worldOf(lord).land.systemCities.some(({ dot }) => dot.lid === league.id);
    if (isHeld) winEmblems(lord.tables, league, EmblemUnlock.cityWar);
  },
};
