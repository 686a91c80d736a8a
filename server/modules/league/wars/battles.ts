import { LeagueHWar } from '#modules/league/hegemony/LeagueHConst.ts';
import type { BattleRecord, WarState } from '#modules/league/hegemony/messages.ts';
import type { Lord } from '../../../core/Lord.ts';
import { leagueOf } from '../membership.ts';
import type { Bout } from './contest.ts';
import type { Round } from './Round.ts';

/** The battles that stand in one of the lord's lists. */
function listOf(lord: Lord, list: LeagueHWar, bouts: readonly Bout[]): readonly Bout[] {
  if (list === LeagueHWar.Server) return bouts;
  const [id, league] = [lord.record.id, leagueOf(lord)?.id];
  const isIn = ({ attacker, defender }: Bout) =>
    list === LeagueHWar.League
      ? [attacker, defender].some(({ team }) => team.id === league)
      : [attacker, defender].some(({ person }) => person.id === id);
  return bouts.filter(isIn);
}

/** How long each list is. */
export const totals = (battlesIn: (list: LeagueHWar) => readonly Bout[]): WarState => ({
  srv: battlesIn(LeagueHWar.Server).length,
  leg: battlesIn(LeagueHWar.League).length,
  meb: battlesIn(LeagueHWar.People).length,
});

/** A report takes the side of its reader, and bears the time at which the battle was told. */
function recordFor(round: Round, lord: Lord, bout: Bout): BattleRecord {
  const { record, defender } = bout;
  const place = round.bouts.indexOf(bout) + 1;
  const st = Math.floor(1000 * (round.battlesFrom + place * round.battlePause));
  const blo = Number(defender.person.id !== lord.record.id);
  return { ...record, ...(record.rps && { rps: { ...record.rps, st, blo } }) };
}

/** The battles of a war that stand in one of the lord's lists, each with the record for him. */
export const toldTo = (lord: Lord, list: LeagueHWar, round: Round, bouts = round.bouts): readonly Bout[] =>
  listOf(lord, list, bouts).map((bout) => ({ ...bout, record: recordFor(round, lord, bout) }));

/** Tells a lord of the last of these battles, if it is his or he looks at the war. */
export function tellBattle(round: Round, lord: Lord, bouts: readonly Bout[]): void {
  const { rules } = round;
  const { isWatching, list } = rules.seatOf(lord);
  const bout = bouts[bouts.length - 1];
  const { attacker, defender, winner } = bout;
  const { People } = LeagueHWar;
  const isHis = listOf(lord, People, [bout]).length > 0;
  if (!isWatching && !isHis) return;
  const rp = recordFor(round, lord, bout);
  // First the totals: the next page is reckoned by them.
  const { meb, ...others } = totals((each) => listOf(lord, each, bouts));
  rules.tell(lord, { ...others, ...(isHis && { meb }) });
  if (isWatching && list && list !== People && listOf(lord, list, [bout]).length > 0)
    rules.tellBattle(lord, { t: list, rp });
  if (!isHis) return;
  const hasWon = winner.person.id === lord.record.id;
  const foe = attacker.person.id === lord.record.id ? defender : attacker;
  rules.tellBattle(lord, {
    t: People,
    rp,
    n: foe.person.name,
    w: Number(hasWon),
    ...(hasWon && { lw: winner === attacker ? rp.an : rp.dn }),
  });
}
