import { PushUtils } from '#common/notifications/PushUtils.ts';
import { isValue } from '#common/records/copyTab.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { assign } from '#engine/assign.ts';
import type { BuildActionType } from '../BuildActionType.ts';
import { BuildConfig } from '../BuildConfig.ts';
import { BuildState } from '../BuildState.ts';
import type { BuildingRecord, BuildingWork } from '../messages.ts';
import type { BuildShowData } from '../showData.ts';
import type { BaseRow } from '../tables/rows.ts';
import { actionsOf } from './actions.ts';
import type { Condition } from './Condition.ts';
import { type InfoRow, type LevelCells, levelTable } from './details.ts';
import { lockTips } from './lockTips.ts';
import { canUpgrade, upgradeConditions } from './upgrade.ts';

/** A building of the city: what the tables say of it, what the server says, and what all buildings have in common. */
export class BuildVo {
  // Fields of the building's row. The constructor fills them by `initData`, so a subclass must not give them values of
  // its own.
  declare id: number;
  declare name: string;
  declare type: number;
  declare location: number;
  /** 1: it has levels. */
  declare canUp: number;
  /** 1: an empty site is shown until it is built. */
  declare showEmpty: number;
  /** What unlocks it: a `SysOpenKind` and its value. */
  declare openLimit: readonly string[] | undefined;
  /** Buildings that must be as high as its next level. */
  declare upLimit: readonly string[] | undefined;
  declare maxLevel: number;
  declare canRemove: number;
  /** Factors of its costs, its output and its storage. */
  declare reWood: number;
  declare reStone: number;
  declare reIron: number;
  declare inWood: number;
  declare inStone: number;
  declare inIron: number;
  declare inFarm: number;
  declare inGem: number;
  declare stoWood: number;
  declare stoStone: number;
  declare stoIron: number;
  declare stoFarm: number;
  declare stoGem: number;
  declare strengthPram: number;
  /** Level from which it can be rebuilt; 0 never. */
  declare refromLevel: number;
  declare desc: string;
  /** Names of what its levels give. */
  declare introduction: readonly string[] | undefined;

  declare isLock: boolean;
  declare isCreated: boolean;
  declare state: BuildState;
  declare level: number;
  /** Level of its rebuilding. */
  declare rl: number;
  /** Seconds of work that were left at `upingLastLoadTime`. */
  declare upingCd: number;
  declare upingLastLoadTime: number;
  /** 1 once the free speed-up was used, and once the alliance was asked for help. */
  declare isF: number | undefined;
  declare reqHelp: number | undefined;
  /** The builder at work, 1 or 2. */
  declare queueId: number | undefined;
  /** The last table that `getBuildMoreInfo` made. */
  declare moreInfoList: LevelCells[] | undefined;
  /** Where it stands in the city and how it looks. */
  declare showData: BuildShowData | undefined;

  constructor(row?: Partial<BaseRow>) {
    this.canRemove = 0;
    this.strengthPram = 0;
    this.isLock = true;
    this.isCreated = false;
    this.state = BuildState.FREE;
    this.level = 0;
    this.rl = 0;
    this.upingCd = 0;
    this.upingLastLoadTime = 0;
    this.initData(row);
  }

  initData(row: Partial<BaseRow> | undefined): void {
    if (!row) return;
    const real = (value: number | undefined) => Number(value ?? 0);
    assign<BuildVo>(this, {
      id: row.id,
      name: row.name,
      type: row.type,
      location: row.location,
      canUp: row.islevel,
      showEmpty: row.show,
      maxLevel: row.maxlv,
      canRemove: row.remove,
      reWood: real(row.re_wood),
      reStone: real(row.re_stone),
      reIron: real(row.re_iron),
      inWood: real(row.in_wood),
      inStone: real(row.in_stone),
      inIron: real(row.in_iron),
      inFarm: real(row.in_farm),
      inGem: real(row.in_gem),
      stoWood: real(row.sto_wood),
      stoStone: real(row.sto_stone),
      stoIron: real(row.sto_iron),
      stoFarm: real(row.sto_farm),
      stoGem: real(row.sto_gem),
      strengthPram: real(row.strengthpram),
      refromLevel: real(row.reformlv),
      desc: row.des,
    });
    this.initOpenLimit(row.open);
    this.initUpLimit(row.uplimit);
    this.initIntroduction(row.introduction);
    if (row.islevel === 0 && row.show === 0) this.isCreated = true;
  }

  initOpenLimit(cell: string | undefined): void {
    if (cell) this.openLimit = cell.split(':');
  }
  initUpLimit(cell: string | number | undefined): void {
    if (cell) this.upLimit = String(cell).split(';');
  }
  initIntroduction(cell: string | undefined): void {
    if (cell) this.introduction = cell.split(',');
  }

  // ---- what the server says ----

  refreshDatasByService({ loc, lv, rl }: Partial<BuildingRecord>): void {
    if (isValue(loc)) this.location = loc;
    if (isValue(lv)) this.level = lv;
    if (isValue(rl)) this.rl = rl;
  }

  /** For other data of a plot. */
  updateBuildData(_data: object): void {}

  /** A work on it. */
  refreshUpingDatas(work: Partial<BuildingWork>): void {
    const { tid, ft, isF, rh, t, loc } = work;
    if (!this.id && tid) {
      this.id = tid;
      this.name = BuildConfig.getBaseById(tid)?.name ?? '';
    }
    if (isValue(ft)) {
      this.upingCd = ft;
      this.upingLastLoadTime = DateUtils.getTime(true);
    }
    if (isValue(isF)) this.isF = isF;
    if (isValue(rh)) this.reqHelp = rh;
    this.queueId = work.qid;
    if (t === 1) this.state = BuildState.CREATING;
    else if (t === 2) this.state = BuildState.UPING;
    if (loc) this.location = loc;
    if (isValue(ft)) this.updateTipsPushBuildLv(ft);
  }

  setBuildState(state: BuildState): void {
    this.upingCd = 0;
    this.state = state;
    this.updateTipsPushBuildLv(0);
  }

  /** The device tells the player when the building is finished. */
  updateTipsPushBuildLv(seconds: number): void {
    if (seconds > 0) PushUtils.setBuildAlarmNotif(this.id, this.location, seconds);
    else PushUtils.delBuildAlarmNotif(this.id, this.location);
  }

  // ---- what screens ask ----

  /** Seconds of work that are left by now. */
  getUpLeftTime(): number {
    if (!this.upingCd) return 0;
    return Math.max(0, this.upingCd - (DateUtils.getTime(true) - this.upingLastLoadTime));
  }

  getHasFreeSpeedUpBubble(): boolean {
    return this.state !== BuildState.FREE && !this.isF;
  }

  isReachMaxLevel(): boolean {
    return this.level >= this.maxLevel;
  }

  getLockTips(): string {
    return lockTips(this.openLimit);
  }

  /** What the next level asks for. */
  getUpgradeConditions(): Condition[] {
    return upgradeConditions(this);
  }

  /** Whether it can have its next level, whatever the builders do. */
  getIsCanUpgrade(withCosts = false): boolean {
    return canUpgrade(this, withCosts);
  }

  /** The buttons of its ring; nothing where it has none. */
  getBuildActionBtns(): BuildActionType[] | undefined {
    return actionsOf(this);
  }

  isShowDetailData(): boolean {
    return !!this.introduction?.length;
  }

  /** What a level gives. */
  getBuildInfoByIntroduction(_level: number): InfoRow[] {
    return [];
  }

  /** A table of all levels; nothing for a building whose levels have nothing to tell. Whoever holds an old one sees it empty. */
  getBuildMoreInfo(): LevelCells[] | undefined {
    this.dropMoreInfo();
    if (this.isShowDetailData()) this.moreInfoList = this.makeMoreInfo();
    return this.moreInfoList;
  }

  protected makeMoreInfo(): LevelCells[] | undefined {
    return levelTable(this);
  }

  private dropMoreInfo(): void {
    if (this.moreInfoList) this.moreInfoList.length = 0;
    this.moreInfoList = undefined;
  }
}
