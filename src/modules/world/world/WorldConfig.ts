import { toNumbers, toPair } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { App } from '#framework/App.ts';
import { CityKind } from '#framework/ids/CityKind.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { dotKeyOf, footprintKeys, WorldGrid } from './rules/WorldGrid.ts';
import type { Area } from './tables/areas.ts';
import { areasOf, darkPieceOf } from './tables/areas.ts';
import { type DecorationInfo, Decorations } from './tables/DecorationInfo.ts';
import type { RankBand } from './tables/rankBands.ts';
import { rankBandsOf } from './tables/rankBands.ts';
import type { AdornmentRow, BlockRow, CityRow, FoeRow, MineRow, SearchRow } from './tables/rows.ts';
import { WorldMeasures } from './tables/WorldMeasures.ts';

const { playerCity, systemCity, mine, fort, bartizan, leagueMine, depot, threeCamp, threeBoss } = ViewDotType;
/** Marches against these cost the orders of a fight, all others those of a hunt. */
const fought: readonly ViewDotType[] = [
  playerCity,
  systemCity,
  mine,
  fort,
  bartizan,
  leagueMine,
  depot,
  threeCamp,
  threeBoss,
];

const kindTexts: Readonly<Record<number, number>> = {
  [CityKind.di]: 3839,
  [CityKind.ming]: 3840,
  [CityKind.jun]: 3841,
  [CityKind.xian]: 3842,
};

function levelsOf(cell = '0:0'): { s: number; e: number } {
  const { k: s, v: e } = toPair(cell);
  return { s, e };
}

/** The tables of the world map, and what follows from them. */
export class WorldConfig extends WorldMeasures {
  static init: Settings<'world_init'> = {};
  static block: Rows<BlockRow> = {};
  static city: Rows<CityRow> = {};
  static mine: Rows<MineRow> = {};
  static rebel: Rows<FoeRow> = {};
  /** The chiefs of rebels. */
  static head: Rows<FoeRow> = {};
  static camp: Rows<FoeRow> = {};
  static adornment: Rows<AdornmentRow> = {};
  static search: Rows<SearchRow> = {};
  static personalRankAwards: readonly RankBand[] = [];
  static leagueRankAwards: readonly RankBand[] = [];
  static darkGrids: readonly Area[] = [];
  private static minePosName: readonly (string | undefined)[] = [];
  private static cityStartDotPos = new Map<number, Point>();
  private static dotToIds = new Map<number, number>();
  /** Worked out after the start, which it would hold up. */
  private static decorations: Decorations | undefined;

  /** Reports that one list of the war for the system cities keeps. */
  static readonly cityWarReportLimit = 50;
  static readonly THE_WORLD_NAME_COLOR: Readonly<Record<CityKind, number>> = {
    [CityKind.di]: 0xbf4949,
    [CityKind.ming]: 0xffcf4e,
    [CityKind.jun]: 0xfff0c8,
    [CityKind.xian]: 0xfff0c8,
    [CityKind.player]: 0xca75bd,
    [CityKind.alliance]: 0x2d80a7,
  };
  /** The owner's flag on each tile of a resource site, by `pi` less 1, from the corner of the tile's box. */
  static readonly MINE_FLAG_POS = [
    { x: 132, y: 108 },
    { x: 104, y: 75 },
    { x: 196, y: 75 },
    { x: 131, y: 55 },
  ].map((place) => ({ ...place, anchorX: 128, anchorY: 121 }));

  static initConfig(tables: Tables): void {
    WorldConfig.init = settingsOf(tables, 'world_init');
    WorldConfig.block = rowsOf(tables, 'world_block');
    WorldConfig.city = rowsOf(tables, 'world_city');
    WorldConfig.mine = rowsOf(tables, 'world_mine');
    WorldConfig.rebel = rowsOf(tables, 'world_rebel');
    WorldConfig.head = rowsOf(tables, 'world_head');
    WorldConfig.camp = rowsOf(tables, 'world_camp');
    WorldConfig.adornment = rowsOf(tables, 'world_adornment');
    WorldConfig.search = rowsOf(tables, 'world_search');

    const { getInitValue: setting } = WorldConfig;
    WorldMeasures.grid = new WorldGrid(Number(setting('wolrdXY') ?? 500), Number(setting('blockRange')));
    WorldConfig.initDotToIds();
    WorldConfig.decorations = undefined;
    const names = setting('positionName')?.split(',') ?? [];
    WorldConfig.minePosName = [1, 2, 0, 3].map((at) => names[at]);
    const honours = (['titleId', 'buffIcon'] as const).map((key) => ({ k: Number(setting(key)), v: 1 }));
    WorldConfig.personalRankAwards = rankBandsOf(setting('personalRankAwards'));
    WorldConfig.leagueRankAwards = rankBandsOf(setting('leagueRankAwards'), honours);
    WorldConfig.darkGrids = Object.values(WorldConfig.block)
      .filter(({ special }) => Number(special) === 1)
      .flatMap(({ coordinate }) => areasOf(coordinate));
  }

  private static initDotToIds(): void {
    WorldConfig.cityStartDotPos = new Map();
    WorldConfig.dotToIds = new Map();
    for (const { id, coordinate, grid } of Object.values(WorldConfig.city)) {
      const [area] = areasOf(coordinate);
      const [x = 0, y = 0] = area ? [area.x2, area.y2] : toNumbers(coordinate);
      WorldConfig.cityStartDotPos.set(id, { x, y });
      for (const key of footprintKeys(x, y, grid)) WorldConfig.dotToIds.set(key, id);
    }
  }

  static getInitValue = (key: Setting<'world_init'>): string | undefined => WorldConfig.init[key]?.value;
  static getCity = (id: number): CityRow | undefined => WorldConfig.city[id];
  static getMine = (id: number): MineRow | undefined => WorldConfig.mine[id];
  static getRebel = (id: number): FoeRow | undefined => WorldConfig.rebel[id];
  static getHead = (id: number): FoeRow | undefined => WorldConfig.head[id];
  static getCamp = (id: number): FoeRow | undefined => WorldConfig.camp[id];
  static getBlock = (id: number): BlockRow | undefined => WorldConfig.block[id];
  static getSearch = (category: number): SearchRow | undefined => WorldConfig.search[category];
  static getDecoration = (id: number): AdornmentRow | undefined => WorldConfig.adornment[id];

  static readonly findDecorations = (): Decorations => {
    const { adornment, grid, UNIT_WIDTH: width, UNIT_HEIGHT: height } = WorldConfig;
    WorldConfig.decorations ??= new Decorations(adornment, grid, { width, height });
    return WorldConfig.decorations;
  };
  static getDecorationToInfos = (key: number): DecorationInfo | undefined => WorldConfig.findDecorations().at(key);

  static getDarkGridImg = (x: number, y: number): string | undefined => darkPieceOf(WorldConfig.darkGrids, x, y);
  /** Follows the name of a resource site, by `pi` less 1. */
  static getPositionName = (index: number): string => WorldConfig.minePosName[index] ?? '';
  static getMaxSearchRange = (category: number) => levelsOf(WorldConfig.getSearch(category)?.range);
  static getDefaultRange = (category: number) => levelsOf(WorldConfig.getSearch(category)?.defaultrng);

  static getCityStartDotPos = (id: number): Point | undefined => WorldConfig.cityStartDotPos.get(id);
  static getCityIdByDotPos = (x: number, y: number): number | undefined => WorldConfig.dotToIds.get(dotKeyOf(x, y));
  static getCityKindText = (kind: number): string => (kindTexts[kind] ? App.tr(kindTexts[kind]) : '');

  /** Where a system city is drawn. */
  static getCityMapPos(id: number): Point | undefined {
    const start = WorldConfig.getCityStartDotPos(id);
    const city = WorldConfig.getCity(id);
    return start && city && WorldConfig.grid.centreOf(start.x, start.y, city.grid);
  }

  /** The item that a march costs and its count, "24:4". */
  static getWorldOrderCost(kind: ViewDotType, isRally = false): string {
    const key = `${isRally ? 'encircle' : 'single'}${fought.includes(kind) ? 'Fight' : 'Monster'}Cost` as const;
    return WorldConfig.getInitValue(key) ?? '';
  }
}
