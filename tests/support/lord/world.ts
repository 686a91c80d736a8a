/** A lord's armies out in the world. */
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { ArmyOrderKind, TaskState } from '#modules/world/world/WorldEnums.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { SearchKind } from '#resource/tables/src/ids/world.ts';
import { lordArmy } from '#server/modules/fight/battle/lordArmy.ts';
import { troopsIn } from '#server/modules/world/armies/troops.ts';
import type { Place } from '#server/modules/world/land/Place.ts';
import { worldOf } from '#server/modules/world/surroundings.ts';
import type { Client } from '../client.ts';
import { rise } from './campaign.ts';
import { train } from './city.ts';
import { careForHeroes, lineUp } from './heroes.ts';
import { afford, ask, hurry } from './purse.ts';

/**
 * `hunt`, `gather` and `plunder` pick the nearest fitting place around the lord's home and hand
 * its dot to `march`. That prepares heroes, troops and supplies in turn, sends one army and waits
 * in `bringHome`. Only then can `hunt` tell a victory from a defeat, by comparing its count of
 * wins. The state from `worldOf` is shared and read again after requests, so it must be the live
 * one.
 */
const { World } = ControllerConst;
/**
 * Limits both searches of the land: when nothing fits within it, no army sets out.
 */
const sight = 30;

/** Hastens his armies until all are back. Who gathers is called away after a while. */
export async function bringHome(client: Client): Promise<void> {
  const { armies } = worldOf(client.server.lord);
  // The price is empty, so this only tops up the coins for the speed-ups below.
  await afford(client, [], hurry);
  // At most 60 looks with a wait of 300 after each; then it returns even if an army is still out.
  for (let look = 0; look < 60 && armies.size > 0; look++) {
    for (const { march, state, id: taskUUID } of armies.values()) {
      // Speeding up goes first while more than 1 of the march is left. Recall starts at look 11,
      // after eleven waits, and concerns only an army that is collecting.
      const [speedUp, recall] = [march.left > 1, state === TaskState.collection && look > 10];
      const order = speedUp
        ? { orderNumber: ArmyOrderKind.speedUp, costItem: Items.marchSpeed50 }
        : { orderNumber: ArmyOrderKind.recall };
      if (speedUp || recall) await ask(client, World, WorldConst.INPUT_TASK_REQ, { ...order, taskUUID, ifbuy: 1 });
    }
    await client.wait(300);
  }
}

/** Sends his best heroes out with all their troops, and waits until they are back. */
async function march(client: Client, type: WorldTaskType, { x, y }: Point, kn = 1): Promise<void> {
  const { lord } = client.server;
  await careForHeroes(client);
  // Chosen after the care, which can change who is strongest. The same string then decides the
  // troops to train and the army to send.
  const hids = lineUp(client);
  // Training repeats until the count suffices, but at most 20 times per kind of troops, so the
  // army may still leave with fewer.
  for (const [troops, needed] of troopsIn(lord, lordArmy(lord, hids)))
    for (let tries = 0; lord.count(troops) < needed && tries < 20; tries++) await train(client, troops, needed);
  // Turns places into troop numbers: "1:101;2:205" becomes "101:99999;205:99999".
  const htrp = hids.replaceAll(/\d:(\d+)/g, '$1:99999');
  const [orders, food] = [50, 500_000];
  await afford(
    client,
    [
      [Resources.order, orders],
      [Resources.grain, food],
    ],
    hurry,
  );
  await ask(client, World, WorldConst.CITY_CREATETASK_REQ, { type, x, y, hids, htrp, kn });
  await bringHome(client);
}

/** Rebels of the level, or first those whom he has to beat before. After a defeat he rises. */
export async function hunt(client: Client, goal: number): Promise<void> {
  const { lord } = client.server;
  const { home, beaten, land } = worldOf(lord);
  // With 8 beaten and a goal of 12 he hunts level 9; with a goal of 5 he hunts level 5.
  const level = Math.min(goal, beaten + 1);
  await ask(client, World, WorldConst.WORLD_FIND_REQ, home.x, home.y, level, level, SearchKind.rebel, 1);
  const band = land.nearest(home, ({ dot }) => dot.t === ViewDotType.rebel && dot.tid === level, sight);
  const isVip = lord.tables.number('avatar_vip', lord.record.v, 'rebelnum') > 0;
  // A function, because the count has to be read both before and after the march.
  const wins = () => lord.deeds.count('rebels', 0);
  const before = wins();
  // The 10 needs a VIP level that grants it and the goal's own level; on the way there it is 1.
  if (band) await march(client, WorldTaskType.rebel, band.dot, isVip && level === goal ? 10 : 1);
  // Wins also stay the same when no band was found, so he rises then, too.
  if (wins() === before) await rise(client, lord.record.lv + 1);
}

const visit = async (client: Client, type: WorldTaskType, isWanted: (place: Place) => boolean): Promise<void> => {
  const { home, land } = worldOf(client.server.lord);
  const place = land.nearest(home, isWanted, sight);
  if (place) await march(client, type, place.dot);
};
/**
 * A mine that already has an `oid` is passed over.
 */
export const gather = (client: Client) =>
  visit(client, WorldTaskType.mine, ({ dot }) => dot.t === ViewDotType.mine && !dot.oid);
/**
 * The city needs a `neighbour` and must have no `shieldEnds` set.
 */
export const plunder = (client: Client) =>
  visit(client, WorldTaskType.city, ({ neighbour, dot, shieldEnds }) => {
    return dot.t === ViewDotType.playerCity && !!neighbour && !shieldEnds;
  });
