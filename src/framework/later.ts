import type { Group } from '#engine/display/Group.ts';
import type { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import type { TouchEvent } from '#engine/input/touch.ts';

/**
 * Calls against the direction of imports: of `common/` and of modules, from the folders before them. Each puts itself in when its file
 * is loaded: `later.Toast = Toast`. What is not there is left out: `later.Toast?.closeAllTips()`.
 */
export interface Later {
  GameUtils: {
    /** Puts a strip behind the notch of very high stages, and takes it away on others. */
    adapterDeal(): void;
    addClickEff(event: TouchEvent): void;
    /** Makes the buttons with which players of one channel record what they play. */
    initMv(): void;
    mv?: Image;
    bj?: Part;
    mving: boolean;
    mvst: string;
    mvsp: string;
  };
  Toast: { closeAllTips(): void; showTipsDownToUp(text: string): void };
  LoadNote: {
    /** Says on a view with tabs, or on a page of one, that something of it has not arrived. False on any other. */
    show(view: Group): boolean;
    hide(view: Group): void;
  };
  /** Why the server refuses, by the state of its reply. */
  TipsConfig: { getTipContent(state: number): string | undefined };
  /** The queue of popups that must not overlap. */
  SequeneceUtils: {
    /** Absent while no popup is showing. */
    readonly currShowSeq: number | undefined;
    initData(): void;
    isCloseShowNextSequence(view: number): boolean;
    showNextSequenceFunc(): void;
    holdDuring(change: () => void): void;
    showAnimationView(): void;
    showGreeting(): void;
    showDlgTaskPrize(task: object): void;
  };
  /** Notifications of the device. */
  PushUtils: { isInited: boolean; initAlarmNotif(): void };
  /** Messages to which players of one channel subscribe. */
  WxUtils: { initAllTempDatas(): void };
  /** The button that leads to the customer service of one channel. */
  WxKeFuIcon: new () => Part;
}

export const later: Partial<Later> = {};
