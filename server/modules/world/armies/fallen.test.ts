import { expect, test, vi } from 'vitest';
import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { leader } from '#tests/support/leader.ts';
import type { Lord } from '../../../core/Lord.ts';
import { city } from '../../build/city.ts';
import { pearlsFor } from '../../city/prison.ts';
import { allHeroes, heroes } from '../../hero/heroes.ts';
import type { Place } from '../land/Place.ts';
import { dotOf } from '../places.ts';
import { worldOf } from '../surroundings.ts';

const { rebel, city: raid } = WorldTaskType;
const fallen = (lord: Lord) => allHeroes(lord).filter(({ d }) => d);
/** In pearls, for the hero who leads each of these armies. */
const priceOfFirst = (lord: Lord) =>
  allHeroes(lord)
    .slice(0, 1)
    .reduce((sum, hero) => sum + pearlsFor(lord, hero), 0);

/** All his heroes live, and each army of his is to be beaten. */
async function unlucky(luck = 0) {
  const entered = await leader();
  const { lord, send } = entered;
  for (const hero of allHeroes(lord)) hero.d = 0;
  vi.spyOn(lord.realm, 'chance').mockReturnValue(luck);
  const { land, home, armies } = worldOf(lord);
  const isOpen = (place: Place) => !!place.neighbour && !dotOf(lord, place).pt && !place.dot.lid;
  const lose = (type: typeof rebel | typeof raid, more = {}) => {
    const isTarget = type === raid ? isOpen : ({ dot }: Place) => dot.t === ViewDotType.rebel;
    expect(send(type, land.nearest(home, isTarget) as Place, { troops: 1, ...more })).toBe(200);
    const [army] = armies.values();
    const { ctime = 0 } = army?.order ?? {};
    clock.advance(1000 * ctime + 1);
    // Allies would win it for him.
    army?.allies.splice(0);
    clock.advance(2000 * (army?.seconds ?? 0) + 2000);
    expect(lord.of(heroes).own.get(army?.army.units[0]?.hid ?? 0)?.w).toBe(0);
  };
  return { ...entered, lose };
}

test.each([
  ['rebels', rebel],
  ['another lord’s city', raid],
] as const)('a hero who falls against %s can be revived at once, and no other falls that day', async (_, type) => {
  const { player, lord, lose, letters } = await unlucky();
  lord.record.hz = priceOfFirst(lord);
  lose(type);
  const [hero] = fallen(lord);
  expect(letters(58)).toMatchObject([
    { fi: [lord.tables.text('hero_info', hero?.id ?? 0, 'name'), expect.any(String)] },
  ]);
  const { state, body } = player.ask('JAIL_HEROREVIVE_REQ', { hids: `${hero?.id},` });
  expect([state, body.hs]).toMatchObject([200, [{ id: hero?.id, d: 0 }]]);
  lord.record.hz = priceOfFirst(lord);
  lose(type);
  expect(letters(58)).toHaveLength(1);
  vi.spyOn(lord, 'day', 'get').mockReturnValue(lord.day + 1);
  lose(type);
  expect([fallen(lord).length, letters(58).length]).toEqual([1, 2]);
});

test.each<[string, (lord: Lord) => void, number?]>([
  ['it goes well, as it mostly does', () => {}, 0.25],
  ['the Infirmary does not stand', (lord) => void lord.of(city).buildings.delete(Buildings.infirmary)],
  [
    'the last one who fell is not revived',
    (lord) => {
      for (const hero of allHeroes(lord).slice(-1)) hero.d = 1;
    },
  ],
  ['a pearl is missing to revive him', (lord) => Object.assign(lord.record, { hz: priceOfFirst(lord) - 1 })],
  [
    'he is the only one whom the lord has left',
    (lord) => {
      for (const hero of allHeroes(lord).slice(1)) hero.c = 1;
    },
  ],
])('nobody falls if %s', async (_, prepare, luck) => {
  const { lord, lose } = await unlucky(luck);
  prepare(lord);
  const before = fallen(lord);
  lose(rebel);
  expect(fallen(lord)).toEqual(before);
});

test('nobody falls in a rally', async () => {
  const { lord, lose } = await unlucky();
  lose(raid, { warType: CityWarType.Combin, acker: 1, ctime: 300 });
  expect(fallen(lord)).toEqual([]);
});
