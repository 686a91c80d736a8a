import type { Pair } from '#common/cells/pairs.ts';

/** Offices (`k`) with the hero who holds each, and with what each gives. */
export interface OfficesUpdate {
  ofs?: Pair[];
  ofv?: Pair[];
}

declare module '#framework/net/Messages.ts' {
  interface Messages {
    BUILD_OFFICER_SET_REQ: { oid: number; hid: number };
    BUILD_OFFICER_SET_RES: OfficesUpdate;
    /** `type` 1 civil, 2 military; `opt` 1 fills the vacant ones, 2 dismisses everybody. */
    BUILD_OFFICER_ONEKEY_REQ: { type: number; opt: 1 | 2 };
    BUILD_OFFICER_ONEKEY_RES: OfficesUpdate;
    BUILD_OFFICER_REMOVE_REQ: { oid: number };
    BUILD_OFFICER_REMOVE_RES: OfficesUpdate;
  }
}
