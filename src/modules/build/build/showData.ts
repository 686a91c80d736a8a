import { BuildCell, START_SUBURB_CELL } from '#framework/ids/BuildCell.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { cityPlan, type Place, type Spot } from './cityPlan.ts';

/** What is asked of a building's record. */
interface Standing {
  readonly id?: number | undefined;
  readonly location: number;
  readonly level: number;
  readonly canUp?: number | undefined;
  readonly showEmpty?: number;
}

/** Where a building stands on the city's map and how it looks, in points of the map. */
export interface BuildShowData {
  readonly id: number | undefined;
  /** The middle of its ground, and how large that is beside a plot outside the walls. */
  readonly at: Spot;
  readonly ground: number;
  /** The building at the level that it has now; '' for an empty plot. */
  readonly buildImg: string;
  /** The picture's upper left corner, and its size. */
  readonly x: number;
  readonly y: number;
  readonly buildW: number;
  readonly buildH: number;
  /** The upper left corner of its ring of actions. */
  readonly actionLayerX: number;
  readonly actionLayerY: number;
  /** The ground where nothing has been built yet; '' where there never is an empty place. */
  readonly spaceImg: string;
  readonly spaceX: number;
  readonly spaceY: number;
  readonly spaceW: number;
  readonly spaceH: number;
  /** Taps on the building go to an area of its own, for its picture reaches over others. */
  readonly addClickGp: boolean;
  /** At the level that it has now: up to the roof, and down over the name. */
  readonly clickGpAttr: { readonly x: number; readonly y: number; readonly width: number; readonly height: number };
  /** Middle of the upper edge of its name plate. */
  readonly plate: Spot;
  /** Where a sign over its roof ends, at the level that it has now. */
  readonly sign: Spot;
  /** Pulses over an empty plot. */
  readonly glow: string;
  /** Where it shines from by night. */
  readonly light: Spot;
  /** Lamps of the street that some of its looks hide, and whether the one that it has now does. */
  readonly behind: readonly { readonly at: Spot; readonly isHidden: boolean }[];
}

/** Sizes of the pictures, and the point of each that stands on the middle of the ground. */
type Canvas = readonly [width: number, height: number, x: number, y: number];
const common: Canvas = [280, 260, 140, 180];
const canvases: Readonly<Record<number, Canvas>> = {
  [BuildCell.PALACE]: [420, 390, 210, 272],
  [BuildCell.CITYWALL]: [340, 320, 158, 238],
  [BuildCell.BUSINESSSHIP]: [280, 200, 140, 120],
};

export const plateHeight = 30;

/** The ring hangs below the name plate, so that the building stays in view. */
export const ring = { width: 480, height: 140, top: 22 } as const;
/** How much of the map's lower end the bars of the home screen always cover. */
const covered = 155;

/** Over the roof where there is no room below. */
function ringTop({ plate, sign }: Pick<Place, 'plate' | 'sign'>): number {
  const [, mapHeight = 0] = cityPlan.size;
  const top = plate[1] + ring.top;
  return top + ring.height > mapHeight - covered ? (sign[1] ?? 0) - ring.height : top;
}

const grounds: Readonly<Record<number, number>> = { [BuildCell.PALACE]: 1.63, [BuildCell.BUSINESSSHIP]: 0.57 };
const firstSmallPlot = 2001;

/** Event buildings have no ground of their own. */
const guests: Readonly<Record<number, string>> = {
  [BuildCell.SMITHY]: 'DEVICES',
  [BuildCell.ORDNANCE]: 'PRISON',
  [BuildCell.BEAST]: 'FEATHER',
};
const names = new Map(Object.entries(BuildId).map(([name, id]) => [id as number, name]));
const places = new Map(Object.entries(BuildCell).map(([name, cell]) => [cell as number, cityPlan.places[name]]));
const resources = new Map(Object.entries(BuildId).map(([name, id]) => [id as number, cityPlan.resources[name]]));

function placeOf({ location }: Standing): Place | undefined {
  if (location <= START_SUBURB_CELL) return places.get(location) ?? cityPlan.places[guests[location] ?? ''];
  const plot = cityPlan.plots[location];
  return plot && { ...plot, picture: '' };
}

/** On a plot that of what stands there now. */
const pictureOf = ({ id, level, canUp, location }: Standing, { picture }: Place): string =>
  (location > START_SUBURB_CELL ? (resources.get(id ?? 0) ?? '') : picture).replace(
    '{look}',
    String(lookOf({ canUp, level })),
  );

/** 1 to 4. Halls without levels grow with the Palace. */
function lookOf({ canUp, level }: Pick<Standing, 'canUp' | 'level'>): number {
  const height = canUp === 1 ? level : (modelOf(ControllerConst.Build)?.getBuildNowLv(BuildId.PALACE) ?? 0);
  return Math.max(1, cityPlan.looks.filter((from) => from <= height).length);
}

/** What is too large on the city's map has other pictures for screens. */
const portraits: Readonly<Record<number, string>> = {
  [BuildId.PALACE]: 'building/palace-{look}',
  [BuildId.CITYWALL]: 'building/wall-{look}',
};

/** The building at a level, for screens: 280 x 260, the middle of its ground at (140, 180). */
export function portraitOf({ id = 0, canUp }: Pick<Standing, 'id' | 'canUp'>, level: number): string {
  const picture = portraits[id] ?? resources.get(id) ?? cityPlan.places[names.get(id) ?? '']?.picture ?? '';
  return picture.replace('{look}', String(lookOf({ canUp, level })));
}

/** How a building shows in the city; nothing for one that has no place. */
export function getBuildShowDataByCell(building: Standing): BuildShowData | undefined {
  const place = building.location > 0 ? placeOf(building) : undefined;
  if (!place) return undefined;
  const { at, scale, plate, sign, tap, roof = [], glow = '', light, behind = [] } = place;
  const isPlot = building.location > START_SUBURB_CELL;
  const [tapX = 0, tapY = 0, width = 0, tapHeight = 0] = tap;
  const foot = Math.max(tapY + tapHeight, plate[1] + plateHeight);
  const box = ([width, height, x, y]: Canvas) =>
    [at[0] - x * scale, at[1] - y * scale, width * scale, height * scale] as const;
  const [x, y, buildW, buildH] = box(canvases[building.location] ?? common);
  const [spaceX, spaceY, spaceW, spaceH] = box(common);
  const plotGround = building.location < firstSmallPlot ? 1 : 0.6;
  const ground = isPlot ? plotGround : (grounds[building.location] ?? scale);
  return {
    get id() {
      return building.id;
    },
    at,
    ground,
    get buildImg() {
      return pictureOf(building, place);
    },
    x,
    y,
    buildW,
    buildH,
    actionLayerX: plate[0] - ring.width / 2,
    actionLayerY: ringTop(place),
    spaceImg: isPlot || building.showEmpty === 1 ? cityPlan.empty : '',
    spaceX,
    spaceY,
    spaceW,
    spaceH,
    addClickGp: true,
    get clickGpAttr() {
      const y = roof[lookOf(building) - 1] ?? roof[0] ?? tapY;
      return { x: tapX, y, width, height: foot - y };
    },
    plate,
    get sign(): Spot {
      return [sign[0] ?? 0, sign[lookOf(building)] ?? sign[1] ?? 0];
    },
    glow,
    light: light ?? [at[0] - 26 * ground, at[1] + 8 * ground],
    get behind() {
      return behind.map(([x = 0, y = 0, from = 1]) => ({ at: [x, y] as const, isHidden: lookOf(building) >= from }));
    },
  };
}
