import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { MailReportType, MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { Titles, titleItem } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { tablesWith } from '#tests/support/tables.ts';
import type { RequestName } from '../../core/GameModule.ts';
import { GameServer } from '../../core/GameServer.ts';
import { sumOf } from '../../core/Tables.ts';
import { productIn } from '../activity/stages.ts';
import { deliver } from '../avatar/recharge.ts';
import { production } from '../city/production.ts';
import { allHeroes } from '../hero/heroes.ts';
import { postPrize } from '../pvp/seasons.ts';
import { worldOf } from '../world/surroundings.ts';
import { mailbox, post } from './mailbox.ts';

const upTo = (count: number) => Array.from({ length: count }, (_, at) => at + 1);

/** What is won in a day, a week or a round: the second in which it can be claimed by hand, and all claims. */
const rounds: readonly [from: string, second: number, claims: { [Name in RequestName]?: readonly object[] }][] = [
  ['Bounty, place 2', 1, { WANTED_CLAIM_REWARD_REQ: [{}] }],
  [
    'Central Plains',
    1,
    {
      PLAINS_TAKE_AWARD_REQ: upTo(3).map((t) => ({ t })),
      PLAINS_REWARD_REQ: upTo(30).map((i) => ({ i: String(i) })),
    },
  ],
  ['Maze', 1, { MAZE_STAGE_REWARD_REQ: upTo(30).map((id) => ({ id })), MAZE_RANK_REWARD_REQ: [{ id: 1 }] }],
  ['Quiz', 1, { ANSWER_GET_RANKAWARD_REQ: [{}] }],
  ['Team War', 1, { TEAMWAR_CLAIM_REQ: [{ rank: 2 }] }],
  [
    'Daily Quests',
    1,
    {
      MISSION_FINISH_REQ: upTo(30).map((at) => ({ id: 30_000 + at })),
      MISSION_GET_DAILY_TRS_REQ: upTo(40).map((at) => ({ sc: 5 * at })),
    },
  ],
  ['World Boss', 200, { BOSS_ATKS_AWRD_REQ: [{}], BOSS_DMG_AWARD_REQ: [{}] }],
  ['Grand Alliance War', 300, { COSSUPREMACY_TAKEAWARD_REQ: [{ type: 1 }, { type: 2 }] }],
  ['Alliance War', 400, { HEGEMONY_TAKE_AWARD_REQ: [{ type: 1 }] }],
];

const day = 86_400_000;

/** Who comes back finds them: where each is from, and what lies enclosed. */
async function lettersOf(game: GameServer, account: string) {
  await Player.enter(game, account);
  return game.lord.of(mailbox).mails.flatMap(({ tid, fi = [], att }) => (tid === 11 ? [[fi[0], att] as const] : []));
}

async function play(game: GameServer) {
  const player = await Player.enter(game, 'rich');
  const { lord } = game;
  Object.assign(lord.realm, { chance: () => 0.5 });
  const [first, second] = allHeroes(lord).map(({ id }) => id);
  player.ask('LEAGUE_JOIN_APPLY_REQ', { lid: 1 });
  const states = [
    player.ask('HEGEMONY_SET_ARMY_REQ', { hids: `1:${first}`, param: `${first}:10` }),
    player.ask('COSSUPREMACY_SETARMY_REQ', { hids: `1:${second}`, trps: `${second}:10`, mark: 1 }),
    player.ask('BOSS_FIGHT_BOSS_REQ', { hids: `1:${first}` }),
  ].map(({ state }) => state);
  expect(states).toEqual([200, 200, 200]);
  // An order that waits would count for a quest once its work begins.
  lord.of(production).works = [];
  for (const goal of ['stamina', 'recruit', 'speedUp', 'arena', 'skill'] as const) lord.did(goal, 100);
  return player;
}

test('what a lord has won in a day, a week, a round or a war and not claimed comes by letter, once', async () => {
  const twin = new GameServer({ tables: await tablesWith() });
  const [claims, forgets] = [await play(server), await play(twin)];
  forgets.leave();
  const byHand = new Map<string, Reward[]>();
  let now = 0;
  for (const [from, second, requests] of rounds) {
    clock.advance(1000 * (second - now));
    now = second;
    const replies = Object.entries(requests).flatMap(([name, bodies]) =>
      bodies.map((body) => claims.ask(name as RequestName, body as never).body as { ob?: Reward[] } | undefined),
    );
    const things = replies.flatMap((reply) => reply?.ob ?? []);
    byHand.set(
      from,
      sumOf(things.map(({ k, v }) => [k, v])).map(([k, v]) => ({ k, v })),
    );
  }
  claims.leave();

  clock.advance(8 * day);
  const names = rounds.map(([from]) => from);
  const found = async (game: GameServer) =>
    (await lettersOf(game, 'rich')).filter(([from]) => names.includes(from)).toSorted();
  expect(await found(twin)).toEqual([...byHand].toSorted());
  expect(await found(server)).toEqual([]);
});

test.each([
  ['his place in the Arena', 'rich', 'Arena'],
  ['a card that he has bought for a week', 'poor', 'Month Cards'],
])('what %s brings each day comes in one letter, whether he is there or not', async (_what, account, from) => {
  const visited = new GameServer({ tables: await tablesWith() });
  const games = [server, visited];
  for (const game of games) {
    const player = await Player.enter(game, account);
    Object.assign(game.realm, { chance: () => 0.5 });
    deliver(game.lord, productIn(game.tables.row('activity_monthcard', 1)?.pid));
    player.leave();
  }
  for (let nights = 0; nights < 9; nights++) {
    clock.advance(day);
    const player = await Player.enter(visited, account);
    player.ask('MAIL_LOAD_REQ', { count: 0 });
    player.leave();
  }
  const [once, daily] = [await lettersOf(server, account), await lettersOf(visited, account)].map((letters) =>
    letters.flatMap(([name, att = []]) => (name === from ? [att] : [])),
  );
  expect([once?.length, daily]).toEqual([1, once]);
});

test('prizes whose letters read the same lie in one, new each time, until it is claimed; nobody has a title twice', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const [war, title] = [93, titleItem(Titles.lordsOfTheServer)];
  const win = (place: string) =>
    postPrize(lord, war, place, [
      [Resources.coin, 30],
      [title, 1],
    ]);
  const letters = () => {
    const { m = [] } = player.ask('MAIL_LOAD_REQ', { count: 0 }).body;
    return m.flatMap(({ tid, id, fi, ir, ep, att }) => (tid === war ? [{ id, fi, ir, ep, att }] : []));
  };
  win('1');
  const [{ id: mid }] = letters();
  player.ask('MAIL_READ_REQ', { mid });
  clock.advance(day / 24);
  win('2');
  win('1');
  const both = [
    { k: Resources.coin, v: 60 },
    { k: title, v: 1 },
  ];
  expect(letters()).toMatchObject([{ fi: ['2'] }, { id: mid, fi: ['1'], ir: 0, ep: 15 * day, att: both }]);
  player.ask('MAIL_ATTACHE_OBTAIN_REQ', { mid });
  win('1');
  expect(letters()).toHaveLength(3);
});

test('below the level of daily quests what was done for them brings no letter', async () => {
  (await Player.enter(server, 'new')).leave();
  clock.advance(day);
  expect(await lettersOf(server, 'new')).toEqual([]);
});

test('what an army has done when its lord had left counts for the daily quests of that day', async () => {
  (await Player.enter(server, 'mid')).leave();
  const { lord } = server;
  worldOf(lord).agenda.after(3600, () => lord.did('rebels', 50));
  clock.advance(3 * day);
  const [, things] = (await lettersOf(server, 'mid')).find(([from]) => from === 'Daily Quests') ?? [];
  // The second one is that of the quest for rebels.
  expect([things?.length, lord.deeds.count('rebels', 0, lord.day)]).toEqual([2, 0]);
});

test('letters and reports that come while a lord is away for weeks wait for him, and then last as long as any others', async () => {
  (await Player.enter(server, 'new')).leave();
  const { lord } = server;
  const mails = [{ ty: MailSenderType.SYSTEM, tid: 11, fi: ['Maze'], att: [{ k: 2, v: 1 }] }];
  post(lord, { mails, reports: [{ rc: MailReportType.DEFENCE }] });
  clock.advance(20 * day);
  const back = await Player.enter(server, 'new');
  const { m: letters = [] } = back.ask('MAIL_LOAD_REQ', { count: 0 }).body;
  const { m: reports = [] } = back.ask('MAIL_REPORT_LOAD_REQ', { c: MailReportType.DEFENCE, count: 0 }).body;
  expect(letters.flatMap(({ tid, ep }) => (tid === 11 ? ep : []))).toEqual([15 * day]);
  expect(reports.map(({ ep }) => ep)).toEqual([7 * day]);
});

test('a letter that still holds something grows no older while its lord is away', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const mails = [[{ k: 2, v: 100 }], undefined].map((att) => ({
    ty: MailSenderType.SYSTEM,
    tid: 20,
    fi: ['3'],
    ...(att && { att }),
  }));
  const [holds, empty] = post(lord, { mails });
  player.leave();
  clock.advance(40 * day);
  const back = await Player.enter(server, 'mid');
  const ids = lord.of(mailbox).mails.map(({ id }) => id);
  expect([ids.includes(holds ?? 0), ids.includes(empty ?? 0)]).toEqual([true, false]);
  expect(back.ask('MAIL_ATTACHE_OBTAIN_REQ', { mid: holds ?? 0 }).state).toBe(200);
});
