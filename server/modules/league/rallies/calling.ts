import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import type { Lord } from '../../../core/Lord.ts';
import { News, newsForMember } from '../../chat/news.ts';
import { distance, type Neighbour, type Place } from '../../world/land/Place.ts';
import { isNeighbourCity } from '../../world/neighbours.ts';
import { addPlace, cityAt, cityOf } from '../../world/places.ts';
import { worldOf } from '../../world/surroundings.ts';
import { asNeighbour } from '../helpers.ts';
import { leagueOf } from '../membership.ts';
import { isAround, wasThere } from '../presence.ts';
import { setOut } from './fighting.ts';
import { recordOfWar, tellLine, tellWars } from './records.ts';
import { halls, isOfAllies, type Party, type War } from './War.ts';

/**
 * Seconds for which a rally gathers or a single army marches, long enough for allies to come; that the armies of a rally march;
 * and between two that join it.
 */
const [notice, way, joinsAfter] = [150, 40, 25];
/** When each war of a round begins, in seconds, and when the next round does. */
const [ourRally, theirAttack, theirRally, ourAttack, round] = [15, 30, 50, 70, 300];

/** Wars come and go while the lord plays as a member of an alliance. */
export function keepBusy(lord: Lord): void {
  const hall = lord.of(halls);
  worldOf(lord).warsChanged = () => tellWars(lord);
  if (hall.isBusy || !leagueOf(lord)) return;
  hall.isBusy = true;
  const { agenda } = worldOf(lord);
  const ends = agenda.now + round;
  const begin = (seconds: number, start: (lord: Lord) => void) =>
    agenda.after(seconds, () => clock.date() < 1000 * ends && lord.send && leagueOf(lord) && start(lord));
  begin(ourRally, wars.rally);
  begin(theirAttack, wars.attacked);
  begin(theirRally, wars.besieged);
  begin(ourAttack, wars.attack);
  agenda.after(round, () =>
    agenda.goOn(() => {
      hall.isBusy = false;
      if (lord.hasPage) keepBusy(lord);
    }),
  );
}

/** The nearest lords of the alliance; where they are few, some of its members settle down near the lord. */
function allies(lord: Lord): Party[] {
  const { land, home, alliance } = worldOf(lord);
  const league = leagueOf(lord);
  // Not each neighbour who bears its name is a member.
  const isThere = (place: Place) => {
    const member = league?.members.get(place.neighbour?.id ?? 0);
    return !member || isAround(member);
  };
  const near = land.around(home, 20).filter((place) => isNeighbourCity(place) && place.dot.lid === alliance?.id);
  const parties = near
    .filter(isThere)
    .sort((a, b) => distance(a.dot, home) - distance(b.dot, home))
    .flatMap((place) => (place.neighbour ? { lord: place.neighbour, place } : []));
  if (parties.length > 2) return parties;
  const members = league?.around().slice(0, 4) ?? [];
  return [
    ...parties,
    ...members.map(({ id, person }, at): Party => {
      const start = { x: home.x - 6 - 3 * at, y: home.y + 5 };
      const place = cityOf(lord, id) ?? addPlace(lord, cityAt(person(), land.freeNear(start, 2)));
      place.neighbour = asNeighbour(lord, person());
      return { lord: place.neighbour, place };
    }),
  ];
}

function foes(lord: Lord): Party[] {
  const { land, home, alliance } = worldOf(lord);
  const near = land.around(home, 20).filter((place) => isNeighbourCity(place) && place.dot.lid !== alliance?.id);
  return near.flatMap((place) => (place.neighbour ? { lord: place.neighbour, place } : []));
}

type Plan = Pick<War, 't' | 'tt' | 'attacker' | 'target'> & {
  readonly joining: readonly Neighbour[];
  readonly defenders?: Neighbour[];
};

function beginWar(lord: Lord, { joining, defenders = [], ...plan }: Plan): void {
  const { agenda } = worldOf(lord);
  const { wars: all, isOpen } = lord.of(halls);
  const isRally = plan.t === CityWarType.Combin;
  const war: War = {
    ...plan,
    id: lord.realm.newId(),
    attackers: [plan.attacker.lord],
    defenders,
    ends: agenda.now + notice,
    length: notice,
  };
  all.set(war.id, war);
  for (const { id } of [plan.attacker.lord, ...joining, ...defenders])
    wasThere(leagueOf(lord)?.members.get(id)?.person());
  const [attacker, { dn: foe = '' }] = [plan.attacker.lord.name, recordOfWar(lord, war)];
  const isOurs = isOfAllies(lord, war);
  if (isRally && isOurs) newsForMember(lord, News.rally, attacker, foe);
  // Who rallies others against an ally has just attacked him, and all have read of it.
  if (!isRally && !isOurs) newsForMember(lord, News.attacked, foe, attacker);
  if (isRally) {
    tellLine(lord, war, 1);
    for (const [at, ally] of joining.entries())
      agenda.after(joinsAfter * (at + 1), () => {
        if (war.march) return;
        war.attackers.push(ally);
        tellWars(lord);
      });
    agenda.after(notice, () => setOut(lord, war, way));
  } else setOut(lord, war, notice);
  if (isOpen) tellWars(lord);
  else lord.push('LEAGUE_WAR_RED_PUSH', { t: war.t, r: 1 });
}

const nearestChief = (lord: Lord): Place | undefined =>
  worldOf(lord).land.nearest(worldOf(lord).home, ({ dot }) => dot.t === ViewDotType.rebelBoss);

/** What can be made to happen: `wars.rally(server.lord)` has an ally call a rally against the nearest chief of rebels. */
export const wars = {
  rally(lord: Lord, target = nearestChief(lord), tt: WorldTaskType = WorldTaskType.rebelboss): void {
    const [attacker, ...others] = allies(lord);
    const joining = others.slice(0, 3).map((party) => party.lord);
    if (attacker && target) beginWar(lord, { t: CityWarType.Combin, tt, attacker, target, joining });
  },
  besieged: (lord: Lord) => fightOver(lord, CityWarType.Combin, foes(lord), allies(lord)),
  attack: (lord: Lord) => fightOver(lord, CityWarType.Single, allies(lord), foes(lord)),
  attacked: (lord: Lord) => fightOver(lord, CityWarType.Single, foes(lord), allies(lord)),
};

/** One side marches on a city of the other. */
function fightOver(lord: Lord, t: CityWarType, attackers: Party[], defenders: Party[]): void {
  const [attacker, ...others] = attackers;
  const [defender, helper] = defenders;
  if (!attacker || !defender) return;
  const joining = others.slice(0, 2).map((party) => party.lord);
  const guards = helper ? [defender.lord, helper.lord] : [defender.lord];
  beginWar(lord, { t, tt: WorldTaskType.city, attacker, target: defender.place, joining, defenders: guards });
}
