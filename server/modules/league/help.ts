import type { HelpCallRecord } from '#modules/league/league/records/wire.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { shareWork } from '../build/build.ts';
import { type Person, personOf } from '../chat/people.ts';
import { shareStudy } from '../home/research.ts';
import { worldOf } from '../world/surroundings.ts';
import { earn, perkOf, Task } from './activity.ts';
import { checkMember, leagueOf } from './membership.ts';
import { perLeague } from './perLeague.ts';
import { noteDeed } from './presence.ts';

/** Members who can help with one work. */
const most = 5;
/** The share of its time that each of them saves. */
const share = 0.02;
/** Seconds that he saves at least. */
const least = 60;
/** Seconds until the first made-up member helps a player, and between two of them. */
const answerAfter = 6;
/** Seconds between two calls of made-up members. */
const pause = 90;
/** How many of their calls there may be at once. */
const crowd = 6;

const Kind = { building: 1, study: 2 } as const;

interface Call extends HelpCallRecord {
  hn: number[];
  /** The work of the player who calls; made-up members have none. */
  readonly work?: {
    readonly helped: () => void;
    /** It has ended by itself. */
    readonly isOver: () => boolean;
    /** A made-up member is about to help. */
    isAwaited: boolean;
  };
}

const callsOf = perLeague(() => ({ lastId: 0, nextAt: 0, calls: [] as Call[] }));

function open(lord: Lord, { id: aid, name: n, level: lv, head: icon }: Person, call: Omit<Call, 'id' | 'aid' | 'hn'>) {
  const state = callsOf(lord);
  const opened: Call = { ...call, id: ++state.lastId, aid, n, lv, icon, hn: [], cns: most };
  state.calls.push(opened);
  return opened;
}

const isDone = ({ hn, work }: Call) => hn.length >= most || !!work?.isOver();

/** What one member sees: his own calls are for the others. */
function told(lord: Lord) {
  const state = callsOf(lord);
  const { members } = checkMember(lord).league;
  state.calls = state.calls.filter((call) => !isDone(call) && members.has(call.aid));
  const me = lord.record.id;
  const others = state.calls.filter(({ aid }) => aid !== me);
  const helps = others.map(({ work: _, ...record }) => ({ ...record, hn: [...record.hn] }));
  return { helps, h: others.some(({ hn }) => !hn.includes(me)) ? 1 : 0 };
}

function tellAll(lord: Lord, except?: Lord): void {
  for (const member of leagueOf(lord)?.players() ?? [])
    if (member !== except) member.push('LEAGUE_HELP_INFO_PUSH', told(member));
}

type Shared = ReturnType<typeof shareWork> | ReturnType<typeof shareStudy>;

/** Players see his call; of the others one after the other helps, also those who join later. */
function ask(lord: Lord, type: number, qid: number, { name, left, shorten }: Shared): void {
  const step = Math.max(least, Math.ceil(left() * share));
  const helped = () => shorten(Math.min(step + perkOf(lord, 'help'), left()));
  const work = { isOver: () => left() <= 0, helped, isAwaited: false };
  awaitHelp(lord, open(lord, personOf(lord), { type, qid, name, work }));
  tellAll(lord, lord);
}

function awaitHelp(lord: Lord, call: Call): void {
  const { work } = call;
  const nextHelper = () =>
    leagueOf(lord)
      ?.around()
      .find(({ id }) => !call.hn.includes(id));
  if (!work || work.isAwaited || isDone(call) || !nextHelper()) return;
  work.isAwaited = true;
  worldOf(lord).agenda.after(answerAfter, () => {
    work.isAwaited = false;
    const helper = nextHelper();
    if (!helper || !callsOf(lord).calls.includes(call) || isDone(call)) return;
    call.hn.push(helper.id);
    noteDeed(helper.person());
    work.helped();
    tellAll(lord, lord);
    awaitHelp(lord, call);
  });
}

/** Someone whom the server has made up builds or studies, and could use help. */
function madeUpCall(lord: Lord): void {
  const { chance, tables } = lord.realm;
  const others = checkMember(lord).league.around();
  const caller = others[Math.floor(chance() * others.length)];
  if (!caller) return;
  const studies = tables.rows('science_college');
  const buildings = [Buildings.palace, Buildings.academy, Buildings.infirmary];
  const isStudy = chance() < 0.4;
  const name = isStudy
    ? studies[Math.floor(chance() * studies.length)].id
    : buildings[Math.floor(chance() * buildings.length)];
  const call = open(lord, caller.person(), { type: isStudy ? Kind.study : Kind.building, name });
  const helpers = others.slice(0, Math.floor(chance() * (most - 1)));
  call.hn.push(...helpers.map(({ id }) => id));
  for (const { person } of [caller, ...helpers]) noteDeed(person());
}

/** A made-up member who has called gets another helper, and room is made for the next call. */
function helpEachOther(lord: Lord): void {
  const members = checkMember(lord).league.around();
  for (const { work, aid, hn } of callsOf(lord).calls) {
    const next = members.find(({ id }) => id !== aid && !hn.includes(id));
    if (work || !next) continue;
    hn.push(next.id);
    noteDeed(next.person());
  }
}

/** Members help each other with what they build and study. */
export const help: GameModule = {
  requests: handlers({
    LEAGUE_CHECK_HELP_INFO_REQ: (lord) => (leagueOf(lord) ? { h: told(lord).h } : { h: 0 }),
    LEAGUE_LOAD_HELP_INFO_REQ: told,

    LEAGUE_GIVE_ASSISTANCE_REQ(lord, { op, helpId }) {
      const { calls } = callsOf(lord);
      const me = lord.record.id;
      const isOpen = (call: Call) => call.aid !== me && !call.hn.includes(me) && !isDone(call);
      const chosen = calls.filter((call) => isOpen(call) && (op === 2 || call.id === helpId));
      if (chosen.length === 0) refuse(Reason.alreadyDone);
      for (const call of chosen) {
        call.hn.push(me);
        call.work?.helped();
      }
      earn(lord, Task.help, chosen.length);
      tellAll(lord, lord);
      return told(lord);
    },

    BUILD_REQUEST_HELP_REQ(lord, { queueId }) {
      checkMember(lord);
      const work = shareWork(lord, queueId);
      ask(lord, Kind.building, queueId, work);
      return work.reply;
    },
    SCIENCE_REQUEST_HELP_REQ(lord) {
      checkMember(lord);
      const study = shareStudy(lord);
      ask(lord, Kind.study, 0, study);
      return study.reply;
    },
  }),

  leavesAlliance(lord) {
    const state = callsOf(lord);
    state.calls = state.calls.filter(({ aid }) => aid !== lord.record.id);
    tellAll(lord, lord);
  },

  settle(lord) {
    if (!lord.send || !leagueOf(lord)) return;
    const state = callsOf(lord);
    for (const call of state.calls) if (call.aid === lord.record.id) awaitHelp(lord, call);
    if (state.nextAt > lord.now) return;
    // The first ones are there when he comes.
    const isFirst = state.nextAt === 0;
    state.nextAt = lord.now + pause;
    if (!isFirst) helpEachOther(lord);
    state.calls = state.calls.filter((call) => !isDone(call));
    for (let at = 0; at < (isFirst ? 3 : 1) && state.calls.length < crowd; at++) madeUpCall(lord);
    if (!isFirst) tellAll(lord);
  },
};
