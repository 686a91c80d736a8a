/*
 * Plays the lord's own affairs through a test player: arrival and absence, names, titles, stamina,
 * levels, prestige, talents, skills, purchases and the strength of heroes. A test enters as a
 * named lord, sends requests, moves the clock by hand, and then checks replies, pushes or the
 * lord's record. Some tests change the record or a module's state directly, and a later request
 * lets the change take effect.
 */
import { describe, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { AttrIds } from '#framework/ids/AttrIds.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { HeroRecord } from '#modules/hero/hero/messages.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { TalentSkill } from '#resource/tables/src/ids/client.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { Reason } from '../../core/refuse.ts';
import { pairs } from '../../core/Tables.ts';
import { city } from '../build/city.ts';
import { hospital } from '../build/hospital.ts';
import { citizensOf } from '../chat/people.ts';
import { wall } from '../city/wall.ts';
import { allHeroes, heroOf, sheetOf } from '../hero/heroes.ts';
import { leaguesOf } from '../league/leagues.ts';
import { mailbox } from '../mail/mailbox.ts';
import { holderOf } from '../pvp/arena/holders.ts';
import { worldOf } from '../world/surroundings.ts';
import { visits } from '../world/visitors.ts';
import { useSkill } from './talentSkills.ts';
import { talents } from './talents.ts';

const troops = AttrIds.TROOPS;

/**
 * The clock advances in milliseconds, whereas the game counts in seconds: 60 of these appear as
 * 3600 in a reply.
 */
const minute = 60_000;

describe('the lord arrives', () => {
  test('the first load makes a new lord, the first of a day says so afterwards', async () => {
    const player = await Player.enter(server, 'ada');
    const { body } = player.ask('AVATAR_LOAD_REQ', {});
    expect(body).toMatchObject({ cr: 1, lv: 1, preface: 0, srvt: clock.date() });
    // Advancing by nothing lets work that was put off with no delay run, so the push can be looked
    // for after the reply.
    clock.advance(0);
    expect(player.received.at(-1)).toMatchObject({ name: 'AVATAR_UPDATE_PUSH', body: { fo: 1 } });
    expect(player.ask('AVATAR_LOAD_REQ', {}).body.cr).toBe(0);
  });

  test('who comes back hears what his city has done', async () => {
    const player = await Player.enter(server, 'poor');
    player.ask('AVATAR_LOAD_REQ', {});
    player.leave();
    clock.advance(60 * minute);
    const again = await Player.enter(server, 'poor');
    again.ask('AVATAR_LOAD_REQ', {});
    clock.advance(0);
    // An hour is 3600 seconds, and one stamina comes every 360, which makes the 10 in `ae`. This
    // lord starts with none, so the maximum does not cut the sum short.
    expect(again.pushes('AVATAR_OFFDATA_PUSH')).toMatchObject([{ t: 3600, ae: 10, as: 6 }]);
  });

  test('what raiders took in the night was earned before', async () => {
    const player = await Player.enter(server, 'mid');
    player.ask('AVATAR_LOAD_REQ', {});
    clock.advance(0);
    const [{ res, rob } = { res: [], rob: [] }] = player.pushes('AVATAR_OFFDATA_PUSH');
    const amount = (list: readonly Reward[], id: number) => list.find(({ k }) => k === id)?.v ?? 0;
    // `res` is what came in before any loss. If it were already net of the raid, taking `rob` off
    // again would leave grain short of stone by the amount stolen.
    const kept = (id: number) => amount(res, id) - amount(rob, id);
    expect(amount(rob, Resources.grain)).toBeGreaterThan(0);
    expect(kept(Resources.grain)).toBe(kept(Resources.stone));
  });

  test('who is robbed while he is away reads what was taken, and what his city has yielded', async () => {
    const player = await Player.enter(server, 'mid');
    const { lord } = server;
    player.ask('AVATAR_LOAD_REQ', {});
    player.ask('WORLD_WINUPDATE_REQ', { st: 0 });
    // The test needs a raid that takes something, so nothing on the wall may hold it off.
    Object.assign(lord.of(wall), { hasArmies: false, hasTraps: false });
    visits.attack(lord);
    // Read after the attack is launched but before its loot is gone; otherwise the balance checked
    // at the end would count the loss twice.
    const before = lord.record.st;
    player.leave();
    clock.advance(60 * minute);
    const again = await Player.enter(server, 'mid');
    again.ask('AVATAR_LOAD_REQ', {});
    clock.advance(0);
    const [{ res, rob }] = again.pushes('AVATAR_OFFDATA_PUSH');
    // The battle report and the news of his absence have to name the same loot, though they reach
    // him by different ways.
    expect(rob).toEqual(lord.of(mailbox).reports[0]?.lo);
    const amount = (list: readonly Reward[]) => list.find(({ k }) => k === Resources.stone)?.v ?? 0;
    expect([amount(rob) > 0, amount(res) > 0]).toEqual([true, true]);
    // The stock must balance: what he had, plus everything earned while away, less everything
    // taken.
    expect(lord.record.st).toBe(before + amount(res) - amount(rob));
    // His city has mended since.
    expect(lord.record.pro).toBeGreaterThan(0.9 * lord.record.pm);
  });
});

test('prosperity comes back half as fast while the city burns, and the map shows it', async () => {
  const player = await Player.enter(server, 'mid');
  const { record } = server.lord;
  player.ask('WORLD_WINUPDATE_REQ', { st: 1 });
  // Looks at the map around his home, so that changes to his city's dot are pushed to him.
  player.ask('WORLD_ARROUNDDOT_REQ', worldOf(server.lord).home);
  const gained = (share: number) => {
    // A fifth of the maximum leaves the city burning, a half does not; the two calls below differ
    // in nothing else.
    record.pro = Math.floor(record.pm * share);
    const before = player.ask('AVATAR_PROSPERITY_REFRESH_REQ').body.pro ?? 0;
    clock.advance(minute);
    const shown = player.pushes('VIEWDOT_PUSH');
    const { pro = 0 } = player.ask('AVATAR_PROSPERITY_REFRESH_REQ').body;
    // The dot may be pushed as the minute passes or only when prosperity is asked for, so pushes
    // from both moments are gathered, and the last one for this city must agree with the reply.
    shown.push(...player.pushes('VIEWDOT_PUSH'));
    expect(shown.filter(({ v }) => v.qq === record.id).at(-1)?.v.pro).toBe(pro);
    return pro - before;
  };
  expect([gained(0.2), gained(0.5)]).toEqual([10, 20]);
});

test('names are refused with their reasons', async () => {
  await Player.enter(server, 'mid');
  // `server.lord` is whoever entered last, so this name has to be read before the next player
  // enters.
  const taken = server.lord.record.n;
  const player = await Player.enter(server, 'rich');
  const citizen = citizensOf(server.lord.realm)[0].name.toLowerCase();
  // In order: empty, too long, forbidden signs, a reserved word, a player's name, a citizen's name
  // in lower case, then two that are accepted. The last differs from his own new name only in
  // case, which must not count as taken.
  const states = ['', 'x'.repeat(19), 'a<b>', 'Admin', taken, citizen, 'Lady Ada', 'LADY Ada'].map(
    (name) => player.ask('AVATAR_RENAME_REQ', { name }).state,
  );
  expect(states).toEqual([225, 224, 232, 223, 222, 222, 200, 200]);
  expect(server.lord.record.n).toBe('LADY Ada');
});

test('for his first name a newcomer may take any that no other player has', async () => {
  await Player.enter(server, 'lan');
  const { n } = server.lord.record;
  const player = await Player.enter(server, 'wen');
  const [citizen] = citizensOf(server.lord.realm);
  // A player's name is still refused here, but a citizen's is allowed, unlike in the ordinary
  // renaming above.
  const states = [n, citizen.name].map((name) => player.ask('AVATAR_RENAMEMISSION_REQ', { name }).state);
  expect(states).toEqual([222, 200]);
});

test('blanks before and behind a name make no difference', async () => {
  const player = await Player.enter(server, 'rich');
  const { record } = server.lord;
  const other = await Player.enter(server, 'rich2');
  const rename = (by: Player, name: string) => by.ask('AVATAR_RENAME_REQ', { name }).state;
  // The blank behind the name is an ideographic space, which has to go just as an ordinary one
  // does. The array is filled from left to right, so the name is read after the renaming.
  expect([rename(player, ' Cao Ren\u3000'), record.n]).toEqual([200, 'Cao Ren']);
  // Once trimmed, these are his own present name, a name another player holds, and an empty one,
  // each with its own refusal.
  expect([rename(player, 'Cao Ren '), rename(other, 'Cao Ren '), rename(other, ' ')]).toEqual([233, 222, 225]);
  // A no-break space and lower case still find him, and the answer carries the name as he writes
  // it.
  expect(other.ask('CHAT_REPORT_AVATAR_CHECK_REQ', { n: 'cao ren\u00a0' }).body).toEqual({
    i: record.id,
    n: 'Cao Ren',
  });
  expect(other.ask('SOCIAL_FRIEND_NAME_REQ', { tid: 'Cao Ren ' }).state).toBe(200);
});

test('a title that lies among other rewards is the lord’s at once, for ever', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const { tables } = lord;
  lord.gain([[tables.setting('world_init', 'titleId'), 1]]);
  // The first title is gained directly, this one comes out of a list of mixed rewards; both ways
  // must lead to the same list of titles.
  lord.open(tables.text('boss_base', 1, 'killdrop'));
  const { ts = [] } = player.ask('AVATAR_ACTOR_LOAD_REQ').body;
  // New titles stand at the end of the list, so the last two are those just won, in the order they
  // were won.
  const won = ts.slice(-2).map(({ id, ot }) => [tables.text('avatar_title', id, 'name'), ot]);
  expect(won).toEqual([
    ['Master of the Land', -1],
    ['Slayer of Giants', -1],
  ]);
});

describe('stamina', () => {
  test('comes back with time, and stops when it is full', async () => {
    const player = await Player.enter(server, 'poor');
    expect(player.ask('AVATAR_ENERGY_REFRESH_REQ').body).toEqual({ e: 0, ecd: 360 });
    clock.advance(13 * minute);
    // 13 minutes are 780 seconds: two full steps of 360 and 60 seconds of the third, which leaves
    // 300 to wait.
    expect(player.ask('AVATAR_ENERGY_REFRESH_REQ').body).toEqual({ e: 2, ecd: 300 });
    player.leave();
    clock.advance(24 * 60 * minute);
    const nextDay = await Player.enter(server, 'poor');
    // A whole day would bring 240, but filling stops at the maximum, and then there is nothing
    // left to wait for.
    expect(nextDay.ask('AVATAR_ENERGY_REFRESH_REQ').body).toEqual({ e: server.lord.record.em, ecd: 0 });
  });

  test('costs more with each purchase of the day, and only so many are sold', async () => {
    const player = await Player.enter(server, 'mid');
    const coins = player.ask('AVATAR_LOAD_REQ', {}).body.gc;
    expect(player.ask('AVATAR_ENERGYBUY_REQ', { times: 3 }).body).toMatchObject({ dBuy: 3, ecd: 0 });
    // Each purchase of the day costs 20 more than the one before, so three in one request come to
    // 120.
    expect(server.lord.record.gc).toBe(coins - 20 - 40 - 60);
    // Three are bought already, so four more go beyond the day's limit. The last check shows that
    // four are allowed on a fresh day.
    expect(player.ask('AVATAR_ENERGYBUY_REQ', { times: 4 }).state).toBe(210);
    expect(player.ask('AVATAR_ENERGYBUY_REQ', { times: -4 }).state).toBe(205);
    player.leave();
    clock.advance(24 * 60 * minute);
    const nextDay = await Player.enter(server, 'mid');
    expect(nextDay.ask('AVATAR_ENERGYBUY_REQ', { times: 4 }).body.dBuy).toBe(4);
  });
});

test('a new level is celebrated after its stamina has come', async () => {
  const player = await Player.enter(server, 'ada');
  const { e, lv } = player.ask('AVATAR_LOAD_REQ', {}).body;
  // Cleared so that the list below has to match every message from here on, in number and in
  // order.
  player.received = [];
  server.lord.gain([[13, 100]]);
  // The level is set only after the celebration has been pushed, so it is still waiting to be told
  // until this call.
  server.lord.report();
  expect(player.received).toMatchObject([
    { name: 'ITEM_UPDATE_PUSH', body: { ua: { e: e + 20 } } },
    { name: 'AVATAR_LVUP_PUSH', body: { lv: lv + 1, ob: [{ k: 12, v: 20 }] } },
    { name: 'AVATAR_UPDATE_PUSH', body: { lv: lv + 1 } },
  ]);
  // Far more than all levels need: he stops at level 100 with one full bar, and the rest is lost.
  server.lord.gain([[13, 1_000_000_000]]);
  const { record, tables } = server.lord;
  expect([record.lv, record.exp]).toEqual([100, tables.number('avatar_levelup', 100, 'exp')]);
});

test('edicts are spent only on tries that can still raise the prestige', async () => {
  const player = await Player.enter(server, 'mid');
  const { lord } = server;
  const edict = lord.tables.pairs('avatar_prestige', 1, 'item')[0]?.[0] ?? 0;
  // One below his level, so that a single success uses up all the prestige his level allows.
  lord.record.pre = lord.record.lv - 1;
  lord.items.set(edict, 30);
  // The first try fails on 0.99 and the second succeeds on 0. Then the next step is beyond his
  // level, so 2 of the 10 tries are made and 28 of 30 edicts remain.
  vi.spyOn(lord.realm, 'chance').mockReturnValueOnce(0.99).mockReturnValue(0);
  expect(player.ask('AVATAR_PRESTIGE_UP_REQ', { times: 10 }).body).toEqual({ pre: lord.record.lv, suc: 1 });
  expect(lord.count(edict)).toBe(28);
  // The next prestige is now out of reach for his level, which the request checks before it looks
  // at the price.
  expect(player.ask('AVATAR_PRESTIGE_UP_REQ', { times: 31 }).state).toBe(206);
});

test('talents follow each other, cost points, and leave their buffs', async () => {
  const player = await Player.enter(server, 'mid');
  const learn = (code: number, isFull: 0 | 1 = 0) => player.ask('AVATAR_UPGRADE_TALENT_REQ', { pIdx: 0, code, isFull });
  // Refused until the talent before it is learned; the same request succeeds further down.
  expect(learn(1011).state).toBe(228);
  expect(learn(1001, 1).body).toEqual({ pages: [{ pIdx: 0, ia: 1, un: [{ c: 1001, id: 10015 }] }] });
  // A talent's buff has no end, which the client is told as -1.
  expect(player.pushes('ITEM_UPDATE_PUSH')).toMatchObject([{ ub: [{ t: -1 }] }]);
  expect(learn(1001).state).toBe(220);
  expect(learn(1011).state).toBe(200);
  expect(player.ask('AVATAR_UPGRADE_TALENT_REQ', { pIdx: 1, code: 1001, isFull: 0 }).state).toBe(206);
});

test('each level of each talent for heroes makes some of them better', async () => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  const [{ learned }] = lord.of(talents).pages;
  const strength = () => {
    // The talents are changed directly in the state, so a request is needed for the new level to
    // reach the buffs before the sheets are read.
    player.ask('STORE_LOAD_REQ', {});
    return allHeroes(lord)
      .flatMap(({ id }) => [...sheetOf(lord, heroOf(lord, id)).total.values()])
      .join();
  };
  const raising = lord.tables.rows('avatar_talentshow').filter(({ desc }) => desc.includes(' heroes '));
  // If the wording in the tables changed and the filter found nothing, the loop would check
  // nothing and the test would still pass.
  expect(raising.length).toBeGreaterThan(10);
  const idle = raising.flatMap(({ talentid, name }) =>
    [1, 2, 3, 4, 5].flatMap((level) => {
      const before = strength();
      // Levels stay learned, so each is compared with the one below it, not with a hero without
      // talents. A level that changes no value lands in the list as its name and number.
      learned.set(talentid, level);
      return strength() === before ? `${name} ${level}` : [];
    }),
  );
  expect(idle).toEqual([]);
});

test('a skill works at once, and rests from then on', async () => {
  const player = await Player.enter(server, 'rich');
  const { cds } = player.ask('AVATAR_TALENT_USE_REQ', { tid: 1041, param: '{}' }).body;
  expect(cds).toEqual({ 1041: { e: 0, r: 8 * 3600 } });
});

test('a skill that finds nobody says so, and need not rest', async () => {
  const player = await Player.enter(server, 'rich');
  const search = () => player.ask('AVATAR_TALENT_USE_REQ', { tid: 3032, param: '{"name":"Nobody"}' }).state;
  // Had the first search started the rest, the second would be refused for that instead of with
  // the same reason.
  expect([search(), search()]).toEqual([205, 205]);
});

test('a skill that finds nothing to do says so, and need not rest', async () => {
  await Player.enter(server, 'rich');
  const { lord } = server;
  // Returns a function, because `toThrow` has to make the call itself to catch the refusal. Its
  // argument is matched as a part of the error's message, which here is the number of the reason.
  const use = (kind: number) => () => useSkill(lord, [String(kind)]);
  lord.of(hospital).wounded.clear();
  expect(use(TalentSkill.recallAll)).toThrow(String(Reason.noArmyOut));
  expect(use(TalentSkill.healAll)).toThrow(String(Reason.fewWounded));
  lord.of(hospital).wounded.set(Resources.infantry, 3);
  // Only a share of the wounded is healed: one of three.
  expect(use(TalentSkill.healAll)()).toEqual({ ob: [{ k: Resources.infantry, v: 1 }] });
});

test('the Infirmary hears whom a skill has healed', async () => {
  const player = await Player.enter(server, 'rich');
  // The healing is done by another module than the hospital's, so this guards the push that keeps
  // the building's display right.
  useSkill(server.lord, [String(TalentSkill.healAll)]);
  expect(player.pushes('BUILD_PUSH').at(-1)).toMatchObject({ bv: { hi: 3334, hc: 3334, har: 3334, had: 3334 } });
});

test('who searches for an army or a city hears that its lord has none on this map, wherever he has read his name', async () => {
  const player = await Player.enter(server, 'rich');
  const { lord } = server;
  const { land, home } = worldOf(lord);
  const { as = [] } = player.ask('RANK_LOOK_REQ', { type: RankIds.STRENGTH, currPage: 1, size: 5 }).body;
  const [league] = leaguesOf(lord.realm).values();
  // Takes a comrade who is not on the ranking page, so that his name stands for the league as a
  // source of its own.
  const comrade = [...league.members.values()]
    .map(({ person }) => person())
    .find(({ id }) => !as.some(({ i }) => i === id));
  const names = [as[1]?.n, comrade?.name, holderOf(lord, 4000).name];
  // The added blank makes every search here also prove that names are trimmed.
  const search = (kind: number, name = '') => useSkill(lord, [String(kind)], JSON.stringify({ name: `${name} ` }));
  for (const kind of [TalentSkill.findGatherer, TalentSkill.findCity])
    for (const name of names) expect(() => search(kind, name)).toThrow(String(Reason.noCityHere));
  const city = land.nearest(home, ({ neighbour, dot }) => !!neighbour && dot.t === ViewDotType.playerCity);
  // In lower case, so that finding him cannot depend on how the name is written. The first answer
  // below repeats it in that form, without the blank.
  const n = city?.neighbour?.name.toLowerCase();
  expect(search(TalentSkill.findGatherer, n)).toEqual({ n });
  expect(search(TalentSkill.findCity, n)).toEqual({ pv: { x: city?.dot.x, y: city?.dot.y } });
});

describe('money', () => {
  // By default an order that is accepted for product 2; each test passes only the fields it wants
  // different.
  const order = (changes: object) => ({ productId: 2, acc: 'mid', serid: 7, money: 3000, scur: 'USD', ...changes });
  const path = '/action/pay/createOrder';

  test('an order has the price of its product', async () => {
    await Player.enter(server, 'mid');
    expect(await Player.http(server, path, order({ money: 1 }))).toEqual({ s: 1 });
    expect(await Player.http(server, path, order({}))).toMatchObject({ s: 0 });
  });

  test('the first purchase brings twice the gold, and VIP levels', async () => {
    const player = await Player.enter(server, 'mid');
    const { g, vp } = player.ask('AVATAR_LOAD_REQ', {}).body;
    expect(player.ask('AVATAR_GET_RECHGOLD_REQ', { pid: 2 }).body).toEqual({ gold: 300, give: 300 });
    await Player.http(server, path, order({}));
    // The goods do not come with the reply to the order, but only once some time has passed.
    clock.advance(1000);
    // The gift of the first gold pack comes with it.
    const o = expect.arrayContaining([{ k: 16, v: 600 }]);
    expect(player.pushes('AVATAR_RECHARGE_PUSH')).toEqual([{ r: { k: 2, v: 1 }, o }]);
    // The doubled gold does not count twice for VIP: 600 gold arrive, but only the 300 of the
    // product become points.
    expect(server.lord.record).toMatchObject({ g: g + 600, vp: vp + 300 });
    expect(player.ask('AVATAR_GET_RECHGOLD_REQ', { pid: 2 }).body.give).toBe(0);
  });

  test('an order that the browser has sent twice is paid once, the next purchase again', async () => {
    const player = await Player.enter(server, 'mid');
    for (const v of [1, 2]) {
      player.ask('AVATAR_GET_RECHGOLD_REQ', { pid: 2 });
      const reply = await Player.http(server, path, order({}));
      // All four orders are identical, serial number included. Sent again within a round, one
      // brings the same reply and no second payment; after the price has been asked again and a
      // second has passed, it counts as a new purchase, and `v` goes from 1 to 2.
      expect(await Player.http(server, path, order({}))).toEqual(reply);
      clock.advance(1000);
      expect([reply, server.lord.record.rs]).toMatchObject([{ s: 0 }, [{ k: 2, v }]]);
    }
  });

  test('each VIP gift is taken once', async () => {
    const player = await Player.enter(server, 'mid');
    const take = (v: number) => player.ask('AVATAR_FREE_VIPGIFT_REQ', { v });
    expect(take(2).body.ob).not.toHaveLength(0);
    expect([take(2).state, take(9).state]).toEqual([211, 207]);
  });
});

test('rank, prestige and prosperity make every hero as strong as their pages say, at once', async () => {
  const player = await Player.enter(server, 'new');
  const { lord } = server;
  const { record, tables } = lord;
  const troopsIn = (cell: string) => pairs(cell).reduce((sum, [attr, value]) => sum + (attr === troops ? value : 0), 0);
  // Adds up the troops the tables promise for his present rank, prestige and prosperity, the same
  // three sources that `heroGear` hands to the heroes.
  const promised = () =>
    troopsIn(tables.text('avatar_rank', record.mlv, 'rankattrs')) +
    troopsIn(tables.text('avatar_prestige', record.pre, 'presattrs')) +
    tables.number('avatar_prosperity', record.plv, 'troops');
  const troopsOf = ({ attrs }: HeroRecord) =>
    (attrs ?? []).flatMap(({ v }) => v?.atbs ?? []).reduce((sum, { k, v }) => (k === troops ? sum + v : sum), 0);
  const before = (player.ask('HERO_LOAD_REQ', {}).body.hs ?? []).map(troopsOf);
  // Taken before anything is raised. Heroes have troops from elsewhere too, so only the difference
  // to this can be compared: a promise that goes from 100 to 130 must lift each hero by 30.
  const known = promised();
  const palace = lord.of(city).buildings.get(Buildings.palace) ?? {};
  // Each step raises one source and leaves the earlier ones raised. Merit and the palace work only
  // indirectly, through the rank and the prosperity level worked out from them.
  for (const [of, raised] of [
    [record, { lv: 8, mExpl: 500 }],
    [record, { pre: 4 }],
    [palace, { lv: 30 }],
  ]) {
    const last = promised();
    Object.assign(of, raised);
    // Any request will do: it makes the lord settle, which derives the new rank and pushes the
    // changed heroes.
    player.ask('STORE_LOAD_REQ', {});
    expect(promised()).toBeGreaterThan(last);
    const heroes = player.pushes('ITEM_UPDATE_PUSH').flatMap(({ uh = [] }) => uh);
    // Every hero must be in the push, in the order of the first load; a missing one fails the
    // comparison just as a wrong number does.
    expect(heroes.map(troopsOf)).toEqual(before.map((each) => each + promised() - known));
  }
});

test('no newcomer bears the name of a citizen', async () => {
  await Player.enter(server, 'new');
  const { realm } = server.lord;
  // Names are drawn at random, so one draw would prove little; many make a clash with a citizen
  // likely to show.
  const names = new Set(Array.from({ length: 2000 }, () => realm.freeName()));
  expect(citizensOf(realm).filter(({ name }) => names.has(name))).toEqual([]);
});
