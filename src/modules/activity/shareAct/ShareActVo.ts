import { toNumbers } from '#common/cells/pairs.ts';
import { Countdown } from '#common/time/Countdown.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { type SharedGoodRow, ShopConfig } from '#modules/items/shop/ShopConfig.ts';
import { ActivityVo } from '../activity/ActivityVo.ts';
import type { ShareActBody, SharedPack, ShareTier } from './messages.ts';
import { ShareActInviteVo } from './ShareActInviteVo.ts';

/** A place for a friend who has not come yet, counted from 1. */
export interface FreePlace {
  readonly friIndex: number;
}

const claimed = (tiers: readonly ShareTier[], taken: readonly number[]): ShareTier[] =>
  tiers.map((tier) => ({ ...tier, isGet: taken.includes(tier.t) }));

export class ShareActVo extends ActivityVo {
  /** Rewards for the shares of a day, for all of them, and for the levels of a friend. */
  eveConf: readonly ShareTier[] = [];
  accConf: readonly ShareTier[] = [];
  invConf: readonly ShareTier[] = [];
  ra = 0;
  is = 0;
  /** Shares of today and in all. */
  evs = 0;
  acs = 0;
  invCn: { readonly k?: number } = {};
  private cd = new Countdown(0);
  ic = 0;
  inv: readonly ShareActInviteVo[] = [];
  /** Version of the links that are shared. */
  sv: number | string | undefined;
  /** Red packs that wait. */
  red: readonly SharedPack[] = [];
  /** What was claimed: of a day's shares, of all shares, and for each friend. */
  private evtk: readonly number[] = [];
  private actk: readonly number[] = [];
  private readonly itk = new Map<string, readonly number[]>();

  /** Lists come before what was claimed of them, and the friends' levels before the friends. */
  override updateData(body: ShareActBody): void {
    super.updateData(body);
    this.evtk = body.evtk ?? this.evtk;
    this.actk = body.actk ?? this.actk;
    for (const { acc, has } of body.itk ?? []) this.itk.set(acc, has);
    this.eveConf = claimed(body.eveConf ?? this.eveConf, this.evtk);
    this.accConf = claimed(body.accConf ?? this.accConf, this.actk);
    if (body.invConf) this.invConf = body.invConf.toSorted((a, b) => a.t - b.t);
    this.ra = body.ra ?? this.ra;
    this.evs = body.evs ?? this.evs;
    this.acs = body.acs ?? this.acs;
    this.invCn = body.invCn ?? this.invCn;
    if (typeof body.cd === 'number') this.cd = new Countdown(body.cd);
    this.ic = body.ic ?? this.ic;
    if (body.inv) this.dealWithInv(body.inv);
    for (const friend of this.inv) friend.refreshRewardTake(this.itk.get(friend.acc) ?? []);
    this.is = body.is ?? this.is;
    this.sv = body.sv || this.sv;
    this.red = body.red ?? this.red;
  }

  override forget(): void {
    this.evtk = this.actk = [];
    this.itk.clear();
  }

  private dealWithInv(friends: NonNullable<ShareActBody['inv']>): void {
    this.inv = friends.map((record) => {
      const friend = new ShareActInviteVo(this.invConf);
      friend.refreshData(record);
      return friend;
    });
  }

  /** Seconds until the game can be shared again. */
  getShareCD = (): number => this.cd.left;

  /** The number of shares with which the day's last reward is reached. */
  getDayShareMaxTime = (): number => Math.max(0, ...this.eveConf.map(({ t }) => t));

  /** What a friend brings first. */
  getFirReward = (): readonly Reward[] => this.invConf[0]?.rw ?? [];

  /** The friends, and behind them the places that are free. */
  getInviteInfo(): (ShareActInviteVo | FreePlace)[] {
    const free = Math.max(0, (this.invCn.k ?? 0) - this.inv.length);
    return [...this.inv, ...Array.from({ length: free }, (_, at) => ({ friIndex: this.inv.length + at + 1 }))];
  }

  getRedPackData = (): SharedPack | undefined => this.red[0];

  /** What the shop sells to a lord of his level. */
  getShopList(): SharedGoodRow[] {
    const own = AvatarUtil.getLevel();
    return Object.values(ShopConfig.shareshop).filter(({ level }) => {
      const [lowest = 0, highest = 0] = toNumbers(level);
      return lowest <= own && own <= highest;
    });
  }
}
