import type { FunctionOf } from '#framework/BaseController.ts';
import type { NoticeId } from '#framework/Notice.ts';
import type { AvatarVo } from '../social/messages.ts';

type FunctionId<Form> = FunctionOf<'RedPacket', Form>;

/** Functions of the module `RedPacket`, and what its model tells. A packet to send is written "item:count". */
export const RedPacketConst = {
  ENVELOPE_SEND_REQ: 1 as FunctionId<(channel: number, item: string) => void>,
  ENVELOPE_SEND_FRIEND_REQ: 3 as FunctionId<(item: string, friend: number) => void>,
  /** Opens a packet, or its detail. `isPersonal`: the sender looks at what he sent to a friend. */
  ENVELOPE_CHECK_REQ: 5 as FunctionId<(packet: number, isPersonal?: boolean) => void>,
  ENVELOPE_GRAB_REQ: 7 as FunctionId<(packet: number) => void>,
  /** Opens the rain of packets again if some are left. */
  openRedPacketDropViewCheck: 17 as FunctionId<() => void>,

  CHOOSE_FRIEND: 10 as NoticeId<[friend: AvatarVo]>,
  /** A packet in the chat has another state. */
  UPDATE_ENVELOPE_STATE: 11 as NoticeId,
  /** Somebody has grabbed a share, by channel. */
  ENVELOPE_NOTICE_PUSH_PRIVATE: 12 as NoticeId,
  ENVELOPE_NOTICE_PUSH_WORLD: 13 as NoticeId,
  ENVELOPE_NOTICE_PUSH_LEAGUE: 14 as NoticeId,
  /** The packet of that id leaves the rain. */
  REMOVE_ENVELOPE: 15 as NoticeId<[packet: number]>,
} as const;
