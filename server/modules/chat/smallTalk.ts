import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { ChatMsgType } from '#modules/chat/chat/ChatConst.ts';
import { chanceFrom, oneOf, sample } from '../../core/drops.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Realm } from '../../core/Realm.ts';
import { leaguesOf, memberOf } from '../league/leagues.ts';
import { isAround } from '../league/presence.ts';
import { alliances } from '../world/land/Settler.ts';
import { worldOf } from '../world/surroundings.ts';
import { contactOf, post } from './board.ts';
import { chatLines } from './chatLines.ts';
import type { Person } from './people.ts';
import { citizensOf, perRealm } from './people.ts';

/** What those say whom the server has made up. */

const replies = ['Well met! @salute#', 'I will think it over @think#', 'Agreed. Let us ride at dawn.', 'Ha! @laugh#'];

const greetings = [
  (name: string) => `Welcome, ${name}! @salute#`,
  (name: string) => `Hello ${name}, good to have you with us.`,
  (name: string) => `${name}! Sit down, there is soup.`,
  () => 'Welcome! Ask for help with your buildings, we are quick.',
];
/** Milliseconds after which the first and the second of them greet a new member. */
const greetAfter = [4000, 9000];

/** Seconds between two lines. */
const pause = 45;

/** With luck of its own: talk must not change what the draws of the game give. */
const talkOf = perRealm(() => ({ chance: chanceFrom(7), next: 0, said: 0 }));

/** Whether he is made up and has looked in today. Who belongs to no alliance always has. */
export function answers(realm: Realm, person: Person): boolean {
  const member = memberOf(realm, person);
  return !person.lord && (!member || isAround(member));
}

/** Somebody of those whom all know, or of an alliance, who looks in these days. */
export function anybody(realm: Realm, alliance?: number): Person | undefined {
  const members = alliance === undefined ? undefined : (leaguesOf(realm).get(alliance)?.around() ?? []);
  const people = members?.map(({ person }) => person()) ?? citizensOf(realm).filter((each) => answers(realm, each));
  return oneOf(people, talkOf(realm).chance);
}

/** Citizens who lead no alliance: some leaders have been away for long. */
export const commonersOf = (realm: Realm): readonly Person[] => citizensOf(realm).slice(alliances.length);

function speak(realm: Realm, c: number, speaker: Person | undefined, st = clock.date()): void {
  const msg = chatLines[talkOf(realm).said++ % chatLines.length];
  if (speaker) post(realm, speaker, { c, t: ChatMsgType.PLAYER, msg, st });
}

/** What was said before the first lord came. False if that has happened already. */
export function beginTalk({ realm, now }: Lord): boolean {
  const talk = talkOf(realm);
  if (talk.next > 0) return false;
  talk.next = now + pause;
  const ago = (minutes: number) => clock.date() - minutes * 60_000;
  const anyCommoner = () => oneOf(commonersOf(realm), talk.chance);
  const [first, second] = citizensOf(realm);
  const news = { c: ChatChannel.WORLDSYSTEM, t: ChatMsgType.SYSNOTICE };
  post(realm, undefined, { ...news, temp: 5, f: [first.name, 30], st: ago(60) });
  for (let line = 0; line < 8; line++) speak(realm, ChatChannel.WORLD, anyCommoner(), ago(50 - line * 5));
  post(realm, undefined, { ...news, temp: 7, f: [second.name, second.vip], st: ago(9) });
  return true;
}

/** Now and then somebody says something, in the world or in the lord's alliance. */
export function keepTalking(lord: Lord): void {
  const { realm, now } = lord;
  const talk = talkOf(realm);
  if (talk.next === 0 || now < talk.next) return;
  talk.next = now + pause;
  const alliance = talk.said % 3 === 0 ? worldOf(lord).alliance?.id : undefined;
  speak(realm, alliance ? ChatChannel.LEAGUE : ChatChannel.WORLD, anybody(realm, alliance));
}

/** Two members greet who has just joined their alliance. */
export function greet(lord: Lord): void {
  const { realm, record } = lord;
  const { chance } = talkOf(realm);
  const league = leaguesOf(realm).get(worldOf(lord).alliance?.id ?? 0);
  const hosts = sample(league?.around() ?? [], greetAfter.length, chance);
  const words = sample(greetings, greetAfter.length, chance);
  for (const [turn, { id, person }] of hosts.entries())
    lord.later(greetAfter[turn] ?? 0, () => {
      const areMembers = [id, record.id].every((each) => league?.members.has(each));
      const msg = words[turn]?.(record.n);
      if (areMembers && msg) post(realm, person(), { c: ChatChannel.LEAGUE, t: ChatMsgType.PLAYER, msg });
    });
}

/** For tests that tap the newest message: nobody but players says anything from now on. */
export const hush = (realm: Realm) => assign(talkOf(realm), { next: Number.POSITIVE_INFINITY });

export function whisper(from: Person, to: Person, realm: Realm, msg = oneOf(replies, talkOf(realm).chance)): void {
  post(realm, from, { c: ChatChannel.PRIVATE, t: ChatMsgType.PLAYER, a: to.id, rAct: contactOf(realm, to), msg });
}
