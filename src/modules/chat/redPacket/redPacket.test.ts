/*
 * Plays red packets through with a client and a test server: sending, falling, grabbing, running
 * out, and the choice of the best share. Most steps go through taps or the controller's functions,
 * and the checks look at requests, gold, states and open views. The waits let answers arrive and
 * packets fall, so their lengths matter. `client.server.lord` is whoever entered last, which is
 * why the tests keep the first player's data before another enters.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { useItem } from '#common/items/useItem.ts';
import { clock } from '#engine/clock.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { boardOf } from '#server/modules/chat/board.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { Player } from '#tests/support/Player.ts';
import { RedPacketState } from '../chat/ChatConst.ts';
import { RedPacketConst } from './RedPacketConst.ts';

const { RedPacketsDrop, RedPacketDetail } = ViewConst;
const item = { id: 30010, param: '200' };

let client: Client;
beforeEach(async () => {
  client = await startClient({ account: 'mid' });
});

/**
 * Gives an empty list when the rain is closed, so a test can check for no packets without asking
 * for the view.
 */
const falling = () => App.ViewManager.getOpenView(RedPacketsDrop)?.children ?? [];
/**
 * Taps one after the other with a pause, since a later part may appear only through the tap before
 * it.
 */
async function tapAll(...parts: (string | Part)[]): Promise<void> {
  for (const part of parts) {
    await client.tap(part);
    await client.wait(400);
  }
}

test('a packet to the world falls, is grabbed once, and all its gold is shared out', async () => {
  const { record } = client.server.lord;
  const gold = record.g;
  useItem(item.id);
  await client.wait(300);
  await tapAll('worldBtn', 'plusBtn', 'sendBtn');
  // One tap on plus raises the count from 1 to 2, so there is a share for each of the two players.
  expect(client.server.requests('ENVELOPE_SEND_REQ')).toEqual([{ c: 1, item: '30010:2' }]);
  // A packet starts 150 above the stage and falls 100 a second, so it needs 1.5 seconds to come
  // fully into sight.
  await client.wait(4000);
  await tapAll(falling()[0], 'openBtn');
  // The tap on the packet has stored its detail, which gives the id for the second player.
  const { redId: eid = 0 } = loadedModel(ControllerConst.RedPacket).getRedPacketGrabDetail() ?? {};
  expect([RedPacketDetail, RedPacketsDrop].map((view) => App.ViewManager.isOpen(view))).toEqual([true, false]);
  expect(loadedModel(ControllerConst.Chat).getRedPacketStateById(eid)).toBe(RedPacketState.HAVEGOT);

  const other = await Player.enter(client.server, 'poor2');
  // The second grab by the same player must bring him nothing.
  for (const _ of [1, 2]) other.ask('ENVELOPE_GRAB_REQ', { eid });
  // The second player's whole gold is added, not his gain, so the sum is 200 only if he enters
  // with none.
  expect(record.g - gold + client.server.lord.record.g).toBe(200);
});

test('what nobody has grabbed in time goes back to the sender, once', async () => {
  const { lord } = client.server;
  const gold = lord.record.g;
  App.ControllerManager.applyFunc(ControllerConst.RedPacket, RedPacketConst.ENVELOPE_SEND_REQ, 1, '30010:1');
  await client.wait(500);
  const eid = loadedModel(ControllerConst.Chat).allMsgs.at(-1)?.rid ?? 0;
  // A minute past the half hour after which a packet to the world has run out.
  vi.spyOn(clock, 'date').mockReturnValue(clock.date() + 31 * 60_000);
  // The first try returns the gold, and the second must not return it again.
  for (const _ of [1, 2]) {
    App.ControllerManager.applyFunc(ControllerConst.RedPacket, RedPacketConst.ENVELOPE_GRAB_REQ, eid);
    await client.wait(1500);
  }
  // The detail opens on a successful answer, so its absence shows that the grab was refused.
  expect([lord.record.g - gold, App.ViewManager.isOpen(RedPacketDetail)]).toEqual([200, false]);
});

test('packets that nobody has opened in time say so to who could open them, and to their sender', async () => {
  const { lord } = client.server;
  const friend = await Player.enter(client.server, 'mid2');
  // Entering has made the friend the server's current player, so this is his record and not that
  // of `lord`.
  const { lord: sender } = client.server;
  // One item for the packet to the friend and one for that to the world.
  sender.gain([[item.id, 2]]);
  friend.ask('SOCIAL_FRIEND_REQ', { tid: lord.record.id });
  friend.ask('ENVELOPE_SEND_FRIEND_REQ', { item: '30010:1', target: lord.record.id });
  friend.ask('ENVELOPE_SEND_REQ', { c: ChatChannel.WORLD, item: '30010:1' });
  await client.wait(500);
  App.ViewManager.open(ViewConst.ChatMain, ViewConst.PrivateChat, sender.record.id);
  await client.wait(500);
  const chat = loadedModel(ControllerConst.Chat);
  // Private messages come first, so in the checks below the first state belongs to the friend's
  // packet and the second to the world's.
  const messages = [...chat.getPrivateMsgByPid(sender.record.id), ...chat.getChatDatas(ChatChannel.WORLD)];
  const packets = messages.filter((each) => each.s === sender.record.id);
  friend.received = [];
  await client.wait(29 * 60_000);
  // The states are copied out now, because the same message objects are read again after they have
  // changed.
  const before = packets.map(({ red }) => red);
  await client.wait(60_000);
  const then = packets.map(({ red }) => red);
  // Those for one friend wait for three days.
  for (const { message } of boardOf(lord.realm).posts) message.st -= 3 * 86_400_000;
  // With the posts dated three days back, settling lets the private packet run out too.
  lord.realm.settle(lord);
  await client.wait(500);
  const { CANGET, EXPIRED } = RedPacketState;
  expect([before, then, packets.map(({ red }) => red)]).toEqual([
    [CANGET, CANGET],
    [CANGET, EXPIRED],
    [EXPIRED, EXPIRED],
  ]);
  const told = friend.pushes('ENVELOPE_NOTICE_PUSH').filter(({ red }) => red === EXPIRED);
  expect(told.map(({ rid }) => rid)).toEqual(expect.arrayContaining(packets.map(({ rid }) => rid)));
});

test('the rain lets taps through, goes on in the next scene, and ends by itself', async () => {
  App.ControllerManager.applyFunc(ControllerConst.RedPacket, RedPacketConst.ENVELOPE_SEND_REQ, 1, '30010:1');
  await client.wait(3000);
  // Takes the number and not the packet, which is destroyed with the change of scene.
  const { y } = falling()[0];
  await tapAll('city');
  await client.wait(1000);
  // Being lower than before shows that the packet went on from its place and did not start again
  // at the top.
  expect([App.ViewManager.isOpen(ViewConst.WorldBase), falling()[0].y > y]).toEqual([true, true]);
  // Long enough for the fall and the time on the ground; nobody taps the packet, so its own timer
  // has to end it.
  await client.wait(40_000);
  expect(App.ViewManager.isOpen(RedPacketsDrop)).toBe(false);
});

test('packets go to a friend only once he is chosen, and do not fall', async () => {
  App.ViewManager.open(ViewConst.SendRedPacketToFriend, item);
  await client.wait(300);
  // The first tap on send comes before a friend is chosen. As one request is expected below, this
  // tap must send nothing.
  await tapAll('maxBtn', 'sendBtn', 'chooseGp');
  await tapAll(client.find('list').itemList.rowAt(0).chooseBtn, 'sendBtn');
  expect(client.server.requests('ENVELOPE_SEND_FRIEND_REQ')).toEqual([{ item: '30010:3', target: 900_021 }]);
  await client.wait(6000);
  const [packet, note] = loadedModel(ControllerConst.Chat).getPrivateMsgByPid(900_021);
  // Three items of 200 make the 600 in the note.
  expect([packet.red, note.f?.[1], falling()]).toEqual([RedPacketState.HAVEGOT, 600, []]);
});

// With 3 shares all are taken, and of the two with 9 the earlier, id 2, wins. With 4 one is still
// open, so nobody is marked yet.
test.each([
  [3, [2]],
  [4, []],
])('of %i shares the luckiest are %j: the earliest of the largest, once all are taken', (num, best) => {
  const model = loadedModel(ControllerConst.RedPacket);
  const vos = [5, 9, 9].map((gold, at) => ({ id: at + 1, n: '', i: 1, gold, t: at }));
  model.setGrabDetail({ id: 1, s: 1, n: '', num, gold: 23, vos });
  expect(model.getRedPacketGrabDetail()?.grabRecords?.flatMap(({ id, isBest }) => (isBest ? id : []))).toEqual(best);
});
