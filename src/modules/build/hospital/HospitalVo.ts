import { toPairList } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { PushUtils } from '#common/notifications/PushUtils.ts';
import { TipsConst } from '#common/notifications/TipsConst.ts';
import { isValue } from '#common/records/copyTab.ts';
import { mergeRecord } from '#common/records/mergeRecord.ts';
import { formatCount } from '#common/text/numbers.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { BuildActionType } from '../build/BuildActionType.ts';
import { BuildBubbleType } from '../build/BuildBubbleType.ts';
import { BuildConfig } from '../build/BuildConfig.ts';
import type { BuildingRecord } from '../build/messages.ts';
import { BuildVo } from '../build/records/BuildVo.ts';
import { type InfoRow, type LevelCells, levelTable } from '../build/records/details.ts';
import { HospitalConst } from './HospitalConst.ts';
import { hospitalActions } from './hospitalActions.ts';

const bubbles: Readonly<Record<number, BuildBubbleType>> = {
  [ResourceConst.ARCHER]: BuildBubbleType.ARCHERFINISH,
  [ResourceConst.INFANTRY]: BuildBubbleType.INFANTRYFINISH,
  [ResourceConst.SOWAR]: BuildBubbleType.SOWARFINISH,
  [ResourceConst.ADVISER]: BuildBubbleType.SCHEMERFINISH,
};

/** The infirmary: who lies there, who is being healed, who is well again. */
export class HospitalVo extends BuildVo {
  /** Wounded infantry, cavalry, archers, strategists. */
  hi = 0;
  hc = 0;
  har = 0;
  had = 0;
  /** 1 while healing runs, with the seconds that it takes. */
  hh = 0;
  ht = 0;
  /** Seconds left at `lastLoadTime`; absent until the server has told of it. */
  hft: number | undefined;
  private lastLoadTime = 0;
  /** Who is being healed, and who can leave: `8:100;9:20`. */
  hos: string | undefined;
  hosed: string | undefined;

  override refreshDatasByService(record: Partial<BuildingRecord>): void {
    super.refreshDatasByService(record);
    const { hi, hc, har, had, hh, ht, hft, hos, hosed } = record;
    mergeRecord<HospitalVo>(this, { hi, hc, har, had, hh, ht } as Partial<HospitalVo>);
    // The server tells both each time; what it leaves out is over.
    this.hos = hos;
    this.hosed = hosed;
    if (isValue(hft)) {
      this.hft = hft;
      this.lastLoadTime = DateUtils.getTime(true);
    }
    if (isValue(hft) || isValue(hh)) this.updateTipsPushHospital();
    if ([hi, hc, har, had].some(isValue))
      modelOf(ControllerConst.Hospital)?.notify(HospitalConst.WOUNDED_SOLDIER_REFRESH);
  }

  isHH(): boolean {
    return this.hh === 1;
  }

  /** Seconds of healing that are left; nothing before the server has told of any. */
  getLeftTime(): number | undefined {
    if (this.hft === undefined) return undefined;
    return Math.max(0, this.hft - (DateUtils.getTime(true) - this.lastLoadTime));
  }

  /** How many are being healed. */
  getHealNum(): number {
    return toPairList(this.hos).reduce((sum, { v }) => sum + v, 0);
  }

  /** The first kind of troops that are being healed, with icon and quality. */
  getHealConf() {
    return ItemConfig.getItemData(toPairList(this.hos)[0]?.k ?? ResourceConst.INFANTRY);
  }

  /** Whether somebody can leave. */
  isCanGet(): boolean {
    return !!this.hosed;
  }

  getBubbleType(): BuildBubbleType | undefined {
    return bubbles[toPairList(this.hosed)[0]?.k ?? 0];
  }

  /** Wounded lie there and nobody looks after them. */
  isShowEffect(): boolean {
    return !this.isHH() && [this.hi, this.hc, this.har, this.had].some((count) => count > 0);
  }

  override getBuildActionBtns(): BuildActionType[] {
    return hospitalActions(this);
  }

  private bedsAt(level: number): number {
    const more = Number(BuildConfig.getReformData(this.type, this.rl)?.[3] ?? 0);
    return Math.round((BuildConfig.getBuildDataByLv(level)?.hospital ?? 0) * (1 + more));
  }

  override getBuildInfoByIntroduction(level: number): InfoRow[] {
    return (this.introduction ?? []).map((key, at) => (at === 0 ? { key, value: this.bedsAt(level) } : { key }));
  }

  protected override makeMoreInfo(): LevelCells[] {
    return levelTable(this, ({ id }) => [formatCount(this.bedsAt(id))]);
  }

  /** The device tells the player when the healing is over. */
  updateTipsPushHospital(): void {
    const left = this.isHH() ? (this.getLeftTime() ?? 0) : 0;
    if (left > 0) PushUtils.setAlarmNotif(TipsConst.cureing, left);
    else PushUtils.delAlarmNotif(TipsConst.cureing);
  }
}
