import { usualProduct } from '#resource/tables/src/ids/channels.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { productFor } from '../../account/channels.ts';
import type { confirmation } from '../../account/orders.ts';
import { dayOf } from '../../core/days.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { isNoLongerSold } from '../activity/events.ts';
import { payAsOrdered } from '../activity/latePayments.ts';

const { gold, vipPoint } = Resources;
/** Products of the top-up screen; all others belong to events. */
export const isGold = (product: RowOf<'recharge_base'> | undefined): boolean => Number(product?.type) === 1;

interface Orders {
  /** By product: how the order was confirmed that the present purchase has led to. */
  readonly orders: Map<number, ReturnType<typeof confirmation>>;
  /** By product: the second in which it was ordered. */
  readonly since: Map<number, number>;
}

/** Gold for money, and the gifts of VIP levels. */
export const recharge: GameModule<Orders> = {
  state: () => ({ orders: new Map(), since: new Map() }),
  requests: handlers({
    /** With this each purchase begins. */
    AVATAR_GET_RECHGOLD_REQ(lord, { pid }) {
      const product = lord.tables.row('recharge_base', usualProduct(pid)) ?? refuse(Reason.unknown);
      if (isNoLongerSold(lord, product)) refuse(Reason.tooLate);
      if (lord.realm.isSoldOut(lord, product)) refuse(Reason.soldOut);
      lord.of(recharge).orders.delete(product.pid);
      lord.of(recharge).since.set(product.pid, lord.now);
      return goldOf(lord, product);
    },

    AVATAR_VIP_GIFT_BUY_REQ(lord, { v }) {
      const { record, tables } = lord;
      if (v > record.v) refuse(Reason.vipLevel);
      if (record.vipB.includes(v)) refuse(Reason.alreadyDone);
      lord.pay([[gold, tables.number('avatar_vip', v, 'nowprice')]]);
      record.vipB = [...record.vipB, v];
      lord.tell('vipB');
      return { b: record.vipB, ob: lord.open(tables.number('avatar_vip', v, 'giftid')) };
    },
    AVATAR_FREE_VIPGIFT_REQ(lord, { v }) {
      const gift = lord.record.vipT.find(({ k }) => k === v) ?? refuse(Reason.vipLevel);
      if (gift.v) refuse(Reason.alreadyClaimed);
      lord.record.vipT = lord.record.vipT.map((entry) => (entry === gift ? { k: v, v: 1 } : entry));
      return { ...lord.tell('vipT'), ob: lord.open(lord.tables.number('avatar_vip', v, 'giftdrop')) };
    },
  }),

  bought(lord, product) {
    const { record } = lord;
    const { gold: amount, give } = goldOf(lord, product);
    const paid = product.price;
    record.r += paid;
    lord.did('topUp', paid);
    lord.gain([[vipPoint, amount]]);
    return isGold(product) ? lord.gain([[gold, amount + give]]) : [];
  },
};

const purchases = ({ record }: Lord, product: number): number => record.rs.find(({ k }) => k === product)?.v ?? 0;

/** The first purchases of a product bring more. */
function goldOf(lord: Lord, product: RowOf<'recharge_base'>): { gold: number; give: number } {
  const isFirst = purchases(lord, product.pid) < product.doublerebatecount;
  return { gold: product.gold, give: isFirst ? product.doublerebate : 0 };
}

/** A product that was `ordered` in that second is paid for, on whichever channel: here it has its number of channel 0. */
export function deliver(lord: Lord, pid: number, ordered = lord.now): void {
  const product = lord.tables.row('recharge_base', pid);
  if (!product) return;
  // It may be another day by now.
  lord.realm.settle(lord);
  const o = payAsOrdered(lord, ordered, () => lord.realm.bought(lord, product, dayOf(ordered)));
  const v = purchases(lord, pid) + 1;
  lord.record.rs = [...lord.record.rs.filter(({ k }) => k !== pid), { k: pid, v }];
  lord.tell('rs');
  lord.push('AVATAR_RECHARGE_PUSH', { r: { k: productFor(lord, pid), v }, o });
  // Events that sell or count it tell what has changed.
  lord.realm.settle(lord);
}
