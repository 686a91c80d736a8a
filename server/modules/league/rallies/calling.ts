import { sortedBy } from '#common/records/sortedBy.ts';
import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import type { Lord } from '../../../core/Lord.ts';
import { News, newsForMember } from '../../chat/news.ts';
import { takenBy } from '../../world/finding.ts';
import { besiegers, besieging } from '../../world/foes.ts';
import { isNeighbourCity, type Place } from '../../world/land/Place.ts';
import { isWhole } from '../../world/neighbours.ts';
import { type Choice, marchOut } from '../../world/recovery.ts';
import { worldOf } from '../../world/surroundings.ts';
import { bringAllies } from '../allies.ts';
import { leagueOf } from '../membership.ts';
import { wasThere } from '../presence.ts';
import { setOut } from './fighting.ts';
import { recordOfWar, tellLine, tellWars } from './records.ts';
import { halls, isOfAllies, type War } from './War.ts';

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

function foes(lord: Lord): Place[] {
  const { land, home, alliance } = worldOf(lord);
  return land
    .around(home, 20)
    .filter((place) => isNeighbourCity(place) && place.dot.lid !== alliance?.id && isWhole(lord, place));
}

type Plan = Pick<War, 't' | 'tt' | 'target'> & {
  readonly from: Place;
  readonly joining: readonly Place[];
  readonly defenders?: readonly Place[];
  /** With which part of his soldiers each attacker comes. */
  readonly choose?: Choice | undefined;
};

/** Whether it has begun: who would bring too many soldiers stays at home. */
function beginWar(lord: Lord, { from, joining, defenders = [], choose, ...plan }: Plan): boolean {
  const { agenda } = worldOf(lord);
  const { wars: all, isOpen } = lord.of(halls);
  const isRally = plan.t === CityWarType.Combin;
  const out = isRally ? notice + 2 * way : 2 * notice;
  const attacker = marchOut(lord, from, out, choose);
  if (!attacker) return false;
  const war: War = {
    ...plan,
    id: lord.realm.newId(),
    attacker,
    attackers: [attacker],
    defenders,
    ends: agenda.now + notice,
    length: notice,
  };
  all.set(war.id, war);
  for (const { neighbour } of [from, ...joining, ...defenders])
    wasThere(
      leagueOf(lord)
        ?.members.get(neighbour?.id ?? 0)
        ?.person(),
    );
  const [name, { dn: foe = '' }] = [attacker.lord.name, recordOfWar(lord, war)];
  const isOurs = isOfAllies(lord, war);
  if (isRally && isOurs) newsForMember(lord, News.rally, name, foe);
  // Who rallies others against an ally has just attacked him, and all have read of it.
  if (!isRally && !isOurs) newsForMember(lord, News.attacked, foe, name);
  if (isRally) {
    tellLine(lord, war, 1);
    for (const [at, place] of joining.entries())
      agenda.after(joinsAfter * (at + 1), () => {
        const ally = war.march ? undefined : marchOut(lord, place, war.ends - agenda.now + 2 * way, choose);
        if (!ally) return;
        war.attackers.push(ally);
        tellWars(lord);
      });
    agenda.after(notice, () => setOut(lord, war, way));
  } else setOut(lord, war, notice);
  if (isOpen) tellWars(lord);
  else lord.push('LEAGUE_WAR_RED_PUSH', { t: war.t, r: 1 });
  return true;
}

const nearestChief = (lord: Lord): Place | undefined =>
  worldOf(lord).land.nearest(worldOf(lord).home, ({ dot }) => dot.t === ViewDotType.rebelBoss);

/** What can be made to happen: `wars.rally(server.lord)` has an ally call a rally against the nearest chief of rebels. */
export const wars = {
  rally(lord: Lord, target = nearestChief(lord), tt: WorldTaskType = WorldTaskType.rebelboss): void {
    const [from, ...others] = rested(bringAllies(lord));
    if (from && target) beginWar(lord, { t: CityWarType.Combin, tt, from, target, joining: others.slice(0, 3) });
  },
  besieged: (lord: Lord) => fightOver(lord, CityWarType.Combin, rested(foes(lord)), unguarded(lord), besiegers(lord)),
  attack: (lord: Lord) => fightOver(lord, CityWarType.Single, rested(bringAllies(lord)), foes(lord)),
  attacked: (lord: Lord) => fightOver(lord, CityWarType.Single, rested(foes(lord)), unguarded(lord)),
};

/** Lords who are at home, those first who came back first: else the same cities would always stand empty. */
const rested = (places: readonly Place[]): Place[] =>
  sortedBy(
    places.filter(({ away }) => !away),
    ({ backAt = 0 }) => backAt,
  );

/** Allies in whose cities no army of the lord stands, nor will. Who helps one of them meets one attack: nobody has two at once. */
function unguarded(lord: Lord): Place[] {
  const known = new Set([...takenBy(lord), ...[...lord.of(halls).wars.values()].map(({ target }) => target)]);
  return bringAllies(lord).filter((place) => !known.has(place));
}

/** One side marches on a city of the other, led by the first who can. */
function fightOver(
  lord: Lord,
  t: CityWarType,
  [from, ...others]: Place[],
  [target, helper]: Place[],
  choose?: Choice,
): void {
  if (!from || !target) return;
  const defenders = helper ? [target, helper] : [target];
  const plan = { t, tt: WorldTaskType.city, from, target, joining: others.slice(0, besieging - 1), defenders, choose };
  if (!beginWar(lord, plan)) fightOver(lord, t, others, defenders, choose);
}
