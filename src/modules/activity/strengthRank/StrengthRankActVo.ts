import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { FirstLord, StrengthRankActBody } from './messages.ts';

/** The reward (`v`) for reaching a power (`k`). */
export interface PowerGoal {
  readonly k: number;
  readonly v: readonly Reward[];
  /** 1: it was claimed. */
  readonly isGet: number;
}

/** What a range of places gets. */
export interface PowerTier {
  readonly rs: readonly number[];
  readonly o: readonly Reward[];
}

/** What everybody gets from the place `last` on. */
export interface OutRank {
  readonly outRank: true;
  readonly o: readonly Reward[];
  readonly last: number;
}

/** Where those behind the last tier begin if that names no last place. */
const usualEnd = 100;

export const powerOfLord = (): number => modelOf(ControllerConst.Avatar)?.avatarInfo?.s ?? 0;

export const holdsPlace = ({ rs: [first = 0, last = first] }: PowerTier, place: number): boolean =>
  first <= place && place <= last;

export class StrengthRankActVo extends ActivityVo {
  /** The lord's place; −1: behind the last tier. */
  index = 0;
  /** Goals by their power. */
  targetMsg: readonly PowerGoal[] = [];
  /** Tiers by their places. */
  confs: readonly PowerTier[] = [];
  otherRank: readonly Reward[] = [];
  /** 1: the reward for the place was not claimed yet. */
  flag = 0;
  /** Portrait, name and power of who leads the ranking. */
  icId = '0';
  firName = '';
  firScore = 0;

  override updateData(body: StrengthRankActBody): void {
    super.updateData(body);
    const { targetMsg, hasget, rankMsg } = body;
    this.index = body.index ?? this.index;
    this.flag = body.rankFlag ?? this.flag;
    this.otherRank = body.otherRank ?? this.otherRank;
    if (targetMsg) {
      const isGet = (power: number) => this.targetMsg.find(({ k }) => k === power)?.isGet ?? 0;
      this.targetMsg = targetMsg.map((goal) => ({ isGet: isGet(goal.k), ...goal })).sort((a, b) => a.k - b.k);
    }
    if (hasget) this.targetMsg = this.targetMsg.map((goal) => ({ ...goal, isGet: Number(hasget.includes(goal.k)) }));
    if (rankMsg) this.confs = rankMsg.toSorted((a, b) => (a.rs[0] ?? 0) - (b.rs[0] ?? 0));
  }

  override forget(): void {
    this.targetMsg = this.targetMsg.map((goal) => ({ ...goal, isGet: 0 }));
  }

  updateFirPlayerData({ icId, name, score }: FirstLord): void {
    this.icId = String(icId || this.icId);
    this.firName = name || this.firName;
    this.firScore = score || this.firScore;
  }

  /** Goals that the lord's power reaches, and whose rewards wait. */
  getTRewardRed(): number {
    const power = powerOfLord();
    return this.targetMsg.filter(({ k, isGet }) => k <= power && isGet !== 1).length;
  }

  getRankReward(): (PowerTier | OutRank)[] {
    const end = this.confs.at(-1);
    if (!end) return [];
    const last = end.rs[1] ? end.rs[1] + 1 : usualEnd;
    return [...this.confs, { o: this.otherRank, outRank: true, last }];
  }

  /** Whether a tier holds the lord's place. */
  getIsInRank(): boolean {
    return this.confs.some((tier) => holdsPlace(tier, this.index));
  }
}
