/*
 * Turns red envelopes into packets of gold that are posted in the chat, shared out by chance and
 * returned in part when their time is up. `sendPacket` keeps each packet in a map of the realm and
 * posts a message whose `rid` leads back to it; players and made-up people alike take their shares
 * through `grab`. A packet ends in `runOut`, which the timers of lords and `settle` may both
 * reach. The stored message is not changed by any of this: `asSeenBy` works out its state for the
 * lord who looks.
 */
import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ChatMsgType, RedPacketState } from '#modules/chat/chat/ChatConst.ts';
import type { ChatMsg } from '#modules/chat/chat/messages.ts';
import type { GrabRecord, PacketDetail } from '#modules/chat/redPacket/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { chanceFrom } from '../../core/drops.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Realm } from '../../core/Realm.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { noteDeed } from '../league/presence.ts';
import type { Posted } from './board.ts';
import { addresseeOf, checkOpenChannel, concerns, contactOf, post } from './board.ts';
import type { Person } from './people.ts';
import { perRealm, personOf } from './people.ts';
import { anybody } from './smallTalk.ts';
import { social } from './social.ts';

interface Packet {
  readonly from: Person;
  /**
   * The alliance is the sender's at the time of sending and stays so if he changes it later.
   */
  readonly post: Pick<Posted, 'message' | 'alliance'>;
  /**
   * The whole sum, which grabs do not lessen; `goldLeft` works out the rest.
   */
  readonly gold: number;
  readonly shares: number;
  /**
   * In order of time, one for each share taken, so its length is also the number of shares that
   * are gone.
   */
  readonly grabs: GrabRecord[];
  /** What nobody took has gone back to its sender. */
  isOver: boolean;
}

const { PRIVATE, LEAGUE } = ChatChannel;
/** Seconds for which a packet waits for one friend. */
const waitsForFriend = 3 * 86_400;
/** The row of `chat_notice` that tells of a grab. */
const grabNotice = 53;

const packetsOf = perRealm(() => ({ byId: new Map<number, Packet>(), chance: chanceFrom(11) }));

/**
 * With 100 gold and grabs of 30 and 25 this gives 45.
 */
const goldLeft = ({ gold, grabs }: Packet) => grabs.reduce((left, each) => left - each.gold, gold);
const hasGrabbed = ({ grabs }: Packet, lord: number) => grabs.some(({ id }) => id === lord);
/**
 * A private packet is for its addressee alone, not for its sender. In a channel the sender may
 * take a share of his own packet.
 */
const isFor = ({ post: { message } }: Packet, lord: number) => message.c !== PRIVATE || message.a === lord;
/**
 * Leaves out whether the time is up: `grab` checks that itself, and `packetOf` has to tell a late
 * lord from one who has nothing to take anyway.
 */
const canGrab = (packet: Packet, lord: number) =>
  isFor(packet, lord) && !hasGrabbed(packet, lord) && packet.grabs.length < packet.shares;

export const packets: GameModule = {
  requests: handlers({
    // Here `count` is the number of shares into which one envelope is split, so one item is paid
    // whatever the count.
    ENVELOPE_SEND_REQ(lord, { c, item }) {
      const { id, count, gold } = itemOf(lord, item);
      const [least, most] = lord.tables.text('chat_init', 'giftLimit', 'value').split(':').map(Number);
      checkOpenChannel(lord, c);
      // No more shares than gold, as each share must hold at least 1. All checks stand before the
      // payment, so a refused request costs nothing.
      if (count < least || count > Math.min(most, gold)) refuse(Reason.unknown);
      lord.pay([[id, 1]]);
      const packet = sendPacket(lord.realm, personOf(lord), { c }, gold, count);
      // Others take some, and leave the rest to players.
      for (let turn = 1; turn <= Math.min(3, count - 2); turn++) {
        // With 5 shares there are three turns, after 4, 8 and 12 seconds; with 3 shares one, with
        // 2 none. Who takes is drawn when the turn comes, and if he can't, `grab` gives 0 and the
        // share stays.
        lord.later(4000 * turn, () => grab(lord.realm, packet, anybody(lord.realm, packet.post.alliance)));
      }
    },

    // Here `count` is the number of envelopes: all are paid and go into one packet with a single
    // share, so 3 envelopes of 50 gold would give the friend 150 at once.
    ENVELOPE_SEND_FRIEND_REQ(lord, { item, target }) {
      const { id, count, gold } = itemOf(lord, item);
      const to = addresseeOf(lord, target);
      if (!lord.of(social).friends.has(target) || count > lord.tables.setting('chat_init', 'giftNum'))
        refuse(Reason.unknown);
      lord.pay([[id, count]]);
      const packet = sendPacket(
        lord.realm,
        personOf(lord),
        { c: PRIVATE, a: target, rAct: contactOf(lord.realm, to) },
        gold * count,
        1,
      );
      // Not `lord.later`: he takes it also if the lord has left by then.
      if (!to.lord) clock.after(5000, () => grab(lord.realm, packet, to));
    },

    ENVELOPE_CHECK_REQ: (lord, { eid }) => detailOf(lord, packetOf(lord, eid)),

    ENVELOPE_GRAB_REQ(lord, { eid }) {
      const packet = packetOf(lord, eid);
      // Comes before `detailOf`, so that the answer already lists this grab. `grab` itself credits
      // nobody; the gold reaches a player through `gain` below, and with 0 the answer has no `ob`.
      const gold = grab(lord.realm, packet, personOf(lord));
      return { ...detailOf(lord, packet), ...(gold > 0 && { ob: lord.gain([[Resources.gold, gold]]) }) };
    },
  }),

  // The timers belong to lords, so one who is loaded after a packet was sent needs his own for it.
  loaded(lord) {
    for (const packet of packetsOf(lord.realm).byId.values()) awaitEnd(lord, packet);
  },

  // Ends the packets whose time has passed without a timer having done so.
  settle({ realm }) {
    for (const packet of packetsOf(realm).byId.values())
      if (clock.date() >= endOf(realm, packet)) runOut(realm, packet);
  },
};

/** When a packet can no longer be opened, in milliseconds. */
const endOf = ({ tables }: Realm, { post: { message } }: Packet) =>
  message.st + 1000 * (message.c === PRIVATE ? waitsForFriend : tables.setting('chat_init', 'giftNotice'));

/** Whoever plays then hears of it at once. */
function awaitEnd(lord: Lord, packet: Packet): void {
  if (!packet.isOver) lord.at(endOf(lord.realm, packet), () => runOut(lord.realm, packet));
}

/** What nobody took goes back, and whoever could still open the packet reads that it is too late. */
function runOut(realm: Realm, packet: Packet): void {
  // Each lord has a timer for the same packet. Without this check each of them would pay the rest
  // to the sender again.
  if (packet.isOver) return;
  // Must be set before the loop, where `asSeenBy` reads it to arrive at `EXPIRED`.
  packet.isOver = true;
  // A made-up sender has no lord, and what is left of his packet is dropped.
  packet.from.lord?.gain([[Resources.gold, goldLeft(packet)]]);
  const { message } = packet.post;
  for (const lord of realm.lords.values()) {
    const { c, rid, st, red } = asSeenBy(lord, message);
    if (lord.send && concerns(lord, packet.post) && red === RedPacketState.EXPIRED)
      lord.push('ENVELOPE_NOTICE_PUSH', { c, rid, st, red });
  }
}

/**
 * `item` is written as `id:count`; the `gold` returned is that of one envelope, not of the count.
 */
function itemOf({ tables }: Lord, item: string) {
  const [id, count] = item.split(':').map(Number);
  checkCount(count);
  if (id !== Items.redEnvelope) refuse(Reason.unknown);
  return { id, count, gold: tables.number('item_base', id, 'param') };
}

/**
 * Takes no payment: the caller must have charged the sender before.
 */
export function sendPacket(
  realm: Realm,
  from: Person,
  where: Pick<ChatMsg, 'c' | 'a' | 'rAct'>,
  gold: number,
  shares: number,
): Packet {
  const { byId } = packetsOf(realm);
  // Ids run from 1 and stay unique because packets remain in the map when they are over. Removing
  // one would give its successor an id already in use.
  const rid = byId.size + 1;
  const message = post(realm, from, { ...where, t: ChatMsgType.REDPACKET, rid, red: RedPacketState.CANGET });
  const alliance = where.c === LEAGUE ? from.alliance?.id : undefined;
  const packet = { from, post: { message, alliance }, gold, shares, grabs: [], isOver: false };
  byId.set(rid, packet);
  for (const lord of realm.lords.values()) awaitEnd(lord, packet);
  return packet;
}

function packetOf(lord: Lord, id: number): Packet {
  const packet = packetsOf(lord.realm).byId.get(id);
  if (!packet || !concerns(lord, packet.post)) refuse(Reason.unknown);
  // Only a lord who could still have taken a share is told that he is too late. Who has one, or
  // finds all taken, may look at the packet after its end.
  return packet.isOver && canGrab(packet, lord.record.id) ? refuse(Reason.tooLate) : packet;
}

/** Gives the gold of his share; 0 if there is none for him. */
function grab(realm: Realm, packet: Packet, person: Person | undefined): number {
  if (!person || packet.isOver || !canGrab(packet, person.id)) return 0;
  // With 100 gold for 4 shares and a chance of 0.5 the first gets 1 + floor(0.5 * 2 * 96 / 4) =
  // 25, and 75 remain for three. The last takes whatever is left, so the shares add up to the
  // whole.
  const [left, shares] = [goldLeft(packet), packet.shares - packet.grabs.length];
  // Up to twice an even share, and at least one for each who follows.
  const gold = shares === 1 ? left : 1 + Math.floor((packetsOf(realm).chance() * 2 * (left - shares)) / shares);
  noteDeed(person);
  packet.grabs.push({ id: person.id, n: person.name, i: person.head, gold, t: clock.date() });
  const { c, s, a, rid } = packet.post.message;
  const note = { c, s, a, rid, st: clock.date(), temp: grabNotice, f: [person.name, gold, packet.from.name] };
  for (const lord of realm.lords.values())
    if (lord.send && concerns(lord, packet.post)) lord.push('ENVELOPE_NOTICE_PUSH', note);
  return gold;
}

function detailOf(lord: Lord, packet: Packet): PacketDetail {
  const {
    from,
    gold,
    shares,
    grabs,
    post: { message },
  } = packet;
  // The time from sending to the latest grab, in milliseconds like `st`, and 0 while nobody has
  // taken any.
  const sec = (grabs.at(-1)?.t ?? message.st) - message.st;
  const detail = { id: message.rid ?? 0, s: from.id, n: from.name, i: from.head, num: shares, gold, sec };
  // Who took how much is shown only to a lord who can't take a share himself.
  return canGrab(packet, lord.record.id) ? detail : { ...detail, vos: grabs };
}

/** A stored message, with the state that its packet has for this lord. */
export function asSeenBy(lord: Lord, message: ChatMsg): ChatMsg {
  // Ids begin at 1, so a message without `rid` finds no packet and is returned as it is.
  const packet = packetsOf(lord.realm).byId.get(message.rid ?? 0);
  if (!packet) return message;
  const { CANGET, HAVEGOT, GOTALL, EXPIRED } = RedPacketState;
  // Matters only while shares are left. A lord's own grab counts first, then that all are taken,
  // and the end of the time last: a packet emptied before its end reads `GOTALL` for the others
  // even afterwards.
  const open = packet.isOver ? EXPIRED : CANGET;
  return {
    ...message,
    red: hasGrabbed(packet, lord.record.id) ? HAVEGOT : packet.grabs.length < packet.shares ? open : GOTALL,
  };
}
