import { _ccStr } from '#common/look/colours.ts';
import { formatCount } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { LeagueBuildType } from '../LeagueEnums.ts';
import type { LeagueBuildVo } from '../records/LeagueBuildVo.ts';
import type { LeagueVo } from '../records/LeagueVo.ts';
import type { BartizanRow, BuildingRow, FortRow } from '../tables/rows.ts';

/** A row of the tables of buildings, with its kind. */
export interface BuildTile {
  readonly conf: BuildingRow;
  readonly tab: LeagueBuildType;
  /** Height that the only one of its kind fills; none or 0 for others. */
  readonly room?: number;
}

/** What the button of a tile does. All but the first lead to the building. */
export const DoBtnState = { none: 0, place: 1, build: 2, go: 3, expiring: 4, garrison: 5 } as const;
export type DoBtnState = (typeof DoBtnState)[keyof typeof DoBtnState];

interface Need {
  readonly text: string;
  readonly isMet: boolean;
}

interface TileLook {
  readonly doBtnState: DoBtnState;
  readonly status: string;
  /** Where the building stands. */
  readonly place?: string;
  /** What must be met before it can be built: markup. */
  readonly needs?: readonly Need[];
  /** The button is there, but grey. */
  readonly isBarred?: boolean;
}

const { none, place, build, go, expiring, garrison } = DoBtnState;
const { fort, bartizan, mine } = LeagueBuildType;

const locked = (...needs: Need[]): TileLook => ({ doBtnState: none, status: App.tr(5096), needs });
const open = (): TileLook => ({ doBtnState: place, status: App.tr(5097) });

const condition = (text: number, isMet: boolean, needed: number): Need => ({
  text: App.tr(text, isMet ? _ccStr.green : _ccStr.red, formatCount(needed)),
  isMet,
});

/** How a building of that row stands in the alliance. */
export function lookOfTile({ conf, tab }: BuildTile, league: LeagueVo): TileLook {
  const building = league.getLeaguoBuildVo(tab, conf.id);
  if (building) return lookOfBuilding(building, conf);
  if (tab === fort) {
    const { people, strength } = conf as FortRow;
    const [hasPeople, hasStrength] = league.meetsNeedsOf(conf as FortRow);
    if (hasPeople && hasStrength) return open();
    return locked(condition(5172, hasPeople, people), condition(5173, hasStrength, strength));
  }
  if (!league.getIsHasLeaguoFort()) return locked({ text: App.tr(5174), isMet: false });
  const { stage } = conf as BartizanRow;
  if (tab === bartizan && league.science < stage) return locked({ text: App.tr(5212, stage), isMet: false });
  return tab === mine && league.getIsHasLeaguoMine() ? { ...open(), status: App.tr(5211), isBarred: true } : open();
}

function lookOfBuilding(building: LeagueBuildVo, conf: BuildingRow): TileLook {
  const { x, y } = building.getPoint();
  const where = { place: App.tr(5170, x, y) };
  const isComplete = building.getIsComplete();
  // The time that is left is shown by the tile itself.
  if (isComplete && building.getIsDel()) return { doBtnState: go, status: '', ...where };
  if (isComplete && building.getIsExt()) return { doBtnState: expiring, status: '', ...where };
  const status = App.tr(5171, formatCount(building.getProgress()), formatCount(conf.buildvalue));
  return { doBtnState: !isComplete ? build : building.getType() === fort ? garrison : go, status, ...where };
}
