/*
 * Checks the wall's traps against the real tables: how strongly each kind hits each kind of
 * troops, when speed-ups are refused, and in which order the kinds strike. The tests enter a mid
 * player and work on the server's lord, either calling springTraps directly or sending requests.
 */
import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { speedUp } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { springTraps, traps } from './traps.ts';

test('each kind of trap fells clearly more of the troops that its page names, and most where it shows most attack', async () => {
  await Player.enter(server, 'mid');
  const { lord } = server;
  const { infantry, cavalry, archers, strategists } = Resources;
  const troops = [infantry, cavalry, archers, strategists].map((id) => lord.tables.text('item_resource', id, 'name'));
  const heroes = lord.tables.rows('hero_info');
  const best: { id: number; most: number }[] = [];
  for (const trap of [1, 2, 3, 4]) {
    const felled = troops.map((_, at) => {
      const hid = Number(heroes.find(({ kind }) => kind === at + 1)?.id);
      const stock = lord.of(traps).stock;
      // springTraps uses traps up, so each round starts again with 20 of a single kind.
      stock.clear();
      stock.set(trap, 20);
      const unit = { pos: 1, hid, trp: 100_000, attributes: {}, skills: {} };
      const { foe, sprung } = springTraps(lord, { name: '', head: '', units: [unit] });
      // With a single unit the whole loss falls on it.
      expect(foe.units[0]?.trp).toBe(unit.trp - (sprung[0]?.k ?? 0));
      if (at + 1 === trap) best.push({ id: sprung[0]?.id ?? 0, most: sprung[0]?.k ?? 0 });
      return sprung[0]?.k ?? 0;
    });
    const most = troops[felled.indexOf(Math.max(...felled))];
    expect(lord.tables.text('tips_help', 70 + trap, 'content')).toBe(`Strongest against ${most?.toLowerCase()}`);
    // The weights are 2 and 0.7, a ratio of about 2.9, as long as the cap of a quarter, here
    // 25,000, does not level the results.
    expect(Math.max(...felled)).toBeGreaterThan(1.5 * Math.min(...felled));
  }
  // Sorted by troops felled, the attack figures must already be in rising order.
  const attacks = best.sort((a, b) => a.most - b.most).map(({ id }) => lord.tables.number('build_trap', id, 'phyatk'));
  expect(attacks).toEqual(attacks.toSorted((a, b) => a - b));
});

test('traps that are ready by then take no speed-ups', async () => {
  const player = await Player.enter(server, 'mid');
  const item = speedUp('traps', 15);
  server.lord.gain([[item, 1]]);
  const { cd = 0 } = player.ask('BUILD_PRODUCE_TRAP_REQ', { t: 1, n: 10, ct: 1 }).body.q?.[0] ?? {};
  // cd is in milliseconds, so this is one second past the end. The request itself then marks the
  // batch ready and finds none to hasten.
  clock.advance(cd + 1000);
  const { state } = player.ask('BUILD_TRAP_PROD_ACC_REQ', { t: 2, it: item, n: 1 });
  // The item is still there because the refusal comes before any speed-up is taken.
  expect([state, server.lord.count(item)]).toEqual([203, 1]);
});

test('the kind against most of the troops that come strikes first, the others for what is left to do', async () => {
  await Player.enter(server, 'mid');
  const { lord } = server;
  const heroes = lord.tables.rows('hero_info');
  const unit = (kind: number, trp: number) => {
    const hid = Number(heroes.find((hero) => hero.kind === kind)?.id);
    return { pos: kind, hid, trp, attributes: {}, skills: {} };
  };
  const foe = { name: '', head: '', units: [unit(1, 3000), unit(2, 2000), unit(3, 5000)] };
  const { stock } = lord.of(traps);
  const strike = (archerTraps: number) => {
    for (const kind of [1, 2, 3, 4]) stock.set(kind, kind === 3 ? archerTraps : 1000);
    const { sprung } = springTraps(lord, foe);
    // Kinds that find nothing left to do are still listed, with c at 0.
    const used = sprung.filter(({ c }) => c > 0).map(({ id }) => lord.tables.number('build_trap', id, 'type'));
    return { used, felled: sprung.reduce((sum, { k }) => sum + k, 0) };
  };
  // A quarter of 10,000 troops is 2500. Kind 3 faces the 5000 and reaches that alone.
  expect(strike(1000)).toEqual({ used: [3], felled: 2500 });
  // Five traps fall short, so kind 1, facing the 3000, fells the rest.
  expect(strike(5)).toEqual({ used: [3, 1], felled: 2500 });
});
