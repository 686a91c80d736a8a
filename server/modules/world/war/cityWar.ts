import { RankIds } from '#framework/ids/RankIds.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import { rankBandsOf } from '#modules/world/world/tables/rankBands.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import type { Lord } from '../../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../../core/refuse.ts';
import { share } from '../../chat/board.ts';
import { placeIn, rankScores } from '../../chat/rank.ts';
import { post } from '../../mail/mailbox.ts';
import type { Place } from '../land/Place.ts';
import { worldSetting } from '../March.ts';
import { worldOf } from '../surroundings.ts';
import { siegeOf } from './Siege.ts';
import { addOthersReports } from './warReports.ts';
import { peaceTime, reportsIn, warLeft, warOf, warTime, warUpdateOf } from './warState.ts';

rankScores[RankIds.theWorldMerit] = rankScores[RankIds.theWorldLeague] = (lord) => warOf(lord).merit;

const [atPeace, openToAttack, foughtOver] = [0, 1, 2];

/** The war for the system cities, which comes every hour. A lord's first one begins when he comes. */
export const cityWar: GameModule = {
  requests: {
    WORLD_CITYACTLOAD_REQ(lord) {
      if (warOf(lord).until === undefined) schedule(lord);
      return warUpdateOf(lord);
    },

    WORLD_CITYDATA_REQ(lord) {
      const oris = systemCities(lord).map(({ dot: { s = 0, x, y, cf, ln, orn } }) => {
        const st = warOf(lord).isOn ? (cf ? foughtOver : openToAttack) : atPeace;
        return { id: s, x, y, st, ...(ln && { ln }), ...(orn && { pn: orn }) };
      });
      return { oris };
    },

    WORLD_CITYBGLOAD_REQ(lord, { cityId }) {
      const city = systemCities(lord).find(({ dot }) => dot.s === cityId) ?? refuse(Reason.nothingThere);
      if (warLeft(lord) === 0) refuse(Reason.notOpen);
      warOf(lord).watches = cityId;
      return siegeOf(lord, city).record;
    },

    WORLD_CITYREPORTLOAD_REQ(lord, { c, count, size }) {
      checkCount(size);
      addOthersReports(lord);
      warOf(lord).readsReports = true;
      const newestFirst = reportsIn(lord, c).reverse();
      return { t: c, rvos: newestFirst.slice(count, count + size).map(({ record }) => record) };
    },

    WORLD_CITYREPORTSHARE_REQ(lord, { rid, c }) {
      const { record } = warOf(lord).reports.find(({ record }) => record.id === rid) ?? refuse(Reason.tooLate);
      share(lord, c, SharedKind.report, [record.sn ?? '', record.tn ?? ''], { rpt: record });
    },

    WORLD_CITYQUIT_REQ(lord, { code }) {
      if (code === 1) warOf(lord).readsReports = false;
      else warOf(lord).watches = undefined;
    },

    WORLD_CITYGETREWARD_REQ(lord, { type }) {
      const war = warOf(lord);
      const prize = prizeOf(lord, RankIds.theWorldMerit);
      if (type !== 1 || war.reward !== 1 || !prize)
        return refuse(war.reward === 2 ? Reason.alreadyClaimed : Reason.notReached);
      war.reward = 2;
      return { ob: lord.gain(prize.items.map(({ k, v }) => [k, v])) };
    },
  },
};

const systemCities = (lord: Lord): Place[] =>
  [...worldOf(lord).land.places].filter(({ dot }) => dot.t === ViewDotType.systemCity);

/** The place of the lord or of his alliance, and what it brings; nothing for one that brings nothing. */
function prizeOf(lord: Lord, type: number) {
  const place = placeIn(lord, type);
  const setting = worldSetting(lord);
  const honours = ['titleId', 'buffIcon'].map((key) => ({ k: Number(setting(key)), v: 1 }));
  const bands =
    type === RankIds.theWorldMerit
      ? rankBandsOf(setting('personalRankAwards'))
      : rankBandsOf(setting('leagueRankAwards'), honours);
  const band = bands.find(({ rank1, rank2 }) => rank1 <= place && place <= rank2);
  return band && { place, items: band.items };
}

function mailPrize(lord: Lord, type: number, tid: number): void {
  const prize = prizeOf(lord, type);
  if (prize)
    post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid, fi: [String(prize.place)], att: [...prize.items] }] });
}

function schedule(lord: Lord): void {
  const war = warOf(lord);
  war.until = worldOf(lord).agenda.after(war.isOn ? warTime : peaceTime, () => {
    war.isOn = !war.isOn;
    if (war.isOn) begin(lord);
    else end(lord);
    schedule(lord);
    lord.push('WORLD_CITYWARACT_PUSH', warUpdateOf(lord));
  }).at;
}

/** A reward that he has not claimed goes by mail. */
function begin(lord: Lord): void {
  const war = warOf(lord);
  if (war.reward === 1) mailPrize(lord, RankIds.theWorldMerit, 40);
  Object.assign(war, { merit: 0, reward: 0, reports: [], hasOthersReports: false });
  if (war.readsReports) lord.push('WORLDCITY_REPLAY_PUSH', { rm: 1 });
}

/** The alliance's reward has no button: it goes by mail, to those who have fought. */
function end(lord: Lord): void {
  const war = warOf(lord);
  for (const siege of war.sieges.values()) siege.end();
  war.sieges.clear();
  if (war.merit === 0) return;
  war.reward = prizeOf(lord, RankIds.theWorldMerit) ? 1 : 0;
  mailPrize(lord, RankIds.theWorldLeague, 41);
}
