/*
 * Keeps a lord's devices and free draws and answers the requests of the Device Yard. Requests
 * change the `Yard` state and reply with the devices they touched; where a slot or a device in one
 * is concerned, the heroes are refitted before the reply is made. Limits such as slots, free draws
 * and discounts are read from the table by the yard's present level. Times are kept in seconds and
 * sent in milliseconds. `settle` and `newDay` push what changes without a request.
 */
import { sumListItem, toPairList } from '#common/cells/pairs.ts';
import { product, sum } from '#common/text/decimals.ts';
import { assign } from '#engine/assign.ts';
import { RecruitPoolType } from '#framework/ids/RecruitPoolType.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import { DevicesNum } from '#modules/city/devices/DevicesConst.ts';
import { starCosts } from '#modules/city/devices/deviceRules.ts';
import type { DeviceRecord, DevicesUpdate } from '#modules/city/devices/messages.ts';
import { Buildings } from '#resource/tables/src/ids/buildings.ts';
import type { Column } from '#resource/tables/src/ids/columns.ts';
import { secondsToMidnight } from '../../core/days.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Amount } from '../../core/Tables.ts';
import { levelOf } from '../build/city.ts';
import { share } from '../chat/board.ts';
import type { Stock } from '../equip/Stock.ts';
import { refitAll } from '../equip/wearing.ts';
import { roll } from '../hero/tavern.ts';
import { type Device, deviceBonuses, deviceRow, recordOfDevice, starRow, startingDevices } from './deviceFigures.ts';

interface Yard {
  readonly stock: Stock<Device>;
  /** Free draws of today, and when the next one is ready, in seconds. */
  usedFree: number;
  freeAt: number;
  /** How many the yard gives in a day. */
  free: number;
}

/** The devices of the Device Yard. Those in its slots raise all heroes. */
export const devices: GameModule<Yard> = {
  // `free` remembers the number of draws a day, so that `settle` can tell when the yard has
  // brought another.
  state: (lord) => ({ stock: startingDevices(lord), usedFree: 0, freeAt: 0, free: yardOf(lord, 'freetimes') }),

  requests: handlers({
    DEVICES_LOAD_REQ: (lord) => stateOf(lord),

    DEVICES_STRENGTH_REQ(lord, { uuid }) {
      const device = stockOf(lord).get(uuid);
      const { quality } = deviceRow(lord.tables, device.tid);
      const next = lord.tables
        .rows('devices_strprob')
        .find((row) => row.quality === quality && row.level === device.lv + 1);
      // The part of the price that is left: with a reduction of 0.1 it is 0.9, and a cost of 55
      // becomes 49.5, rounded down to 49.
      const share = sum(1, -yardOf(lord, 'strreduction'));
      const cost = toPairList(next?.cost ?? refuse(Reason.highestLevel));
      lord.pay(cost.map(({ k, v }): Amount => [k, Math.floor(product(v, share))]));
      device.lv += 1;
      return grown(lord, device);
    },

    DEVICES_STAR_REQ(lord, { uuid }) {
      const device = stockOf(lord).get(uuid);
      // Costs are found by the star to be reached: a device with 2 stars looks up 3, and is
      // refused if there is no such entry.
      lord.pay(starCosts(starRow(lord.tables, device.tid)).get(device.slv + 1) ?? refuse(Reason.highestLevel));
      device.slv += 1;
      return grown(lord, device);
    },

    DEVICES_ON_REQ(lord, { uuid, loc }) {
      const device = stockOf(lord).get(uuid);
      // `loc` comes from the client: fractions, 0 and slots that the yard has not opened yet are
      // refused.
      if (!(Number.isInteger(loc) && loc >= 1 && loc <= yardOf(lord, 'slotnum'))) refuse(Reason.notOpen);
      const before = stockOf(lord).all.filter(({ slot }) => slot === loc);
      // Must come before the device gets its slot: if it already stands there, it is in `before`
      // itself and would otherwise end up in none.
      for (const other of before) other.slot = 0;
      device.slot = loc;
      return placed(lord, [device, ...before]);
    },

    DEVICES_OFF_REQ(lord, { loc }) {
      // Without `slot > 0`, a request for slot 0 would find a device that stands in none.
      const device = stockOf(lord).all.find(({ slot }) => slot === loc && slot > 0) ?? refuse(Reason.alreadyDone);
      device.slot = 0;
      return placed(lord, [device]);
    },

    DEVICES_COMPOSE_REQ(lord, { id }) {
      const { pieceid, piece } = deviceRow(lord.tables, id);
      if (roomOf(lord) < 1) refuse(Reason.bagFull);
      if (lord.count(pieceid) < piece) refuse(Reason.shards);
      lord.pay([[pieceid, piece]]);
      return { ds: newDevices(lord, id, 1), ob: [{ k: id, v: 1 }] };
    },

    /** The rarest first, as far as there is room. */
    DEVICES_ALLCOMPOSE_REQ(lord) {
      if (roomOf(lord) < 1) refuse(Reason.bagFull);
      const rows = lord.tables.rows('devices_base').map(({ id }) => deviceRow(lord.tables, id));
      const ds = rows
        .sort((a, b) => b.quality - a.quality)
        .flatMap(({ id, pieceid, piece }) => {
          // Room is counted again for each kind, as the devices just made have taken some. With
          // room for 3, and shards for 2 of the first kind and 4 of the second, he gets 2 and 1.
          const count = Math.min(roomOf(lord), Math.floor(lord.count(pieceid) / piece));
          if (count > 0) lord.pay([[pieceid, piece]], count);
          return newDevices(lord, id, count);
        });
      if (ds.length === 0) refuse(Reason.shards);
      return { ds, ob: sumListItem(ds.map(({ tid }) => ({ k: tid, v: 1 }))) };
    },

    DEVICES_DRAW_REQ(lord, { type }) {
      const yard = lord.of(devices);
      if (levelOf(lord, Buildings.deviceYard) === 0) refuse(Reason.notOpen);
      const times = type === 1 ? 1 : 10;
      // Only a single draw can be free. Any other type draws ten times and is always paid for.
      if (type === 1 && untilFree(lord) === 0) {
        yard.usedFree += 1;
        yard.freeAt = lord.now + yardOf(lord, 'freecd');
      } else lord.pay(lord.tables.text('store_init', 'devicesItemCost', 'value'), times);
      const drawn = roll(lord, RecruitPoolType.DEVICES, times);
      lord.gain(drawn.map(({ k, v }: Reward): Amount => [k, v]));
      const drop = lord.open(lord.tables.setting('store_init', 'devicesDrop'), times);
      return { ob: drawn, drop, ft: yard.usedFree, cd: untilFree(lord) * 1000 };
    },

    DEVICES_SHARE_REQ(lord, { uuid, channel }) {
      const dvo = recordOfDevice(stockOf(lord).get(uuid));
      share(lord, channel, SharedKind.device, [deviceRow(lord.tables, dvo.tid).name], { dvo });
      return {};
    },
  }),

  /** No request of the client asks for them. */
  loaded: (lord) => lord.push('DEVICES_PUSH', stateOf(lord)),

  /** A new yard, or a higher one, may bring a free draw, which need not wait for the rest after the last one. The client takes over only a time that is not yet over. */
  settle(lord) {
    const yard = lord.of(devices);
    const free = yardOf(lord, 'freetimes');
    // Without this, each call would end the rest after the last draw.
    if (free === yard.free) return;
    assign(yard, { free, freeAt: 0 });
    lord.push('DEVICES_PUSH', { ft: yard.usedFree, cd: Math.max(1, untilFree(lord) * 1000) });
  },

  newDay(lord) {
    const yard = lord.of(devices);
    // `freeAt` is left alone, so a rest that began before midnight goes on after it.
    if (yard.usedFree === 0) return;
    yard.usedFree = 0;
    lord.push('DEVICES_PUSH', { ft: 0, cd: untilFree(lord) * 1000 });
  },

  holds: [
    {
      ids: [110_001, 110_998],
      /** Prices that name a device take new ones that stand in no slot. */
      count: (lord, id) => copiesOf(lord, id).length,
      gain(lord, id, amount) {
        if (!lord.tables.row('devices_base', id)) return;
        // A negative amount takes devices away: -2 removes the first two copies, while a positive
        // one makes this list empty.
        const gone = copiesOf(lord, id).slice(0, Math.max(0, -amount));
        for (const { u } of gone) stockOf(lord).remove(u);
        if (gone.length > 0)
          lord.change(
            'rmd',
            gone.map(({ u }) => u),
          );
        if (amount > 0) lord.change('upd', newDevices(lord, id, amount));
      },
    },
  ],

  /** Each device counts, also beside others of its kind. */
  lasting: (lord) =>
    wornOf(lord).map(({ tid, slv, slot }) => {
      const first = lord.tables.number('skill_devices', deviceRow(lord.tables, tid).skillgroup, 'buff');
      // Buffs are numbered in blocks of `DevicesNum`, one block for each number of stars, and by
      // slot within a block. If a block held 4 and `first` were 100, three stars in slot 2 would
      // give 100 + 12 + 1 = 113. The slot keeps two devices of one kind and star apart.
      return first + slv * DevicesNum + slot - 1;
    }),

  heroGear: (lord) => ({ bonuses: deviceBonuses(lord.tables, wornOf(lord), yardOf(lord, 'slotnum')) }),
};

const stockOf = (lord: Lord) => lord.of(devices).stock;
const wornOf = (lord: Lord) => stockOf(lord).all.filter(({ slot }) => slot > 0);
/**
 * None of the three numbers is negative, so a sum of 0 means that all are 0: strengthened, starred
 * or placed devices are never spent.
 */
const copiesOf = (lord: Lord, id: number) =>
  stockOf(lord).all.filter(({ tid, slot, lv, slv }) => tid === id && slot + lv + slv === 0);
const yardOf = (lord: Lord, column: Column<'build_data'>) =>
  lord.tables.number('build_data', levelOf(lord, Buildings.deviceYard), column);
/**
 * Devices in slots take no room.
 */
const roomOf = (lord: Lord) =>
  lord.tables.setting('devices_init', 'warhouseNum') - stockOf(lord).all.filter(({ slot }) => slot === 0).length;

/** Seconds until a draw is free: its rest must be over, and one of today's be left. */
function untilFree(lord: Lord): number {
  // The longer wait counts. With 300 seconds of rest left, today's draws used up and 7200 seconds
  // to midnight, it is 7200; with a draw left, it is 300.
  const { usedFree, freeAt } = lord.of(devices);
  const tomorrow = usedFree < yardOf(lord, 'freetimes') ? 0 : secondsToMidnight(lord.now);
  return Math.max(0, freeAt - lord.now, tomorrow);
}

const slotsOf = (lord: Lord) => Object.fromEntries(wornOf(lord).map(({ slot, u }) => [slot, u]));

const stateOf = (lord: Lord): DevicesUpdate => ({
  loc: slotsOf(lord),
  ft: lord.of(devices).usedFree,
  cd: untilFree(lord) * 1000,
  ds: stockOf(lord).all.map(recordOfDevice),
});

/**
 * Also puts the devices into the stock, so each call adds `count` more.
 */
const newDevices = (lord: Lord, tid: number, count: number): DeviceRecord[] =>
  Array.from({ length: count }, () => recordOfDevice(stockOf(lord).add({ tid, lv: 0, slv: 0, slot: 0 })));

function grown(lord: Lord, device: Device): DevicesUpdate {
  // A device outside the slots gives the heroes nothing, so growing it changes nothing for them.
  if (device.slot > 0) refitAll(lord);
  return { ds: [recordOfDevice(device)] };
}

/**
 * The slots must have been changed before this call, since `loc` is read from the stock. `changed`
 * must also name the devices that were pushed out, or the client would not hear of them.
 */
function placed(lord: Lord, changed: readonly Device[]): DevicesUpdate {
  refitAll(lord);
  return { loc: slotsOf(lord), ds: changed.map(recordOfDevice) };
}
