import type { TrapQueueRecord, WallUpdate } from '#modules/city/wall/messages.ts';
import type { TrapVo } from '#modules/mail/records/wire.ts';
import { Effects } from '#resource/tables/src/ids/buffs.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import { ItemEffect } from '#resource/tables/src/ids/kinds.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { checkCount, Reason, refuse } from '../../core/refuse.ts';
import { priceOfTime, takeSpeedUps } from '../../core/speedUp.ts';
import type { Amount } from '../../core/Tables.ts';
import { bonus } from '../avatar/buff.ts';
import { levelOf } from '../build/city.ts';
import type { Army, Combatant } from '../fight/battle/Army.ts';

interface Batch {
  readonly uid: number;
  readonly kind: number;
  readonly count: number;
  /** When the traps are ready, in seconds. */
  until: number;
  isReady: boolean;
}

interface Traps {
  /** By kind. */
  readonly stock: Map<number, number>;
  batches: Batch[];
  lastId: number;
}

const kinds = [1, 2, 3, 4];
/** All traps together fell at most this share of an enemy's troops. */
const mostFelled = 0.25;
/** How many of the troops that its page names a trap fells, and of all others, for each that its row does. */
const [againstOwn, againstOthers] = [2, 0.7];

/** The traps of the city wall. One batch is made at a time. */
export const traps: GameModule<Traps> = {
  state(lord) {
    const share = { new: 0, poor: 0, mid: 0.4, rich: 0.9 }[lord.situation];
    const stock = kinds.map((kind) => [kind, Math.floor(roomFor(lord) * share * (1 - kind / 10))] as const);
    return { stock: new Map(stock.filter(([, count]) => count > 0)), batches: [], lastId: 0 };
  },

  goals: { trap: 'counted' },

  power: (lord) =>
    stockOf(lord).reduce((sum, { k, v }) => sum + Math.round(Number(trapOf(lord, k)?.strength ?? 0) * v), 0),

  requests: handlers({
    BUILD_PRODUCE_TRAP_REQ(lord, { t, n, ct }) {
      const state = lord.of(traps);
      const trap = trapOf(lord, t) ?? refuse(Reason.notOpen);
      checkCount(n);
      const level = levelOf(lord, Buildings.cityWall);
      if (n > lord.tables.number('build_wall', level, 'produce')) refuse(Reason.unknown);
      const inStock = state.stock.get(t) ?? 0;
      if (inStock + n > roomFor(lord)) refuse(Reason.bagFull);
      const price = lord.tables.pairs('build_trap', trap.id, 'resoucost');
      const cost = price.map(([id, amount]): Amount => [id, Math.ceil(amount * n)]);
      const seconds = (trap.time / 1000) * n;
      if (ct === 2) {
        lord.pay([...cost, ...priceOfTime(lord, seconds)]);
        state.stock.set(t, inStock + n);
        lord.did('trap', n, t);
        return trapsOf(lord);
      }
      if (state.batches.length > 0) refuse(Reason.underWork);
      lord.pay(cost);
      lord.did('trap', n, t);
      state.lastId += 1;
      const until = lord.now + seconds / (1 + bonus(lord, Effects.trapSpeed));
      state.batches = [{ uid: state.lastId, kind: t, count: n, until, isReady: false }];
      return trapsOf(lord);
    },

    /** The client's clock may be a little ahead. */
    BUILD_TRAP_PROD_FI_REQ(lord) {
      finish(lord, 1);
      return trapsOf(lord);
    },

    BUILD_TRAP_PROD_ACC_REQ(lord, { t, it, n }) {
      finish(lord);
      const batch = lord.of(traps).batches.find(({ isReady }) => !isReady) ?? refuse(Reason.alreadyDone);
      if (t === 1) {
        lord.pay(priceOfTime(lord, batch.until - lord.now));
        batch.until = lord.now;
      } else batch.until -= takeSpeedUps(lord, ItemEffect.speedUpTraps, { itemId: it ?? 0, num: n ?? 0 }, t === 3);
      finish(lord);
      return trapsOf(lord);
    },

    BUILD_TRAP_PROD_CANCEL_REQ(lord, { n }) {
      const state = lord.of(traps);
      const batch = state.batches.find(({ uid, isReady }) => uid === n && !isReady) ?? refuse(Reason.alreadyDone);
      state.batches = state.batches.filter((each) => each !== batch);
      return { rm: [n] };
    },

    BUILD_TRAP_GET_REQ(lord, { uid }) {
      const state = lord.of(traps);
      finish(lord);
      const batch = state.batches.find((each) => each.uid === uid && each.isReady) ?? refuse(Reason.alreadyClaimed);
      state.batches = state.batches.filter((each) => each !== batch);
      state.stock.set(batch.kind, (state.stock.get(batch.kind) ?? 0) + batch.count);
      return { tr: stockOf(lord), rm: [uid] };
    },
  }),
};

/** The number of a trap's kind is that of the troops (`TroopKind`) against which it is strongest. */
const troopKindOf = ({ tables }: Lord, { npc, hid }: Combatant) =>
  tables.number(npc ? 'npc_base' : 'hero_info', hid, 'kind');

/**
 * The traps strike an enemy before he meets anybody: first those that are strongest against most of his troops, the others for
 * what is left to do. Tells what is left of him, and what each kind has done. In a trial none are used up.
 */
export function springTraps(lord: Lord, foe: Army, isTrial = false): { readonly foe: Army; readonly sprung: TrapVo[] } {
  const { stock } = lord.of(traps);
  const troops = foe.units.reduce((sum, { trp }) => sum + trp, 0);
  const left = foe.units.map(({ trp }) => trp);
  const troopsOf = (kind: number) =>
    foe.units.reduce((sum, unit) => (troopKindOf(lord, unit) === kind ? sum + unit.trp : sum), 0);
  const inTurn = [...stock].sort(([a], [b]) => troopsOf(b) - troopsOf(a));
  let open = Math.floor(troops * mostFelled);
  const sprung = inTurn.flatMap(([kind, n]): TrapVo[] => {
    const trap = trapOf(lord, kind);
    const hits = foe.units.map((unit) => unit.trp * (troopKindOf(lord, unit) === kind ? againstOwn : againstOthers));
    const hit = hits.reduce((sum, each) => sum + each, 0);
    const strength = (trap?.trp ?? 0) * (hit / Math.max(1, troops));
    if (!trap || strength <= 0 || n <= 0) return [];
    const c = Math.min(n, Math.ceil(open / strength));
    const k = Math.min(open, Math.floor(c * strength));
    open -= k;
    for (const [at, each] of hits.entries()) left[at] = (left[at] ?? 0) - (k * each) / hit;
    if (!isTrial) stock.set(kind, n - c);
    return [{ id: trap.id, c, n, k }];
  });
  const felled = sprung.reduce((sum, { k }) => sum + k, 0);
  if (felled > 0 && !isTrial) lord.push('BUILD_CASTLEWALL_UPDATE_PUSH', { tr: stockOf(lord) });
  const units = foe.units.map((unit, at) => ({ ...unit, trp: Math.ceil(left[at] ?? 0) }));
  return { foe: { ...foe, units }, sprung };
}

/** Marks what is made. `early`: seconds by which it may still run. */
function finish(lord: Lord, early = 0): void {
  for (const batch of lord.of(traps).batches) if (batch.until <= lord.now + early) batch.isReady = true;
}

/** The trap of a kind that is made at the wall's level. */
const trapOf = (lord: Lord, kind: number) =>
  lord.tables
    .rows('build_trap')
    .findLast(({ type, walllv }) => type === kind && walllv <= levelOf(lord, Buildings.cityWall));

const roomFor = (lord: Lord): number =>
  Math.floor(
    lord.tables.number('build_wall', levelOf(lord, Buildings.cityWall), 'trapnum') *
      (1 + bonus(lord, Effects.trapRoom)),
  );

const stockOf = (lord: Lord) => [...lord.of(traps).stock].map(([k, v]) => ({ k, v }));

const told = (lord: Lord, { uid, kind, count, until, isReady }: Batch): TrapQueueRecord => ({
  uid,
  ty: kind,
  n: count,
  st: isReady ? 3 : 1,
  cd: isReady ? 0 : Math.max(0, Math.ceil((until - lord.now) * 1000)),
});

export const trapsOf = (lord: Lord): Pick<WallUpdate, 'tr' | 'q'> => ({
  tr: stockOf(lord),
  q: lord.of(traps).batches.map((batch) => told(lord, batch)),
});
