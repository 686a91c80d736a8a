/*
 * Changes the alliance directly in the server's state, then has the client load it. The lord must
 * enter before he can be found as a member and appointed. The client learns nothing from the
 * direct change, so both league loads follow, and the wait leaves time for their replies.
 */
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { LeagueConst } from '#modules/league/league/LeagueConst.ts';
import { personOf } from '#server/modules/chat/people.ts';
import { leaguesOf } from '#server/modules/league/leagues.ts';
import { appoint, enter, ownMember } from '#server/modules/league/membership.ts';
import { neighbourOf } from '#server/modules/league/territory.ts';
import { openAlliance } from './alliance.ts';
import type { Client } from './client.ts';

/** Makes the player the leader of the alliance on whose border he lives: its buildings stand round his city. */
export async function leadNeighbours({ server: { lord }, wait }: Pick<Client, 'server' | 'wait'>): Promise<void> {
  const leagues = leaguesOf(lord.realm);
  // Without a neighbour the open alliance is tried, and if the id found has no alliance, the first
  // one of the realm is taken.
  const league = leagues.get(neighbourOf(lord) ?? openAlliance) ?? [...leagues.values()][0];
  enter(league, personOf(lord), lord.now);
  const member = ownMember(lord);
  if (member) appoint(league, member, LeagueJobId.level4);
  const { League } = ControllerConst;
  for (const load of [LeagueConst.LEAGUE_LOAD_REQ, LeagueConst.LEAGUE_LOAD_BUILD_REQ])
    void App.ControllerManager.applyFunc(League, load);
  await wait(300);
}
