import { cut, product } from '#common/text/decimals.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { BuildActionType } from '#modules/build/build/BuildActionType.ts';
import { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { type InfoRow, type LevelCells, levelTable, named } from '#modules/build/build/records/details.ts';
import { getProduceSpeedByLv } from '#modules/build/build/tables/levels.ts';
import type { BaseRow } from '#modules/build/build/tables/rows.ts';
import type { ProductionTaskVo, ProductionUpdate } from './messages.ts';

const speedAt = (level: number): string => `${cut(product(100, getProduceSpeedByLv(level)), 0)}%`;

/** `cd` of a work that waits for its turn. */
const waiting = -1;

/** The building of the workshop, with its queues and its shop. Fields are only declared here, as in `BuildVo`. */
export class ProductionVo extends BuildVo {
  declare productQueues: ProductionTaskVo[];
  /** When each queue was last told of, in seconds. */
  declare lastRefreshs: Map<number, number>;
  /** Rows of `production_shop`: on offer, and bought. */
  declare shopIds: readonly number[];
  declare buyNums: readonly number[];
  /** Refreshes by category of the shop. */
  declare sr: ProductionUpdate['sr'];
  /** The very pieces of gear that are on offer. */
  declare equips: ProductionUpdate['equips'];
  /** A finished work has been announced, and not fetched yet. */
  declare isBotton: boolean;

  constructor(row?: Partial<BaseRow>) {
    super(row);
    this.productQueues = [];
    this.lastRefreshs = new Map();
    this.shopIds = [];
    this.buyNums = [];
    this.isBotton = false;
  }

  updateData({ ts, shop, bi, sr, equips }: ProductionUpdate): void {
    if (bi) this.refreshBuyNum(bi);
    if (ts) this.updateProductQueues(ts, 2);
    this.shopIds = shop ?? this.shopIds;
    this.sr = sr ?? this.sr;
    this.equips = equips ?? this.equips;
  }

  /** 1: these are all; 2: they are new or have changed. */
  updateProductQueues(records: readonly ProductionTaskVo[] = [], mode: 1 | 2 = 1): void {
    const now = DateUtils.getTime(true);
    if (mode === 1) {
      this.productQueues = [];
      this.lastRefreshs.clear();
    }
    for (const record of records) {
      const at = this.productQueues.findIndex(({ id }) => id === record.id);
      if (at < 0) this.productQueues.push(record);
      else this.productQueues[at] = record;
      this.lastRefreshs.set(record.id, now);
    }
  }

  // ---- queues ----

  /** What is left for a queue: not below 0, but −1 for one that waits for its turn. */
  getLeftTime(queue: number | undefined): number {
    const record = this.productQueues.find(({ id }) => id === queue);
    if (!record) return 0;
    if (record.cd === waiting) return waiting;
    return Math.max(0, record.cd - (DateUtils.getTime(true) - (this.lastRefreshs.get(record.id) ?? 0)));
  }

  /** What the first finished queue has made: a row of `production_base`. */
  getFinishFirstId = (): number | null => this.productQueues.find(({ id }) => this.getLeftTime(id) === 0)?.tid ?? null;
  getIsProduct = (): boolean => this.productQueues.some(({ id }) => this.getLeftTime(id) > 0);

  /** Finished works take up their queue until they are fetched. */
  getFreeProduceTeamNum = (): number =>
    (AvatarConfig.getVipInfoByVipLevel()?.producenum ?? 0) - this.productQueues.length;

  // ---- the shop ----

  refreshBuyNum(bought: readonly number[]): void {
    this.buyNums = bought;
  }

  isBuy = (ware: number): boolean => this.buyNums.includes(ware);
  getNowRefreshNum = (category: number): number => this.sr?.[category] ?? 0;
  getEquipData = (ware: number): object | null => this.equips?.[ware] ?? null;

  // ---- the building ----

  override getBuildActionBtns(): BuildActionType[] | undefined {
    const actions = super.getBuildActionBtns()?.filter((action) => action !== BuildActionType.REFORM);
    const isAtWork = !this.isLock && this.isCreated && this.getIsProduct();
    return isAtWork && actions ? [...actions, BuildActionType.PRODUCTSPEED] : actions;
  }

  override getBuildInfoByIntroduction(level: number): InfoRow[] {
    return named(this, [speedAt(level)]);
  }

  protected override makeMoreInfo(): LevelCells[] | undefined {
    return levelTable(this, ({ id }) => [speedAt(id)]);
  }
}
