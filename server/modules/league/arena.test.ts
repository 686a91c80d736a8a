import { expect, test } from 'vitest';
import { leader } from '#tests/support/leader.ts';
import { allHeroes, changed } from '../hero/heroes.ts';

test('the list of defenders shows the power that defends, also once the heroes have grown', async () => {
  const { player, lord } = await leader();
  const did = lord.record.id;
  const [hero] = allHeroes(lord);
  const team = { f1: hero.id, f2: 0, f3: 0, f4: 0, f5: 0, f6: 0, ft1: 5000 };
  const grow = (levels: number) => {
    hero.level += levels;
    changed(lord, hero);
  };
  grow(-10);
  const told = player.ask('LEAGUE_SET_CAST_REQ', team).body.cs?.find(({ aid }) => aid === did)?.sc;
  grow(10);
  const shown = player.ask('LEAGUE_LOAD_CAST_REQ').body.cs?.find(({ aid }) => aid === did)?.sc;
  const defends = player.ask('LEAGUE_VIEW_CAST_REQ', { did }).body.ft?.[0].sc;
  expect([shown, (shown ?? 0) > (told ?? 0)]).toEqual([defends, true]);
});
