/*
 * Lets lords form teams and sends each team against one enemy. The players in a team hold the same
 * TeamRecord; change replaces it for all of them and tellTeam spreads the news, while made-up
 * members exist in the record alone. Creating a team, joining quickly and following an invitation
 * pass checkFighter and end in enter, after which awaitOthers fills the free places by timer. A
 * start comes from the captain or from startAfter; begin then fights once, dissolves the team and
 * gives each player his report. Victories are ranked by week.
 */
import { assign } from '#engine/assign.ts';
import { ChatChannel } from '#framework/ids/ChatChannel.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import type { MessageBody } from '#framework/net/Messages.ts';
import { ChatMsgType, SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { FightConfig } from '#modules/fight/fight/FightConfig.ts';
import type {
  MemberRecord,
  PlaceRecord,
  TeamRecord,
  TeamReportRecord,
  TeamwarUpdate,
} from '#modules/modes/teamwar/messages.ts';
import { BattleType, fullTeam } from '#modules/modes/teamwar/TeamwarConst.ts';
import type { Setting } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { post, share } from '../chat/board.ts';
import { Contest, weekAt } from '../chat/Contest.ts';
import { citizensOf, type Person } from '../chat/people.ts';
import { rankScores, rewardOfPlace } from '../chat/rank.ts';
import { readLineUp } from '../fight/battle/lineUps.ts';
import { lordArmy } from '../fight/battle/lordArmy.ts';
import { heroes } from '../hero/heroes.ts';
import { toldToOthers } from '../mail/fights.ts';
import { replayOf } from '../mail/mailbox.ts';
import { postUnclaimed } from '../mail/unclaimed.ts';
import { fightTogether, memberOf, memberOfLord, reportFor } from './teamBattle.ts';
import { withoutMadeUp } from './withoutMadeUp.ts';

interface TeamWar {
  tries: number;
  /**
   * Set back to 0 by newDay; the limit and the price of further tries depend on it.
   */
  bought: number;
  /** When there are new tries, in seconds. */
  renewed: number;
  /**
   * The line-up as position:hero pairs with semicolons between them; empty until he sets one or
   * follows an invitation.
   */
  hids: string;
  victories: number;
  /** His place last week, and whether he has taken its reward. */
  place: number;
  isTaken: boolean;
  /**
   * Shared with the other players in the team, so replace it through change and don't alter it in
   * place.
   */
  team: TeamRecord | undefined;
  /** Whom he has sent away from the team that he leads. */
  sentAway: number[];
  /** The starts that are under way; a later one makes the one before it void. */
  starts: { full?: object | undefined; time?: object | undefined };
  emojis: number;
  reports: TeamReportRecord[];
  /**
   * Number of the latest report. teamWithRoom also uses it to pick another citizen after each
   * fight.
   */
  lastId: number;
}

/** Seconds between new tries. */
const pause = 8 * 3600;
/** Milliseconds until somebody joins. */
const arrival = 2500;
/**
 * Used instead while a connected player without a team could still come.
 */
const lateArrival = 10_000;
/** A captain sends away who shows more emojis than that. */
const mostEmojis = 5;
/** The team of a citizen who waits for others: his id and the chapter. */
const teamIds = 1000;

const setting = (lord: Lord, name: Setting<'teamwar_init'>) => lord.tables.setting('teamwar_init', name);

/** Three lords fight one great enemy, one after the other. Citizens join where no other player does. */
export const teamWar: GameModule<TeamWar> = {
  state: (lord) => ({
    tries: setting(lord, 'timeChallenge'),
    bought: 0,
    renewed: lord.now + pause,
    hids: '',
    starts: {},
    emojis: 0,
    ...(lord.situation === 'rich' ? { victories: 86, place: 2 } : { victories: 0, place: 0 }),
    isTaken: false,
    team: undefined,
    sentAway: [],
    reports: [],
    lastId: 0,
  }),

  // The time at which his membership of a team runs out; settle takes him out once it has come.
  ends: (lord) => (lord.of(teamWar).team ? [lord.missedFrom] : []),

  settle(lord) {
    const state = lord.of(teamWar);
    if (lord.missedFrom <= lord.now) leave(lord);
    if (state.renewed > lord.now) return;
    // Skips all missed pauses at once and ends later than now: if renewed is exactly now, ceil(1 /
    // 28,800) adds one pause, and if it was a full pause ago, two.
    state.renewed += pause * Math.ceil((lord.now + 1 - state.renewed) / pause);
    // Tries are filled up, not added: with a setting of 2, a lord who has none gets 2, while one
    // who has 5 keeps them.
    state.tries = Math.max(state.tries, setting(lord, 'timeChallenge'));
  },

  requests: handlers({
    TEAMWAR_LOAD_REQ(lord) {
      const { hids, team } = lord.of(teamWar);
      return { ...triesOf(lord), hids, vos: placesOf(lord), ...(team && { vo: team }) };
    },
    TEAMWAR_REFRESH_REQ: (lord) => triesOf(lord),

    TEAMWAR_BUY_REQ(lord, { count }) {
      const state = lord.of(teamWar);
      checkCount(count);
      if (state.bought + count > lord.tables.number('avatar_vip', lord.record.v, 'teambuy')) refuse(Reason.noTriesLeft);
      const prices = lord.tables.pairs('teamwar_init', 'buyCost', 'value').map(([, price]) => price);
      // The price depends on the tries already bought, and the last one in the list holds for the
      // rest. With prices 10 and 20 and one try bought, three more cost 20 each, 60 together.
      const due = Array.from({ length: count }, (_, at) => prices[state.bought + at] ?? prices.at(-1) ?? 0);
      lord.pay([[Resources.coin, due.reduce((sum, price) => sum + price, 0)]]);
      state.bought += count;
      state.tries += count;
      return triesOf(lord);
    },

    TEAMWAR_ARRANGE_REQ(lord, { hids }) {
      readLineUp(hids);
      lord.of(teamWar).hids = hids;
      return { hids };
    },

    TEAMWAR_CREATE_REQ(lord, { tid }) {
      const own = checkFighter(lord, tid);
      return enter(lord, newTeam(lord.record.id, tid), own);
    },

    TEAMWAR_FASTJOIN_REQ(lord, { tid }) {
      const own = checkFighter(lord, tid);
      return enter(lord, teamWithRoom(lord, tid), own);
    },

    /** Who follows an invitation may never have set a formation. */
    TEAMWAR_JOIN_REQ(lord, { tid, uid }) {
      const state = lord.of(teamWar);
      // Filled in first, because checkFighter refuses an empty line-up.
      state.hids ||= bestHeroes(lord);
      const own = checkFighter(lord, tid);
      const captain = citizensOf(lord.realm).find(({ id }) => uidOf(id, tid) === uid);
      // A citizen's team may have players in it already. Their record goes first; without one, the
      // team is made up anew with the citizen as its one member.
      const team = teamOfPlayers(lord, uid) ?? (captain ? teamOf(lord, captain, tid) : refuse(Reason.tooLate));
      if (team.tid !== tid || !hasRoom(lord, team)) refuse(Reason.tooLate);
      return { ...enter(lord, team, own), hids: state.hids };
    },

    TEAMWAR_QUIT_REQ(lord) {
      const { team } = lord.of(teamWar);
      if (!team) return {};
      leave(lord);
      return { rmUid: team.uid };
    },

    TEAMWAR_KICK_REQ(lord, { pid }) {
      const team = ownTeam(lord);
      if (pid === lord.record.id || !team.vos.some(({ aid }) => aid === pid)) refuse(Reason.notAMember);
      // awaitOthers prefers citizens who are not on this list.
      lord.of(teamWar).sentAway.push(pid);
      const player = lord.realm.lords.get(pid);
      if (player) sendAway(player);
      else loseMember(lord, pid);
      return {};
    },

    TEAMWAR_CHOOSE_REQ(lord, { cid }) {
      const { full, time } = ownTeam(lord);
      // The timed start runs with the captain alone. The one for a full team needs no call here,
      // since change renews it for each player through tellTeam.
      if (cid === BattleType.AUTO) startAfter(lord, 'time', !time);
      change(lord, cid === BattleType.AUTO ? { time: 1 - time } : { full: 1 - full });
      return {};
    },

    TEAMWAR_FIGHT_REQ(lord) {
      ownTeam(lord);
      // The right to start is checked before the reply, and the fight follows it. The number of
      // members doesn't matter here.
      lord.afterReply(() => begin(lord));
      return {};
    },

    TEAMWAR_EMOJI_REQ(lord, { emoji }) {
      const state = lord.of(teamWar);
      const team = state.team ?? refuse(Reason.notAMember);
      const others = team.vos.filter(({ aid }) => !lord.realm.lords.has(aid));
      tellTeam(lord, { eid: { k: lord.record.id, v: emoji } });
      state.emojis += 1;
      // In a team led by a citizen the sixth emoji gets him sent away. Otherwise the first made-up
      // member, if there is one, sends the same emoji back.
      if (!lord.realm.lords.has(team.leader) && state.emojis > mostEmojis) sendAway(lord);
      else if (others[0]) {
        const eid = { k: others[0].aid, v: emoji };
        // Compared by identity: change puts a new record in place, so the answer is dropped if the
        // team has altered meanwhile.
        lord.later(1200, () => lord.of(teamWar).team === team && tellTeam(lord, { eid }));
      }
      return {};
    },

    TEAMWAR_DETAIL_REQ: (lord) => ({ vos: placesOf(lord) }),

    TEAMWAR_CLAIM_REQ(lord, { rank }) {
      const state = lord.of(teamWar);
      // A place of 0 means that there is nothing to claim.
      if (!state.place || rank !== state.place) refuse(Reason.notReached);
      if (state.isTaken) refuse(Reason.alreadyClaimed);
      const awards = lord.tables.text('teamwar_init', 'rankAward', 'value');
      const reward = rewardOfPlace(awards, rank) ?? refuse(Reason.notReached);
      state.isTaken = true;
      return { vos: placesOf(lord), ob: lord.gain(reward) };
    },

    TEAMWAR_REPORT_REQ: (lord) => ({ rps: lord.of(teamWar).reports }),

    TEAMWAR_READ_REPORT_REQ(lord, { rid }) {
      for (const report of lord.of(teamWar).reports) if (rid === undefined || report.rid === rid) report.read = 1;
      return {};
    },

    TEAMWAR_REPORT_DETAIL_REQ: (lord, { cuid }) => ({ rpt: replayOf(lord, Number(cuid)) ?? refuse(Reason.unknown) }),

    TEAMWAR_SHARE_REQ(lord, { rid, channel }) {
      const report = lord.of(teamWar).reports.find((each) => each.rid === rid) ?? refuse(Reason.unknown);
      const { reportMsg: rpt, tid = 0 } = report;
      share(
        lord,
        channel,
        SharedKind.teamWar,
        [lord.tables.text('teamwar_base', tid, 'name')],
        rpt && { rpt: toldToOthers(lord, rpt) },
      );
      return {};
    },
  }),

  newDay(lord) {
    lord.of(teamWar).bought = 0;
    lord.push('TEAMWAR_PUSH', triesOf(lord));
  },

  /** Somebody looks for others as soon as he plays. What his team waited for while he was away begins anew. */
  loaded(lord) {
    const { team, starts } = lord.of(teamWar);
    if (team) awaitOthers(lord);
    for (const option of ['full', 'time'] as const) startAfter(lord, option, !!starts[option]);
    const tid = chaptersFor(lord).at(-1);
    if (tid !== undefined) lord.laterInLogin(20_000, () => invite(lord, tid));
  },
};

rankScores[RankIds.Teamwar] = (lord) => lord.of(teamWar).victories;
const weeks = new Contest({
  ranks: [RankIds.Teamwar],
  termAt: weekAt,
  ended(lord, place) {
    // A claim is judged by last week's place and isTaken, which the next line overwrites.
    postUnclaimed(lord, 'Team War', { TEAMWAR_CLAIM_REQ: [{ rank: lord.of(teamWar).place }] });
    assign(lord.of(teamWar), { place, isTaken: false, victories: 0 });
    lord.push('TEAMWAR_PUSH', { vos: placesOf(lord) });
  },
});

function triesOf(lord: Lord): TeamwarUpdate {
  const { tries, bought, renewed } = lord.of(teamWar);
  return { count: tries, buyCount: bought, cd: renewed - lord.now };
}

// ---- places ----

/** Last week's places: the three best, and the lord's. */
function placesOf(lord: Lord): PlaceRecord[] {
  const { place, isTaken } = lord.of(teamWar);
  const own = { r: place, n: lord.record.n, sname: lord.realm.sign, self: 1, claimed: Number(isTaken) };
  const last = weeks.lastOf(lord.realm);
  const names = last.length > 0 ? last.map(({ n = '' }) => n) : citizensOf(lord.realm).map(({ name }) => name);
  // His own row replaces the name at his place. With place 2 he is the second of three rows, with
  // 7 he follows as a fourth, and with 0 he has none.
  const first = names.slice(0, 3).map((n, at) => (at + 1 === place ? own : { r: at + 1, n, sname: lord.realm.sign }));
  return place > first.length ? [...first, own] : first;
}

// ---- teams ----

const chaptersFor = ({ tables, record }: Lord): number[] =>
  tables.rows('teamwar_base').flatMap(({ id, open }) => (open <= record.lv ? id : []));

const bestHeroes = (lord: Lord): string =>
  [...lord.of(heroes).own.values()]
    .sort((a, b) => b.level - a.level)
    .slice(0, FightConfig.matrixMax)
    .map(({ id }, at) => `${at + 1}:${id}`)
    .join(';');

/** Refuses whoever can't enter a team now. */
function checkFighter(lord: Lord, tid: number) {
  // Nothing is taken here: the try is counted off in begin. The member record returned shows the
  // line-up as it is now.
  const { team, hids, tries } = lord.of(teamWar);
  if (team) refuse(Reason.alreadyDone);
  if (!chaptersFor(lord).includes(tid)) refuse(Reason.lordLevel);
  if (!hids) refuse(Reason.failed);
  if (tries < 1) refuse(Reason.noTriesLeft);
  return memberOfLord(lord, hids);
}

/**
 * Captain 12 and chapter 3 give 12003. The number is the same each time, so an invitation can name
 * a team before it exists; chapter ids have to stay below 1000 to keep it unique.
 */
const uidOf = (captain: number, tid: number): number => captain * teamIds + tid;

const newTeam = (leader: number, tid: number): TeamRecord => ({
  uid: uidOf(leader, tid),
  tid,
  leader,
  full: 1,
  time: 0,
  vos: [],
});

/** The team of a citizen who waits for others. */
const teamOf = (lord: Lord, captain: Person, tid: number): TeamRecord => ({
  ...newTeam(captain.id, tid),
  vos: [memberOf(lord, captain)],
});

/** The players in a team. All of them keep the same record of it. */
const playersIn = ({ realm }: Lord, uid: number): Lord[] =>
  [...realm.lords.values()].filter((each) => each.of(teamWar).team?.uid === uid);

const teamOfPlayers = (lord: Lord, uid: number): TeamRecord | undefined => playersIn(lord, uid)[0]?.of(teamWar).team;

/** The members who stay if another player joins the team. */
const othersIn = ({ realm }: Lord, { vos }: TeamRecord): MemberRecord[] =>
  vos.length < fullTeam ? vos : withoutMadeUp(vos, ({ aid }) => realm.lords.has(aid));
/**
 * A complete team still has room if withoutMadeUp drops somebody.
 */
const hasRoom = (lord: Lord, team: TeamRecord): boolean => othersIn(lord, team).length < fullTeam;

/** Persons who are about as strong as the lord. */
function peersOf({ realm, record }: Lord, tid: number): Person[] {
  const open = realm.tables.number('teamwar_base', tid, 'open');
  const able = citizensOf(realm).filter(({ level }) => level >= open);
  // Nearest level first: for a lord of level 30, 31 comes before 27. The sorting touches just the
  // filtered copy.
  return able.sort((a, b) => Math.abs(a.level - record.lv) - Math.abs(b.level - record.lv));
}

/** One in which a player waits, or else that of a citizen; each time another one. */
function teamWithRoom(lord: Lord, tid: number): TeamRecord {
  const teams = [...lord.realm.lords.values()].map((each) => each.of(teamWar).team);
  const waiting = teams.find((team) => team?.tid === tid && hasRoom(lord, team));
  if (waiting) return waiting;
  const captains = peersOf(lord, tid).filter(({ id }) => !teamOfPlayers(lord, uidOf(id, tid)));
  // Without captains the index is NaN, so nothing is found and the request is refused.
  const captain = captains[lord.of(teamWar).lastId % captains.length] ?? refuse(Reason.nothingThere);
  return teamOf(lord, captain, tid);
}

function enter(lord: Lord, team: TeamRecord, own: MemberRecord): TeamwarUpdate {
  const state = lord.of(teamWar);
  // Set before change is called, since change works on the lord's own team and finds its players
  // by it.
  state.team = team;
  state.emojis = 0;
  state.sentAway = [];
  change(lord, { vos: [...othersIn(lord, team), own] });
  awaitOthers(lord);
  return { vo: state.team };
}

/** One citizen after the other joins until the team is complete. Other players who could come have more time. */
function awaitOthers(lord: Lord): void {
  const { uid, tid = 0 } = lord.of(teamWar).team ?? {};
  const mayCome = (each: Lord) => each.send && !each.of(teamWar).team && chaptersFor(each).includes(tid);
  lord.laterInLogin([...lord.realm.lords.values()].some(mayCome) ? lateArrival : arrival, () => {
    const { team } = lord.of(teamWar);
    // Several players in a team may have such a timer running, so it first checks that the team is
    // still the same and still short of members.
    if (!team || team.uid !== uid || team.vos.length >= fullTeam) return;
    const free = peersOf(lord, team.tid).filter(({ id }) => !team.vos.some(({ aid }) => aid === id));
    const sentAway = lord.realm.lords.get(team.leader)?.of(teamWar).sentAway ?? [];
    // If all free citizens have been sent away before, the nearest of them returns rather than
    // leaving the place empty.
    const next = free.find(({ id }) => !sentAway.includes(id)) ?? free[0];
    if (!next) return;
    change(lord, { vos: [...team.vos, memberOf(lord, next)] });
    awaitOthers(lord);
  });
}

function ownTeam(lord: Lord): TeamRecord {
  const team = lord.of(teamWar).team ?? refuse(Reason.notAMember);
  return team.leader === lord.record.id ? team : refuse(Reason.noRight);
}

function change(lord: Lord, news: Partial<TeamRecord>): void {
  const { team } = lord.of(teamWar);
  if (!team) return;
  const update = { ...team, ...news };
  // The players get the new record before anything is told, for tellTeam reads members and options
  // from it.
  for (const player of playersIn(lord, team.uid)) player.of(teamWar).team = update;
  tellTeam(lord, { update });
}

/** All news of a team give its members the full time again before it starts. */
function tellTeam(lord: Lord, news: MessageBody<'TEAMWAR_TEAM_PUSH'>): void {
  const { team } = lord.of(teamWar);
  if (!team) return;
  for (const player of playersIn(lord, team.uid)) {
    startAfter(player, 'full', !!team.full && team.vos.length >= fullTeam);
    player.push('TEAMWAR_TEAM_PUSH', news);
  }
}

function startAfter(lord: Lord, option: 'full' | 'time', isOn: boolean): void {
  const { starts } = lord.of(teamWar);
  const start = isOn ? {} : undefined;
  // A fresh object marks each start, and a timer acts if its own mark is still there. A start
  // renewed after 3 seconds leaves the first timer to fire without effect; isOn false removes the
  // mark with the same result.
  starts[option] = start;
  if (start)
    lord.later(setting(lord, `${option === 'full' ? 'full' : 'auto'}Time`) * 1000, () => {
      if (lord.of(teamWar).starts[option] === start) begin(lord);
    });
}

/** Somebody else may take his place. */
function loseMember(lord: Lord, gone: number): void {
  // The lord here is a member who stays, so that change can still reach the team through him.
  change(lord, { vos: lord.of(teamWar).team?.vos.filter(({ aid }) => aid !== gone) ?? [] });
  awaitOthers(lord);
}

/** A team ends with its captain. */
function leave(lord: Lord): void {
  const { team } = lord.of(teamWar);
  if (!team) return;
  // He has to be out first, so that playersIn finds just those who remain. If no player does, the
  // made-up members go with the record.
  forget(lord);
  const [other] = playersIn(lord, team.uid);
  if (!other) return;
  if (team.leader !== lord.record.id) loseMember(other, lord.record.id);
  else
    for (const player of playersIn(lord, team.uid)) {
      forget(player);
      player.push('TEAMWAR_TEAM_PUSH', { rmUid: team.uid });
    }
}

/**
 * Emptying starts also voids the timers that are still running.
 */
const forget = (lord: Lord) => assign(lord.of(teamWar), { team: undefined, starts: {} });

function sendAway(lord: Lord): void {
  // Read first, since leave clears the team.
  const rmUid = lord.of(teamWar).team?.uid ?? 0;
  leave(lord);
  lord.push('TEAMWAR_TEAM_PUSH', { rmUid, isKick: 1 });
}

/** An invitation in the world's chat. Who follows it finds the citizen's team. */
function invite(lord: Lord, tid: number): void {
  // No team is made here: TEAMWAR_JOIN_REQ finds the captain again by the uid.
  const captain = peersOf(lord, tid)[0];
  if (!captain) return;
  const name = lord.tables.text('teamwar_base', tid, 'name');
  const message = { c: ChatChannel.WORLD, t: ChatMsgType.SHARE, temp: 99, f: [name] };
  post(lord.realm, captain, message, { tvo: { tid, uid: uidOf(captain.id, tid) } });
}

// ---- the fight ----

function begin(lord: Lord): void {
  const { team } = lord.of(teamWar);
  if (!team) return;
  // Collected before forget, after which playersIn would find nobody.
  const players = playersIn(lord, team.uid);
  // A player's line-up is read now, so it may differ from the one shown when he entered.
  const battle = fightTogether(lord, team, (player) => lordArmy(player, player.of(teamWar).hids));
  for (const player of players) {
    const state = player.of(teamWar);
    // Each player may have a start of his own for this team; once he has forgotten it, that timer
    // finds nothing to begin.
    forget(player);
    state.tries -= 1;
    const report = reportFor(player, team, battle);
    if (report.win) state.victories += 1;
    const add = { ...report, rid: ++state.lastId };
    state.reports = [...state.reports, add].slice(-setting(player, 'reportMax'));
    player.push('TEAMWAR_FIGHT_PUSH', { add, rmUid: team.uid, count: state.tries });
  }
}
