import type { Reward } from '#framework/net/Messages.ts';

/** A device. Every record is whole. */
export interface DeviceRecord {
  /** Row of `devices_base`. */
  tid: number;
  uuid: string;
  /** Its level, and its stars. */
  lv: number;
  slv: number;
  /** The device stands in a slot. */
  on: boolean;
}

/** Every reply and the push may bring any of these. What is left out stays as it was. */
export interface DevicesUpdate {
  /** The uuid in each slot. */
  loc?: Readonly<Record<number, string>>;
  /** What the sets give, as the server reckons it. */
  suits?: unknown;
  /** Free draws that were used today. */
  ft?: number;
  /** Milliseconds until the next free draw. */
  cd?: number;
  /** Devices that are new or have changed. */
  ds?: DeviceRecord[];
  dv?: DeviceRecord[];
  ob?: Reward[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    DEVICES_LOAD_REQ: Empty;
    DEVICES_LOAD_RES: DevicesUpdate;
    DEVICES_STRENGTH_REQ: { uuid: string };
    DEVICES_STRENGTH_RES: DevicesUpdate;
    DEVICES_STAR_REQ: { uuid: string };
    DEVICES_STAR_RES: DevicesUpdate;
    /** `loc`: the slot. */
    DEVICES_ON_REQ: { uuid: string; loc: number };
    DEVICES_ON_RES: DevicesUpdate;
    DEVICES_OFF_REQ: { loc: number };
    DEVICES_OFF_RES: DevicesUpdate;
    DEVICES_COMPOSE_REQ: { id: number };
    DEVICES_COMPOSE_RES: DevicesUpdate;
    DEVICES_ALLCOMPOSE_REQ: Empty;
    DEVICES_ALLCOMPOSE_RES: DevicesUpdate;
    /** 1: once; 2: ten times. */
    DEVICES_DRAW_REQ: { type: 1 | 2 };
    /** `ob`: what was drawn; `drop`: what came along with it. */
    DEVICES_DRAW_RES: DevicesUpdate & { ob: Reward[]; drop?: Reward[] };
    DEVICES_SHARE_REQ: { uuid: string; channel: number };
    DEVICES_SHARE_RES: DevicesUpdate;
    DEVICES_PUSH: DevicesUpdate;
  }
}
