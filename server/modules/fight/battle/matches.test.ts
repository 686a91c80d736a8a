import { expect, test } from 'vitest';
import { server } from '#tests/support/freshServer.ts';
import { Player } from '#tests/support/Player.ts';
import { allHeroes, sheetOf } from '../../hero/heroes.ts';
import { powerOf } from '../../pvp/fighters.ts';
import { fight } from './fight.ts';
import { lordArmy } from './lordArmy.ts';
import { monsterArmy } from './monsters.ts';

test.each(['mid', 'rich'])(
  'what the formation tells %s of an enemy’s strength holds for heroes with full troops',
  async (account) => {
    await Player.enter(server, account);
    const { lord } = server;
    const { tables } = lord;
    const share = { weaker: [0, 0], match: [0, 0], stronger: [0, 0] };
    for (let from = 0; from + 6 <= allHeroes(lord).length; from += 3) {
      const six = allHeroes(lord).slice(from, from + 6);
      const army = lordArmy(lord, six.map(({ id }, at) => `${at + 1}:${id}`).join(';'));
      const own = six.reduce((sum, hero) => sum + sheetOf(lord, hero).score, 0);
      for (const { group } of tables.rows('world_rebel')) {
        const foe = monsterArmy(tables, group);
        const power = powerOf(tables, foe);
        if (own / power < 0.5 || own / power > 1.3) continue;
        const region = tables.rows('fight_scoreregion').findLast(({ id }) => id <= power);
        const [low, high] = String(region?.value).split(',').map(Number);
        const told = share[own / power >= high ? 'stronger' : own / power >= low ? 'match' : 'weaker'];
        for (let seed = 1; seed <= 4; seed++) {
          told[0] += Number(fight(lord.realm, army, foe, { seed }).won);
          told[1] += 1;
        }
      }
    }
    const [weaker, match, stronger] = Object.values(share).map(([won, all]) => won / all);
    expect(weaker).toBeLessThan(0.1);
    expect(match).toBeGreaterThan(0.2);
    expect(match).toBeLessThan(0.8);
    expect(stronger).toBeGreaterThan(0.95);
  },
);
