import { commonList } from '#common/lists/nodes.ts';
import { button, buttonList } from '#common/nodes.ts';
import { ActivityRankAwardItem } from '#common/rewards/rows/ActivityRankAwardItem.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { say } from '#common/tips/say.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { AwardState } from '#framework/ids/AwardState.ts';
import { CommonConst } from '#framework/ids/CommonConst.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { modelOf } from '#framework/modelOf.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { DragonBoatConfig } from '../DragonBoatConfig.ts';
import { DragonBoatConst } from '../DragonBoatConst.ts';
import type { DragonBoatController } from '../DragonBoatController.ts';
import type { DragonBoatModel } from '../DragonBoatModel.ts';

const BoatraceRewardSkin = skin(
  { width: '100%', height: '100%' },
  buttonList('secTabView', {
    tabType: TabType.SECTAB,
    names: [tr(3009), tr(20864)],
    views: [1, 2],
    at: [38, 176, 564, 52],
  }),
  commonList('itemList', { ...between(236, 128), row: ActivityRankAwardItem, gap: 8, isNest: true }),
  footer(
    128,
    label('tipLb', { at: [16, 8, 536, 28], look: 'c night s', text: tr(20618) }),
    label('rankLb', { at: [20, 46, 330, 30], look: 'night b gilt' }),
    label('myTimeLb', { at: [20, 78, 330, 30], look: 'night' }),
    button('btnShare', { colour: 'gold', label: tr(1690), at: [362, 50, 190, 60] }),
  ),
);

interface Ranking {
  readonly place: (race: DragonBoatModel) => number;
  /** Seconds. */
  readonly time: (race: DragonBoatModel) => number | undefined;
  readonly tiers: typeof DragonBoatConfig.getSingleRankReward;
  readonly load: typeof DragonBoatConst.BOAT_LOAD_SERVER_RANK_REQ;
  /** Text ids of place and time, and what is shared. */
  readonly words: readonly [place: number, time: number, share: number];
}

const me = () => modelOf(ControllerConst.Avatar)?.getAvatarInfo()?.id ?? 0;

const rankings: Readonly<Record<number, Ranking>> = {
  1: {
    place: ({ pr }) => pr,
    time: (race) => race.getPreData(me())?.t,
    tiers: DragonBoatConfig.getSingleRankReward,
    load: DragonBoatConst.BOAT_LOAD_PERSONAL_RANK_REQ,
    words: [10431, 20858, 96],
  },
  2: {
    place: ({ sr }) => sr,
    time: (race) => race.getSerData(race.sr)?.t,
    tiers: DragonBoatConfig.getServerRankReward,
    load: DragonBoatConst.BOAT_LOAD_SERVER_RANK_REQ,
    words: [20865, 20866, 97],
  },
};

/** What the places of lords and servers bring. */
export class BoatraceRewardView extends viewOf(BoatraceRewardSkin)<DragonBoatController> {
  private get ranking(): Ranking {
    return rankings[this.secTabView.getCurView()] as Ranking;
  }

  protected override childrenCreated(): void {
    this.secTabView.onSelectHandler = (tab) => this.changeTab(tab);
    this.btnShare.on('tap', this.onShare, this);
  }

  override open(): void {
    super.open();
    this.changeTab(1);
  }

  override dataReloaded(): void {
    this.applyFunc(this.ranking.load);
  }

  private changeTab(tab: number): void {
    this.secTabView.openSeclect(tab);
    this.applyFunc(this.ranking.load);
    this.itemList.refreshList(this.ranking.tiers().map((award) => ({ award, awardState: AwardState.NO_SHOW })));
    this.itemList.scrollToTop();
    this.updateByModel();
  }

  override updateByModel(): void {
    const { model } = this.controller;
    const { place, words } = this.ranking;
    const own = place(model);
    this.rankLb.markup = App.tr(words[0], own > 0 ? own : App.tr(3015));
    this.myTimeLb.markup = App.tr(words[1], own > 0 ? this.time : App.tr(3015));
  }

  /** The crew's time; 0 while the record of its place has not come. */
  private get time(): string {
    return DateUtils.formatByType(1000 * (this.ranking.time(this.controller.model) ?? 0), 3);
  }

  private onShare(): void {
    const own = this.ranking.place(this.controller.model);
    if (own <= 0) {
      say(20196);
      return;
    }
    this.applyControllerFunc(ControllerConst.Common, CommonConst.SHOW_SHARE, {
      view: this.btnShare,
      shareType: ShareType.TEXT,
      shareId: this.ranking.words[2],
      fill: [own, this.time],
    });
  }
}
