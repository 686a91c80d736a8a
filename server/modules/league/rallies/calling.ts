import { sortedBy } from '#common/records/sortedBy.ts';
import { clock } from '#engine/clock.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import type { Lord } from '../../../core/Lord.ts';
import { News, newsForMember } from '../../chat/news.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { strikeInTurn } from '../../world/armies/troops.ts';
import { takenBy } from '../../world/finding.ts';
import { besiegers } from '../../world/foes.ts';
import { isNeighbourCity, type Place } from '../../world/land/Place.ts';
import { awaitLeaving } from '../../world/places.ts';
import { type Choice, marchOut, type Party } from '../../world/recovery.ts';
import { worldOf } from '../../world/surroundings.ts';
import { bringAllies, membersAtHome } from '../allies.ts';
import { leagueOf } from '../membership.ts';
import { noteDeed } from '../presence.ts';
import { setOut } from './fighting.ts';
import { recordOfWar, tellLine, tellWars } from './records.ts';
import { garrisonAt, halls, isOfAllies, type War } from './War.ts';

/** Seconds for which a rally gathers or a single army marches, long enough for allies to come. */
const notice = 150;
/** Seconds that the armies of a rally march. */
const way = 40;
/** Seconds between two that join it. */
const joinsAfter = 25;
/** How many allies fight in a rally that one of them calls. */
const allies = 4;
/** How many foes come to an ally in one. */
const besieging = 3;
/** When each war of a round begins, in seconds. */
const ourRally = 15;
const theirAttack = 30;
const theirRally = 50;
const ourAttack = 70;
/** When the next round does. */
const round = 300;

/** Wars come and go while the lord plays as a member of an alliance. */
export function keepBusy(lord: Lord): void {
  const hall = lord.of(halls);
  worldOf(lord).warsChanged = () => tellWars(lord);
  if (hall.isBusy || !leagueOf(lord)) return;
  hall.isBusy = true;
  // Else who never looks at the map would be left with chiefs whose time is up.
  awaitLeaving(lord);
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

type Plan = Pick<War, 't' | 'tt' | 'target'> & {
  /** Who can come, the leader first. */
  readonly coming: readonly Place[];
  /** How many of them do at most. */
  readonly size?: number;
  readonly defenders?: readonly Place[];
  /** With which part of his soldiers each attacker comes. */
  readonly choose?: Choice | undefined;
};

/** Who would bring too many soldiers stays at home. The others are missing there from now on, so that nobody joins two rallies. */
function beginWar(lord: Lord, { coming, size = coming.length, defenders = [], choose, ...plan }: Plan): void {
  const { agenda } = worldOf(lord);
  const { wars: all, isOpen } = lord.of(halls);
  const isRally = plan.t === CityWarType.Combin;
  const parties: Party[] = [];
  for (const place of coming) {
    const party = parties.length < size && marchOut(lord, place, notice + (isRally ? 2 * way : notice), choose);
    if (party) parties.push(party);
  }
  const [attacker, ...joining] = parties;
  if (!attacker) return;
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
  for (const { neighbour } of [...parties.map(({ place }) => place), ...defenders])
    noteDeed(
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
    for (const [at, party] of joining.entries())
      agenda.after(joinsAfter * (at + 1), () => {
        // He may have left the alliance since the call.
        if (isOurs && !leagueOf(lord)?.members.has(party.lord.id)) party.comeHome();
        else war.attackers.push(party);
        tellWars(lord);
      });
    agenda.after(notice, () => setOut(lord, war, way));
  } else setOut(lord, war, notice);
  if (isOpen) tellWars(lord);
  else lord.push('LEAGUE_WAR_RED_PUSH', { t: war.t, r: 1 });
}

/**
 * The nearest chief of rebels whom those who come beat by themselves, and who stays until then. One fight can be lucky. Not one
 * whom the lord attacks himself: who comes second finds nobody.
 */
function weakerChief(lord: Lord, coming: readonly Place[]): Place | undefined {
  const { tables, realm } = lord;
  const { land, home, agenda } = worldOf(lord);
  const armies = coming.flatMap((place) => garrisonAt(lord, place));
  const taken = takenBy(lord);
  return land.nearest(home, (place) => {
    const { dot, leavesAt = Number.POSITIVE_INFINITY } = place;
    const { t, tid = 0 } = dot;
    if (t !== ViewDotType.rebelBoss || taken.has(place) || leavesAt <= agenda.now + notice + way) return false;
    const chief = monsterArmy(tables, tables.number('world_head', tid, 'group'));
    return [1, 2, 3].every(() => strikeInTurn(realm, armies, chief).won);
  });
}

/** What can be made to happen: `wars.rally(server.lord)` has an ally call a rally against rebels who can be beaten. */
export const wars = {
  rally(lord: Lord, given?: Place, tt: WorldTaskType = WorldTaskType.rebelboss): void {
    const [leader] = rested(lord, bringAllies(lord));
    if (!leader) return;
    const coming = [leader, ...membersAtHome(lord).filter((city) => city !== leader)].slice(0, allies);
    const target = given ?? weakerChief(lord, coming);
    if (target) beginWar(lord, { t: CityWarType.Combin, tt, target, coming });
  },
  besieged: (lord: Lord) => fightOver(lord, foes(lord), unguarded(lord), besieging, besiegers(lord, besieging)),
  attack: (lord: Lord) => fightOver(lord, rested(lord, bringAllies(lord)), foes(lord)),
  attacked: (lord: Lord) => fightOver(lord, foes(lord), unguarded(lord), 1, besiegers(lord, 1)),
};

/** Lords who have soldiers at home, those first who came back first: else the same cities would always stand empty. */
const rested = (lord: Lord, places: readonly Place[]): Place[] =>
  sortedBy(
    places.filter((place) => !place.away && garrisonAt(lord, place).length > 0),
    ({ backAt = 0 }) => backAt,
  );

function foes(lord: Lord): Place[] {
  const { land, home, alliance } = worldOf(lord);
  const isFoe = (place: Place) => isNeighbourCity(place) && place.dot.lid !== alliance?.id;
  return rested(lord, land.around(home, 20).filter(isFoe));
}

/** Allies in whose cities no army of the lord stands, nor will. Who helps one of them meets one attack: nobody has two at once. */
function unguarded(lord: Lord): Place[] {
  const known = new Set([...takenBy(lord), ...[...lord.of(halls).wars.values()].map(({ target }) => target)]);
  return bringAllies(lord).filter((place) => !known.has(place));
}

/** One side marches on a city of the other, alone or together. */
function fightOver(lord: Lord, coming: readonly Place[], defenders: readonly Place[], size = 1, choose?: Choice): void {
  const [target] = defenders;
  const t = size > 1 ? CityWarType.Combin : CityWarType.Single;
  const plan = { t, tt: WorldTaskType.city, coming, size, defenders: defenders.slice(0, 2), choose };
  if (target) beginWar(lord, { ...plan, target });
}
