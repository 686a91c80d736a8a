import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { AnnouncementView } from './banner/AnnouncementView.ts';
import { ChatMainView } from './ChatMainView.ts';
import { HornScrollingView } from './horn/HornScrollingView.ts';
import { SendHornMsgView } from './horn/SendHornMsgView.ts';
import { InformView } from './reports/InformView.ts';
import { ReportView } from './reports/ReportView.ts';
import { ShareView } from './shares/ShareView.ts';
import type { CrossChatView, SystemChatView, WorldChatView } from './tabs/channelViews.ts';
import type { LeagueChatView } from './tabs/LeagueChatView.ts';
import type { PrivateChatView } from './tabs/PrivateChatView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.ChatMain]: ChatMainView;
    [ViewConst.CrossChat]: CrossChatView;
    [ViewConst.WorldChat]: WorldChatView;
    [ViewConst.LeagueChat]: LeagueChatView;
    [ViewConst.PrivateChat]: PrivateChatView;
    [ViewConst.SystemChat]: SystemChatView;
    [ViewConst.Inform]: InformView;
    [ViewConst.ReportView]: ReportView;
    [ViewConst.SendHorn]: SendHornMsgView;
    [ViewConst.HornScrolling]: HornScrollingView;
    [ViewConst.Announcement]: AnnouncementView;
    [ViewConst.ShareView]: ShareView;
  }
}

const { UI_Main, UI_Popup, UI_Tips } = LayerManager;

export const views: ViewList = [
  [ViewConst.ChatMain, { ChatMainView }, UI_Main],
  [ViewConst.Inform, { InformView }, UI_Popup],
  [ViewConst.ReportView, { ReportView }, UI_Popup],
  [ViewConst.SendHorn, { SendHornMsgView }, UI_Popup],
  [ViewConst.Announcement, { AnnouncementView }, UI_Tips],
  [ViewConst.ShareView, { ShareView }, UI_Popup],
];

/** Not every channel allows it. */
export const marquee: ViewList = [[ViewConst.HornScrolling, { HornScrollingView }, UI_Tips]];
