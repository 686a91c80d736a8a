import { assign } from '#engine/assign.ts';
import { registerClasses } from '#engine/classes.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { reportMissing } from '#framework/reportMissing.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import type { EmbattleType } from '#modules/fight/embattle/EmbattleConst.ts';
import type { DotBase } from './sprites/DotBase.ts';
import type { WorldUI } from './WorldEnums.ts';

/** What the rows of all kinds of objects have in common. */
interface DotRow {
  readonly name: string;
  readonly level?: number;
  readonly icon?: string;
  /** What a mine yields in an hour. */
  readonly crop?: number;
  /** Of foes: their army of monsters. */
  readonly group?: number | string;
  /** The price of scouting, "3:200". */
  readonly spy?: string;
  /** Of an alliance's building: the progress at which it is complete. */
  readonly buildvalue?: number;
  /** Of a mine: its resource. Of the armies of the three camps: their camp. */
  readonly type?: number;
  /** Of an alliance's building: the tiles along its side. */
  readonly grid?: number;
  /** Of a watchtower: how many tiles round it are in its reach. */
  readonly cover?: number;
}

/** How many of a chief's kind a lord has beaten, of as many as his event allows. */
interface Kills {
  readonly count: number;
  readonly limit: number;
  /** Text id of the line that tells both. */
  readonly line: number;
}

/** A kind of object on the map. */
interface MapObject {
  /** Its row in the table of its kind. */
  readonly rowOf?: (id: number) => DotRow | undefined;
  /** The class of its sprite, as `{ DotNanman }`: the key names its pool. */
  readonly sprite: Partial<Record<WorldUI, new () => DotBase>>;
  /** Foes open a popup at a tap; all other objects get the ring of actions. */
  readonly popup?: ViewId;
  readonly kills?: () => Kills;
  /** The formation that leads from a scout's report to the attack, if it is not only for rallies. */
  readonly attack?: EmbattleType | 'rally';
  readonly isLeagueBuilding?: true;
}

const objects: Partial<Record<ViewDotType, MapObject>> = {};

/** The module that knows a kind of object brings it, in a `mapObjects.ts` of its own. */
export function addMapObjects(added: typeof objects): void {
  for (const { sprite } of Object.values(added)) registerClasses(sprite);
  assign(objects, added);
}

/** The row of an object in the table of its kind. A lord's city has none. */
export const dotRowOf = (kind: ViewDotType | undefined, id: number | undefined): DotRow | undefined =>
  kind && id !== undefined ? objects[kind]?.rowOf?.(id) : undefined;

export const isLeagueBuilding = (kind: ViewDotType | undefined): boolean => !!kind && !!objects[kind]?.isLeagueBuilding;

/** Nothing for foes of whom a lord may beat as many as he likes. */
export const killsOf = (kind: ViewDotType | undefined): Kills | undefined => kind && objects[kind]?.kills?.();

export const attackOn = (kind: ViewDotType | undefined): EmbattleType | 'rally' | undefined =>
  kind && objects[kind]?.attack;

export const popupOf = (kind: ViewDotType): ViewId | undefined => objects[kind]?.popup;

/** The name of its sprite's pool. */
export const spriteOf = (kind: ViewDotType): string | undefined =>
  Object.keys(objects[kind]?.sprite ?? {})[0] ?? reportMissing(`map object ${kind}`);
