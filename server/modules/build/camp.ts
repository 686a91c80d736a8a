import type { Reward } from '#framework/net/Messages.ts';
import type { BuildingRecord } from '#modules/build/build/messages.ts';
import type { TrainingTeam } from '#modules/build/camp/messages.ts';
import { ItemEffect } from '#resource/tables/src/ids/kinds.ts';
import { stow } from '../../core/balances.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { priceOfTime, takeSpeedUps } from '../../core/speedUp.ts';
import type { Amount } from '../../core/Tables.ts';
import { type Building, city } from './city.ts';
import { checkTraining, costOfTroops, isBarracks, trainingTime, troopKindOf, troopsOf } from './troops.ts';

interface Team {
  readonly id: number;
  readonly place: number;
  readonly count: number;
  /** Seconds of training. */
  readonly seconds: number;
  readonly paid: readonly Amount[];
  /** What `pay` has taken of that out of the Warehouse. */
  readonly stored: Reward[];
  /** When the training ends; 0 while the team waits, -1 once it is over. */
  until: number;
  /** The page has heard of the end, and shows the team as ready. */
  isReady?: boolean;
}

/** Troops in training. One team of each barracks trains, the others wait in line. */
export const camp: GameModule<{ teams: Team[]; lastId: number }> = {
  state: () => ({ teams: [], lastId: 0 }),

  goals: { train: 'counted' },

  ends: (lord) => lord.of(camp).teams.map(({ until }) => until),

  /** Whose time is up waits to be collected, and the next team begins. */
  settle(lord) {
    for (const team of lord.of(camp).teams) {
      if (team.until <= 0 || team.until > lord.now) continue;
      team.until = -1;
      startNext(lord, team.place);
    }
  },

  requests: handlers({
    BUILD_TRAINING_REQ(lord, { loc, num, costType }) {
      const building = barracksAt(lord, loc);
      const state = lord.of(camp);
      checkTraining(lord, building, num);
      const seconds = trainingTime(lord, building, num);
      const price = costOfTroops(lord, building.tid, num);
      if (costType === 2) {
        lord.pay([...price, ...priceOfTime(lord, seconds)]);
        lord.gain([[troopsOf(building), num]]);
        lord.did('train', num, troopKindOf(building));
      } else {
        if (teamsAt(lord, loc).length >= lord.tables.number('avatar_vip', lord.record.v, 'trainqueue'))
          refuse(Reason.teamsBusy);
        const stored = lord.pay(price);
        state.lastId += 1;
        state.teams.push({ id: state.lastId, place: loc, count: num, seconds, paid: price, stored, until: 0 });
        startNext(lord, loc);
      }
      return { bv: told(lord, building) };
    },

    BUILD_TRAININGSPEED_REQ(lord, { loc, t, itemId, num }) {
      const team = shownAt(lord, loc);
      // The next one trains by now, and has a price of its own.
      if (!team || team.until < 0) refuse(Reason.noTraining);
      if (t === 1) lord.pay(priceOfTime(lord, team.until - lord.now));
      const saved = t === 1 ? team.seconds : takeSpeedUps(lord, ItemEffect.speedUpTrain, { itemId, num }, t === 3);
      team.until = Math.max(lord.now, team.until - saved);
      return { tqvo: teamRecord(lord, team) };
    },

    BUILD_TRAININGFINISH_REQ(lord, { loc }) {
      if (!teamsAt(lord, loc).some(({ until }) => until === -1)) refuse(Reason.noTraining);
      showReady(lord, loc);
      lord.push('BUILD_TRAINING_PUSH', { bv: told(lord, barracksAt(lord, loc)) });
    },

    BUILD_GETTRAINEE_REQ(lord, { loc, uuid }) {
      const building = barracksAt(lord, loc);
      const ready = teamsAt(lord, loc).filter(({ id, isReady }) => isReady && (uuid === undefined || id === uuid));
      if (ready.length === 0) refuse(Reason.noTraining);
      remove(lord, ready);
      lord.gain([[troopsOf(building), ready.reduce((sum, { count }) => sum + count, 0)]]);
      return { bv: told(lord, building) };
    },

    /** What a waiting team has cost comes back. */
    BUILD_TRAINING_CANCEL_REQ(lord, { loc, uuid }) {
      const team = teamsAt(lord, loc).find(({ id, until }) => id === uuid && until === 0) ?? refuse(Reason.noTraining);
      remove(lord, [team]);
      lord.gain(team.paid);
      stow(lord, team.stored);
      return { rm: uuid };
    },
  }),
};

const teamsAt = (lord: Lord, place: number): Team[] => lord.of(camp).teams.filter((team) => team.place === place);
/** The team that the page shows in training. */
const shownAt = (lord: Lord, place: number) => teamsAt(lord, place).find(({ isReady }) => !isReady);

/** His page hears whose time is up: in all barracks, or in one. */
export function showReady(lord: Lord, place?: number): void {
  const teams = place === undefined ? lord.of(camp).teams : teamsAt(lord, place);
  for (const team of teams) team.isReady = team.until === -1;
}

function barracksAt(lord: Lord, place: number): Building {
  const building = lord.of(city).buildings.get(place);
  return building && isBarracks(building.tid) ? building : refuse(Reason.unknown);
}

function remove(lord: Lord, gone: readonly Team[]): void {
  const state = lord.of(camp);
  state.teams = state.teams.filter((team) => !gone.includes(team));
}

function startNext(lord: Lord, place: number): void {
  const next = teamsAt(lord, place).find(({ until }) => until >= 0);
  if (next?.until !== 0) return;
  next.until = lord.now + next.seconds;
  // From now on it can't be called off, and a new lord need not wait minutes for his next task.
  lord.did('train', next.count, troopKindOf(barracksAt(lord, place)));
}

function teamRecord(lord: Lord, team: Team): TrainingTeam {
  const { id, place, count, seconds, until, isReady } = team;
  const waits = !isReady && team !== shownAt(lord, place);
  const ft = waits ? seconds : Math.max(0, until - lord.now);
  return { uuid: id, loc: place, n: count, ft, st: isReady ? 3 : waits ? 2 : 1 };
}

/** What a barracks' record tells besides that of any building. */
export function barracksRecord(lord: Lord, place: number): Pick<BuildingRecord, 'tqs' | 'ftqs'> {
  const teams = teamsAt(lord, place);
  return {
    tqs: teams.filter(({ isReady }) => !isReady).map((team) => teamRecord(lord, team)),
    ftqs: teams.filter(({ isReady }) => isReady).map((team) => teamRecord(lord, team)),
  };
}

const told = (lord: Lord, { tid, loc, lv, rl }: Building): BuildingRecord => ({
  tid,
  loc,
  lv,
  rl,
  ...barracksRecord(lord, loc),
});
