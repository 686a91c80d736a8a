/*
 * Works out what devices are worth and in what form they are shown, without changing any that a
 * lord owns. A stored `Device` becomes a record for the client, or is looked up by its `tid` in
 * the tables to give attributes for all heroes. The stock that a lord starts with is also made
 * here, and depends on his situation alone.
 */
import { DevicesUpType } from '#modules/city/devices/DevicesConst.ts';
import { activeSuit, attrsIn, deviceAttrs, starRatio } from '#modules/city/devices/deviceRules.ts';
import type { DeviceRecord } from '#modules/city/devices/messages.ts';
import type { DeviceRow, DeviceStarRow, DeviceSuitRow } from '#modules/city/devices/rows.ts';
import type { AttrValue } from '#modules/equip/attributes/AttrLabelView.ts';
import { devices as D } from '#resource/tables/src/ids/gear.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import type { Tables } from '../../core/Tables.ts';
import { Stock } from '../equip/Stock.ts';

export interface Device {
  readonly u: string;
  /** Its row in `devices_base`. */
  readonly tid: number;
  /**
   * Strengthening raises `lv` and stars raise `slv`, independently of each other. Both start at 0,
   * and only a device that has 0 in both and stands in no slot may be spent as a price.
   */
  lv: number;
  slv: number;
  /** The slot in which it stands, or 0. */
  slot: number;
}

/**
 * Tells only whether the device stands in a slot; which slot it is goes to the client apart from
 * this, in `loc`.
 */
export const recordOfDevice = ({ u, tid, lv, slv, slot }: Device): DeviceRecord => ({
  tid,
  uuid: u,
  lv,
  slv,
  on: slot > 0,
});

/**
 * An unknown id is refused here, so callers can use the row unchecked. `starRow` gives undefined
 * instead and leaves that case to its callers.
 */
export const deviceRow = (tables: Tables, id: number): DeviceRow =>
  (tables.row('devices_base', id) as DeviceRow | undefined) ?? refuse(Reason.unknown);
export const starRow = (tables: Tables, id: number): DeviceStarRow | undefined =>
  tables.row('devices_starprob', id) as DeviceStarRow | undefined;

/** What the devices in the slots give to every hero, with their sets. */
export function deviceBonuses(tables: Tables, worn: readonly Device[], slots: number): AttrValue[] {
  // A set that needs more devices than there are slots is left out: with 3 slots, one of 4 does
  // not count.
  const suits = (tables.rows('devices_suit') as unknown as DeviceSuitRow[]).filter(({ equipnum }) => equipnum <= slots);
  return [
    ...worn.flatMap(({ tid, lv, slv }) =>
      deviceAttrs(deviceRow(tables, tid), lv, starRatio(starRow(tables, tid), slv)),
    ),
    ...Object.values(DevicesUpType).flatMap((kind) =>
      attrsIn(
        activeSuit(
          suits.filter(({ type }) => type === kind),
          worn,
        )?.attr ?? '',
      ),
    ),
  ].map(({ attrId, value, type }) => ({ attr: attrId, value, type }));
}

/** Only the rich lord has a Device Yard: one more device, strengthened, lights up a set there. */
export function startingDevices({ situation }: Lord): Stock<Device> {
  const stock = new Stock<Device>('d');
  if (situation !== 'rich') return stock;
  const worn = [
    [D.stoneThrower, 12, 3],
    [D.cloudLadder, 10, 2],
    [D.woodenOx, 15, 1],
    [D.signalBell, 4, 0],
  ] as const;
  // `at` counts from 0 and slots from 1, as 0 means no slot: the stone thrower stands in slot 1,
  // the signal bell in slot 4.
  for (const [at, [tid, lv, slv]] of worn.entries()) stock.add({ tid, lv, slv, slot: at + 1 });
  const spare = [
    D.starCompass,
    D.stoneThrower,
    D.stoneThrower,
    D.cloudLadder,
    D.greatBellows,
    D.woodenOx,
    D.timberCrane,
  ];
  for (const tid of spare) stock.add({ tid, lv: 0, slv: 0, slot: 0 });
  return stock;
}
