/*
 * Runs the treasure hunt of an alliance: a lord digs up one of the treasures offered to him, asks
 * for help, and once a helper's opening time has run out both may take their share. Offers and
 * daily counts belong to the lord, while dug-up treasures lie in a hoard that the members share.
 * Changes to a shared treasure are therefore pushed to its owner and to members who have the calls
 * for help in view. The regular settling keeps this going by letting members without a player dig
 * too.
 */
import { assign } from '#engine/assign.ts';
import type { LeagueMarks } from '#modules/league/league/messages.ts';
import type { TreasureUpdate } from '#modules/league/treasure/messages.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { News, newsForAlliance } from '../chat/news.ts';
import { personOf } from '../chat/people.ts';
import { earn, perkOf, Task } from './activity.ts';
import { callHelper, digUp, findOne, type Treasure, treasuresOf } from './hoard.ts';
import { checkMember, leagueOf } from './membership.ts';
import { perLeague } from './perLeague.ts';
import { noteDeed } from './presence.ts';
import { welfareMark } from './welfare.ts';

/**
 * The times freeAt and renewsAt are moments on the lord's clock, turned into remaining seconds
 * only when sent. The counts start afresh on a new day; the offer and both times carry over.
 */
interface Digger {
  offer: { readonly tsid: number; readonly tid: number }[];
  digs: number;
  /** Digs of today that his alliance's activity has brought. */
  moreDigs: number;
  helps: number;
  freeAt: number;
  paidDigs: number;
  freeRefreshes: number;
  paidRefreshes: number;
  renewsAt: number;
  /** The calls for help that he sees, while he looks at them. */
  calls: string | undefined;
  /** The marks that his client has. */
  marks: string;
}

const [offered, digsPerDay, helpsPerDay, refreshesPerDay] = [6, 10, 10, 2];
/** Seconds. */
const [restAfterFree, renewal] = [1800, 3600];
/** Seconds until the made-up members dig again. */
const digEvery = 300;
/** How many of their treasures wait for a helper at most. */
const waitingMost = 4;

/** When they do, in seconds. */
const digsOf = perLeague(() => ({ nextAt: 0 }));

const newOffer = (lord: Lord) => Array.from({ length: offered }, () => findOne(lord));

const idOf = (lord: Lord) => lord.record.id;
const isOpen = ({ opensAt }: Treasure, now: number) => opensAt <= now;

/**
 * Until a helper comes, gcd counts down to the loss of the treasure; from then on it is 0 and tcd
 * counts down to the opening. With opensAt 900 and the clock at 600, tcd is 300.
 */
function told(lord: Lord, { tsid, tid, isOffered, helper, lostAt, opensAt, owner }: Treasure) {
  const { id, name: n, head: a, frame: w, vip: vipLv } = owner;
  return {
    tsid,
    tid,
    fh: isOffered ? 0 : 1,
    gcd: helper ? 0 : Math.max(0, lostAt - lord.now),
    id,
    n,
    a,
    w,
    vipLv,
    ...(helper && { hn: helper.name, tcd: Math.max(0, opensAt - lord.now) }),
  };
}

const mineOf = (lord: Lord) =>
  treasuresOf(lord)
    .filter(({ owner }) => owner.id === idOf(lord))
    .map((treasure) => told(lord, treasure));

/**
 * Sorts other members' treasures into those he is helping with and those still calling for a
 * helper. His own are left out, as he cannot help himself.
 */
const helpOf = (lord: Lord) => {
  const others = treasuresOf(lord).filter(({ owner }) => owner.id !== idOf(lord));
  const list = (isWanted: (treasure: Treasure) => boolean) => others.filter(isWanted).map((each) => told(lord, each));
  return {
    help: list(({ helper }) => helper?.id === idOf(lord)),
    askhelp: list(({ helper, isOffered }) => isOffered && !helper),
    h: lord.of(treasure).helps,
    ap: 1,
    cp: 1,
  };
};

/**
 * Remembers the ids just shown, so that tellCalls can see whether the list has changed since. An
 * empty list is remembered too and differs from undefined, which means that he is not looking.
 */
function showCalls(lord: Lord): TreasureUpdate {
  const told = helpOf(lord);
  lord.of(treasure).calls = told.askhelp.map(({ tsid }) => tsid).join();
  return told;
}

/** Members who look at the calls for help see at once which have come, and which others have answered. */
function tellCalls(lord: Lord): void {
  for (const member of leagueOf(lord)?.players() ?? []) {
    // The old list is taken out first because showCalls overwrites it. If it was 7,9 and treasure
    // 7 has found a helper, the new one is 9 and the member gets a push; an equal list sends
    // nothing.
    const { calls } = member.of(treasure);
    if (calls === undefined) continue;
    const told = showCalls(member);
    if (member.of(treasure).calls !== calls) member.push('TREASURE_LOAD_HELP_RES', told);
  }
}

const countsOf = (lord: Lord): TreasureUpdate => {
  const { digs: d, freeAt, paidDigs: dn, freeRefreshes: fr, paidRefreshes: cr, renewsAt } = lord.of(treasure);
  return { d, dn, fr, cr, fdcd: Math.max(0, freeAt - lord.now), arcd: Math.max(0, renewsAt - lord.now) };
};
const offerOf = (lord: Lord): TreasureUpdate => ({ ...countsOf(lord), list: lord.of(treasure).offer });

const find = (lord: Lord, tsid: number): Treasure =>
  treasuresOf(lord).find((each) => each.tsid === tsid) ?? refuse(Reason.nothingThere);

/** The marks of treasures, as the alliance's client keeps them. */
function treasureMarks(lord: Lord): LeagueMarks {
  if (!leagueOf(lord)) return {};
  const [me, all] = [idOf(lord), treasuresOf(lord)];
  const helped = all.filter(({ helper }) => helper?.id === me);
  const waits = helped.map(({ opensAt }) => opensAt - lord.now).filter((seconds) => seconds > 0);
  // A treasure he helped with that is already open outranks the countdown, so hpTre and minHpCD
  // never go out together. With waits of 40 and 90 seconds and none open, minHpCD is 40.
  return {
    ...(all.some((each) => each.owner.id === me && each.helper && isOpen(each, lord.now)) && { myTre: 1 }),
    ...(helped.some((each) => isOpen(each, lord.now))
      ? { hpTre: 1 }
      : waits.length > 0 && { minHpCD: Math.min(...waits) }),
  };
}

const marksOf = (lord: Lord): LeagueMarks => ({ ...treasureMarks(lord), ...welfareMark(lord) });

/**
 * An owner without a lord gets nothing, and tellCalls is not reached either, so callers who need
 * the other members told must do that themselves.
 */
function tellOwner({ owner: { lord } }: Treasure): void {
  if (lord?.send && leagueOf(lord)) lord.push('TREASURE_UPDATE_PUSH', { mine: mineOf(lord) });
  if (lord) tellCalls(lord);
}

/** Treasures that the members of an alliance dig up and open together. */
export const treasure: GameModule<Digger> = {
  state: (lord) => ({
    offer: newOffer(lord),
    digs: digsPerDay,
    moreDigs: 0,
    helps: helpsPerDay,
    freeAt: 0,
    paidDigs: 0,
    calls: undefined,
    marks: '',
    freeRefreshes: refreshesPerDay,
    paidRefreshes: 0,
    renewsAt: lord.now + renewal,
  }),

  requests: handlers({
    LOAD_LEAGUE_BASEMSG_REQ: marksOf,
    TREASURE_LOAD_LIST_REQ(lord) {
      // He has turned to another list, so pushes about calls for help stop until he opens that one
      // again.
      lord.of(treasure).calls = undefined;
      return offerOf(lord);
    },
    TREASURE_LOAD_MINE_REQ(lord) {
      lord.of(treasure).calls = undefined;
      return { mine: mineOf(lord) };
    },
    TREASURE_LOAD_HELP_REQ: showCalls,

    TREASURE_REFRESH_REQ(lord, { type }) {
      const state = lord.of(treasure);
      // Type 2 is the renewal that comes with time. Too early, it changes nothing and returns the
      // counts without a list; when due, it skips both branches below and costs nothing.
      if (type === 2 && state.renewsAt > lord.now) return { ...countsOf(lord), rt: type };
      if (type === 0) {
        if (state.freeRefreshes <= 0) refuse(Reason.noTriesLeft);
        state.freeRefreshes -= 1;
      } else if (type === 1) {
        if (state.digs <= 0) refuse(Reason.noTriesLeft);
        // The price rises with each paid refresh of the day: at a setting of 10 it is 10, then 20,
        // then 30. The count goes up after paying, so a payment that throws leaves count and offer
        // as they were.
        lord.pay([[Resources.coin, (state.paidRefreshes + 1) * lord.tables.setting('league_init', 'goldReNum')]]);
        state.paidRefreshes += 1;
      }
      // Whichever way the offer was renewed, the hour until the next renewal starts over.
      assign(state, { offer: newOffer(lord), renewsAt: lord.now + renewal });
      return { ...offerOf(lord), rt: type };
    },

    TREASURE_DIG_REQ(lord, { type, tsid }) {
      checkMember(lord);
      const state = lord.of(treasure);
      const found = state.offer.find((each) => each.tsid === tsid) ?? refuse(Reason.nothingThere);
      if (state.digs <= 0) refuse(Reason.noTriesLeft);
      if (type === 0) {
        if (state.freeAt > lord.now) refuse(Reason.tooEarly);
        state.freeAt = lord.now + restAfterFree;
      } else {
        // After the first paid dig, paidDigs holds the multiplier of the next price. From 0 the
        // first costs one time the setting and leaves 2, the second costs two times and leaves 3.
        lord.pay([[Resources.coin, Math.max(1, state.paidDigs) * lord.tables.setting('league_init', 'goldDig')]]);
        state.paidDigs = Math.max(1, state.paidDigs) + 1;
      }
      // Free and paid digs draw on the same daily number; a free one also starts the half hour
      // before the next free one.
      state.digs -= 1;
      state.offer = state.offer.filter((each) => each !== found);
      // The treasure enters the hoard not yet offered, so nobody can help until its owner asks.
      digUp(lord, { ...found, owner: personOf(lord), isOffered: false });
      earn(lord, Task.dig);
      return { ...offerOf(lord), mine: mineOf(lord) };
    },

    TREASURE_ASK_HELP_REQ(lord, { tsid }) {
      const found = find(lord, tsid);
      if (found.owner.id !== idOf(lord) || found.isOffered || found.helper) refuse(Reason.alreadyDone);
      found.isOffered = true;
      newsForAlliance(checkMember(lord).league, News.treasure, lord.record.n);
      callHelper(found, tellOwner);
      tellCalls(lord);
      return { mine: mineOf(lord) };
    },

    TREASURE_HELP_REQ(lord, { tsid }) {
      const found = find(lord, tsid);
      const state = lord.of(treasure);
      if (found.owner.id === idOf(lord) || !found.isOffered) refuse(Reason.unknown);
      if (found.helper) refuse(Reason.tooLate);
      if (state.helps <= 0) refuse(Reason.noTriesLeft);
      state.helps -= 1;
      found.helper = personOf(lord);
      // The opening time starts with the helper, not with the dig.
      found.opensAt = lord.now + lord.tables.number('league_treasure', found.tid, 'opentime');
      // His own list is renewed before the others are told, so tellCalls finds it unchanged and
      // does not push to him what the reply already brings.
      const told = showCalls(lord);
      tellOwner(found);
      // Needed for treasures whose owner has no lord, where tellOwner tells nobody. Otherwise the
      // lists are already up to date and this sends nothing.
      tellCalls(lord);
      earn(lord, Task.helpToDig);
      return told;
    },

    TREASURE_SPEEDUP_REQ(lord, { tsid }) {
      const found = find(lord, tsid);
      if (found.helper?.id !== idOf(lord)) refuse(Reason.unknown);
      const left = found.opensAt - lord.now;
      if (left <= 0) refuse(Reason.alreadyDone);
      // Each begun unit of time costs a full coin: at a setting of 60, 61 seconds cost 2.
      lord.pay([[Resources.coin, Math.ceil(left / lord.tables.setting('league_init', 'goldOpenTime'))]]);
      // A treasure counts as open from the very moment of opensAt, so it can be taken at once.
      found.opensAt = lord.now;
      tellOwner(found);
      return helpOf(lord);
    },

    TREASURE_TAKE_REQ(lord, { tsid }) {
      const found = find(lord, tsid);
      const me = idOf(lord);
      const isOwn = found.owner.id === me;
      // Owner and helper each take with a request of their own; to anyone else the treasure is
      // closed.
      if (!isOwn && found.helper?.id !== me) refuse(Reason.unknown);
      if (!found.helper || !isOpen(found, lord.now)) refuse(Reason.tooEarly);
      const o = lord.open(lord.tables.number('league_treasure', found.tid, 'dropid'));
      found.taken.add(me);
      const { help = [] } = helpOf(lord);
      return { o, ...(isOwn ? { mine: mineOf(lord) } : { help }) };
    },
  }),

  // Clearing moreDigs along with digs lets the next settling grant the activity's digs again: with
  // a perk of 3, the 10 digs become 13.
  newDay(lord) {
    assign(lord.of(treasure), {
      digs: digsPerDay,
      moreDigs: 0,
      helps: helpsPerDay,
      paidDigs: 0,
      freeRefreshes: refreshesPerDay,
      paidRefreshes: 0,
    });
    if (leagueOf(lord)) lord.push('TREASURE_UPDATE_PUSH', countsOf(lord));
  },

  /** Other members dig as well; and a treasure that opens by itself is marked. */
  settle(lord) {
    if (!lord.send || !leagueOf(lord)) return;
    const { league } = checkMember(lord);
    const all = treasuresOf(lord);
    // Members may have come since somebody asked.
    for (const found of all) callHelper(found, tellOwner);
    const digs = digsOf(lord);
    if (digs.nextAt <= lord.now) {
      // This time is shared by the alliance, so whichever member settles first sets it and the
      // others do not cause a second round.
      digs.nextAt = lord.now + digEvery;
      const waiting = all.filter(({ owner, helper }) => !owner.lord && !helper).length;
      // Tops the unanswered treasures up to four. With one waiting, the members at positions 1, 2
      // and 3 dig; with four or more the slice is empty.
      for (const { person } of league.around().slice(waiting, waitingMost)) {
        noteDeed(person());
        digUp(lord, { ...findOne(lord), owner: person(), isOffered: true });
        newsForAlliance(league, News.treasure, person().name);
      }
      // What he has just asked for is still on its way to him.
      lord.afterReply(() => tellCalls(lord));
    }
    const state = lord.of(treasure);
    // Only the part not yet granted is added: a perk of 5 with 3 already given brings 2. If the
    // perk falls, nothing is taken back.
    const more = perkOf(lord, 'digs') - state.moreDigs;
    if (more > 0) {
      assign(state, { digs: state.digs + more, moreDigs: state.moreDigs + more });
      lord.push('TREASURE_UPDATE_PUSH', countsOf(lord));
    }
    // The countdown is left out of the comparison, since it changes with every second and would
    // cause a push each time. The push itself still carries it.
    const { minHpCD: _, ...marks } = marksOf(lord);
    if (state.marks === JSON.stringify(marks)) return;
    state.marks = JSON.stringify(marks);
    lord.push('LOAD_LEAGUE_BASEMSG_PUSH', marksOf(lord));
  },
};
