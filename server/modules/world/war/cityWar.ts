/*
 * Runs the recurring war for the system cities as a chain of timers: `schedule` finds the present
 * or next term, waits for its start or end, lets `begin` or `stop` do the change and then calls
 * itself again. While a war is on, `planOthers` adds timers at which other alliances attack.
 * Everything about a lord's war lies in `warOf(lord)`, which the request handlers read and change.
 * When a war stops, its sieges are closed first, and then the contest ranks the merit and calls
 * `ended`, which leaves a reward to be claimed or mailed later.
 */
import { toNumbers } from '#common/cells/pairs.ts';
import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import { RankIds } from '#framework/ids/RankIds.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { rankBandsOf } from '#modules/world/world/tables/rankBands.ts';
import { heroFigures } from '#resource/tables/src/economy.ts';
import { CityKind } from '#resource/tables/src/ids/world.ts';
import { sample } from '../../../core/drops.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { handlers } from '../../../core/handlers.ts';
import type { Lord } from '../../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../../core/refuse.ts';
import { levelToOpen } from '../../avatar/unlocks.ts';
import { share } from '../../chat/board.ts';
import { Contest } from '../../chat/Contest.ts';
import { zealOf } from '../../chat/crowd.ts';
import { News, newsFor } from '../../chat/news.ts';
import { citizensOf, type Person } from '../../chat/people.ts';
import { crowdScores, rankScores } from '../../chat/rank.ts';
import { post } from '../../mail/mailbox.ts';
import { ofAlliance, type Place } from '../land/Place.ts';
import { worldSetting } from '../March.ts';
import { dotOf, tellPlace } from '../places.ts';
import { meritFor } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import { siegeOf } from './Siege.ts';
import { partyOf } from './warReports.ts';
import { reportsIn, warAt, warLeft, warOf, warUpdateOf } from './warState.ts';

const { theWorldMerit, theWorldLeague } = RankIds;
// One function serves both rankings, so setting `merit` to 0 in `ended` starts both from nothing.
rankScores[theWorldMerit] = rankScores[theWorldLeague] = (lord) => warOf(lord).merit;

/** Whoever fights through a whole war beats about as many troops as the army of a lord of his level has. */
crowdScores[theWorldMerit] = crowdScores[theWorldLeague] = (_realm, { id, level }) =>
  meritFor({ lost: 6 * heroFigures(level).troops * zealOf(id) });

/** The ranking and the reward for merit stay until the next war. The alliance's reward comes by letter to those who have fought. */
const wars = new Contest({
  ranks: [theWorldMerit, theWorldLeague],
  termAt: warAt,
  // The alliance's prize has to be mailed before `foughtFor` is emptied, because that set decides
  // who gets it. A lord who has since changed sides holds another id and gets no letter unless he
  // fought for that alliance too. `place` is kept, since the personal prize is looked up from it
  // again when it is claimed or mailed.
  ended(lord, place, alliances) {
    const war = warOf(lord);
    if (war.foughtFor.has(worldOf(lord).alliance?.id ?? 0)) mailPrize(lord, theWorldLeague, alliances, 41);
    war.foughtFor.clear();
    assign(war, { merit: 0, place, reward: prizeOf(lord, theWorldMerit, place) ? 1 : 0 });
    lord.push('WORLD_CITYWARACT_PUSH', warUpdateOf(lord));
  },
});

/** Seconds after its beginning at which others fight in a war. */
const othersFight = [90, 480, 1140, 1980] as const;

/**
 * Values of `st` in the city list.
 */
const [atPeace, openToAttack, foughtOver] = [0, 1, 2];

/** The war for the system cities, which comes every hour. */
export const cityWar: GameModule = {
  goals: { govern: 'counted' },

  /** Only a member governs a city of the alliance. */
  leavesAlliance(lord) {
    // Cities that the alliance holds under another governor stay as they are.
    for (const city of worldOf(lord).land.systemCities) {
      if (city.governor !== lord) continue;
      city.governor = undefined;
      tellPlace(lord, city);
    }
  },

  requests: handlers({
    WORLD_CITYACTLOAD_REQ(lord) {
      // Only the first load starts the chain of timers. Starting it again on a later load would
      // run a second chain beside the first, and each change would happen twice.
      if (warOf(lord).until === undefined) schedule(lord);
      return warUpdateOf(lord);
    },

    WORLD_CITYDATA_REQ(lord) {
      const oris = worldOf(lord).land.systemCities.map((city) => {
        const { s = 0, x, y, cf, ln, orn } = dotOf(lord, city);
        // In peace the answer is `atPeace` whatever `cf` says; `cf` counts only while the war is
        // on.
        const st = warOf(lord).isOn ? (cf ? foughtOver : openToAttack) : atPeace;
        return { id: s, x, y, st, ...(ln && { ln }), ...(orn && { pn: orn }) };
      });
      return { oris };
    },

    WORLD_CITYBGLOAD_REQ(lord, { cityId }) {
      // The city is looked up first, so an unknown id is refused as `nothingThere` in peace as
      // well. `watches` changes only once both checks have passed.
      const city = worldOf(lord).land.systemCities.find(({ dot }) => dot.s === cityId) ?? refuse(Reason.nothingThere);
      if (warLeft(lord) === 0) refuse(Reason.notOpen);
      warOf(lord).watches = cityId;
      return siegeOf(lord, city).record;
    },

    WORLD_CITYREPORTLOAD_REQ(lord, { c, count, size }) {
      checkCount(size);
      // `toReversed` makes a copy, so the stored list stays oldest first. `count` is the number of
      // reports to skip: with 25 reports, a `count` of 20 and a `size` of 10 give the 5 oldest.
      const newestFirst = reportsIn(lord, c).toReversed();
      return { t: c, rvos: newestFirst.slice(count, count + size).map(({ record }) => record) };
    },

    WORLD_CITYREPORTSHARE_REQ(lord, { rid, c }) {
      const { reports, ownFights } = warOf(lord);
      // `begin` empties `reports`, so the lord's fights from earlier wars are found only in
      // `ownFights`.
      const { record } = [...reports, ...ownFights].find(({ record }) => record.id === rid) ?? refuse(Reason.tooLate);
      share(lord, c, SharedKind.report, [record.sn ?? '', record.tn ?? ''], { rpt: record });
    },

    WORLD_CITYQUIT_REQ(lord, { code }) {
      if (code === 2) warOf(lord).watches = undefined;
    },

    WORLD_CITYGETREWARD_REQ(lord, { type }) {
      const war = warOf(lord);
      const prize = prizeOf(lord, theWorldMerit, war.place);
      // A reward of 2 is refused as already claimed; 0, another type or a place without a prize as
      // not reached.
      if (type !== 1 || war.reward !== 1 || !prize)
        return refuse(war.reward === 2 ? Reason.alreadyClaimed : Reason.notReached);
      // Marking it as taken also keeps `begin` from mailing the same prize when the next war
      // starts.
      war.reward = 2;
      return { ob: lord.gain(prize.map(({ k, v }) => [k, v])) };
    },
  }),

  /** What the cities of his alliance give to its members. */
  lasting(lord) {
    // The early return matters: without an alliance its id would be undefined and would equal the
    // missing `lid` of cities that nobody holds.
    const world = worldOf(lord);
    if (!world.alliance) return [];
    const held = world.land.systemCities.filter(({ dot }) => dot.lid === world.alliance?.id);
    return held.flatMap(({ dot }) => toNumbers(lord.tables.text('world_city', dot.s ?? 0, 'citybuff'), ';'));
  },
};

/** What the place of a lord or of an alliance brings, if it brings anything. */
function prizeOf(lord: Lord, type: number, place: number) {
  const setting = worldSetting(lord);
  // These two honours, one of each, are handed over only for the alliance ranking.
  const honours = (['titleId', 'buffIcon'] as const).map((key) => ({ k: Number(setting(key)), v: 1 }));
  const bands =
    type === theWorldMerit
      ? rankBandsOf(setting('personalRankAwards'))
      : rankBandsOf(setting('leagueRankAwards'), honours);
  // Both ends of a band belong to it: a band from 2 to 5 covers places 2 and 5. A place outside
  // the bands gives undefined, which callers take as no prize.
  return bands.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2)?.items;
}

function mailPrize(lord: Lord, type: number, place: number, tid: number): void {
  const att = prizeOf(lord, type, place);
  if (att) post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid, fi: [String(place)], att: [...att] }] });
}

function schedule(lord: Lord): void {
  const [war, { agenda }] = [warOf(lord), worldOf(lord)];
  // The fraction is cut off because `warAt` reckons in whole seconds. With a first war at 0,
  // second 2999 still lies in the war from 0 to 3000, while 2999.5 would already give the one that
  // starts at 3600.
  const { start, end } = warAt(Math.floor(agenda.now), lord.realm);
  war.isOn = start <= agenda.now;
  if (war.isOn) planOthers(lord, start, end);
  // The callback still sees the old `isOn`, so a war that was on is stopped and a peace ends with
  // `begin`. Only then does `schedule` set the new state, which the pushes after it report. `.at`
  // is kept as the moment to which clients count down.
  war.until = agenda.after((war.isOn ? end : start) - agenda.now, () => {
    if (war.isOn) stop(lord);
    else begin(lord);
    schedule(lord);
    lord.push('WORLD_CITYWARACT_PUSH', warUpdateOf(lord));
    if (war.isOn) lord.push('WORLDCITY_REPLAY_PUSH', { rm: 1 });
  }).at;
}

/** Four lords of other alliances attack a city that nobody holds, each another one. */
function planOthers(lord: Lord, start: number, end: number): void {
  const { agenda, alliance, land } = worldOf(lord);
  const any = <Of>(all: readonly Of[]) => sample(all, othersFight.length, lord.realm.chance);
  const open = land.systemCities.filter(
    ({ dot }) => lord.tables.number('world_city', dot.s ?? 0, 'kind') !== CityKind.di,
  );
  // Picked before any city changes hands below, so a city lost there is not attacked again in this
  // plan.
  const cities = any(open.filter(({ dot }) => !dot.lid));
  const others = citizensOf(lord.realm).filter((one) => one.alliance && one.alliance.id !== alliance?.id);
  const attackers = any(others);
  // Each has just taken one where nothing would be left to fight for, but none while the lord is away.
  if (alliance && lord.send && clock.date() < 1000 * end && open.every(({ dot }) => dot.lid === alliance.id))
    for (const [at, city] of any(open).entries()) loseCity(lord, city, attackers[at]);
  // Planning may start in the middle of a war. At 600 seconds the attacks due at 90 and 480 get a
  // delay of 0, and the one due at 1140 waits 540. The clock gives milliseconds and `end` is in
  // seconds, hence the factor.
  for (const [at, city] of cities.entries())
    agenda.after(Math.max(0, start + othersFight[at] - agenda.now), () => {
      // Nobody reads of the wars that he has missed.
      if (lord.visit.since !== undefined && clock.date() < 1000 * end)
        siegeOf(lord, city).attackedBy(partyOf(lord, attackers[at]));
    });
}

/**
 * The dot gets its new owner before `tellPlace`, so that the map is told of the victor.
 */
function loseCity(lord: Lord, city: Place, { alliance: victor }: Person): void {
  const [name, by = ''] = [lord.tables.text('world_city', city.dot.s ?? 0, 'name'), victor?.name];
  city.governor = undefined;
  assign(city.dot, ofAlliance(victor));
  tellPlace(lord, city);
  post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: 43, fi: [name, by] }] });
  newsFor(lord, News.cityLost, worldOf(lord).alliance?.name ?? '', name, by);
}

/** A reward that he has not claimed goes by mail. */
function begin(lord: Lord): void {
  // The old prize is mailed before `reward` goes back to 0, after which it could no longer be
  // claimed. `ownFights` is left alone, so the lord keeps his own reports.
  const war = warOf(lord);
  if (war.reward === 1) mailPrize(lord, theWorldMerit, war.place, 40);
  assign(war, { reward: 0, reports: [] });
  if (lord.send && lord.record.lv >= levelToOpen(lord, SystemId.cityWar)) newsFor(lord, News.cityWarBegins);
}

/**
 * Sieges end before the ranking is settled, because `ended` sets merit to 0 and whatever came
 * later would count for the next war.
 */
function stop(lord: Lord): void {
  const { sieges } = warOf(lord);
  for (const siege of sieges.values()) siege.end();
  sieges.clear();
  wars.settle(lord.realm);
}
