import { GameUtils } from '#common/game/GameUtils.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { FriendRecord, ShareTier } from './messages.ts';

/** A friend who came by a link of the lord's. */
export class ShareActInviteVo {
  acc = '';
  n = '';
  lv = 0;
  img = '';
  /** What his levels bring, the lowest first. */
  readonly rewardTarList: { t: number; rw: readonly Reward[]; isGet?: boolean }[];

  constructor(targets: readonly ShareTier[]) {
    this.rewardTarList = GameUtils.copyTab([...targets]).sort((a, b) => a.t - b.t);
  }

  refreshData({ acc, n, lv, img }: FriendRecord): void {
    this.acc = acc || this.acc;
    this.n = n || this.n;
    this.lv = lv || this.lv;
    this.img = img || this.img;
  }

  refreshRewardTake(claimed: readonly number[]): void {
    for (const target of this.rewardTarList) target.isGet = claimed.includes(target.t);
  }

  /** Reward of the lowest level that was not claimed, or of the lowest of all. */
  getShowReward = (): readonly Reward[] =>
    (this.rewardTarList.find(({ isGet }) => !isGet) ?? this.rewardTarList[0])?.rw ?? [];

  getIsGetTotalReward = (): boolean => this.rewardTarList.every(({ isGet }) => isGet);

  /** The lowest level that he has reached and that was not claimed. */
  getTarRewardTag = (): number | undefined => this.rewardTarList.find(({ t, isGet }) => this.lv >= t && !isGet)?.t;

  getNowTarIsFinish = (): boolean => this.getTarRewardTag() !== undefined;
}
