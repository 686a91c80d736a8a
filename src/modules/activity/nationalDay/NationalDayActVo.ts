import { ItemUtils } from '#common/items/ItemUtils.ts';
import type { ActivityAward } from '#common/rewards/rows/ActivityAwardItem.ts';
import { claimState } from '#common/rewards/rows/claimState.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { NationalDayActBody } from './messages.ts';

const own = ['gts', 'gpts', 'rts', 'rpts', 'e', 'epts', 'ecgis', 'd', 'r', 'rrds', 'bf'] as const;

type Own = Required<Pick<NationalDayActBody, (typeof own)[number]>>;

/** Sets of placards are named by their places in `e`. */
export class NationalDayActVo extends ActivityVo implements Own {
  gts = 0;
  gpts = 0;
  rts = 0;
  rpts = 0;
  e: Own['e'] = [];
  epts: Own['epts'] = {};
  ecgis: Own['ecgis'] = [];
  /** Days on which the lord has logged in. */
  d = 0;
  r: Own['r'] = {};
  rrds: Own['rrds'] = [];
  bf: Own['bf'] = [];

  override updateData(body: NationalDayActBody): void {
    super.updateData(body);
    for (const key of own) assign<NationalDayActVo>(this, { [key]: body[key] ?? this[key] });
  }

  /** Sets stay in the bag, where no letter brings anything for them. */
  override get lastLine(): string {
    return App.tr(7737);
  }

  /** How many placards he may still give away. */
  getSendTimes = (): number => this.gts - this.gpts;

  // ---- gifts for logging in ----

  private stateOf = (day: number): AwardState => claimState(this.rrds.includes(day), day <= this.d);

  getLandViewList(claim: (day: number) => unknown): ActivityAward[] {
    const rows = Object.entries(this.r).map(([key, award]): ActivityAward => {
      const day = Number(key);
      return {
        award,
        awardState: this.stateOf(day),
        titleLb: App.tr(20660, day),
        way: { reached: this.d, goal: day },
        callback: () => claim(day),
      };
    });
    return rows.sort((a, b) => a.awardState - b.awardState);
  }

  /** He may log in on more days than have a gift. */
  getLandRed = (): number =>
    Number(Object.keys(this.r).some((day) => this.stateOf(Number(day)) === AwardState.CAN_GET));

  // ---- exchanges ----

  getExchangesLeft = (set: number): number => (this.e[set]?.maxExchangeTime ?? 0) - (this.epts[set] ?? 0);

  getRemindByIdx = (set: number): boolean => !this.ecgis.includes(set);

  canExchangeByIdx = (set: number): boolean => !!this.e[set]?.cost.every(({ k, v }) => ItemUtils.isItemEnough(k, v));

  getExchangeRed = (): number =>
    Number(
      this.e.some((_, set) => this.getExchangesLeft(set) > 0 && this.getRemindByIdx(set) && this.canExchangeByIdx(set)),
    );
}
