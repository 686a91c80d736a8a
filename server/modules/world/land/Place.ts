import { assign } from '#engine/assign.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { MathUtils } from '#framework/kit/MathUtils.ts';
import type { DotRecord } from '#modules/world/world/records/wire.ts';
import type { Lord } from '../../../core/Lord.ts';

export interface Alliance {
  readonly id: number;
  readonly name: string;
}

/** A lord whom the server makes up. */
export interface Neighbour {
  readonly id: number;
  readonly name: string;
  readonly level: number;
  readonly head: number;
  readonly alliance: Alliance | undefined;
  /** His heroes as `position:hero;…`. */
  readonly hids: string;
  /** Absent: that of all neighbours of his level. */
  readonly power?: number;
}

/** Something that stands on the map. Whoever changes it calls `tellPlace`. */
export interface Place {
  /** What the client is told, save what changes by itself (`dotOf`). `x` and `y` are its start tile. */
  readonly dot: DotRecord;
  /** Tiles along each side. */
  readonly size: number;
  /** Where it stood before it was first beaten. */
  origin?: Point | undefined;
  /** Who lives there, or gathers there. */
  neighbour?: Neighbour | undefined;
  /** When it leaves the map, if it does, and when its peace shield ends; in seconds like `lord.now`. */
  leavesAt?: number;
  /** What happens when that time is up. Without it, it comes back a few tiles away. */
  readonly left?: () => void;
  /** It has followed the player's city from that tile. */
  readonly moved?: (from: Point) => void;
  /** Who governs a system city. */
  governor?: Lord | undefined;
  /** How much of an alliance's building stands by now, once somebody has asked for it: `dot.pg` is what it began with. */
  progress?: () => number;
  /** When an alliance's building will be pulled down. */
  tornDownAt?: number;
  shieldEnds?: number;
  /** Since when the prosperity that its `dot` names comes back. */
  burntAt?: number;
  /** What its lord lacked there after the last attack: troops by their position, and goods. */
  losses?:
    | {
        readonly at: number;
        readonly troops: ReadonlyMap<number, number>;
        readonly goods: ReadonlyMap<number, number>;
      }
    | undefined;
  /** His troops that are out, by their position, and when they mean to be home. */
  away?: ReadonlyMap<number, number> | undefined;
  backAt?: number;
}

export const isNeighbourCity = ({ dot, neighbour }: Place): boolean => dot.t === ViewDotType.playerCity && !!neighbour;

/** How much of an alliance's building stands, of its row's `buildvalue`. */
export const progressOf = ({ dot, progress }: Place): number => progress?.() ?? dot.pg ?? 0;

export const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

export const rebels = (tile: Point, tid: number): Place => ({
  dot: { t: ViewDotType.rebel, x: tile.x, y: tile.y, tid },
  size: 1,
});

export const chief = (tile: Point, tid: number, leavesAt: number): Place => ({
  dot: { t: ViewDotType.rebelBoss, x: tile.x, y: tile.y, tid },
  size: 2,
  leavesAt,
});

export const camp = (tile: Point, tid: number): Place => ({
  dot: { t: ViewDotType.camp, x: tile.x, y: tile.y, tid },
  size: 2,
});

const wayTo = (pi: number): Point => MathUtils.getInstance().getPiToXY(pi - 1, 2);

/** The four places of a resource site, each on a tile of its own. */
export const site = (start: Point, tid: number): Place[] =>
  [1, 2, 3, 4].map((pi) => {
    const way = wayTo(pi);
    return { dot: { t: ViewDotType.mine, x: start.x - way.x, y: start.y - way.y, pi, tid }, size: 1 };
  });

/** The tiles of the whole site to which one of its places belongs, that one included. */
export function tilesOfSite({ dot: { x, y, pi = 1, tid = 0 } }: Place): Point[] {
  const way = wayTo(pi);
  return site({ x: x + way.x, y: y + way.y }, tid).map(({ dot }) => dot);
}

/** The keys that name a holder's alliance. */
export const ofAlliance = (alliance: Alliance | undefined) => alliance && { lid: alliance.id, ln: alliance.name };

/** A made-up lord gathers at a place of a site from now on. */
export function occupy(place: Place, neighbour: Neighbour): void {
  const { id, name, level, alliance } = neighbour;
  place.neighbour = neighbour;
  assign(place.dot, { oid: id, n: name, al: level, ...ofAlliance(alliance) });
}

/** Nobody gathers there any more. */
export function vacate(place: Place): void {
  place.neighbour = place.losses = undefined;
  for (const key of ['oid', 'ie', 'n', 'al', 'lid', 'ln'] as const) delete place.dot[key];
}
