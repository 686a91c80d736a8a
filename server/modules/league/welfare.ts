import { clock } from '#engine/clock.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { LeagueMarks } from '#modules/league/league/messages.ts';
import type { AllotRecord, HonourRecord } from '#modules/league/welfare/messages.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { once } from '../../core/once.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import type { Amount, Tables } from '../../core/Tables.ts';
import { post } from '../mail/mailbox.ts';
import { type League, LogLine, type Member } from './League.ts';
import { isMadeUp } from './leagues.ts';
import { checkMember, checkRight, leagueOf } from './membership.ts';

const day = 86_400;
/** Letters that tell of what an alliance has achieved, and the one that comes with welfare. */
const Letter = { war: 93, trial: 95, week: 92, welfare: 86 } as const;

/** How many allotments are kept. */
const longestList = 100;
/** How many honours of each kind are kept. */
const mostOfAKind = 20;

const storeAt = once((league: League) => {
  const [isOld, now] = [isMadeUp(league), Math.floor(clock.date() / 1000)];
  const honours: HonourRecord[] = [
    { tid: Letter.week, t: now - day, f: [league.activity] },
    { tid: Letter.war, t: now - 3 * day, f: [1 + (league.id % 20)] },
    { tid: Letter.trial, t: now - 5 * day, f: [12 + league.stage] },
  ];
  return {
    // A new alliance begins with a little, so that its leader has something to share out.
    stock: new Map<number, number>([
      [Items.recruitToken, isOld ? 24 : 3],
      [Items.heroBook2, isOld ? 60 : 10],
      [Resources.coin, isOld ? 500 : 50],
      [Items.goldenChest, isOld ? 8 : 1],
    ]),
    records: [] as AllotRecord[],
    honours: isOld ? honours : [],
  };
});

const storeOf = (lord: Lord) => storeAt(checkMember(lord).league);

/** What members have won together in a war or a trial: a place, and a prize to share out. `t` is when, in seconds. */
export function honour(league: League, letter: number, place: number, prize: readonly Amount[], t: number): void {
  const { honours, stock } = storeAt(league);
  honours.push({ tid: letter, t, f: [place] });
  honours.sort((a, b) => b.t - a.t);
  const oldest = honours.filter(({ tid }) => tid === letter)[mostOfAKind];
  if (oldest) honours.splice(honours.indexOf(oldest), 1);
  for (const [item, amount] of prize) stock.set(item, (stock.get(item) ?? 0) + amount);
}

/** Modules put in what works out honours that nobody has asked for yet. */
export const latestHonours: ((lord: Lord) => void)[] = [];

const stockOf = (lord: Lord) => listed(checkMember(lord).league);
export const listed = (league: League) => [...storeAt(league).stock].map(([k, v]) => ({ k, v }));

/** How many of a thing lie there. */
export const inStore = (league: League, item: number): number => storeAt(league).stock.get(item) ?? 0;

/** An officer gives each of these members so many of a thing. There have to be enough. */
export function shareOut(tables: Tables, league: League, officer: string, to: readonly Member[], i: Reward): void {
  const { stock, records } = storeAt(league);
  stock.set(i.k, inStore(league, i.k) - i.v * to.length);
  for (const { person } of to) {
    const { name: m, lord: player } = person();
    records.unshift({ l: league.alliance.name, m, i, time: clock.date() });
    const letter = { ty: MailSenderType.SYSTEM, tid: Letter.welfare, fi: [officer], att: [i] };
    if (player) post(player, { mails: [letter] });
  }
  records.splice(longestList);
  const name = tables.text('item_base', i.k, 'name') || tables.text('item_resource', i.k, 'name');
  league.write(LogLine.sharedOut, officer, name);
  league.push('LEAGUE_REWARD_ALLOC_PUSH', { i: listed(league) });
}

export const welfareMark = (lord: Lord): LeagueMarks =>
  leagueOf(lord) ? { wf: stockOf(lord).some(({ v }) => v > 0) ? 1 : 0 } : {};

/** What belongs to the whole alliance, until an officer shares it out. */
export const welfare: GameModule = {
  requests: handlers({
    LEAGUE_REWARD_LOAD_REQ(lord) {
      for (const find of latestHonours) find(lord);
      return { i: stockOf(lord) };
    },
    LEAGUE_REWARD_RECORD_LOAD_REQ: (lord) => ({ r: storeOf(lord).records }),
    LEAGUE_HONOR_LOAD_REQ(lord) {
      for (const find of latestHonours) find(lord);
      return { hs: storeOf(lord).honours };
    },

    LEAGUE_REWARD_ALLOC_REQ(lord, { tid, item, num }) {
      const { league } = checkRight(lord, 'power12');
      const ids = [...new Set(tid.split(',').filter(Boolean).map(Number))];
      // Some may have left since he chose them.
      const members = ids.flatMap((id) => league.members.get(id) ?? []);
      checkCount(num);
      if (!storeAt(league).stock.has(item) || ids.length === 0) refuse(Reason.unknown);
      if (members.length === 0) refuse(Reason.notAMember);
      if (inStore(league, item) < num * members.length) refuse(Reason.items);
      shareOut(lord.tables, league, lord.record.n, members, { k: item, v: num });
    },
  }),
};
