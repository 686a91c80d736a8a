import type { AttrType } from '#framework/ids/AttrType.ts';

interface Looks {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly desc?: string;
  readonly quality: number;
  readonly type: number;
}

/** A row of `feather_base`. */
export interface WingRow extends Looks {
  readonly wingtype: number;
  readonly pieceid: number;
  readonly piece: number;
  /** Chooses its sockets, see `socketsOf`. */
  readonly slot: number;
  readonly splitdrop: number;
  /** The start of the names of its clips on a figure, and where they are held. */
  readonly model: string;
  readonly anchorx: number;
  readonly anchory: number;
  /** Its large picture. */
  readonly show: string;
  /** "1,60;2,28": the stars that it may have, and how likely they are. */
  readonly star: string;
}

/** A row of `feather_soul`. */
export interface SoulRow extends Looks {
  readonly attr: number;
  readonly attrtype: AttrType;
  readonly value: number | string;
  /** Added by each level. */
  readonly growvalue: number | string;
}

/** A row of `feather_attr`. */
export interface WingAttrRow {
  readonly attribute: number;
  readonly type: AttrType;
}

/** A row of `feather_level`: the experience from the level below, by quality. */
export type SoulLevelRow = Readonly<Partial<Record<`exp${number}`, number>>>;

export type FeatherSetting = 'needMoney' | 'wingDepot' | 'soulDepot' | 'summon1' | 'summon2' | 'appraisal' | 'reTime';
