import { assign } from '#engine/assign.ts';
import type { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import { marchFood } from '#modules/world/world/rules/marches.ts';
import type { MarchOrder } from '#modules/world/world/WorldConst.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { bonus } from '../../avatar/buff.ts';
import type { Army } from '../../fight/battle/Army.ts';
import { secondsUntil } from '../../world/Agenda.ts';
import { type Errand, feeOf } from '../../world/armies/Errand.ts';
import { FieldArmy } from '../../world/armies/FieldArmy.ts';
import { soldiersOf, troopsIn } from '../../world/armies/troops.ts';
import { wayTime, worldSetting } from '../../world/March.ts';
import { worldOf } from '../../world/surroundings.ts';
import { recordOfWar, tellWars } from './records.ts';
import { halls, isOfAllies, room, type War } from './War.ts';

/** How many rallies against targets of a kind the lord can join. */
export const openRallies = (lord: Lord, tt: WorldTaskType): number =>
  [...lord.of(halls).wars.values()].filter(
    (war) =>
      war.tt === tt && isOfAllies(lord, war) && !war.march && !war.own && worldOf(lord).land.places.has(war.target),
  ).length;

/** Sends the lord's army to the leader of a rally, who sets out with all that are there in time. Gives its march. */
export function joinRally(lord: Lord, order: MarchOrder, army: Army, errand: Errand): number {
  const war = lord.of(halls).wars.get(Number(order.warId)) ?? refuse(Reason.tooLate);
  if (war.march) refuse(Reason.tooLate);
  if (!isOfAllies(lord, war)) refuse(Reason.unknown);
  if (war.own) refuse(Reason.alreadyDone);
  if (war.attackers.length >= room) refuse(Reason.placeTaken);
  const { home } = worldOf(lord);
  const wayAt = (speed: number) => wayTime(lord, home, war.attacker.place.dot, speed);
  const usual = bonus(lord, Effects.marchSpeed);
  const seconds = wayAt(usual + bonus(lord, Effects.rallySpeed));
  errand.check?.(lord, war.target, order);
  // The soldiers eat as much as without haste.
  const food = marchFood(worldSetting(lord), wayAt(usual), soldiersOf(army), bonus(lord, Effects.marchGrain));
  const fee = feeOf(lord, errand, true, food);
  lord.pay([...fee, ...troopsIn(lord, army)]);
  const { dn: tn = '', dlv: lv = 0 } = recordOfWar(lord, war);
  const sent = new FieldArmy(lord, order, war.attacker.place, army, seconds, { tn, lv });
  sent.fee = fee;
  assign(war, { own: sent, errand });
  const isGone = () => !!war.march || !lord.of(halls).wars.has(war.id);
  sent.setOut(
    () => (isGone() ? sent.comeTooLate() : waitWith(lord, war, sent)),
    () => turnBack(lord, war, sent),
  );
  tellWars(lord);
  return sent.march.id;
}

/** The lord's army is no longer with the others. */
export function leaveRally(lord: Lord, war: War): void {
  war.own = undefined;
  tellWars(lord);
}

/** The lord's army leaves the rally before it has fought: it has its price back. */
function turnBack(lord: Lord, war: War, army: FieldArmy): void {
  army.callOff();
  leaveRally(lord, war);
}

function waitWith(lord: Lord, war: War, army: FieldArmy): void {
  army.stayAs({
    state: TaskState.waitbattle,
    told: () => ({ cd: secondsUntil(war.ends), tcd: war.length }),
    leave: () => turnBack(lord, war, army),
  });
  tellWars(lord);
}
