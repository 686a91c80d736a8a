import { BuildCell, START_SUBURB_CELL } from '../../../framework/ids/BuildCell.ts';
import { BuildId } from '../../../framework/ids/BuildId.ts';
import { cityPlan, type Place, type Spot } from './cityPlan.ts';

/** What is asked of a building's record. */
interface Standing {
  readonly id?: number | undefined;
  readonly location: number;
  readonly level: number;
  readonly canUp?: number;
  readonly showEmpty?: number;
}

/** Where a building stands on the city's map and how it looks, in points of the map. */
export interface BuildShowData {
  readonly id: number | undefined;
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
  /** Its taps go to an area of its own, for its picture reaches over others. */
  readonly addClickGp: boolean;
  readonly clickGpAttr: { readonly x: number; readonly y: number; readonly width: number; readonly height: number };
  /** Middle of the upper edge of its name plate. */
  readonly plate: Spot;
  /** Where a sign over its roof ends, at the level that it has now. */
  readonly sign: Spot;
  /** Pulses over an empty plot. */
  readonly glow: string;
}

/** Sizes of the pictures, and the point of each that stands on the middle of the ground. */
const canvases: Readonly<Record<string, readonly [width: number, height: number, x: number, y: number]>> = {
  'city/palace': [420, 390, 210, 272],
  'city/gate': [340, 320, 158, 238],
  'city/landing': [280, 200, 140, 120],
};
const common = [280, 260, 140, 180] as const;

/** The ring hangs below the name plate, so that the building stays in view. */
export const ring = { width: 480, height: 140, top: 22 } as const;

/** Event buildings have no ground of their own. */
const guests: Readonly<Record<number, string>> = {
  [BuildCell.SMITHY]: 'DEVICES',
  [BuildCell.ORDNANCE]: 'PRISON',
  [BuildCell.BEAST]: 'FEATHER',
};
const places = new Map(Object.entries(BuildCell).map(([name, cell]) => [cell as number, cityPlan.places[name]]));
const resources = new Map(Object.entries(BuildId).map(([name, id]) => [id as number, cityPlan.resources[name]]));

function placeOf({ id, location }: Standing): Place | undefined {
  if (location <= START_SUBURB_CELL) return places.get(location) ?? cityPlan.places[guests[location] ?? ''];
  const plot = cityPlan.plots[location];
  return plot && { ...plot, picture: resources.get(id ?? 0) ?? '' };
}

/** 1 to 4. Halls without levels always have the third look. */
const lookOf = ({ canUp, level }: Standing): number =>
  canUp === 1 ? Math.min(4, Math.max(1, Math.ceil(level / 5))) : 3;

/** Nothing for a building that has no place. */
export function getBuildShowDataByCell(building: Standing): BuildShowData | undefined {
  const place = building.location > 0 ? placeOf(building) : undefined;
  if (!place) return undefined;
  const { picture, at, scale, plate, sign, tap, glow = '' } = place;
  const isPlot = building.location > START_SUBURB_CELL;
  const [left = 0, top = 0, width = 0, height = 0] = tap;
  const box = (canvas: typeof common | (typeof canvases)[string]) =>
    [at[0] - canvas[2] * scale, at[1] - canvas[3] * scale, canvas[0] * scale, canvas[1] * scale] as const;
  const [x, y, buildW, buildH] = box(canvases[picture.replace('-{look}', '')] ?? common);
  const [spaceX, spaceY, spaceW, spaceH] = box(common);
  return {
    id: building.id,
    get buildImg() {
      return picture.replace('{look}', String(lookOf(building)));
    },
    ...{ x, y, buildW, buildH },
    actionLayerX: plate[0] - ring.width / 2,
    actionLayerY: plate[1] + ring.top,
    spaceImg: isPlot || building.showEmpty === 1 ? cityPlan.empty : '',
    ...{ spaceX, spaceY, spaceW, spaceH },
    addClickGp: true,
    clickGpAttr: { x: left, y: top, width, height },
    plate,
    get sign(): Spot {
      return [sign[0] ?? 0, sign[lookOf(building)] ?? sign[1] ?? 0];
    },
    glow,
  };
}
