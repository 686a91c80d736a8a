/*
 * Checks the game server from the client's side: accounts, the order of what a request sends,
 * scripted replies and faults. A client joins with `Player.enter`; after that `ask` hands back the
 * reply at once, without awaiting, and `received` also shows the pushes around it. Account
 * requests go through `Player.http` instead and are awaited. All tests use the one imported
 * `server`, whose `lord` is whoever entered last, and they move `clock` by hand to reach what is
 * planned for later.
 */
import { describe, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { server } from '#tests/support/freshServer.ts';
import { gather } from '#tests/support/logged.ts';
import { Player } from '#tests/support/Player.ts';
import { hegemony } from '../modules/league/wars/wars.ts';
import { mailbox } from '../modules/mail/mailbox.ts';
import { Reason } from './refuse.ts';

describe('accounts', () => {
  test('the first login registers an account, later ones need its password', async () => {
    await Player.enter(server, 'ada');
    const login = server.configuration().loginURI ?? '';
    expect(await Player.http(server, login, { acc: 'ada', pwd: 'wrong' })).toEqual({ s: 1 });
    expect(await Player.http(server, login, { acc: 'ada', pwd: 'secret' })).toMatchObject({ s: 0, r: { ac: 'ada' } });
  });

  test('a second login elsewhere ends the first, which is told so and refused from then on', async () => {
    const first = await Player.enter(server, 'ada');
    const second = await Player.enter(server, 'ada');
    expect(first.received.at(-1)).toMatchObject({ name: '-101', state: 204 });
    // The first connection stays open, but `enter` has put the second in its place for the
    // account, so its requests are answered with a refusal.
    expect([first.isConnected, first.ask('AVATAR_LOAD_REQ', {}).state]).toEqual([true, Reason.unknown]);
    expect(second.ask('AVATAR_LOAD_REQ', {}).state).toBe(200);
  });

  test('closed servers let in only accounts on the white list', async () => {
    await expect(Player.enter(server, 'ada', 5)).rejects.toThrow('507');
    await expect(Player.enter(server, 'rich', 5)).resolves.toBeDefined();
  });

  test('the gift for a linked phone comes once for each account, wherever and however often the link is told', async () => {
    const link = (phoneBind: number) =>
      Player.http(server, '/action/user/saveRealNameUser', { account: 'ada', verify: 0, phoneBind, follow: 0 });
    const login = () => Player.http(server, '/action/user/login', { acc: 'ada', pwd: 'secret' });
    // Names a lord once for each such letter, so a gift given twice to one lord would show as a
    // repeated name.
    const gifts = () =>
      [...server.lords].flatMap(([name, lord]) =>
        lord.of(mailbox).mails.flatMap(({ tid }) => (tid === 12 ? [name] : [])),
      );
    await login();
    await link(1);
    // Server 9 comes twice: a new lord on 7 and a return to 9 must both go without a second gift.
    for (const sid of [9, 7, 9]) {
      await Player.enter(server, 'ada', sid);
      await link(1);
    }
    // A device that has not heard of the link takes it back for nobody.
    await link(0);
    expect([gifts(), (await login()).r.phoneBind]).toEqual([['9/ada'], 1]);
  });
});

describe('requests', () => {
  test('what a request changes is told before its reply, in new totals', async () => {
    // The account's name decides what its lord starts with (`situationOf`), so it cannot be
    // swapped freely: `mid` can pay here, `poor` below cannot.
    const player = await Player.enter(server, 'mid');
    const { g, gc } = player.ask('AVATAR_LOAD_REQ', {}).body;
    player.ask('AVATAR_CURRENCY_CONVERSION_REQ', { num: 5 });
    // The reply to the load is not in this list: `received` covers only the latest request.
    expect(player.received.map(({ name }) => name)).toEqual(['ITEM_UPDATE_PUSH', 'AVATAR_CURRENCY_CONVERSION_RES']);
    expect(player.pushes('ITEM_UPDATE_PUSH')).toEqual([{ ua: { g: g - 5, gc: gc + 50 } }]);
  });

  test('a client that loads its data again has nothing planned for it twice', async () => {
    const player = await Player.enter(server, 'mid');
    const done: string[] = [];
    for (const load of ['first', 'second']) {
      player.ask('AVATAR_LOAD_REQ', {});
      clock.advance(100);
      // The plans fall due at 1100 and 1200, counted from the first load. Both timers ring in the
      // advance by 2000, but the first finds that `loads` has moved on and does nothing.
      server.lord.laterInLogin(1000, () => done.push(load));
    }
    clock.advance(2000);
    expect(done).toEqual(['second']);
  });

  test('what cannot be paid is refused and changes nothing', async () => {
    const player = await Player.enter(server, 'poor');
    player.ask('AVATAR_LOAD_REQ', {});
    expect(player.ask('AVATAR_CURRENCY_CONVERSION_REQ', { num: 5 }).state).toBe(214);
    // One message is the refusal itself. A push beside it would mean that something had been taken
    // before the price was checked.
    expect(player.received).toHaveLength(1);
  });

  test('a module that fails as time goes by keeps nobody out, and no request from its answer', async () => {
    const logged: string[] = [];
    const end = gather(logged);
    // `Realm.update` reads `settle` from the module on each call, so a replacement on the object
    // takes effect at once.
    vi.spyOn(hegemony, 'settle').mockImplementation(() => {
      throw new Error('No war');
    });
    const player = await Player.enter(server, 'mid');
    expect(player.ask('AVATAR_CURRENCY_CONVERSION_REQ', { num: 5 }).state).toBe(200);
    end();
    expect(logged[0]).toContain('No war');
  });
});

describe('on request', () => {
  test('replies can be scripted one after the other, the last one stays', async () => {
    const player = await Player.enter(server, 'ada');
    server.answer('SUBSCRIBE_LOAD_REQ', { state: 310 });
    // Number and name mean the same message, so this queues behind the 310: the first ask gets
    // 310, the second and all later ones this body.
    server.answer('-8851', { body: { subIds: [7] } });
    const ask = () => player.ask('SUBSCRIBE_LOAD_REQ');
    expect([ask(), ask(), ask()].map(({ state }) => state)).toEqual([310, 200, 200]);
    expect(ask().body).toEqual({ subIds: [7] });
    // Without a reply the script ends and the server's own answer is back.
    server.answer('SUBSCRIBE_LOAD_REQ');
    expect(ask().body).toEqual({ subIds: [] });
    // Three asks, one for the scripted body and one after the script: scripted replies count as
    // requests, too.
    expect(server.requests('SUBSCRIBE_LOAD_REQ')).toHaveLength(5);
  });

  test.each([
    ['drop', []],
    ['refuse', [{ state: 201, body: {} }]],
    ['broken', [{ state: 200, body: 'unreadable' }]],
    ['close', []],
    ['cut', []],
  ] as const)('the next reply can fail: %s', async (kind, received) => {
    const player = await Player.enter(server, 'ada');
    server.fault(kind);
    player.ask('SUBSCRIBE_LOAD_REQ');
    // An empty list matches only if no reply came at all; pushes may come regardless.
    expect(player.received.filter(({ name }) => !name.endsWith('_PUSH'))).toMatchObject(received);
    const ends = kind === 'close' || kind === 'cut';
    expect(player.isConnected).toBe(!ends);
    // A fault is used up by one reply, so the next request succeeds.
    if (!ends) expect(player.ask('SUBSCRIBE_LOAD_REQ').state).toBe(200);
  });

  test('a client that asks for nothing loses its connection, too', async () => {
    const player = await Player.enter(server, 'ada');
    server.fault('close');
    clock.advance(0);
    // `fault` closes in a microtask that the timer queues; without this pause the connection would
    // still be open.
    await Promise.resolve();
    expect(player.isConnected).toBe(false);
  });

  test('a named message comes late', async () => {
    const player = await Player.enter(server, 'ada');
    server.fault('delay', 'SUBSCRIBE_LOAD_REQ', 500);
    expect(player.ask('SUBSCRIBE_RESET_REQ', { subIds: '1', tovUid: '', pkgCode: 1 }).state).toBe(200);
    // State 0 means that no reply has come yet, while the other message above was not held up.
    expect(player.ask('SUBSCRIBE_LOAD_REQ').state).toBe(0);
    clock.advance(500);
    expect(player.received.at(-1)).toMatchObject({ name: 'SUBSCRIBE_LOAD_RES', state: 200 });
  });

  test('only the newest requests are remembered', async () => {
    const player = await Player.enter(server, 'ada');
    for (let id = 1; id <= 600; id++) player.ask('LEAGUE_VIEW_REQ', { lid: id });
    const known = server.requests('LEAGUE_VIEW_REQ');
    // Of 600 requests the ids 101 to 600 remain, oldest first.
    expect([known.length, known.at(-1)]).toEqual([500, { lid: 600 }]);
  });

  test('pushes go to the lord who entered last', async () => {
    const player = await Player.enter(server, 'ada');
    // The unusual state shows that it reaches the client unchanged.
    server.push('CHAT_MSG_PUSH', { text: 'hello' }, 567);
    expect(player.received.at(-1)).toEqual({ name: 'CHAT_MSG_PUSH', state: 567, body: { text: 'hello' } });
  });
});
