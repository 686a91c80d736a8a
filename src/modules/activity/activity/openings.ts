import type { Pair } from '#common/cells/pairs.ts';
import { CommonListBase } from '#common/lists/CommonListBase.ts';
import { ActivityAwardItem } from '#common/rewards/rows/ActivityAwardItem.ts';
import { ActivityRankAwardItem } from '#common/rewards/rows/ActivityRankAwardItem.ts';
import { ActivityRankItem } from '#common/rewards/rows/ActivityRankItem.ts';
import { type Pack, PackRow } from '#common/rewards/rows/PackRow.ts';
import { serverDate } from '#common/time/serverDate.ts';
import type { RowClass } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { supplies } from '#server/modules/activity/timedOffers.ts';
import { eventState } from '#tests/support/eventState.ts';
import type { Openings, Scenes } from '#tools/gallery/openings.ts';
import { ActivityUtil } from './ActivityUtil.ts';

const awards: Pair[] = [2, 30001, 30016, 30021, 30005, 10001].map((k, place) => ({ k, v: 10 ** place }));
const states = Object.values(AwardState);

const rows =
  <Entry>(render: RowClass<Entry>, entries: readonly Entry[]): Scenes[string] =>
  (board) =>
    board.add(new CommonListBase<Entry>({ render, gap: 8, width: 564 })).refreshList(entries);

/** The hub with an event that is over, and stays for another day. */
const overEvent = (event: number) => () => {
  const model = ActivityUtil.getActivityModelById(event);
  model?.setOpen(false, false);
  model?.updateActivityByServer({ actState: 2, rs: 0, rt: serverDate() + 93_600_000 });
  return [event] as const;
};

/** All other events of the hub leave, and are back before the next picture. */
function leaveOne(): void {
  const others = ActivityUtil.getActivityList(ActivityType.WELFARE).slice(1);
  for (const { model } of others) model.isExist = false;
  modelOf(ControllerConst.Activity)?.notify();
  const comeBack = () => {
    for (const { model } of others) model.isExist = true;
  };
  App.TimerManager.doFrame(2, 1, comeBack, others);
}

class AnyPack extends PackRow<Pack> {
  protected override dataChanged(): void {
    this.showPack(this.data);
  }
  protected buy(): void {}
}
const pack: Pack = { name: 'Commander’s Chest', worth: '50% off', award: awards, limit: 'Left: 2/3', price: '$4.99' };

const rules = 'Come back on seven days and claim a gift for each of them.\n\nThe days need not follow each other.';

/** Three of the packs are on offer. */
function offerPacks() {
  const { PalaceGift, SupplyAct, LupGift } = ControllerConst;
  modelOf(SupplyAct)?.updateActivityByServer({ conf: supplies, cd: 5400, isBought: false });
  modelOf(PalaceGift)?.updateActivityByServer({ buys: [], cd: 900 });
  modelOf(LupGift)?.updateActivityByServer({ buys: [], cd: 65, tid: 3 });
  return [] as const;
}

export const openings: Openings = {
  LimitActivityView: offerPacks,
  ActivityMain: [],
  WelfareMain: [],
  'ActivityMain.coming': eventState(ActivityIds.DONGZHUO, { actState: 3 }, ActivityIds.DONGZHUO),
  'ActivityMain.over': overEvent(ActivityIds.MORRA_ACT),
  'WelfareMain.over': overEvent(ActivityIds.TURNTABLE),
  ActivityDetail: () => [modelOf(ControllerConst.LoginAct)?.actData],
  'ActivityDetail.text': [undefined, rules],
  'WelfareMain.one': { after: leaveOne },
};

export const scenes: Scenes = {
  ActivityAwardItem: rows(
    ActivityAwardItem,
    states.map((awardState, place) => ({
      awardState,
      award: awards.slice(0, place + 2),
      titleLb: 'Win stages of the campaign: 20',
      way: { reached: 12, goal: 20 },
    })),
  ),
  ActivityRankAwardItem: rows(
    ActivityRankAwardItem,
    [1, 2, 3, 4, 11].map((rank1, place) => ({
      award: { rank1, rank2: rank1 + (rank1 < 4 ? 0 : 6), items: awards.slice(place) },
      awardState: states[place] ?? AwardState.NO_SHOW,
      nameStr: rank1 < 4 ? 'Zhao Yun' : '',
      tipStr: rank1 < 4 ? 'Score: 12,300' : '',
    })),
  ),
  PackRow: rows(AnyPack, [
    pack,
    { ...pack, price: { icon: 'icon/coin', amount: '12,800' }, seconds: 93_600, award: awards.slice(0, 3) },
    { ...pack, price: 'Free', isFree: true, worth: undefined },
    { ...pack, isSoldOut: true },
  ]),
  ActivityRankItem: rows(
    ActivityRankItem,
    [1, 2, 3, 4, 5].map((r) => ({ r, rankLb: String(r), nameLb: 'Zhao Yun', numLb: '12,300' })),
  ),
};
