import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import type { Fill } from '#modules/chat/chat/ChatConst.ts';
import { ChatMsgType } from '#modules/chat/chat/ChatConst.ts';
import type { ChatMsg, Contact, SharedThing } from '#modules/chat/chat/messages.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Realm } from '../../core/Realm.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { memberOf } from '../league/leagues.ts';
import { noteDeed } from '../league/presence.ts';
import { worldOf } from '../world/surroundings.ts';
import type { Person } from './people.ts';
import { findPerson, perRealm, personOf } from './people.ts';

/** A message with all that only the server knows of it. */
export interface Posted {
  readonly message: ChatMsg;
  /** Whose channel it stands in. */
  readonly alliance: number | undefined;
  /** Who reads it there; absent for all. */
  readonly readers?: (lord: Lord) => boolean;
  readonly shared: SharedThing | undefined;
  /** From which that was copied: the replays of others' battles last as long as their reports. */
  readonly origin: SharedThing | undefined;
}

/**
 * What made-up members do when a lord calls them in the alliance's channel, by the text: modules put it in. Other players can't
 * come into his world, so only he reads the call.
 */
export const calls: Record<number, ((lord: Lord, about?: SharedThing) => void) | undefined> = {};

/** How many messages are kept of each channel, and of each two who write to each other. */
const mostKept = 60;
/** How many of them are for what players have written: notices and made-up talk push out only each other. */
const mostWritten = 40;

/** All that was said on a server, the oldest first. */
export const boardOf = perRealm(() => ({ lastId: 0, posts: [] as Posted[] }));

/** Whom a lord has blocked. */
export const blacklist: GameModule<Set<number>> = { state: () => new Set() };

export function contactOf({ sign }: Realm, { id, name, vip, frame, head, alliance, lord }: Person): Contact {
  const t = lord?.record.title ?? 0;
  return { aid: id, n: name, v: vip, w: frame, i: head, t, ln: alliance?.name ?? '', lo: 0, ava: { sn: sign } };
}

export function concerns(
  lord: Lord,
  { message: { c, s = 0, a }, alliance, readers }: Pick<Posted, 'message' | 'alliance' | 'readers'>,
): boolean {
  if (c === ChatChannel.PRIVATE) return s === lord.record.id || a === lord.record.id;
  if (lord.of(blacklist).has(s) || readers?.(lord) === false) return false;
  return alliance === undefined || alliance === worldOf(lord).alliance?.id;
}

const threadOf = ({ message: { c, s = 0, a = 0 }, alliance }: Posted): string =>
  c === ChatChannel.PRIVATE ? `${Math.min(s, a)}-${Math.max(s, a)}` : `${c}/${alliance}`;

/** Whether a player says it to others: not the game, a made-up lord, or a player who only calls made-up members. */
export const isWritten = ({ lords }: Realm, { message: { s = 0 }, readers }: Posted): boolean =>
  lords.has(s) && !readers;

/** What has to go since the last message of a thread has come. */
function surplusOf(realm: Realm, thread: readonly Posted[]): Posted | undefined {
  const stays = (each: Posted) => each.message.c !== ChatChannel.PRIVATE && isWritten(realm, each);
  const written = thread.filter(stays);
  if (written.length > mostWritten) return written[0];
  return thread.length > mostKept ? thread.find((each) => !stays(each)) : undefined;
}

/** Keeps a message, and sends it to everybody whom it concerns. Without a sender the game says it. */
export function post(
  realm: Realm,
  from: Person | undefined,
  words: Omit<ChatMsg, 'st'> & { st?: number },
  shared?: SharedThing,
  { alliance = from?.alliance?.id ?? 0, ...scope }: Partial<Pick<Posted, 'alliance' | 'readers'>> = {},
): ChatMsg {
  const board = boardOf(realm);
  // In the alliance his job stands before his name.
  const sender = from && {
    s: from.id,
    sAct: { ...contactOf(realm, from), lo: (words.c === ChatChannel.LEAGUE && memberOf(realm, from)?.job) || 0 },
  };
  const message = { id: ++board.lastId, st: clock.date(), ...sender, ...words };
  // As it is now: what he does with it later does not show.
  const copies = { shared: structuredClone(shared), origin: shared };
  const posted = {
    message,
    ...copies,
    ...scope,
    alliance: words.c === ChatChannel.LEAGUE ? alliance : undefined,
  };
  board.posts.push(posted);
  noteDeed(from, message.st / 1000);
  const surplus = surplusOf(
    realm,
    board.posts.filter((each) => threadOf(each) === threadOf(posted)),
  );
  if (surplus) board.posts.splice(board.posts.indexOf(surplus), 1);
  for (const lord of realm.lords.values()) {
    if (lord.send && concerns(lord, posted)) lord.push('CHAT_MSG_PUSH', { msgs: [message] });
  }
  return message;
}

/** People, or their alliance, have taken another name: all know them by that from now on, also in what they wrote before. */
export function tellNames(realm: Realm, people: readonly Person[]): void {
  const acts = people.map((person) => contactOf(realm, person));
  for (const { message } of boardOf(realm).posts)
    for (const { aid, n, ln } of acts) if (message.sAct?.aid === aid) message.sAct = { ...message.sAct, n, ln };
  for (const lord of realm.lords.values()) if (lord.send) lord.push('CHAT_MSG_PUSH', { acts });
}

/** Refuses somebody who is unknown, or has blocked the lord, or is he himself. */
export function addresseeOf(lord: Lord, id: number): Person {
  const person = findPerson(lord, id);
  if (!person || person.lord === lord) refuse(Reason.unknown);
  return person.lord?.of(blacklist).has(lord.record.id) ? refuse(Reason.blocked) : person;
}

/** Refuses any channel but that of the world and that of the lord's alliance. */
export function checkOpenChannel(lord: Lord, channel: number): void {
  if (channel !== ChatChannel.WORLD && channel !== ChatChannel.LEAGUE) refuse(Reason.unknown);
  if (channel === ChatChannel.LEAGUE && !worldOf(lord).alliance) refuse(Reason.noAlliance);
}

/**
 * Posts what a lord shows to others, or refuses. `template` is a row of `chat_share`: for a thing its `SharedKind`.
 *
 *     share(lord, channel, SharedKind.hero, [name], { hvo: recordOf(lord, hero) });
 */
export function share(lord: Lord, channel: number, template: number, f: Fill, thing?: SharedThing): void {
  checkOpenChannel(lord, channel);
  const words = { c: channel, t: ChatMsgType.SHARE, temp: template, f };
  post(lord.realm, personOf(lord), words, thing, calls[template] && { readers: (each) => each === lord });
  if (channel === ChatChannel.LEAGUE) calls[template]?.(lord, thing);
}
