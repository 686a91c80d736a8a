import { commonList } from '#common/lists/nodes.ts';
import { button, buttonList } from '#common/nodes.ts';
import { WxUtils } from '#common/notifications/WxUtils.ts';
import { TabType } from '#common/tabs/TabType.ts';
import { StringUtils } from '#common/text/StringUtils.ts';
import { Countdown, Ticker } from '#common/time/Countdown.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { emptyNote } from '#engine/layout/furniture/blocks.ts';
import { footer } from '#engine/layout/furniture/feet.ts';
import { between } from '#engine/layout/furniture/lists.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ImperialCourtConfig, type WantedType, wantedTypes } from './ImperialCourtConfig.ts';
import type { ImperialCourtController } from './ImperialCourtController.ts';
import { ImperialCourtItem } from './ImperialCourtItem.ts';
import type { ImperialCourtVo } from './ImperialCourtVo.ts';

/** Row of the channel’s notices to which a player can subscribe. */
const huntNotice = 21;
/** Row of the help. */
const rules = 93;
/** Text ids of the types. */
const typeNames: Readonly<Record<WantedType, number>> = { 1: 20636, 2: 20637, 3: 20638 };
/** Colours of the number of kills. */
const [atLimit, belowLimit] = ['#ff9a80', '#96e3ae'];

const ImperialCourtSkin = skin(
  { width: '100%', height: '100%' },
  group(
    { at: [38, 178, 564, 48] },
    frame('ui/field'),
    label('timeLb', { left: 20, centerY: 0, look: 'b' }),
    label('descLb', { right: 20, centerY: 0, look: 'r s' }),
  ),
  buttonList('typeTabs', {
    tabType: TabType.SECTAB,
    names: wantedTypes.map((type) => tr(typeNames[type])),
    views: wantedTypes,
    at: [38, 238, 564, 52],
  }),
  commonList('wantedList', { row: ImperialCourtItem, gap: 8, ...between(302) }),
  emptyNote('emptyGp', { scene: 'alliance', title: tr('现在没有通缉要犯'), line: tr(20668) }),
  footer(
    84,
    label('killLb', { at: [24, 12, 300, 60], look: 'night b' }),
    group('wxNoticeGp', { at: [372, 14, 180, 56] }),
  ),
  button('helpBtn', { at: [6, 40, 60, 60], face: 'ui/sign-help' }),
);

/** The men who are wanted now, by what they are worth. */
export class ImperialCourtView extends viewOf(ImperialCourtSkin)<ImperialCourtController> {
  private type: WantedType = 1;
  /** Text in the time line, with a gap for the time. */
  private timeText = 20634;
  /** A hunt that is told of beforehand begins by itself. */
  private readonly clock = new Ticker(
    this,
    (left) => this.showTime(left),
    () => this.updateByModel(),
  );
  private readonly fresh = new Ticker(this, (left) => this.showFresh(left));

  protected override childrenCreated(): void {
    this.helpBtn.on('tap', () =>
      App.ViewManager.open(ViewConst.ActivityDetail, undefined, TipsConfig.getHelpContent(rules)),
    );
    this.typeTabs.onSelectHandler = (type) => this.choose(type as WantedType);
  }

  override open(): void {
    super.open();
    WxUtils.createWxSubscribe(this.wxNoticeGp, huntNotice);
    this.choose(1);
  }

  override close(): void {
    super.close();
    WxUtils.removeWxSubscribe(this.wxNoticeGp);
  }

  private choose(type: WantedType): void {
    this.type = type;
    this.typeTabs.openSeclect(type);
    this.updateByModel();
    this.wantedList.scrollToTop();
  }

  override updateByModel(): void {
    const bounties = this.controller.model.imperialcourtVo;
    if (!bounties) return;
    for (const type of wantedTypes) {
      const count = bounties.getMonsterDataNum(type);
      this.typeTabs.updateBtnName(type, App.tr(typeNames[type], count > 0 ? `(${count})` : '').trim());
    }
    const [colour, limit] = [
      this.controller.model.isAtKillLimit() ? atLimit : belowLimit,
      ImperialCourtConfig.getInitValue('killLimit'),
    ];
    this.killLb.textFlow = StringUtils.formatTextFlow(App.tr(20635, colour, bounties.kn, limit));
    const men = bounties.getMonsterData(this.type);
    this.wantedList.refreshList(men);
    this.emptyGp.visible = men.length === 0;
    this.updateTimes(bounties);
  }

  private updateTimes(bounties: ImperialCourtVo): void {
    const start = bounties.getStartTime();
    this.timeText = start > 0 ? 20654 : 20634;
    if (bounties.d) {
      this.clock.stop();
      this.timeLb.textFlow = StringUtils.formatTextFlow(
        App.tr(20654, DateUtils.formatByType(86_400_000 * bounties.d, 13)),
      );
    } else this.clock.start(new Countdown(start || bounties.getEndTime()));
    this.fresh.start(new Countdown(bounties.getCdTime(this.type)));
  }

  private showTime(left: number): void {
    const time = DateUtils.formatByType(1000 * left, 5);
    const isComing = this.timeText === 20654;
    const words = left > 0 ? App.tr(this.timeText, isComing ? App.tr(7023, time) : time) : '';
    this.timeLb.textFlow = StringUtils.formatTextFlow(words);
  }

  /** Shows when new wanted men of the chosen type come; before the hunt, that it has not begun. */
  private showFresh(left: number): void {
    const bounties = this.controller.model.imperialcourtVo;
    const isComing = !bounties?.d && (bounties?.getStartTime() ?? 0) > 0;
    const words = left > 0 ? App.tr(20639, App.tr(7023, DateUtils.formatByType(1000 * left, 5))) : '';
    this.descLb.textFlow = StringUtils.formatTextFlow(isComing ? App.tr(20640) : words);
  }
}
