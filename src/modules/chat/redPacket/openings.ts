/*
 * Gives the gallery sample data with which the views of red packets can be opened. Some take it as
 * arguments; the others read it from the model or the controller, which is filled just before.
 */
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { controllerOf, modelOf } from '#framework/modelOf.ts';
import type { Openings } from '#tools/gallery/openings.ts';

const item = { id: 30010, param: '200' };
/**
 * The shares are 40, 67 and 94, together the 201 below, so the third is the best.
 */
const vos = ['Lady Yun', 'Old Bow', 'Young Phoenix'].map((n, at) => ({
  id: at + 1,
  n,
  i: at + 1,
  gold: 40 + at * 27,
  t: 1_700_000_000_000 + at * 60_000,
}));

/**
 * The views take no arguments but read the model, hence the empty list.
 */
function lookAt(): [] {
  modelOf(ControllerConst.RedPacket)?.setGrabDetail({
    id: 1,
    s: 9,
    n: 'Black Tiger',
    i: 4,
    num: 3,
    gold: 201,
    sec: 150_000,
    vos,
  });
  return [];
}

export const openings: Openings = {
  SendRedPacket: [item],
  SendRedPacketToWorld: [item, ChatChannel.WORLD],
  'SendRedPacketToWorld.alliance': [item, ChatChannel.LEAGUE],
  SendRedPacketToFriend: [item],
  UnpackRedPacket: lookAt,
  RedPacketDetail: lookAt,
  RedPacketsDrop() {
    // The channel chooses the picture and also keeps the two packets apart.
    const falls = [ChatChannel.WORLD, ChatChannel.LEAGUE].map((channel) => {
      const red = { rid: channel, red: 1, channel, lifeTime: 20, createTime: 0 };
      return { red, lifeTime: 20, x: channel * 180, y: channel * 200, toX: 300, toY: 980 };
    });
    controllerOf(ControllerConst.RedPacket)?.copyData.push(...falls);
    return [];
  },
};
