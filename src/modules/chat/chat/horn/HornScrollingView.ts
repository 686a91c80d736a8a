import { fitBar } from '#common/bars/fitBar.ts';
import { hasMenuButton } from '#common/bars/menuInset.ts';
import { tapGroup } from '#common/nodes.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { pictureLabel } from '#engine/controls/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image } from '#engine/layout/nodes.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import type { BaseModel } from '#framework/BaseModel.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Notice } from '#framework/Notice.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { ChatConfig } from '../ChatConfig.ts';
import { ChatConst, ChatMsgType } from '../ChatConst.ts';
import type { ChatController } from '../ChatController.ts';
import { ChatUtils } from '../ChatUtils.ts';
import type { ChatMsg } from '../messages.ts';
import { isOld } from '../store/NoticeQueues.ts';

const HornScrollingSkin = skin(
  { width: '100%', height: '100%' },
  group(
    'baseGp',
    { height: 37, visible: false },
    frame('ui/field-dark'),
    group(
      { left: 40, right: 75, top: 0, height: 37, clip: true },
      pictureLabel('contentLb', { look: 'night gilt', height: 37 }),
    ),
    image('hornImg', { source: 'icon/share', at: [8, 4, 29, 29] }),
    // Wide enough for a finger, but only upwards: below it are signs, or the one that closes the page.
    tapGroup(
      'closeBtn',
      { right: 0, top: -23, width: 60, height: 60 },
      image({ source: 'ui/sign-close', at: [15, 23, 37, 37] }),
    ),
  ),
);

/** Over a map the strip stands below the head, over a page above the title. */
const [belowHead, aboveTitle] = [145, 0];
/** Width that a channel's menu button leaves free up there. */
const besideMenu = 440;

/** Where a run begins. */
const startX = 560;
/** Milliseconds that a text of that width takes at speed 1. */
const [initTime, initWidth] = [20_000, 10];
/** Milliseconds before the next message, where one makes room for it. */
const pause = 1000;

/** The marquee: horns and notices run across the top of the screen, each as often as its `rollTime` says. */
export class HornScrollingView extends viewOf(HornScrollingSkin)<ChatController> {
  private scrollingMsg: ChatMsg | undefined;
  /** When the present run ends. */
  private endsAt = 0;
  /** The timer asked for a run while one was going on: it follows at once. */
  private isRepeatDue = false;

  protected override childrenCreated(): void {
    this.setResGp('release_gunpin');
    this.closeBtn.on('tap', this.closeSelf, this);
  }

  private get isRunning(): boolean {
    return this.baseGp.visible;
  }

  /** The repeat timer gives the message that is to run again. */
  override open(repeated?: ChatMsg): void {
    super.open();
    this.place();
    const { hornScrolling: resumed, scrollNoticeTimer, model } = this.controller;
    this.controller.hornScrolling = undefined;
    const isQueued = (message: ChatMsg) => [...model.recordScrollingMsg, ...model.recordWebNoticeMsg].includes(message);
    if (resumed && isQueued(resumed.scrollingMsg)) {
      this.run(resumed.scrollingMsg, resumed.x, resumed.scrollTime);
      this.playLeftRoll(resumed.scrollingMsg);
    }
    if (this.isRunning) this.isRepeatDue ||= !!repeated;
    else if (repeated) this.run(repeated);
    else if (!scrollNoticeTimer) this.playNotice();
  }

  /** The view manager calls it when pages come and go. */
  place(): void {
    const { baseGp } = this;
    // In a battle the names of the armies stand up there.
    const isOverPage = App.ViewManager.getHasFullDlg() && !App.ViewManager.isOpen(ViewConst.Fight);
    fitBar(baseGp);
    baseGp.top = isOverPage ? aboveTitle : belowHead;
    if (isOverPage && hasMenuButton()) assign(baseGp, { centerX: (besideMenu - this.width) / 2, width: besideMenu });
  }

  override windowResized(): void {
    this.place();
  }

  /** A horn need not wait for the next run of the operator's notice. */
  override updateByModel(model: BaseModel, notice?: Notice): void {
    if (model !== this.controller.model || notice !== ChatConst.ADD_NEW_SCROLLING_MSG || this.isRunning) return;
    if (this.controller.model.nextForMarquee !== this.scrollingMsg) this.playNotice();
  }

  /** The operator has withdrawn the notice of that id, or with 0 all of them. */
  amendNotice(withdrawn: number): void {
    const { t, id } = this.scrollingMsg ?? {};
    if (t === ChatMsgType.WEBNOTICE && (withdrawn === 0 || withdrawn === id)) this.playNotice();
  }

  private playNotice(): void {
    const next = this.controller.model.nextForMarquee;
    this.forget();
    if (next) {
      this.run(next);
      this.playLeftRoll(next);
    } else App.ViewManager.closeView(this);
  }

  private playLeftRoll(message: ChatMsg): void {
    const { t, temp, wo, rollTime = 0 } = message;
    const horn = t === ChatMsgType.HORN ? ChatConfig.getHornDataByType(temp) : undefined;
    const seconds = horn?.gaptime ?? wo?.si ?? Number(ChatConfig.getInitValue('gapTime'));
    if (rollTime > 1) this.controller.startScrollNoticeTimer(message, seconds * 1000, rollTime - 1);
  }

  // ---- one run ----

  private run(message: ChatMsg, from = startX, duration?: number): void {
    const { contentLb } = this;
    const isHorn = message.t === ChatMsgType.HORN;
    const sender = isHorn ? escapeMarkup(message.sAct?.n ?? '') : App.tr(1016);
    this.scrollingMsg = message;
    this.controller.model.keepWaiting();
    this.hornImg.visible = isHorn;
    this.baseGp.visible = true;
    ChatUtils.transformForImgText(
      ChatUtils.inOneLine(App.tr(1022, sender, ChatUtils.getMsgContent(message))),
      contentLb,
    );

    const { width } = contentLb;
    const speed = message.wo?.sp || Number(ChatConfig.getInitValue('rollSpeed')) || 1;
    const time = duration ?? (initTime / speed / (initWidth + this.width)) * (width + this.width);
    this.endsAt = clock.now() + time;
    // Out of the layout, so that moving it costs nothing.
    assign(contentLb, { inLayout: false, x: from });
    Tween.get(contentLb)
      .to({ x: -width }, time)
      .call(() => this.ended(message));
  }

  private ended(message: ChatMsg): void {
    const { controller, isRepeatDue } = this;
    this.baseGp.visible = this.isRepeatDue = false;
    message.rollTime = isOld(message) ? 0 : (message.rollTime ?? 0) - 1;
    if (message.rollTime <= 0) {
      controller.model.removeScrollingMsg(message);
      this.playNotice();
    } else if (message.t === ChatMsgType.WEBNOTICE && controller.model.recordScrollingMsg.length > 0) {
      controller.stopScrollNoticeTimer();
      App.TimerManager.doTimer(pause, 1, this.playNotice, this);
    } else if (isRepeatDue || !controller.scrollNoticeTimer) this.run(message);
  }

  // ---- ending ----

  private forget(): void {
    Tween.remove(this.contentLb);
    App.TimerManager.remove(this.playNotice, this);
    this.controller.stopScrollNoticeTimer();
    this.baseGp.visible = this.isRepeatDue = false;
    this.scrollingMsg = undefined;
  }

  private closeSelf(): void {
    const { controller, scrollingMsg } = this;
    if (scrollingMsg) controller.model.removeScrollingMsg(scrollingMsg);
    this.forget();
    App.ViewManager.closeView(this);
    App.TimerManager.doTimer(pause, 1, controller.openHorningScrollingCheck, controller);
  }

  override close(): void {
    super.close();
    const { scrollingMsg } = this;
    const scrollTime = this.endsAt - clock.now();
    const isCutShort = scrollingMsg && this.isRunning && scrollTime > 0;
    this.controller.hornScrolling = isCutShort ? { scrollingMsg, scrollTime, x: this.contentLb.x } : undefined;
    Tween.remove(this.contentLb);
  }
}
