import type { AttrValue } from '../attributes/AttrLabelView.ts';

/** An attribute that a piece has rolled; `id` is its row of `equip_attach`. */
export interface RolledAttr extends AttrValue {
  readonly id: number;
}

/** A piece of equipment. What is left out stays as it was. */
export interface EquipRecord {
  /** Its own id. */
  u?: string;
  /** Row of `equip_ebase`. */
  i?: number;
  /** The hero who wears it; 0 for none. */
  w?: number;
  /** Its level, and its experience towards the next. */
  sl?: number;
  exp?: number;
  /** 1: protected. */
  lock?: number;
  /** Its base attribute, and the extra ones. */
  bav?: RolledAttr;
  aav?: RolledAttr[];
  suit?: number;
  /** When it was gained, in seconds since 1970. */
  ct?: number;
}

export interface EquipRoom {
  /** Places in the bag, and how often more were bought. */
  cap?: number;
  bct?: number;
}

/** 1 protects, 2 releases. */
export type LockType = 1 | 2;

interface Changed {
  /** Pieces that are new or have changed. */
  es?: EquipRecord[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    EQUIP_LOAD_REQ: Empty;
    EQUIP_LOAD_RES: Changed & EquipRoom;
    EQUIP_PUT_ON_REQ: { euids: string; hid: number };
    EQUIP_PUT_ON_RES: Changed;
    EQUIP_TAKE_OFF_REQ: { euids: string; hid: number };
    EQUIP_TAKE_OFF_RES: Changed;
    /** The materials: `30101:2;30105:1;` and `e7;e9;`. */
    EQUIP_INTENSIFY_REQ: { eid: string; itemParam: string; equipParam: string };
    /** `str` 1: critical. */
    EQUIP_INTENSIFY_RES: Changed & { str?: number };
    EQUIP_LOCK_REQ: { eid: string; type: LockType };
    EQUIP_LOCK_RES: Changed;
    EQUIP_SHARE_REQ: { eid: string; channel: number };
    EQUIP_SHARE_RES: Empty;
    EQUIP_DILATATION_CAPACITY_REQ: Empty;
    EQUIP_DILATATION_CAPACITY_RES: EquipRoom;
  }
}
