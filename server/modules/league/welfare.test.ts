import { expect, test } from 'vitest';
import { leader } from '#tests/support/leader.ts';
import { type League, LogLine } from './League.ts';
import { leagueOf } from './membership.ts';
import { honour } from './welfare.ts';

test('after an evening of wars the list of honours still tells of the trial, and after a Monday the log of members', async () => {
  const { player, lord } = await leader();
  const league = leagueOf(lord) as League;
  const [war, trial] = [93, 95];
  const lines = league.log.length;
  for (let time = 0; time < 120; time++) {
    honour(league, war, 1 + time, [], lord.now);
    league.write(LogLine.sharedOut, 'Somebody', 'Coins');
  }
  const { hs = [] } = player.ask('LEAGUE_HONOR_LOAD_REQ').body;
  const count = (kind: number) => hs.filter(({ tid }) => tid === kind).length;
  expect([count(war), count(trial), league.log.length]).toEqual([20, 1, lines + 20]);
});
