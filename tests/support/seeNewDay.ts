import { clock } from '#engine/clock.ts';
import { secondsToMidnight } from '#server/core/days.ts';
import type { GameServer } from '#server/core/GameServer.ts';
import { Player } from './Player.ts';

const minute = 60_000;

/**
 * A player is away until a minute before midnight, and there when the new day begins. Hours that a lord plays through cost a test
 * seconds.
 */
export async function seeNewDay(server: GameServer, player: Player): Promise<Player> {
  const { account, now } = server.lord;
  player.leave();
  clock.advance(Math.max(0, 1000 * secondsToMidnight(now) - minute));
  const back = await Player.enter(server, account);
  clock.advance(2 * minute);
  return back;
}
