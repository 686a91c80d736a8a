import { assign } from '#engine/assign.ts';
import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { FieldArmy } from '../../world/armies/FieldArmy.ts';
import { standGuard } from '../../world/armies/guard.ts';
import { after } from '../../world/armies/troops.ts';
import { March, type Marchers } from '../../world/March.ts';
import { marchersOf } from '../../world/neighbours.ts';
import { worldOf } from '../../world/surroundings.ts';
import { passTowers } from '../towers.ts';
import { leaveRally } from './joinRally.ts';
import { tellLine, tellWars } from './records.ts';
import { guardsAt, halls, isOfAllies, type War } from './War.ts';

/** The attackers leave with all that are there in time, fight at the target, and go home. */
export function setOut(lord: Lord, war: War, seconds: number): void {
  const { attacker, attackers, target } = war;
  // An army that is still on its way to the leader turns round when it finds him gone.
  const own = war.own?.state === TaskState.waitbattle ? war.own : undefined;
  if (war.t === CityWarType.Combin) tellLine(lord, war, 0);
  const others = attackers.map((party) => marchersOf(party.lord, party.army));
  const all = own ? [...others, own.march.marchers] : others;
  const marchers: Marchers = {
    ...others[0],
    ...(target.dot.lid && { tlid: target.dot.lid }),
    u: all.flatMap(({ u = [] }) => u),
    hids: all.flatMap(({ hids = [] }) => hids),
    ics: all.flatMap(({ ics = [] }) => ics),
  };
  const march = new March(lord, attacker.place.dot, target.dot, marchers, () => attacker.army);
  assign(war, { own, march, ends: worldOf(lord).agenda.now + seconds, length: seconds });
  march.walk(TaskState.go, seconds, () => {
    const { wars: all } = lord.of(halls);
    all.delete(war.id);
    if (![...all.values()].some(({ t }) => t === war.t)) lord.push('LEAGUE_WAR_RED_PUSH', { t: war.t, r: 0 });
    if (war.own) strike(lord, war, war.own);
    if (!isOfAllies(lord, war)) meetGuards(lord, war, march);
    march.walk(TaskState.back, seconds, () => {
      for (const party of attackers) party.comeHome();
    });
    tellWars(lord);
  });
  if (own) {
    own.stayAs({
      state: TaskState.go,
      told: () => ({ ...march.times, mid: march.id }),
      leave: () => leaveRally(lord, war),
    });
    own.rally = march;
  }
  tellWars(lord);
}

/** Foes come to an ally's city: each meets the lord's armies that stand guard there, one after the other. */
function meetGuards(lord: Lord, { attackers, target }: War, march: March): void {
  for (const party of attackers) {
    party.army = passTowers(lord, march, party.army).left;
    for (const army of guardsAt(lord, target)) {
      const battle = standGuard(army, party.army, party.place.dot);
      party.army = after(party.army, battle.attacker);
      if (!battle.won) break;
    }
  }
}

/** The lord's own army fights beside those of the others, and gets its share. */
function strike(lord: Lord, { target, attackers, errand }: War, army: FieldArmy): void {
  army.allies.push(...attackers);
  if (errand && worldOf(lord).land.places.has(target)) errand.arrive(army, target);
  else army.comeTooLate();
}
