/*
 * Answers the request to move the lord's city, either to a tile that he names (type 1) or to a
 * free place some way off. What cannot be done is refused before the item is taken, and the land
 * changes only after that. The same city object leaves the map, gets its new tile and goes back,
 * so whoever compares places with it still finds it.
 */
import { assign } from '#engine/assign.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { footprintKeys, tileOfKey } from '#modules/world/world/rules/WorldGrid.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { followCity } from '../activity/hunts/prey.ts';
import { bringAllies } from '../league/allies.ts';
import { useOrBuy } from './armies/orders.ts';
import { areaRound, removePlace } from './places.ts';
import { worldOf } from './surroundings.ts';
import { endAttacksOn } from './visitors.ts';

/** Rows and columns that a move to some free place goes at least and at most. */
const [nearest, farthest] = [15, 45];

/** Moves the lord's city. Its armies have to be at home, since their ways end there. */
export const migration: GameModule = {
  requests: handlers({
    CITY_MIGRATE_REQ(lord, { type, ifBuy, x = 0, y = 0 }) {
      const world = worldOf(lord);
      const { land, city } = world;
      if (world.armies.size > 0) refuse(Reason.cityBusy);
      if (type === 1 && !hasRoom(lord, { x, y })) refuse(Reason.placeTaken);
      useOrBuy(lord, type === 1 ? ItemIds.HIGH_MIGRATION : ItemIds.LOW_MIGRATION, ifBuy);

      endAttacksOn(lord);
      const [left, home] = [world.home, type === 1 ? { x, y } : somewhere(lord)];
      // Has to come before the new tile is assigned: the push that clears the old spot reads it
      // from city.dot.
      removePlace(lord, city);
      assign(city.dot, home);
      land.add(city);
      world.home = world.looksAt = home;
      followCity(lord, left);
      bringAllies(lord);
      return areaRound(lord, home);
    },
  }),
};

function hasRoom(lord: Lord, start: Point): boolean {
  const { land, city } = worldOf(lord);
  if (!Number.isInteger(start.x) || !Number.isInteger(start.y) || !land.terrain.isOpen(start, 2)) return false;
  const tiles = footprintKeys(start.x, start.y, 2).map(tileOfKey);
  // The city's own tiles count as free, so it may move by a single tile, say from 50,50 to 51,50,
  // and overlap where it stood.
  return tiles.every(([x, y]) => (land.at({ x, y }) ?? city) === city);
}

function somewhere(lord: Lord): Point {
  const { land, home } = worldOf(lord);
  const { chance } = lord.realm;
  // Drawn anew for each axis: 0.3 and then 0.5 give -1 * (15 + 0.5 * 30) = -30.
  const away = () => (chance() < 0.5 ? -1 : 1) * Math.round(nearest + chance() * (farthest - nearest));
  return land.freeNear({ x: home.x + away(), y: home.y + away() }, 2);
}
