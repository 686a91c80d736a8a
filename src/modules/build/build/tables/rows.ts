import type { AttributeValues } from '#modules/equip/attributes/AttrConfig.ts';

/** Rows of the city's tables. Cells that hold several values are texts, whose form stands beside them. */

export interface SettingRow {
  readonly value: string | number;
}

/** Factors of a resource: of costs, of output, of storage. */
type Factors<Prefix extends string, Name extends string> = { readonly [Key in `${Prefix}_${Name}`]?: number };

export interface BaseRow
  extends Factors<'re', 'wood' | 'stone' | 'iron'>,
    Factors<'in' | 'sto', 'wood' | 'stone' | 'iron' | 'farm' | 'gem'> {
  readonly id: number;
  readonly name: string;
  /** What may stand on plots and what can be rebuilt goes by it. */
  readonly type: number;
  readonly location: number;
  /** 1: it has levels. */
  readonly islevel: number;
  /** 1: an empty site is shown until it is built. */
  readonly show: number;
  /** A `SysOpenKind` and its value, `2:5`. */
  readonly open?: string;
  /** Buildings that must be as high already, with ";". */
  readonly uplimit?: string | number;
  readonly maxlv: number;
  /** 1: it can be torn down. */
  readonly remove: number;
  readonly strengthpram: number;
  /** Level from which it can be rebuilt; 0 never. */
  readonly reformlv: number;
  /** Descriptions of the two bonuses, with "|"; "{0}" is the percentage. */
  readonly reformdes?: string;
  readonly des: string;
  /** Names of what a level gives, with ",". */
  readonly introduction?: string;
}

/** A plot outside the walls: its own cells lie over those of the building on it. */
export interface LocationRow extends Partial<Pick<BaseRow, 'islevel' | 'open' | 'remove' | 'show'>> {
  readonly location: number;
  /** Types of buildings that may stand there, with ";". */
  readonly typeid: string | number;
}

/** One level of every building. */
export interface LevelRow {
  readonly id: number;
  readonly strength: number;
  /** What reaching it costs, in parts of a building's factors. */
  readonly reduce: number;
  /** Lord's level, and buildings with their levels (`3:19;4:19`), that the palace needs for it. */
  readonly playlv: number;
  readonly buildlimit?: string;
  /** What it opens, if it is the palace's. */
  readonly open: string;
  readonly barracks: number;
  readonly trainlimit: number;
  readonly trainspeed: number;
  /** A plot's output in a second. */
  readonly increase: number;
  readonly storage: number;
  readonly protect: number;
  readonly producespeed?: number;
  readonly exchangemax: number;
  readonly hospital: number;
  readonly relivenum: number;
  readonly feather: number;
  readonly summon1: number;
  readonly featherspeed: number;
  /** A `SysOpenKind` and its value, `1:64;2:29`. */
  readonly featheruplimit?: string;
  readonly feathercost?: string;
  readonly devuplimit?: string;
  /** Seconds. */
  readonly freecd: number;
  readonly freetimes: number;
  readonly slotnum: number;
  readonly strreduction: number;
}

/** With its attributes, as records of heroes have them. */
export interface TrapRow extends Pick<AttributeValues, 'trp' | 'phyatk' | 'phydef' | 'magatk' | 'magdef'> {
  readonly id: number;
  readonly type: number;
  readonly level: number;
  /** Level of the wall from which it is made. */
  readonly walllv: number;
  readonly name: string;
  readonly icon: string;
  readonly quality: number;
  /** Milliseconds for one. */
  readonly time: number;
  readonly strength: string | number;
  readonly resoucost: string;
}

export interface WallRow {
  readonly wall: number;
  readonly helpdefen: number;
  readonly trapnum: number;
  readonly produce: number;
}

export interface JailRow {
  readonly level: number;
  readonly captive: number;
  readonly labour: number;
  readonly tokenlimit: number;
  readonly capparm: number;
  readonly escapeparm: number;
}

export interface OfficerRow {
  readonly id: number;
  /** `OfficialEffect`, and whatever else an office adds to. */
  readonly classify: number;
  /** 1 interior, 2 military. */
  readonly type: number;
  readonly name: string;
  /** Building and level that open it, `4,5`. */
  readonly open: string;
  readonly inid: number;
  readonly inparm: number;
  /** What a military one gives: attribute, `AttrType` and value, `201,2,0.05;204,…`. */
  readonly military?: string;
}

/** What a group of offices adds to. */
export interface OfficerTypeRow {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly iconratio: number;
  readonly desc: string;
  readonly type: number;
  /** Building and level that open the whole group, `1,12`. */
  readonly open?: string;
}

export interface ReformRow {
  readonly id: number;
  /** Type of building, price, and two bonuses: `4,5:345000,0.02,0.02;5,…`. */
  readonly effect?: string;
}

export interface ShipRow {
  readonly group1: number;
  readonly group2: number;
  readonly group3: number;
  readonly show?: string;
}

export interface DecorateRow {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly bgimg: string;
  readonly titimg?: string;
  /** The city on the map of the world. */
  readonly model: string;
  readonly anchorx: number;
  readonly anchory: number;
  /** What it does for its owner, and while it is in use. */
  readonly jhdesc: string;
  readonly sydesc: string;
  /** Days, or -1 for ever, and the price: `7,2:200;-1,2:3000`. */
  readonly consume?: string;
}
