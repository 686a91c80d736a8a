import { isValue } from '#common/records/copyTab.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { App } from '#framework/App.ts';
import { BuildCell } from '#framework/ids/BuildCell.ts';
import { BuildConfig } from '../build/BuildConfig.ts';
import type { Cost } from '../build/tables/prices.ts';
import { CampUtil } from './CampUtil.ts';
import { e_camp_item } from './e_camp_item.ts';
import type { TrainingTeam } from './messages.ts';

/** States as the server numbers them; from 100 on the client's own, for places without a team. */
const states: Readonly<Record<number, e_camp_item>> = {
  1: e_camp_item.ing,
  2: e_camp_item.wait,
  3: e_camp_item.finish,
  100: e_camp_item.free,
  200: e_camp_item.free,
  300: e_camp_item.more,
};

const names: Readonly<Record<number, () => string>> = {
  [BuildCell.ARCHER]: () => App.tr('弓兵'),
  [BuildCell.INFANTRY]: () => App.tr('步兵'),
  [BuildCell.SOWAR]: () => App.tr('骑兵'),
  [BuildCell.SCHEMER]: () => App.tr('策士'),
};

/** What an entry of a barracks can say: a team of the server, or one of the client's own places. */
type Entry = Partial<Omit<TrainingTeam, 'st'>> & { readonly st?: number };

/** A batch of troops that trains, waits or is ready; or a place for one. */
export class CampRecruitTeamVo {
  id: number | undefined;
  /** Place of the barracks. */
  loc = 0;
  num = 0;
  /** Seconds left at `lastLoadTime`. */
  cd = 0;
  lastLoadTime = 0;
  type: e_camp_item | undefined;
  /** VIP level that opens the place, and how many teams it allows then. */
  openLimit = 0;
  limitNum = 0;

  refreshDatasByService({ uuid, loc, n, ft, st }: Entry): void {
    if (isValue(uuid)) this.id = uuid;
    if (isValue(loc)) this.loc = loc;
    if (isValue(n)) this.num = n;
    if (isValue(ft)) this.cd = ft;
    if (ft) this.lastLoadTime = DateUtils.getTime(true);
    if (st) this.type = states[st] ?? this.type;
  }

  refreshCd({ ft }: Entry): void {
    if (!isValue(ft)) return;
    this.cd = ft;
    this.lastLoadTime = DateUtils.getTime(true);
  }

  getRecruitLeftTime(): number {
    return this.cd > 0 ? Math.max(0, this.cd - (DateUtils.getTime(true) - this.lastLoadTime)) : 0;
  }

  /** Seconds for the whole team in that barracks: the server tells only what is left. */
  getTotalTime(level: number, building: number): number {
    return CampUtil.getTrainTime(this.num, level, building);
  }

  /** What it costs to finish it now. */
  getRecruitCurrentFinishValue(): Cost {
    return BuildConfig.getCostByTime(this.getRecruitLeftTime());
  }

  setCreateNum(count: number): void {
    this.num = count;
  }

  getName(): string {
    return names[this.loc]?.() ?? '';
  }
}
