import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { DongZhuoConfig } from '#modules/activity/dongZhuo/DongZhuoConfig.ts';
import { ImperialCourtConfig } from '#modules/activity/imperialCourt/ImperialCourtConfig.ts';
import { NanmanConfig } from '#modules/activity/nanman/NanmanConfig.ts';
import { SnowmanConfig } from '#modules/activity/snowman/SnowmanConfig.ts';
import { ZhangJiaoConfig } from '#modules/activity/zhangJiao/ZhangJiaoConfig.ts';
import { LeagueConfig } from '#modules/league/league/LeagueConfig.ts';
import { CampConfig } from '../CampConfig.ts';
import { WorldConfig } from '../WorldConfig.ts';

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
  /** Of a mine: its resource. */
  readonly type?: number;
}

type Lookup = Partial<Record<ViewDotType, (id: number) => DotRow | undefined>>;

const buildings: Lookup = {
  [ViewDotType.fort]: (id) => LeagueConfig.fort[id],
  [ViewDotType.leagueMine]: (id) => LeagueConfig.mine[id],
  [ViewDotType.bartizan]: (id) => LeagueConfig.bartizan[id],
  [ViewDotType.depot]: (id) => LeagueConfig.depot[id],
};

const rows: Lookup = {
  ...buildings,
  [ViewDotType.systemCity]: WorldConfig.getCity,
  [ViewDotType.mine]: WorldConfig.getMine,
  [ViewDotType.rebel]: WorldConfig.getRebel,
  [ViewDotType.rebelBoss]: WorldConfig.getHead,
  [ViewDotType.camp]: WorldConfig.getCamp,
  [ViewDotType.dz_rebel]: DongZhuoConfig.getNpc,
  [ViewDotType.dongzhou]: DongZhuoConfig.getBoss,
  [ViewDotType.zj_rebel]: ZhangJiaoConfig.getNpc,
  [ViewDotType.zhangjiao]: ZhangJiaoConfig.getBoss,
  [ViewDotType.nm_rebel]: NanmanConfig.getNpc,
  [ViewDotType.nanman]: NanmanConfig.getBoss,
  [ViewDotType.imperialCourt]: ImperialCourtConfig.getNpc,
  [ViewDotType.threeCamp]: CampConfig.getNpc,
  [ViewDotType.threeBoss]: CampConfig.getBossDataById,
  [ViewDotType.snowman]: SnowmanConfig.getCurrent,
};

/** The row of an object in the table of its kind. A lord's city has none. */
export const dotRowOf = (kind: ViewDotType | undefined, id: number | undefined): DotRow | undefined =>
  kind && id !== undefined ? rows[kind]?.(id) : undefined;

export const isLeagueBuilding = (kind: ViewDotType | undefined): boolean => !!kind && kind in buildings;
