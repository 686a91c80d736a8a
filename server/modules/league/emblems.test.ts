/*
 * Puts an alliance through three ways to win emblem parts. Each row asks for a flag and a totem
 * that are still locked, lets the alliance win, and asks again for the same pair. A second player
 * in the alliance then has to hear of the parts by push, as winEmblems announces them to the
 * league.
 */
import { expect, test } from 'vitest';
import { LeagueHState } from '#modules/league/hegemony/LeagueHConst.ts';
import { server } from '#tests/support/freshServer.ts';
import { leader } from '#tests/support/leader.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../core/refuse.ts';
import { unionAct } from '../activity/allianceContests.ts';
import { phases } from '../activity/phases.ts';
import { personOf } from '../chat/people.ts';
import { worldOf } from '../world/surroundings.ts';
import { enter, leagueOf } from './membership.ts';
import { setWarPhase } from './wars/wars.ts';

type Leader = Awaited<ReturnType<typeof leader>>;

/** The alliance doesn't fight in each war. */
function winWar({ player, lord }: Leader): void {
  const winner = () => player.ask('HEGEMONY_LOAD_REQ').body.llid;
  for (let wars = 0; wars < 5 && winner() !== leagueOf(lord)?.id; wars++)
    setWarPhase(lord, 'hegemony', LeagueHState.BattleEnd);
}

/**
 * Only the owner's id on the city changes here; nobody is told. The settle step of emblems finds
 * it by comparing that id with the league's.
 */
const takeCity = ({ lord }: Leader) =>
  void Object.assign(worldOf(lord).land.systemCities[0].dot, { lid: leagueOf(lord)?.id });

function winEvent({ lord }: Leader): void {
  lord.did('donate', 10_000);
  phases.end(lord, unionAct.event.id);
}

test.each([
  ['wins the Alliance War', 5, winWar, [151, 253]],
  ['takes a city', 10, takeCity, [161, 257]],
  ['comes first in the event', 10, winEvent, [171, 259]],
] as const)('an alliance that %s may bear its emblems, and all members see it', async (_, id, win, [fg, tt]) => {
  const chief = await leader('rich1', id);
  const { player, lord } = chief;
  const ally = await Player.enter(server, 'mid');
  const league = leagueOf(lord);
  if (league) enter(league, personOf(server.lord), lord.now);
  const bear = () => player.ask('LEAGUE_FLAG_MODIFY_REQ', { fg, tt }).state;
  const before = bear();
  // Drops what joining has pushed, so that only news from the win onwards counts.
  ally.received = [];
  win(chief);
  // The first answer was taken before the win, the second is asked for here.
  expect([before, bear()]).toEqual([Reason.emblemLocked, 200]);
  const open = ally.pushes('LEAGUE_INFO_UPDATE_PUSH').flatMap(({ vo }) => vo?.uft?.map(({ k }) => k) ?? []);
  expect(open).toEqual(expect.arrayContaining([fg, tt]));
});
