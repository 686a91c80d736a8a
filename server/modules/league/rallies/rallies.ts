import { CityWarType } from '#modules/world/world/WorldConst.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { armyOnWall } from '../../city/wall.ts';
import type { Army } from '../../fight/battle/Army.ts';
import { heroOf, recordOf } from '../../hero/heroes.ts';
import type { FieldArmy } from '../../world/armies/FieldArmy.ts';
import { lookOf } from '../../world/armies/orders.ts';
import type { March } from '../../world/March.ts';
import type { Party } from '../../world/recovery.ts';
import { worldOf } from '../../world/surroundings.ts';
import { attackersOf } from '../../world/visitors.ts';
import { keepBusy } from './calling.ts';
import { lineOf, tellWars, warsOf } from './records.ts';
import { garrisonAt, halls, type War } from './War.ts';

/** The wars of the lord's alliance: his own ones, those against him, and some of others that come and go by themselves. */
export const rallies: GameModule = {
  /** The alliance's rallies go on without him, and his next alliance has its own. */
  leavesAlliance: (lord) => lord.of(halls).wars.clear(),
  allyLeaves(lord, member) {
    for (const { allies, march } of ownRallies(lord)) sendHome(allies, member, march, 1);
    for (const { attacker, attackers, march } of lord.of(halls).wars.values()) {
      // Who leads a rally goes on with it as a stranger.
      if (attacker.lord.id !== member) sendHome(attackers, member, march);
    }
    tellWars(lord);
  },

  requests: handlers({
    LEAGUE_LOAD_WARS_REQ(lord) {
      keepBusy(lord);
      return { wars: warsOf(lord) };
    },
    LEAGUE_WAR_WIN_REQ(lord, { st }) {
      lord.of(halls).isOpen = st === 1;
    },

    /** Rallies that gather draw standing lines to their targets. */
    WORLD_LOADRED_REQ: (lord) => ({ rls: gatheringOf(lord).map(lineOf) }),

    /** The leader of a rally sends an army home that has joined it. */
    WORLD_MOREREPATRIATE_REQ(lord, { warId, rid }) {
      const army = ownRallies(lord).find(({ march }) => march.id === warId) ?? refuse(Reason.unknown);
      if (!sendHome(army.allies, rid, army.march, 1)) refuse(Reason.armyHome);
      army.sentHome.add(rid);
    },

    WORLD_LOADARMY_REQ(lord, { warId: task }) {
      const own = worldOf(lord).armies.get(task);
      if (own) {
        const heros = own.army.units.map(({ pos, hid }) => ({ k: pos, v: recordOf(lord, heroOf(lord, hid)) }));
        return { heros, ttrp: own.record.ttrp ?? [], tn: lord.record.n };
      }
      const army = armyOnWall(lord, task) ?? listed(lord).find(({ id }) => id === task) ?? refuse(Reason.armyHome);
      return { tn: army.name, ...lookOf(army) };
    },
  }),
};

/** Somebody's army goes home from a rally, whose march names the armies after `first` others. False if he has none there. */
function sendHome(armies: Party[], id: number, march: March | undefined, first = 0): boolean {
  const at = armies.findIndex(({ lord: { id: each } }) => each === id);
  if (at < 0) return false;
  for (const army of armies.splice(at, 1)) army.comeHome();
  const { u, hids, ics } = march?.marchers ?? {};
  for (const list of [u, hids, ics]) list?.splice(first + at, 1);
  return true;
}

/** All whom the war camp lists, save the lord's own armies and those on his wall. */
const listed = (lord: Lord): Army[] => [
  ...attackersOf(lord),
  ...[...lord.of(halls).wars.values()].flatMap(({ attackers, defenders }) => [
    ...attackers.map(({ army }) => army),
    ...defenders.flatMap((place) => garrisonAt(lord, place)),
  ]),
  ...[...worldOf(lord).armies.values()].flatMap(({ allies, target }) => [
    ...allies.map(({ army }) => army),
    ...garrisonAt(lord, target),
  ]),
];

const ownRallies = (lord: Lord): FieldArmy[] =>
  [...worldOf(lord).armies.values()].filter(
    ({ order, state }) => order.acker === 1 && order.warType === CityWarType.Combin && state !== TaskState.back,
  );

const gatheringOf = (lord: Lord): War[] =>
  [...lord.of(halls).wars.values()].filter(({ t, march }) => t === CityWarType.Combin && !march);
