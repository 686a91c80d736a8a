import { FunctionID } from '#boot/platform/FunctionID.ts';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { BaseController } from '#framework/BaseController.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ofLord } from '#framework/ofLord.ts';
import { addArrival } from '#framework/scene/arrivals.ts';
import type { TimerHandler } from '#framework/time/TimerHandler.ts';
import { ChatConst, ChatMsgType } from './ChatConst.ts';
import { ChatModel } from './ChatModel.ts';
import { ChatProxy } from './ChatProxy.ts';
import type { ChatMsg } from './messages.ts';
import { mayInterrupt } from './store/NoticeQueues.ts';
import { marquee, views } from './views.ts';

declare module '#framework/Modules.ts' {
  interface Modules {
    [ControllerConst.Chat]: ChatController;
  }
}

/** A red packet that has come, and is to fall over the screen. */
export interface RainEntry {
  readonly rid: number;
  readonly red: number | undefined;
  readonly channel: number;
  /** Seconds on the ground. */
  readonly lifeTime: number;
  /** When it came, by `clock.now`. */
  readonly createTime: number;
}

/** The chat in all its channels, with the marquee and the task banner. */
export class ChatController extends BaseController<ChatModel> {
  /** The rain takes them out when they begin to fall. */
  @ofLord accessor redPackets: RainEntry[] = [];
  /** The tab that the window showed last. */
  @ofLord accessor chatView: number = ViewConst.WorldChat;
  /** Where the marquee stood when it was closed in the middle of a run; `scrollTime` is what was left of it. */
  @ofLord accessor hornScrolling: { scrollingMsg: ChatMsg; x: number; scrollTime: number } | undefined;
  /** Repeats a message of the marquee. */
  @ofLord accessor scrollNoticeTimer: TimerHandler | undefined;
  private readonly proxy = new ChatProxy(this);

  constructor() {
    super();
    this.model = new ChatModel(this);
    App.ViewManager.registerAll(views, this);
    if (platform.enableFunc(FunctionID.SCROLLING_NOTICE)) App.ViewManager.registerAll(marquee, this);
    const { proxy } = this;
    this.registerFunc(ChatConst.CHAT_LOAD_REQ, proxy.load);
    this.registerFunc(ChatConst.CHAT_MSG_REQ, proxy.sendMsg);
    this.registerFunc(ChatConst.CHAT_HORN_REQ, proxy.horn);
    this.registerFunc(ChatConst.CHAT_TEXT_SHARE_REQ, proxy.share);
    this.registerFunc(ChatConst.CHAT_SHARE_LOAD_REQ, proxy.loadShared);
    this.registerFunc(ChatConst.CHAT_PRIVATE_MSG_REQ, proxy.loadPrivate);
    this.registerFunc(ChatConst.seeNewest, proxy.seeNewest);
    this.registerFunc(ChatConst.CHAT_DEL_PRIVATE_REQ, proxy.deleteContact);
    this.registerFunc(ChatConst.CHAT_REPORT_REQ, proxy.reportMsg);
    this.registerFunc(ChatConst.CHAT_REPORT_AVATAR_CHECK_REQ, proxy.findLord);
    this.registerFunc(ChatConst.CHAT_REPORT_AVATAR_REQ, proxy.reportLord);
    this.registerFunc(ChatConst.openHorningScrollingCheck, this.openHorningScrollingCheck);
  }

  // ---- marquee ----

  openHorningScrollingCheck(): void {
    if (this.model.nextForMarquee && mayInterrupt()) App.ViewManager.open(ViewConst.HornScrolling);
  }

  /** `gap` in milliseconds. A timer that runs is not replaced. */
  startScrollNoticeTimer(message: ChatMsg, gap: number, repeats: number): void {
    let left = repeats;
    const repeat = () => {
      left -= 1;
      if (left === 0) this.scrollNoticeTimer = undefined;
      if (message.t === ChatMsgType.WEBNOTICE) this.model.addChatData(copyOf(message));
      if (App.ViewManager.isOpen(ViewConst.HornScrolling) || mayInterrupt())
        App.ViewManager.open(ViewConst.HornScrolling, message);
    };
    this.scrollNoticeTimer ??= App.TimerManager.doTimer(gap, repeats, repeat, this);
  }

  stopScrollNoticeTimer(): void {
    App.TimerManager.removeByHandler(this.scrollNoticeTimer);
    this.scrollNoticeTimer = undefined;
  }
}

addArrival(() => App.ControllerManager.applyFunc(ControllerConst.Chat, ChatConst.openHorningScrollingCheck));

/** A copy of a message that stands in the tabs once more, and is not queued again. */
function copyOf({ id = 0, msg, c, t }: ChatMsg): ChatMsg {
  return { id: id + Math.floor(clock.date() / 1000), pid: id, msg, c, t, st: clock.date() };
}
