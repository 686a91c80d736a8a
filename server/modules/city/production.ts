import { toNumbers } from '#common/cells/pairs.ts';
import { sum } from '#common/text/decimals.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { ProductionTaskVo, ProductionUpdate } from '#modules/city/production/messages.ts';
import { ProShopCategroy } from '#modules/city/production/ProductionConst.ts';
import type { ProductRow } from '#modules/city/production/rows.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { ItemEffect } from '#resource/tables/src/ids/kinds.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { stow } from '../../core/balances.ts';
import { sample } from '../../core/drops.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { takeSpeedUps } from '../../core/speedUp.ts';
import { type Amount, pairs } from '../../core/Tables.ts';
import { levelOf } from '../build/city.ts';
import { equipment } from '../equip/equipment.ts';
import { type Equipment, rollPiece } from '../equip/equipmentPieces.ts';
import { takeApart, takeQualitiesApart } from './takingApart.ts';

/** An order. Only the first that is not finished is worked on. */
interface Work {
  readonly id: number;
  readonly product: number;
  readonly count: number;
  readonly seconds: number;
  /** What `pay` has taken out of the Warehouse for it. */
  readonly stored: Reward[];
  /** When it is finished, in seconds; nothing while it waits. */
  until?: number;
  isReady: boolean;
}

interface Workshop {
  works: Work[];
  lastId: number;
  /** Rows of `production_shop`. */
  offer: number[];
  bought: number[];
  /** By shelf. */
  refreshes: Record<number, number>;
  /** Gear is rolled when it is put on offer: the buyer sees what he gets. */
  pieces: Record<number, Omit<Equipment, 'u'>>;
}

const waresPerShelf = 9;
/** Seconds. What takes longer is seen to every minute anyway. */
const soon = 61;
const shelves = Object.values(ProShopCategroy);

/** The workshop, which makes things, and its shop. */
export const production: GameModule<Workshop> = {
  state(lord) {
    const workshop: Workshop = { works: [], lastId: 0, offer: [], bought: [], refreshes: {}, pieces: {} };
    for (const [product, count, minutes] of startingWorks[lord.situation] ?? []) {
      const seconds = secondsFor(lord, product, count);
      const until = minutes === undefined ? {} : { until: lord.now + minutes * 60 };
      workshop.works.push({
        id: ++workshop.lastId,
        product,
        count,
        seconds,
        stored: [],
        ...until,
        isReady: minutes === 0,
      });
    }
    for (const shelf of shelves) fill(lord, workshop, shelf);
    return workshop;
  },

  goals: { craft: 'counted' },

  requests: handlers({
    PRODUCTION_LOAD_REQ: (lord) => ({ ts: worksOf(lord), ...shopOf(lord) }),

    PRODUCTION_PRODUCT_REQ(lord, { pid, num }) {
      const { tables, record } = lord;
      const workshop = lord.of(production);
      const { needlv, needitem } = productRow(lord, pid);
      checkCount(num);
      if (levelOf(lord, Buildings.workshop) < needlv) refuse(Reason.notOpen);
      if (num > tables.setting('production_init', 'produceMax')) refuse(Reason.unknown);
      if (workshop.works.length >= tables.number('avatar_vip', record.v, 'producenum')) refuse(Reason.teamsBusy);
      const stored = lord.pay(needitem, num);
      const seconds = secondsFor(lord, pid, num);
      const isBusy = workshop.works.some(({ isReady }) => !isReady);
      const until = isBusy ? {} : { until: lord.now + seconds };
      // An order that waits can still be called off.
      if (!isBusy) lord.did('craft', num);
      const work = { id: ++workshop.lastId, product: pid, count: num, seconds, stored, ...until, isReady: false };
      workshop.works.push(work);
      return { ts: [told(lord, work)] };
    },

    /** The client's clock may be a little ahead. */
    PRODUCTION_FINISH_REQ(lord, { uuid }) {
      proceed(lord, 1);
      return collect(lord, [readyWorks(lord).find(({ id }) => id === uuid) ?? refuse(Reason.tooEarly)]);
    },

    PRODUCTION_ONEKEY_GETAWARD_REQ(lord) {
      proceed(lord, 1);
      const ready = readyWorks(lord);
      return ready.length > 0 ? collect(lord, ready) : refuse(Reason.alreadyClaimed);
    },

    PRODUCTION_CANCEL_REQ(lord, { uuid }) {
      const workshop = lord.of(production);
      const work = workshop.works.find(({ id }) => id === uuid) ?? refuse(Reason.alreadyDone);
      if (work.until !== undefined) refuse(Reason.tooLate);
      workshop.works = workshop.works.filter((each) => each !== work);
      const ob = lord.gain(productRow(lord, work.product).needitem, work.count);
      stow(lord, work.stored);
      return { ts: worksOf(lord), ob };
    },

    PRODUCTION_SPEED_REQ(lord, { uuid, type, ...items }) {
      const work = lord.of(production).works.find(({ id, isReady }) => id === uuid && !isReady);
      if (work?.until === undefined) return refuse(Reason.alreadyDone);
      if (type === 1) {
        const [currency, price] = lord.tables.pairs('production_init', 'timeSpeed', 'value')[0] ?? [0, 0];
        lord.pay([[currency, Math.ceil((price * Math.max(0, work.until - lord.now)) / 60)]]);
        work.until = lord.now;
      } else work.until -= takeSpeedUps(lord, ItemEffect.speedUpWorkshop, items, type === 3);
      proceed(lord);
      return { ts: worksOf(lord) };
    },

    PRODUCTION_SHOP_BUY_REQ(lord, { itemId }) {
      const { offer, bought, pieces } = lord.of(production);
      if (!offer.includes(itemId) || bought.includes(itemId)) refuse(Reason.soldOut);
      const [ware = refuse(Reason.unknown)] = lord.tables.pairs('production_shop', itemId, 'shopnum');
      lord.pay(lord.tables.text('production_shop', itemId, 'cost'));
      bought.push(itemId);
      const piece = pieces[itemId];
      if (!piece) return { bi: bought, ob: lord.gain([ware]) };
      lord.change('ue', [lord.of(equipment).stock.add(piece)]);
      return { bi: bought, ob: [{ k: piece.i, v: 1 }] };
    },

    PRODUCTION_SHOP_REFRESH_REQ(lord, { type }) {
      const workshop = lord.of(production);
      if (!shelves.includes(type as ProShopCategroy)) refuse(Reason.unknown);
      const prices = lord.tables.text('production_init', 'ranCost', 'value').split(',');
      const done = workshop.refreshes[type] ?? 0;
      lord.pay(prices[done] ?? prices.at(-1) ?? '');
      workshop.refreshes[type] = done + 1;
      fill(lord, workshop, type);
      return shopOf(lord);
    },

    PRODUCTION_DECOMPOSE_REQ(lord, { type, ids, ids2 = '' }) {
      if (levelOf(lord, Buildings.workshop) === 0) refuse(Reason.notOpen);
      return { ob: takeApart(lord, type, ids, ids2) };
    },

    PRODUCTION_DECOMPOSE_QUALITY_REQ(lord, { type, qualitys }) {
      if (levelOf(lord, Buildings.workshop) === 0) refuse(Reason.notOpen);
      return { ob: takeQualitiesApart(lord, type, toNumbers(qualitys)) };
    },
  }),

  ends: (lord) => lord.of(production).works.map(({ until = 0 }) => until),
  settle: (lord) => proceed(lord),

  newDay(lord) {
    const workshop = lord.of(production);
    workshop.refreshes = {};
    for (const shelf of shelves) fill(lord, workshop, shelf);
    lord.push('PRODUCTION_UPDATE_PUSH', shopOf(lord));
  },
};

type Start = readonly [product: number, count: number, minutesLeft?: number];
const startingWorks: Partial<Record<Lord['situation'], readonly Start[]>> = {
  mid: [[1, 2, 25]],
  rich: [
    [2, 10, 0],
    [59, 20, 40],
    [4, 5],
  ],
};

const productRow = (lord: Lord, id: number): ProductRow =>
  (lord.tables.row('production_base', id) as ProductRow | undefined) ?? refuse(Reason.unknown);

function secondsFor(lord: Lord, product: number, count: number): number {
  const speed = lord.tables.number('build_data', levelOf(lord, Buildings.workshop), 'producespeed');
  return Math.ceil((productRow(lord, product).time * count) / sum(1, speed));
}

/** Finishes what is done, and begins with what waits. `early`: seconds by which it may still run. */
function proceed(lord: Lord, early = 0): void {
  const { works } = lord.of(production);
  let from = lord.now;
  for (const work of works) {
    if (work.isReady) continue;
    const isNew = work.until === undefined;
    work.until ??= from + work.seconds;
    work.isReady = work.until <= lord.now + early;
    if (isNew) {
      lord.did('craft', work.count);
      lord.push('PRODUCTION_UPDATE_PUSH', { ts: [told(lord, work)] });
    }
    if (!work.isReady) {
      const left = work.until - lord.now;
      if (left < soon) lord.later(left * 1000, () => proceed(lord));
      return;
    }
    from = work.until;
  }
}

const readyWorks = (lord: Lord) => lord.of(production).works.filter(({ isReady }) => isReady);

function collect(lord: Lord, works: readonly Work[]) {
  const workshop = lord.of(production);
  workshop.works = workshop.works.filter((work) => !works.includes(work));
  const ob = lord.gain(works.map(({ product, count }): Amount => [productRow(lord, product).itemid, count]));
  return { ts: worksOf(lord), ob };
}

const worksOf = (lord: Lord) => lord.of(production).works.map((work) => told(lord, work));

function told(lord: Lord, { id, product, count, until, isReady }: Work): ProductionTaskVo {
  const left = until === undefined ? -1 : Math.max(0, until - lord.now);
  return { id, tid: product, num: count, cd: isReady ? 0 : left };
}

const shopOf = (lord: Lord): ProductionUpdate => {
  const { offer, bought, refreshes, pieces } = lord.of(production);
  return { shop: offer, bi: bought, sr: refreshes, equips: pieces };
};

/** Puts other wares on a shelf. Device parts only come with devices. */
function fill(lord: Lord, workshop: Workshop, shelf: number): void {
  const hasYard = levelOf(lord, Buildings.deviceYard) > 0;
  const wares = lord.tables
    .rows('production_shop')
    .filter(({ type, cost }) => type === shelf && (hasYard || pairs(cost)[0]?.[0] !== Resources.deviceParts));
  const all = new Set(wares.map(({ id }) => id));
  const fresh = sample([...all], waresPerShelf, lord.realm.chance);
  const others = (ids: readonly number[]) => ids.filter((id) => !all.has(id));
  workshop.offer = [...others(workshop.offer), ...fresh];
  workshop.bought = others(workshop.bought);
  for (const id of all) delete workshop.pieces[id];
  for (const id of fresh) {
    const [[item] = [0]] = pairs(lord.tables.text('production_shop', id, 'shopnum'));
    if (lord.tables.row('equip_ebase', item)) workshop.pieces[id] = rollPiece(lord, item, lord.realm.chance);
  }
}
