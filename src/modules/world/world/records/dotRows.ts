import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { awaited } from '#modules/awaited.ts';
import { CampConfig } from '../CampConfig.ts';
import { WorldConfig } from '../WorldConfig.ts';

/** What the rows of all kinds of objects have in common. */
export interface DotRow {
  readonly name: string;
  readonly level?: number;
  /** The price of scouting, "3:200". */
  readonly spy?: string;
  /** Of an alliance's building: the progress at which it is complete. */
  readonly buildvalue?: number;
  /** Of a mine: its resource. */
  readonly type?: number;
}

type Lookup = Partial<Record<ViewDotType, (id: number) => DotRow | undefined>>;

const buildings: Lookup = {
  [ViewDotType.fort]: (id) => awaited.LeagueConfig?.fort[id],
  [ViewDotType.leagueMine]: (id) => awaited.LeagueConfig?.mine[id],
  [ViewDotType.bartizan]: (id) => awaited.LeagueConfig?.bartizan[id],
  [ViewDotType.depot]: (id) => awaited.LeagueConfig?.depot[id],
};

const rows: Lookup = {
  ...buildings,
  [ViewDotType.systemCity]: WorldConfig.getCity,
  [ViewDotType.mine]: WorldConfig.getMine,
  [ViewDotType.rebel]: WorldConfig.getRebel,
  [ViewDotType.rebelBoss]: WorldConfig.getHead,
  [ViewDotType.camp]: WorldConfig.getCamp,
  [ViewDotType.dz_rebel]: (id) => awaited.DongZhuoConfig?.getNpc(id),
  [ViewDotType.dongzhou]: (id) => awaited.DongZhuoConfig?.getBoss(id),
  [ViewDotType.zj_rebel]: (id) => awaited.ZhangJiaoConfig?.getNpc(id),
  [ViewDotType.zhangjiao]: (id) => awaited.ZhangJiaoConfig?.getBoss(id),
  [ViewDotType.nm_rebel]: (id) => awaited.NanmanConfig?.getNpc(id),
  [ViewDotType.nanman]: (id) => awaited.NanmanConfig?.getBoss(id),
  [ViewDotType.imperialCourt]: (id) => awaited.ImperialCourtConfig?.getNpc(id),
  [ViewDotType.threeCamp]: CampConfig.getNpc,
  [ViewDotType.threeBoss]: CampConfig.getBossDataById,
  [ViewDotType.snowman]: (id) => {
    const row = awaited.SnowmanConfig?.getConfVo(id);
    // The row lists a name for each kind of snowman; the event knows which one is out.
    return row && { level: row.level, name: modelOf(ControllerConst.Snowman)?.getSnowmanData(row.name) ?? '' };
  },
};

/** The row of an object in the table of its kind. A lord's city has none. */
export const dotRowOf = (kind: ViewDotType | undefined, id: number | undefined): DotRow | undefined =>
  kind && id !== undefined ? rows[kind]?.(id) : undefined;

export const isLeagueBuilding = (kind: ViewDotType | undefined): boolean => !!kind && kind in buildings;
