import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import type { MissionType } from '#framework/ids/MissionType.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { ChatConfig } from '../ChatConfig.ts';
import { ChatConst, ChatMsgType } from '../ChatConst.ts';
import type { ChatMsg } from '../messages.ts';
import type { Banner } from './banners.ts';
import { bannerOf } from './banners.ts';
import { ContactStore } from './ContactStore.ts';

const { HornScrolling, Announcement } = ViewConst;

/** Milliseconds for which the game's notices wait for the marquee: through a battle, or while the player is elsewhere. */
const newsLife = 60_000;

export const isOld = ({ oldAt = Number.POSITIVE_INFINITY, overAt = Number.POSITIVE_INFINITY }: ChatMsg): boolean =>
  Math.min(oldAt, overAt) <= clock.now();

/** Neither marquee nor banner opens over a battle, the choice of servers or the first chapter. */
export function mayInterrupt(): boolean {
  const scene = App.SceneManager.getCurrScene();
  const isApart = scene === SceneConsts.SELECTSERVER || scene === SceneConsts.GUIDECHAPTER;
  return !isApart && !App.ViewManager.isOpen(ViewConst.Fight);
}

/** The banner has a button that leads away, so it also gives way to a screen that can't be left without a loss. */
export const mayLeadAway = (): boolean => mayInterrupt() && !App.ViewManager.holdsPlayer;

/** A lost connection may have put another store in this one's place. */
const openWaiting = (): void => modelOf(ControllerConst.Chat)?.openAnnouncement();

/** The part of the chat's store that holds what waits for the marquee and for the task banner. */
export class NoticeQueues extends ContactStore {
  /** Horns and the game's notices run before those of the operator. */
  readonly recordScrollingMsg: ChatMsg[] = [];
  recordWebNoticeMsg: ChatMsg[] = [];
  announcementList: Banner[] = [];

  // ---- marquee ----

  protected queueForMarquee(message: ChatMsg): void {
    const { t, temp, wo } = message;
    if (t === ChatMsgType.HORN) {
      message.rollTime = ChatConfig.getHornDataByType(temp)?.rolltime ?? 1;
      this.addScrollingMsg(message);
    } else if (t === ChatMsgType.SYSNOTICE) {
      const { times = 0, lasts, ends } = ChatConfig.getNoticeDataById(temp) ?? {};
      message.rollTime = times;
      message.oldAt = clock.now() + newsLife;
      if (lasts) message.overAt = clock.now() + 1000 * lasts;
      for (const other of this.recordScrollingMsg) if (other.t === t && other.temp === ends) other.overAt = clock.now();
      if (times > 0) this.addScrollingMsg(message);
    } else if (t === ChatMsgType.WEBNOTICE && wo?.ir === 1) {
      message.rollTime = wo.ct;
      if (message.rollTime > 0) this.addWebNoticeMsg(message);
    }
  }

  addScrollingMsg(message: ChatMsg): void {
    this.recordScrollingMsg.push(message);
    this.wakeMarquee();
  }

  addWebNoticeMsg(message: ChatMsg, opens = true): void {
    this.recordWebNoticeMsg.push(message);
    if (opens) this.wakeMarquee();
  }

  /** For every new message, not only for the first: those before it may have come while the marquee could not open. */
  private wakeMarquee(): void {
    if (App.ViewManager.isOpen(HornScrolling)) this.notify(ChatConst.ADD_NEW_SCROLLING_MSG);
    else if (mayInterrupt()) App.ViewManager.open(HornScrolling);
  }

  /** What only waits for its turn stays news. */
  keepWaiting(): void {
    for (const message of this.recordScrollingMsg)
      if (message.oldAt && !isOld(message)) message.oldAt = clock.now() + newsLife;
  }

  get nextForMarquee(): ChatMsg | undefined {
    while (this.recordScrollingMsg[0] && isOld(this.recordScrollingMsg[0])) this.recordScrollingMsg.shift();
    return this.recordScrollingMsg[0] ?? this.recordWebNoticeMsg[0];
  }

  /** Takes a message out of whichever queue holds it. */
  removeScrollingMsg(message: ChatMsg): void {
    if (message.t === ChatMsgType.WEBNOTICE) this.removeWebNoticeMsgById(message.id);
    else if (this.recordScrollingMsg[0] === message) this.recordScrollingMsg.shift();
  }

  removeWebNoticeMsgById(notice: number | undefined): void {
    this.recordWebNoticeMsg = this.recordWebNoticeMsg.filter(({ id }) => id !== notice);
  }

  // ---- task banner ----

  /** A task is done, or a target of the story can be claimed. */
  showTaskTips(task: number, kind: MissionType): void {
    const found = bannerOf(task, kind);
    if (found) this.addAnnouncementVo(found.banner, !found.waits);
  }

  /** The task's reward was claimed before its banner has had its turn. */
  dropTaskTips(task: number, kind: MissionType): void {
    this.announcementList = this.announcementList.filter(({ task: of }) => of?.[0] !== task || of[1] !== kind);
  }

  addAnnouncementVo(banner: Banner, opens = true): void {
    this.announcementList.push(banner);
    if (opens) this.openAnnouncement();
  }

  openAnnouncement(): void {
    if (this.announcementList.length === 0 || App.ViewManager.isOpen(Announcement)) return;
    if (App.ViewManager.holdsPlayer) App.TimerManager.doTimer(1000, 1, openWaiting, undefined);
    else if (App.readyNotify && mayInterrupt()) App.ViewManager.open(Announcement);
  }
}
