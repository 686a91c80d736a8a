/*
 * Holds the share event's record and counts what waits in it, for the red dots of the tabs and of
 * the event as a whole. Updates from the server pass through here into the record, and the counts
 * are worked out from it at each call, giving 0 for the parts whose record is absent.
 */
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityBaseModel } from '../activity/ActivityBaseModel.ts';
import type { ShareActBody, ShareTier } from './messages.ts';
import { reportInviter } from './reportInviter.ts';
import { ShareActVo } from './ShareActVo.ts';

/**
 * With tiers at 1, 3 and 5, three shares and the first tier claimed, this gives 1: the tier at 3
 * is reached and open.
 */
const waiting = (tiers: readonly ShareTier[] = [], shares = 0): number =>
  tiers.filter(({ t, isGet }) => shares >= t && !isGet).length;

const { ShareAct, ShareActDaily, ShareActAcc, ShareActInvite, ShareActRedPack, ShareActShop } = ViewConst;

export class ShareActModel extends ActivityBaseModel<ShareActVo> {
  constructor() {
    super(
      ...([ActivityIds.SHARE_ACT, ShareActVo] as const),
      ...[ShareAct, ShareActDaily, ShareActAcc, ShareActInvite, ShareActRedPack, ShareActShop],
    );
  }

  override updateActivityByServer(body: ShareActBody | undefined): void {
    // Has to be read before `super` runs, which may fill `actData`; afterwards the first update
    // would look like any other.
    const isFirst = !this.actData;
    super.updateActivityByServer(body);
    if (isFirst && this.actData) void reportInviter(this.actData);
  }

  /** Also 1 when the game can be shared and that still counts today. */
  getDailyRed(): number {
    const { eveConf, evs = 0 } = this.actData ?? {};
    // If the day's last tier needs 3 shares, the third share ends this: 3 < 3 is false, even with
    // no wait left.
    const canShare =
      this.isRunning && !!this.actData && evs < this.actData.getDayShareMaxTime() && this.actData.getShareCD() === 0;
    return waiting(eveConf, evs) + Number(canShare);
  }

  getAccRed = (): number => waiting(this.actData?.accConf, this.actData?.acs);

  getInviteRed = (): number => this.actData?.inv.filter((friend) => friend.getNowTarIsFinish()).length ?? 0;

  /**
   * Counts 1 however many packs wait, since just the first is looked at.
   */
  getRedPackRed = (): number => Number(!!this.actData?.getRedPackData());

  override getRedNum(): number {
    return this.getDayLoginRed() + this.getDailyRed() + this.getAccRed() + this.getInviteRed() + this.getRedPackRed();
  }
}
