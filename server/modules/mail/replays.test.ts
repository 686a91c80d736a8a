/*
 * Forces garbage collection and checks which replays can still be played. The store itself holds
 * on to a battle only if a player fought in it; others last as long as a record of them is held
 * somewhere. Five battles cover these cases, first at once and then eight days later.
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import type { FightRecord, SideRecord } from '#modules/mail/records/wire.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { share } from '../chat/board.ts';
import { fight } from '../fight/battle/fight.ts';
import { monsterArmy } from '../fight/battle/monsters.ts';
import { fightRecord, sideOfLord } from './fights.ts';

async function collectGarbage(): Promise<void> {
  setFlagsFromString('--expose-gc');
  // What was made just now is never collected before the next turn.
  await new Promise(setImmediate);
  // The flag shows only in contexts made after it was set, so `gc` is taken from a new one.
  runInNewContext('gc')();
}

test('replays of others’ battles go with the last report of them, those of players a week later', async () => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  const group = lord.tables.number('world_rebel', 1, 'group');
  const battle = (first: SideRecord = { id: 900_001 }): FightRecord => {
    const [one, other] = [monsterArmy(lord.tables, group), monsterArmy(lord.tables, group)];
    return fightRecord(lord, fight(lord.realm, one, other), first, { id: 900_002 });
  };
  // Gives back the id alone, so that nothing but the chat holds the record.
  const sharedBattle = () => {
    const record = battle();
    share(lord, ChatChannel.WORLD, SharedKind.report, [], { rpt: { id: 1, f: [record] } });
    return record.r;
  };
  const held = [battle(), battle(sideOfLord(lord))];
  const ids = [...held.map(({ r }) => r), sharedBattle(), battle(sideOfLord(lord)).r, battle().r];
  const play = (rptId = 0 as number | string) => player.ask('MAIL_REPORT_RECALL_REQ', { rptId }).state;

  await collectGarbage();
  expect(ids.map(play)).toEqual([200, 200, 200, 200, 204]);
  // Taken before the spy is set, which would otherwise call itself.
  const { date } = clock;
  vi.spyOn(clock, 'date').mockImplementation(() => date() + 8 * 86_400_000);
  // Old replays are let go when another is kept, so without this battle the fourth would still
  // play.
  battle();
  await collectGarbage();
  // Naming `held` here keeps its two records reachable through both collections.
  expect([held.length, ...ids.map(play)]).toEqual([2, 200, 200, 200, 204, 204]);
});
