import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import type { SystemId } from '#framework/ids/SystemId.ts';
import { ChatMsgType, type Fill } from '#modules/chat/chat/ChatConst.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Realm } from '../../core/Realm.ts';
import { levelToOpen } from '../avatar/unlocks.ts';
import type { League } from '../league/League.ts';
import { worldOf } from '../world/surroundings.ts';
import { post } from './board.ts';
import { perRealm } from './people.ts';

/** Rows of `chat_notice`: what the game tells in the chat, and some of it across the screen. */
export const News = {
  bossComes: 21,
  lastBlow: 22,
  quizSoon: 23,
  marketOpens: 25,
  huntBegins: 26,
  raceOpens: 27,
  plainsBattle: 28,
  cityWarBegins: 31,
  cityTaken: 32,
  cityLost: 33,
  governor: 34,
  founded: 41,
  joined: 42,
  left: 43,
  attacked: 44,
  rally: 45,
  trialBegins: 46,
  built: 47,
  treasure: 48,
} as const;
type News = (typeof News)[keyof typeof News];

const notice = (c: number, temp: News, f: Fill) => ({ c, t: ChatMsgType.SYSNOTICE, temp, f });

/** Everybody on the server to whom `system` is open. */
export function newsForAll(
  realm: Realm,
  system: (typeof SystemId)[keyof typeof SystemId],
  temp: News,
  ...f: Fill
): void {
  const readers = ({ record }: Lord) => record.lv >= levelToOpen(realm, system);
  post(realm, undefined, notice(ChatChannel.WORLDSYSTEM, temp, f), undefined, { readers });
}

const lastTold = perRealm(() => new Map<News, number>());

/** To all, but once for each occasion: the clocks of all who play ring for it. */
export function newsOnce(
  realm: Realm,
  occasion: number,
  system: (typeof SystemId)[keyof typeof SystemId],
  temp: News,
  ...f: Fill
): void {
  const told = lastTold(realm);
  if (told.get(temp) === occasion) return;
  told.set(temp, occasion);
  newsForAll(realm, system, temp, ...f);
}

/** One lord: it happens in his own world, or at a time of his own. */
export function newsFor(lord: Lord, temp: News, ...f: Fill): void {
  const words = { ...notice(ChatChannel.WORLDSYSTEM, temp, f), st: lord.date };
  post(lord.realm, undefined, words, undefined, { readers: (each) => each === lord });
}

/** All members of an alliance, in its own chat. */
export function newsForAlliance(league: League, temp: News, ...f: Fill): void {
  // Where no player is a member there is nobody to read it.
  const [reader] = league.lords();
  if (reader) post(reader.realm, undefined, notice(ChatChannel.LEAGUE, temp, f), undefined, { alliance: league.id });
}

/** One member: it stands on no other's map. */
export function newsForMember(lord: Lord, temp: News, ...f: Fill): void {
  const { alliance } = worldOf(lord);
  const words = { ...notice(ChatChannel.LEAGUE, temp, f), st: lord.date };
  if (alliance)
    post(lord.realm, undefined, words, undefined, { alliance: alliance.id, readers: (each) => each === lord });
}
