import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { RedPacketDetailView } from './opening/RedPacketDetailView.ts';
import { UnpackRedPacketView } from './opening/UnpackRedPacketView.ts';
import { RedPacketsDropView } from './rain/RedPacketsDropView.ts';
import { ChooseFriendView } from './sending/ChooseFriendView.ts';
import { SendRedPacketToFriendView } from './sending/SendRedPacketToFriendView.ts';
import { SendRedPacketToWorldView } from './sending/SendRedPacketToWorldView.ts';
import { SendRedPacketView } from './sending/SendRedPacketView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.SendRedPacket]: SendRedPacketView;
    [ViewConst.SendRedPacketToWorld]: SendRedPacketToWorldView;
    [ViewConst.SendRedPacketToFriend]: SendRedPacketToFriendView;
    [ViewConst.ChooseFriendView]: ChooseFriendView;
    [ViewConst.UnpackRedPacket]: UnpackRedPacketView;
    [ViewConst.RedPacketDetail]: RedPacketDetailView;
    [ViewConst.RedPacketsDrop]: RedPacketsDropView;
  }
}

const { UI_Popup, UI_Tips_Top } = LayerManager;

export const views: ViewList = [
  [ViewConst.SendRedPacket, { SendRedPacketView }, UI_Popup],
  [ViewConst.SendRedPacketToWorld, { SendRedPacketToWorldView }, UI_Popup],
  [ViewConst.SendRedPacketToFriend, { SendRedPacketToFriendView }, UI_Popup],
  [ViewConst.ChooseFriendView, { ChooseFriendView }, UI_Popup],
  [ViewConst.UnpackRedPacket, { UnpackRedPacketView }, UI_Popup],
  [ViewConst.RedPacketDetail, { RedPacketDetailView }, UI_Popup],
  [ViewConst.RedPacketsDrop, { RedPacketsDropView }, UI_Tips_Top],
];
