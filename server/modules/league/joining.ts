import { assign } from '#engine/assign.ts';
import { LeagueJobId } from '#framework/ids/LeagueJobId.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { LeagueManageType } from '#modules/league/league/LeagueEnums.ts';
import { InvitationMark, MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { InvitationRecord } from '#modules/mail/records/wire.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { News, newsForAll } from '../chat/news.ts';
import { type Person, personOf } from '../chat/people.ts';
import { social } from '../chat/social.ts';
import { mailbox, post, toldMail } from '../mail/mailbox.ts';
import { checkEmblem } from './emblems.ts';
import { League, LogLine, memberRecord } from './League.ts';
import { leaguesOf, newLeagueId, ranksOf } from './leagues.ts';
import { Letter, write, writeIfAway } from './letters.ts';
import { checkMember, enter, leagueOf, leave, ownRecord } from './membership.ts';
import { checkName } from './names.ts';
import { noteDeed } from './presence.ts';
import { neighbourOf } from './territory.ts';

/** By the ids of alliances, in seconds. */
interface Search {
  /** When he has applied. */
  readonly applied: Map<number, number>;
  /** Until when those whose invitations he has declined leave him alone. */
  readonly declined: Map<number, number>;
  /** How many alliances have written to him by themselves today. */
  heardOf: number;
}

/** Milliseconds until the alliances hear that a lord looks for one, and between their letters. */
const invitationAfter = 20_000;
/** A lord with so many invitations that he can still answer, or so many of one day, gets no more, unless players write them. */
const enoughInvitations = 2;
/** Seconds for which an alliance that was declined doesn't write by itself. */
const respite = 3 * 86_400;
/** Seconds that leaders take to read an application. */
const readingTime = 12;
/** Seconds for which an invitation can be answered. */
export const invitationLife = 3 * 86_400;

const leagueNamed = (lord: Lord, id: number): League => leaguesOf(lord.realm).get(id) ?? refuse(Reason.unknown);

function checkFree(lord: Lord): void {
  if (leagueOf(lord)) refuse(Reason.hasAlliance);
}

/** What a lord is told of any alliance, in the list of all and on its card. */
const card = (lord: Lord, league: League, rank = ranksOf(lord.realm).get(league) ?? -1) => ({
  ...league.record(rank),
  ap: Number(league.applicants.has(lord.record.id)),
});

/** How lords find an alliance, found one, and leave it. */
export const joining: GameModule<Search> = {
  state: () => ({ applied: new Map(), declined: new Map(), heardOf: 0 }),

  requests: handlers({
    LEAGUE_LOAD_REQ(lord) {
      const league = leagueOf(lord);
      return league ? { vo: ownRecord(lord), mvo: [...league.members.values()].map(memberRecord) } : {};
    },

    LEAGUE_LOAD_LIST_REQ(lord) {
      if (!leagueOf(lord)) for (const turn of [1, 2]) lord.later(invitationAfter * turn, () => hearOfAlliance(lord));
      return { lvo: [...ranksOf(lord.realm)].map(([league, rank]) => card(lord, league, rank)) };
    },

    LEAGUE_VIEW_REQ: (lord, { lid }) => ({ vo: card(lord, leagueNamed(lord, lid)) }),

    LEAGUE_JOIN_APPLY_REQ(lord, { lid }) {
      checkFree(lord);
      const league = leagueNamed(lord, lid);
      const person = personOf(lord);
      if (league.isFull) refuse(Reason.allianceFull);
      if (!league.accepts(person)) refuse(person.level < league.minLevel ? Reason.lordLevel : Reason.notReached);
      if (league.mode === 2) {
        enter(league, person, lord.now);
        return { st: 1, id: lid };
      }
      league.applicants.set(person.id, person);
      league.tellApplicants();
      lord.of(joining).applied.set(lid, lord.now);
      lord.later(readingTime * 1000, () => hearAnswers(lord));
      return { st: 0, id: lid };
    },

    LEAGUE_QUICK_JOIN_REQ(lord) {
      checkFree(lord);
      const person = personOf(lord);
      const open = [...ranksOf(lord.realm).keys()].filter((league) => !league.isFull && league.accepts(person));
      const { friends } = lord.of(social);
      const near = neighbourOf(lord);
      const league =
        open.find((each) => each.mode === 2 && each.lords().some(({ record }) => friends.has(record.id))) ??
        open.find(({ id }) => id === near) ??
        open[0];
      enter(league ?? refuse(Reason.allianceFull), person, lord.now);
    },

    LEAGUE_FOUND_REQ(lord, { nm, fl, tt, ww }) {
      checkFree(lord);
      checkName(lord, nm);
      checkEmblem(lord, fl, tt);
      if (ww.length > lord.tables.setting('league_init', 'unionEnounce')) refuse(Reason.nameTooLong);
      lord.pay(lord.tables.text('league_init', 'foundCost', 'value'));
      const leagues = leaguesOf(lord.realm);
      const league = new League({ id: newLeagueId(lord.realm), name: nm });
      assign(league, { flag: fl, totem: tt, declaration: ww });
      leagues.set(league.id, league);
      league.write(LogLine.founded, lord.record.n);
      newsForAll(lord.realm, SystemId.alliance, News.founded, lord.record.n, nm);
      enter(league, personOf(lord), lord.now, LeagueJobId.level4).isFounder = true;
      return { vo: ownRecord(lord) };
    },

    LEAGUE_QUIT_REQ(lord) {
      const { league, member } = checkMember(lord);
      leave(league, member);
      league.write(LogLine.left, lord.record.n);
      if (league.members.size === 0) leaguesOf(lord.realm).delete(league.id);
    },

    LOOK_LEAGUE_INVITE_REQ(lord, { leagueId }) {
      const league = leagueNamed(lord, leagueId);
      const inviter = { ...asInviter(league.leader?.person()), ...invitationsOf(lord).get(leagueId)?.inviter };
      return { vo: card(lord, league), inviter };
    },
    LOOK_LEAGUE_BASEMSG_REQ: (lord, { leagueId }) => ({ vo: card(lord, leagueNamed(lord, leagueId)) }),

    LEAGUE_REPLY_INVITE_REQ(lord, { lid, opt }) {
      const league = leagueNamed(lord, lid);
      const letter = invitationsOf(lord).get(lid) ?? refuse(Reason.tooLate);
      if (opt === InvitationMark.accepted) {
        checkFree(lord);
        if (league.isFull) refuse(Reason.allianceFull);
        enter(league, personOf(lord), lord.now);
      } else lord.of(joining).declined.set(lid, lord.now + respite);
      letter.mark = opt as InvitationMark;
    },
  }),

  ends: (lord) => [...lord.of(joining).applied.keys()].map((id) => answeredAt(lord, id)),
  settle: (lord) => hearAnswers(lord),

  newDay: (lord) => assign(lord.of(joining), { heardOf: 0 }),
};

/** The leaders want him, and he stays. Who is away reads it when he comes. */
export function takeIn(league: League, person: Person, now: number): void {
  enter(league, person, now).isChosen = true;
  person.lord?.push('LEAGUE_JOIN_KICK_PUSH', { st: LeagueManageType.Join });
  writeIfAway(person.lord, Letter.takenIn, league.alliance.name);
}

/** The leaders don't want him. */
export function turnDown(lord: Lord, league: League): void {
  lord.push('LEAGUE_JOIN_KICK_PUSH', { st: LeagueManageType.Reject });
  write(lord, Letter.refused, league.alliance.name);
}

/** When an alliance decides about him. Players who lead it do so themselves; who is made up reads what they have left. */
function answeredAt(lord: Lord, id: number): number {
  const league = leaguesOf(lord.realm).get(id);
  if (league?.leader?.person().lord) return Number.POSITIVE_INFINITY;
  return Math.max(lord.of(joining).applied.get(id) ?? 0, league?.ledSince ?? 0) + readingTime;
}

/** The leaders have read his applications. */
function hearAnswers(lord: Lord): void {
  const { applied } = lord.of(joining);
  for (const id of applied.keys()) {
    if (answeredAt(lord, id) > lord.now) continue;
    applied.delete(id);
    const league = leaguesOf(lord.realm).get(id);
    if (!league?.applicants.delete(lord.record.id) || leagueOf(lord)) continue;
    league.tellApplicants();
    if (!league.isFull) takeIn(league, personOf(lord), lord.now);
    else turnDown(lord, league);
  }
}

/** Invitations that he can still answer, by their alliances. */
export function invitationsOf(lord: Lord): ReadonlyMap<number, InvitationRecord> {
  const isOpen = ({ mark, cd = 0 }: InvitationRecord = {}) => mark === InvitationMark.open && cd > 0;
  const letters = lord.of(mailbox).mails.filter((mail) => isOpen(toldMail(mail).liRes));
  return new Map(letters.map(({ liRes = {} }) => [liRes.vo?.id ?? 0, liRes]));
}

const asInviter = ({ name = '', head = 1, frame = 1 }: Partial<Person> = {}) => ({ name, ic: head, wi: frame });

/**
 * An alliance writes by itself, unless he has invitations enough: the highest of those who look in. Players who lead one decide for
 * themselves.
 */
function hearOfAlliance(lord: Lord): void {
  const [invited, search] = [invitationsOf(lord), lord.of(joining)];
  if (leagueOf(lord) || Math.max(invited.size, search.heardOf) >= enoughInvitations) return;
  const writes = (league: League) => {
    const leader = league.leader?.person();
    const isDeclined = (search.declined.get(league.id) ?? 0) > lord.now;
    return !!leader && !leader.lord && !league.isFull && !invited.has(league.id) && !isDeclined;
  };
  const league = [...ranksOf(lord.realm).keys()].filter(writes)[invited.size];
  const [highest = league?.leader] = league?.around().sort((a, b) => a.job - b.job) ?? [];
  if (!league || !highest) return;
  search.heardOf += 1;
  invite(lord, league, highest.person());
}

/** Somebody of an alliance writes to a lord who has none. */
export function invite(lord: Lord, league: League, writer: Person): void {
  if (leagueOf(lord) || invitationsOf(lord).has(league.id)) return;
  const { id, name: nm } = league.alliance;
  noteDeed(writer);
  const inviter = asInviter(writer);
  const { name } = inviter;
  const letter = { vo: { id }, inviter, mark: InvitationMark.open, cd: 1000 * invitationLife };
  const [mid] = post(lord, {
    mails: [{ ty: MailSenderType.LEAGUEINVITE, tid: 97, sn: name, fi: [name, nm], liRes: letter }],
  });
  const emblem = { tt: league.totem, fg: league.flag };
  lord.push('LEAGUE_INVITE_PUSH', { st: LeagueManageType.Invitation, id, nm, ...emblem, mid });
}
