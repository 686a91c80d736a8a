/*
 * Runs the building works of a city: one request begins a work, time or a speed-up ends it, and
 * the page is told of it. A work takes a builder from `begin` on; `end` raises the building and
 * marks the work with -1, and `tellOf` removes it, which alone frees the builder during play. The
 * second builder comes with the VIP level or is hired, and hire bought while he works is booked
 * until he is done. The list `works` is replaced when entries go, so read it from the state each
 * time.
 */
import type { BuildingWork, CityUpdate } from '#modules/build/build/messages.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { ItemEffect } from '#resource/tables/src/ids/kinds.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { priceOfTime, takeSpeedUps } from '../../core/speedUp.ts';
import { showReady } from './camp.ts';
import { type Building, city, reformOf } from './city.ts';
import { decorationsOf } from './decorations.ts';
import { recordOf } from './records.ts';
import { checkConditions, costOf, timeOf } from './upgrades.ts';

interface Work {
  readonly building: Building;
  /** 1 or 2. */
  readonly builder: number;
  /** When it ends, in seconds; -1 once the building stands. The builder is free when the page has heard of it. */
  until: number;
  /**
   * Set once the free seconds of the VIP level have been taken, which a work allows a single time.
   */
  isShortened: boolean;
  /** The alliance was asked for help. */
  isShared?: boolean;
}
interface Builders {
  works: Work[];
  /** Until when the second builder is paid, in seconds. */
  rented: number;
  /** Seconds for which he is paid besides, from when the work is done that he is at. */
  booked: number;
}

export const build: GameModule<Builders> = {
  state: () => ({ works: [], rented: 0, booked: 0 }),

  ends: (lord) => lord.of(build).works.map(({ until }) => until),

  settle(lord) {
    // Without `isOver` an ended work would be raised again each time, as its -1 is always before
    // now.
    for (const work of lord.of(build).works) if (!isOver(work) && work.until <= lord.now) end(lord, work);
  },

  /** The next one can be asked for help again. */
  leavesAlliance(lord) {
    for (const work of lord.of(build).works.filter(({ isShared }) => isShared)) {
      work.isShared = false;
      lord.push('BUILD_ONECHANGE_PUSH', { bqVo: told(lord, work) });
    }
  },

  requests: handlers({
    BUILD_LOAD_REQ(lord) {
      // Finished works are dropped here without a push, since the reply itself carries the
      // buildings as they now stand.
      const builders = lord.of(build);
      // What has ended while he was away needs no celebration.
      builders.works = builders.works.filter((work) => !isOver(work));
      showReady(lord);
      const { buildings, open } = lord.of(city);
      const bs = [...buildings.values()].map((building) => recordOf(lord, building));
      return { bs, uls: [...open], ...worksOf(lord), ...decorationsOf(lord) };
    },

    BUILD_BUILDBEGIN_REQ(lord, { tid, loc, t }) {
      const { buildings, open } = lord.of(city);
      if (!open.has(loc)) refuse(Reason.notOpen);
      if (buildings.has(loc)) refuse(Reason.placeTaken);
      const plot = lord.tables.row('build_location', loc);
      // A plot lists the kinds it takes, and whole entries are compared: 1 does not fit a list
      // "13;14". Any other place takes just the building whose fixed location it is.
      const fits = plot ? plot.typeid.split(';').includes(String(tid)) : placeOf(lord, tid) === loc;
      if (!fits) refuse(Reason.unknown);
      // The new building has level 0 and is not in the city until `raise` puts it there. A second
      // start on the same plot is therefore stopped by `checkNoWork` and not by the check above.
      return begin(lord, { tid, loc, lv: 0, rl: 0 }, t === 2);
    },
    BUILD_UPGRADEBEGIN_REQ: (lord, { loc, t }) => begin(lord, buildingAt(lord, loc), t === 2),

    BUILD_UNBUILD_REQ(lord, { loc }) {
      if (!lord.tables.number('build_location', loc, 'remove')) refuse(Reason.notOpen);
      // A work still holds its building, and its end would put the removed one back.
      checkNoWork(lord, buildingAt(lord, loc));
      lord.of(city).buildings.delete(loc);
    },

    BUILD_ACCELERATE_REQ(lord, { queueId, t, itemId, num }) {
      const work = workOf(lord, queueId) ?? refuse(Reason.builtAlready);
      const left = work.until - lord.now;
      if (t === 1) {
        if (work.isShortened) refuse(Reason.alreadyDone);
        work.isShortened = true;
        work.until -= freeSeconds(lord);
      } else if (t === 2) {
        lord.pay(priceOfTime(lord, left));
        work.until = lord.now;
      } else work.until -= takeSpeedUps(lord, ItemEffect.speedUpBuild, { itemId, num }, t === 4);
      // Made before `end`, so that it shows the work with a time of 0 and the building's old
      // level.
      const reply = { bqVo: told(lord, work), hTime: hireLeft(lord) };
      if (work.until <= lord.now) {
        end(lord, work);
        tellOf(lord, work);
      }
      return reply;
    },
    BUILD_QUEUEFINISH_REQ(lord, { queueId }) {
      const work = lord.of(build).works.find(({ builder }) => builder === queueId) ?? refuse(Reason.builtAlready);
      if (!isOver(work)) refuse(Reason.stillBuilding);
      tellOf(lord, work);
    },

    BUILD_BUYQUEUE_REQ(lord, { buyType }) {
      const { tables } = lord;
      const price = [Resources.coin, tables.setting('build_init', 'buyQueue')] as const;
      lord.pay([buyType === 2 ? [Items.secondBuilder, 1] : price]);
      // The contract is already paid with at this point; where the VIP level has the builder, its
      // value in coins is given back.
      if (buyType === 2 && hasSecondByVip(lord)) {
        const [, coins] = lord.tables.text('item_base', Items.secondBuilder, 'param').split(':');
        return { ob: lord.gain([[Resources.coin, Number(coins)]]) };
      }
      // Booked first in any case. `prolongHire` turns it into running time at once if the second
      // builder is idle.
      lord.of(build).booked += tables.setting('build_init', 'queueTime') * 3600;
      prolongHire(lord);
      return { hTime: hireLeft(lord) };
    },

    BUILD_REFORM_REQ(lord, { loc }) {
      const building = buildingAt(lord, loc);
      const from = lord.tables.number('build_base', building.tid, 'reformlv');
      if (!from || building.lv < from) refuse(Reason.notReached);
      // A step without a price does not exist. The level rises only after the payment.
      lord.pay(reformOf(lord, building, building.rl + 1).price || refuse(Reason.highestLevel));
      building.rl += 1;
      return { bv: recordOf(lord, building) };
    },
  }),
};

const placeOf = (lord: Lord, building: number) => lord.tables.number('build_base', building, 'location');
const buildingAt = (lord: Lord, place: number): Building =>
  lord.of(city).buildings.get(place) ?? refuse(Reason.unknown);
const isOver = ({ until }: Work): boolean => until < 0;
/** What a builder is at. */
const workOf = (lord: Lord, builder: number) =>
  lord.of(build).works.find((work) => work.builder === builder && !isOver(work));
const hasSecondByVip = ({ tables, record }: Lord) => tables.number('avatar_vip', record.v, 'queuenum') > 1;
/** Seconds for which the second builder is still there. His hire lasts until the work is done that he has begun in it. */
function hireLeft(lord: Lord): number {
  const { rented, booked } = lord.of(build);
  const work = hasSecondByVip(lord) ? undefined : workOf(lord, 2);
  // With 100 seconds of hire left, a work of 3600 and 172800 booked, this gives 3600 + 172800 =
  // 176400: the work and the paid time run side by side, the booked time after them.
  return Math.max(0, rented - lord.now, (work?.until ?? 0) - lord.now) + booked;
}
/** What is booked begins when he has nothing to do. */
function prolongHire(lord: Lord): void {
  if (workOf(lord, 2)) return;
  const builders = lord.of(build);
  // Added to the hire that still runs, or counted from now if that is over, so that no paid time
  // is lost in the past.
  builders.rented = Math.max(lord.now, builders.rented) + builders.booked;
  builders.booked = 0;
}
/** The VIP level's gift to every building work. */
const freeSeconds = ({ tables, record }: Lord) => tables.number('avatar_vip', record.v, 'bulidspeed');

function checkNoWork(lord: Lord, { loc }: Building): void {
  if (lord.of(build).works.some(({ building }) => building.loc === loc)) refuse(Reason.underWork);
}

function begin(lord: Lord, building: Building, isAtOnce: boolean): CityUpdate {
  const builders = lord.of(build);
  const level = building.lv + 1;
  checkNoWork(lord, building);
  checkConditions(lord, building.tid, level);
  const seconds = timeOf(lord, building.tid, level);
  // Built at once, it needs no builder, and the time is paid for less the free seconds.
  if (isAtOnce) {
    const price = [...costOf(lord, building.tid, level), ...priceOfTime(lord, seconds - freeSeconds(lord))];
    lord.pay(price);
    return { bv: recordOf(lord, raise(lord, building)) };
  }
  // Includes builders whose work is over but not yet told, so no two works in the list share a
  // number.
  const busy = builders.works.map(({ builder }) => builder);
  const hasSecond = hireLeft(lord) > 0 || hasSecondByVip(lord);
  // Builder 1 comes first, and a refusal here comes before the payment below.
  const builder = [1, ...(hasSecond ? [2] : [])].find((each) => !busy.includes(each)) ?? refuse(Reason.buildersBusy);
  lord.pay(costOf(lord, building.tid, level));
  builders.works.push({ building, builder, until: lord.now + seconds, isShortened: false });
  return worksOf(lord);
}

function told(lord: Lord, work: Work): BuildingWork {
  const { building, builder, until, isShortened, isShared } = work;
  const { loc, tid, lv } = building;
  const ft = Math.max(0, until - lord.now);
  // A new building has level 0 during the work and 1 after it, as `end` has raised it by then.
  const isNew = lv === (isOver(work) ? 1 : 0);
  return { loc, tid, ft, isF: isShortened ? 1 : 0, rh: isShared ? 1 : 0, qid: builder, t: isNew ? 1 : 2 };
}
const worksOf = (lord: Lord): CityUpdate => ({
  bqs: lord.of(build).works.map((work) => told(lord, work)),
  hTime: hireLeft(lord),
});

function raise(lord: Lord, building: Building): Building {
  building.lv += 1;
  lord.did('buildings');
  // Puts a new building into the city; for an upgrade the same object is set again.
  lord.of(city).buildings.set(building.loc, building);
  return building;
}

function end(lord: Lord, work: Work): void {
  // Marked first, because `prolongHire` asks whether the second builder still has a work and would
  // otherwise leave his hire booked.
  work.until = -1;
  raise(lord, work.building);
  prolongHire(lord);
}

function tellOf(lord: Lord, work: Work): void {
  const builders = lord.of(build);
  // Removed before the push, so that the list sent no longer has it.
  builders.works = builders.works.filter((other) => other !== work);
  lord.push('BUILD_CHANGE_PUSH', { bv: recordOf(lord, work.building), ...worksOf(lord) });
}

/** For the alliance: marks a work as one with which others may help, and gives its building with the way to shorten it. */
export function shareWork(lord: Lord, builder: number) {
  const work = workOf(lord, builder) ?? refuse(Reason.builtAlready);
  if (work.isShared) refuse(Reason.alreadyDone);
  work.isShared = true;
  return {
    name: work.building.tid,
    reply: { bqVo: told(lord, work) },
    // A function, since the time left changes with the clock and with each shortening.
    left: () => work.until - lord.now,
    shorten(seconds: number): void {
      work.until -= seconds;
      if (work.until > lord.now) lord.push('BUILD_ONECHANGE_PUSH', { bqVo: told(lord, work), hTime: hireLeft(lord) });
      else {
        // His page would count on, and its buttons would be refused.
        end(lord, work);
        tellOf(lord, work);
      }
      // Without a connection to send to, the lord is settled here, so that the help takes effect
      // while he is away.
      if (!lord.send) lord.realm.settle(lord);
    },
  };
}
