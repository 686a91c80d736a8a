import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { MarchOrder } from '#modules/world/world/WorldConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { personOf } from '#server/modules/chat/people.ts';
import { allHeroes } from '#server/modules/hero/heroes.ts';
import { buildingsOf } from '#server/modules/league/buildings.ts';
import { leaguesOf } from '#server/modules/league/leagues.ts';
import { appoint, enter, ownMember } from '#server/modules/league/membership.ts';
import { neighbourOf } from '#server/modules/league/territory.ts';
import { mailbox } from '#server/modules/mail/mailbox.ts';
import type { Place } from '#server/modules/world/land/Place.ts';
import { server } from './freshServer.ts';
import { Player } from './Player.ts';

/** How large an army is, and what else its order says. */
type Sent = Partial<MarchOrder> & { heroes?: number; troops?: number };

/** Enters as a lord who leads the alliance on whose border he lives, or another one, and has troops enough. For tests of the server alone. */
export async function leader(account = 'rich1', alliance?: number) {
  const player = await Player.enter(server, account);
  const { lord } = server;
  const league = leaguesOf(lord.realm).get(alliance ?? neighbourOf(lord) ?? 0);
  if (league) enter(league, personOf(lord), lord.now);
  const own = ownMember(lord);
  if (league && own) appoint(league, own, LeagueJobId.level4);
  const { infantry, cavalry, archers, strategists } = Resources;
  lord.gain([infantry, cavalry, archers, strategists].map((id) => [id, 200_000]));
  const building = (t: ViewDotType) => buildingsOf(lord).find(({ dot }) => dot.t === t) as Place;
  /** An army of so many heroes, each with so many troops. */
  const send = (type: WorldTaskType, { dot: { x, y } }: Place, { heroes = 1, troops = 2000, ...more }: Sent = {}) => {
    const ids = allHeroes(lord).flatMap(({ id, w, d }) => (w || d ? [] : id));
    const [hids, htrp] = [ids.map((id, at) => `${at + 1}:${id}`), ids.map((id) => `${id}:${troops}`)].map((list) =>
      list.slice(0, heroes).join(';'),
    );
    return player.ask('CITY_CREATETASK_REQ', { type, x, y, hids, htrp, ...more }).state;
  };
  const letters = (tid: number) => lord.of(mailbox).mails.filter((mail) => mail.tid === tid);
  const report = () => lord.of(mailbox).reports[0];
  return { player, lord, building, send, letters, report };
}
