import { type Pair, splitMuilt, toNumbers, toPair } from '#common/cells/pairs.ts';
import { type Rows, rowsOf, type Settings, settingsOf } from '#common/cells/tables.ts';
import { formatPercent } from '#common/text/numbers.ts';
import { AttrType } from '#framework/ids/AttrType.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { LeagueFT } from '#framework/ids/LeagueFT.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Tables } from '#framework/start/content.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { LeaguePersonnel, type LeaguePower } from './LeagueEnums.ts';
import { getJobName, getLeagueMj } from './myLeague.ts';
import { LeagueScienceVo } from './records/LeagueScienceVo.ts';
import type * as Row from './tables/rows.ts';

/** Settings by job, from the leader down. */
const powerLists = ['leaderPower', 'deputyLeaderPower', 'elitePower', 'massesPower'] as const;
/** Settings by kind of text: name, declaration, notice. */
const textLimits = ['unionNameMax', 'unionEnounce', 'unionNotice'] as const;

const setting = (key: Setting<'league_init'>): string => LeagueConfig.getInitValue(key) ?? '';
const whole = (key: Setting<'league_init'>): number => Number.parseInt(setting(key), 10);
const rightsOf = (job: number | undefined): number[] => toNumbers(LeagueConfig.base[job ?? 0]?.personnel);
const powerNames = (): string[][] => splitMuilt(setting('powerName'), ';', ':');
const bonusesOf = (job: number): number[][] =>
  splitMuilt(LeagueConfig.base[job]?.attrtypes ?? '', ';', ',').map((bonus) => bonus.map(Number));

/** The tables of alliances. */
export class LeagueConfig {
  static init: Settings<'league_init'> = {};
  static flag: Rows<Row.FlagRow> = {};
  /** Jobs by `LeagueJobId`. */
  static base: Rows<Row.JobRow> = {};
  static shop: Rows<Row.GoodRow> = {};
  static science: Rows<Row.ScienceRow> = {};
  static treasure: Rows<Row.TreasureRow> = {};
  static task: Rows<Row.TaskRow> = {};
  static active: Rows<Row.ActiveRow> = {};
  static fort: Rows<Row.FortRow> = {};
  static mine: Rows<Row.LeagueMineRow> = {};
  static bartizan: Rows<Row.BartizanRow> = {};
  static depot: Rows<Row.DepotRow> = {};
  static notice: Rows<{ readonly noticecontent: string }> = {};
  /** In the order of their ids. */
  static technology: readonly LeagueScienceVo[] = [];
  static technologyMap: ReadonlyMap<number, LeagueScienceVo> = new Map();

  static initConfig(tables: Tables): void {
    LeagueConfig.init = settingsOf(tables, 'league_init');
    LeagueConfig.flag = rowsOf(tables, 'league_flag');
    LeagueConfig.base = rowsOf(tables, 'league_base');
    LeagueConfig.shop = rowsOf(tables, 'league_shop');
    LeagueConfig.science = rowsOf(tables, 'league_science');
    LeagueConfig.treasure = rowsOf(tables, 'league_treasure');
    LeagueConfig.task = rowsOf(tables, 'league_task');
    LeagueConfig.active = rowsOf(tables, 'league_active');
    LeagueConfig.fort = rowsOf(tables, 'league_fort');
    LeagueConfig.mine = rowsOf(tables, 'league_mine');
    LeagueConfig.bartizan = rowsOf(tables, 'league_bartizan');
    LeagueConfig.depot = rowsOf(tables, 'league_depot');
    LeagueConfig.notice = rowsOf(tables, 'league_notice');
    LeagueConfig.technology = Object.values(LeagueConfig.science).map((row) => new LeagueScienceVo().initData(row));
    LeagueConfig.technologyMap = new Map(LeagueConfig.technology.map((science) => [science.id, science]));
  }

  static getInitValue = (key: Setting<'league_init'>): string | undefined => LeagueConfig.init[key]?.value;
  static getShop = (id: number): Row.GoodRow | undefined => LeagueConfig.shop[id];
  static getNotic = (id: number): { readonly noticecontent: string } | undefined => LeagueConfig.notice[id];
  static getLeagueMission = (id: number): Row.TaskRow | undefined => LeagueConfig.task[id];
  static getFortAddBuffIdList = (): string[] => setting('addBuff').split(';');

  // ---- jobs ----

  static getPower = (power: LeaguePower, job: number): number | undefined => LeagueConfig.base[job]?.[power];
  static isHavePower = (power: LeaguePower, job: number | undefined = getLeagueMj()): boolean =>
    job !== undefined && LeagueConfig.getPower(power, job) === 1;
  /** 1 if the table of powers shows that one for the job. */
  static isPower(job: number, power: number): 0 | 1 {
    const list = powerLists[job - 1];
    return list && toNumbers(setting(list)).includes(power) ? 1 : 0;
  }
  static getPowerNameById = (power: number): string | undefined =>
    powerNames().find(([number]) => Number(number) === power)?.[1];
  static getPowerMaxNum = (): number => powerNames().length;
  static canKick = (job: number): boolean => rightsOf(job).includes(LeaguePersonnel.Personnel2);

  /** The job's rights to appoint. Nothing for a job without any right over members. */
  static getPersonnel(job: number | undefined = getLeagueMj()): string[] | undefined {
    const rights = rightsOf(job);
    return rights.length > 0 ? rights.filter((right) => right !== LeaguePersonnel.Personnel2).map(String) : undefined;
  }

  /** The attributes that jobs raise: the leader has them all. */
  static getAddList = (): number[] => bonusesOf(1).map(([attribute = 0]) => attribute);

  /** What a job adds to an attribute, as it is shown; 0 if it does not raise it. */
  static getAddValue(job: number, attribute: number): string | 0 {
    const bonuses = bonusesOf(job);
    const at = bonuses.findIndex(([raised]) => raised === attribute);
    const value = String(LeagueConfig.base[job]?.attrvalue).split(';')[at] ?? '';
    if (bonuses[at]?.[1] === AttrType.VAL) return value;
    return bonuses[at]?.[1] === AttrType.PERCENT ? formatPercent(Number(value)) : 0;
  }

  /** For the alliance's chat. */
  static getJobNameAndColor(job?: number): { job: string; color: number } {
    const colours = setting('chatColor').split(';').map(Number);
    return { job: job ? getJobName(job) : '', color: colours[job ? job - 1 : 0] ?? 0 };
  }

  // ---- name and emblem ----

  /** Kind 1 is the name, 2 the declaration, 3 the notice. */
  static getStrMaxLength(kind: number): number | undefined {
    const limit = textLimits[kind - 1];
    return limit ? whole(limit) : undefined;
  }
  static getStrMinLength = (_kind?: number): number => whole('unionNameMin');
  static getCreateCost = (): Pair => toPair(setting('foundCost'));
  static getRenameCost = (): Pair => toPair(setting('unionRename'));

  /** With `unlock` only those of that condition; -1 is none. */
  static getFlagList = (kind: LeagueFT, unlock?: number | string): number[] =>
    Object.values(LeagueConfig.flag)
      .filter((row) => row.type === kind && (unlock === undefined || String(row.unlock) === String(unlock)))
      .map(({ id }) => id);
  /** The first of its kind stands in for an unknown one. */
  static getFTInfoById = (id: number, kind: LeagueFT): Row.FlagRow | undefined =>
    LeagueConfig.flag[id] ?? Object.values(LeagueConfig.flag).find(({ type }) => type === kind);

  // ---- science ----

  static getLeagueScienceById = (id: number): LeagueScienceVo | undefined => LeagueConfig.technologyMap.get(id);
  static getScienceStages = (): number => Math.max(0, ...LeagueConfig.technology.map(({ stage }) => stage));
  /** Unfinished ones first, and of those the recommended. */
  static getTechnologyByStage = (stage: number): LeagueScienceVo[] =>
    LeagueConfig.technology
      .filter((science) => science.stage === stage)
      .sort((a, b) => Number(a.getIsMaxLevel()) - Number(b.getIsMaxLevel()) || b.recommend - a.recommend);
  static getDonateTimesLimit = (): number => whole('donateLimit');
  static getRecommendScienceLimit = (): number => whole('scienceNum');

  static isOpenGoldDonate(): boolean {
    const [palace] = [modelOf(ControllerConst.Build)?.getBuildDataById(BuildId.PALACE) ?? []].flat();
    return (palace?.level ?? 0) >= whole('goldOpen');
  }

  /** What a donation costs and brings at the player's level. */
  static getDonateInfo(): { dntCostNum: number; getDonation: number; addExp: number } {
    const level = modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.lv ?? 0;
    const rows = splitMuilt(setting('donate'), ';', ',').map((row) => row.map(Number));
    const [, dntCostNum = 0, getDonation = 0, addExp = 0] =
      rows.findLast(([from = 0]) => from <= level) ?? rows[0] ?? [];
    return { dntCostNum, getDonation, addExp };
  }

  // ---- activity ----

  static getActive = (level: number): Row.ActiveRow | undefined => LeagueConfig.active[level];
  static getMaxActiveLv = (): number => Math.max(0, ...Object.values(LeagueConfig.active).map(({ id }) => id));
  static getActiveDesc = (level: number): string => LeagueConfig.getActive(level)?.describe ?? '';
  /** The top level has no next one: it keeps the score that led to it. */
  static getNeedScoreByLv = (level: number): number | undefined =>
    LeagueConfig.getActive(Math.min(level, LeagueConfig.getMaxActiveLv() - 1))?.needscore;
  /** Seconds that a new member waits for his share of the pool. */
  static getActiveResourcesCD = (): number => whole('activeResourcesCD') * 3600;
}
