/*
 * A player sets up a defence through the arena requests and looks at it again after the heroes'
 * levels have changed. Levels are lowered by ten first and raised back later, so that the heroes
 * can lead more on the day than when the team was sent. Compared are the army that defends, the
 * player's own team by position and the power in the list.
 */
import { expect, test } from 'vitest';
import { leader } from '#tests/support/leader.ts';
import { allHeroes, changed } from '../hero/heroes.ts';

test('in a defence a hero leads what the player has chosen, or all that he can on the day of the battle', async () => {
  const { player, lord } = await leader();
  const heroes = allHeroes(lord).slice(0, 2);
  const grow = (levels: number) => {
    for (const hero of heroes) {
      hero.level += levels;
      changed(lord, hero);
    }
  };
  const did = lord.record.id;
  const defence = () => player.ask('LEAGUE_VIEW_CAST_REQ', { did }).body.ft?.map(({ so }) => so) ?? [];
  grow(-10);
  const [f1, f4] = heroes.map(({ id }) => id);
  const team = (ft1: number) => ({ f1, f2: 0, f3: 0, f4, f5: 0, f6: 0, ft1, ft2: 1000 });
  player.ask('LEAGUE_SET_CAST_REQ', team(10 ** 6));
  const [most] = defence();
  // Asking for exactly as much as the hero can lead counts as no choice, just like asking for a
  // million: his troops grow with him, while the 1000 of the second hero stay.
  player.ask('LEAGUE_SET_CAST_REQ', team(most));
  grow(10);
  const [now, chosen] = defence();
  expect([now > most, chosen]).toEqual([true, 1000]);
  expect(player.ask('LEAGUE_LOAD_CAST_REQ').body.tmt).toEqual([now, 0, 0, 1000, 0, 0]);
});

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
