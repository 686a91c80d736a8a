import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ShareType } from '#framework/ids/ShareType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { AnnouncementType, ChatMsgType, RedPacketState } from './ChatConst.ts';
import type { ChatMsg } from './messages.ts';

const said: ChatMsg = {
  id: 1,
  c: ChatChannel.WORLD,
  t: ChatMsgType.PLAYER,
  s: 7,
  st: 1_700_000_000_000,
  msg: 'Cheap gold <here> @wink# ask me',
  sAct: { aid: 7, n: 'Old Bow', i: 2 },
};

/** Every kind of row, as they come from the server. */
function talk(): void {
  const chat = modelOf(ControllerConst.Chat);
  const me = { aid: chat?.getMyAid() ?? 0, n: 'Lord Wenzhao', i: 1, v: 4, t: 1 };
  const own = { s: me.aid, sAct: me };
  const lines: Partial<ChatMsg>[] = [
    {
      ...own,
      msg: 'My riders are on the way @salute#, and a long line breaks where it must @cheers#@cheers# and goes on @good#',
    },
    { t: ChatMsgType.REDPACKET, msg: '', rid: 1, red: RedPacketState.CANGET },
    { redRecord: 1, msg: '', temp: 53, f: ['Lady Yun', 12, 'Old Bow'] },
    { ...own, t: ChatMsgType.HORN, temp: 1, msg: 'To arms!' },
  ];
  chat?.allMsgs.push(...lines.map((line) => ({ ...said, st: clock.date(), myAid: me.aid, ...line })));
}

export const openings: Openings = {
  ChatMain: [ViewConst.WorldChat],
  'ChatMain.kinds'() {
    talk();
    return [ViewConst.WorldChat];
  },
  'ChatMain.alliance': [ViewConst.LeagueChat],
  'ChatMain.private': [ViewConst.PrivateChat],
  'ChatMain.system': [ViewConst.SystemChat],
  Inform: [said],
  ReportView: [7, 'Old Bow'],
  SendHorn: [30007],
  HornScrolling() {
    const horn = { ...said, t: ChatMsgType.HORN, temp: 1, rollTime: 1 };
    modelOf(ControllerConst.Chat)?.recordScrollingMsg.push(horn);
    assign(controllerOf(ControllerConst.Chat) ?? {}, {
      hornScrolling: { scrollingMsg: horn, x: 100, scrollTime: 15_000 },
    });
    return [];
  },
  Announcement() {
    modelOf(ControllerConst.Chat)?.addAnnouncementVo(
      { msg: App.tr(5528, 'Story', 'Bring home a load from a resource site'), t: AnnouncementType.PlotMission },
      false,
    );
    return [];
  },
  ShareView: () => [
    { view: assign(new Group(), { x: 400, y: 500 }), shareType: ShareType.RANK, shareId: 42, fill: [1, 2] },
  ],
};
