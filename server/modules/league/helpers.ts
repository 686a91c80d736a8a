import type { Lord } from '../../core/Lord.ts';
import { calls } from '../chat/board.ts';
import type { Person } from '../chat/people.ts';
import { roomForHelp, sendHelp } from '../city/wall.ts';
import type { Army } from '../fight/battle/Army.ts';
import { madeUpArmy } from '../fight/battle/lineUps.ts';
import { lineUpOf } from '../pvp/arena/holders.ts';
import type { Neighbour } from '../world/land/Place.ts';
import { heroesAt, levelWith } from '../world/land/strength.ts';
import { March, type Marchers } from '../world/March.ts';
import { marchersOf } from '../world/neighbours.ts';
import { worldOf } from '../world/surroundings.ts';
import { leagueOf } from './membership.ts';
import { noteDeed } from './presence.ts';

/** The armies that made-up members send. */

export function sentBy(lord: Lord, person: Person, tlid = 0): { id: number; army: Army; marchers: Marchers } {
  const { id, name, level, head } = person;
  const lag = Math.max(1, Math.round(level * 0.72));
  const army = madeUpArmy(lord.tables, lineUpOf(lord, id), lag, { id, name, head, level });
  return { id, army, marchers: { ...marchersOf(person, army), tlid } };
}

/** A made-up member who stands on the lord's map. */
export const asNeighbour = (lord: Lord, person: Person): Neighbour => ({
  ...person,
  hids: lineUpOf(lord, person.id)
    .split(';')
    .slice(0, heroesAt(levelWith(person.power)))
    .join(';'),
});

/** Seconds until the first one is there. */
const way = 30;
/** Seconds between two of them. */
const pause = 5;

/** "{0} marches on my city. Send help." As many come as the wall has room for. */
calls[79] = (lord) => {
  const { land, home, city, alliance } = worldOf(lord);
  const { known, free } = roomForHelp(lord);
  const idle =
    leagueOf(lord)
      ?.around()
      .filter(({ id }) => !known.has(id)) ?? [];
  for (const [at, { person }] of idle.slice(0, free).entries()) {
    noteDeed(person());
    const { army, marchers } = sentBy(lord, person(), alliance?.id);
    const from = { t: city.dot.t, ...land.freeNear({ x: home.x + 6, y: home.y - 7 + 2 * at }, 1) };
    sendHelp(lord, army, new March(lord, from, city.dot, marchers, () => army), way + pause * at);
  }
};
