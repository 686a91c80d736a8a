export interface DeviceRow {
  readonly id: number;
  readonly name: string;
  readonly icon: string;
  readonly bigicon: string;
  readonly quality: number;
  /** Name of its animation. */
  readonly model: string;
  /** Attribute, type and value: "203,1,12;204,1,9". */
  readonly attr: string;
  /** What each level adds to them, in their order. */
  readonly strengadd: string | number;
  /** Row of `skill_devices`. */
  readonly skillgroup: number;
  /** The item of which it is composed, and how many it takes. */
  readonly pieceid: number;
  readonly piece: number;
  readonly type: number;
  /** The drop of what it is taken apart into. */
  readonly splitdrop: number;
}

export interface DeviceLevelRow {
  readonly quality: number;
  readonly level: number;
  readonly cost: string;
}

export interface DeviceStarRow {
  /** "1,33202:4|2,33202:8;110001:1" */
  readonly starcost: string;
  /** The share that each star adds: "1,0.09;2,0.2". */
  readonly starpram: string;
}

export interface DeviceSuitRow {
  readonly id: number;
  /** `DevicesUpType` */
  readonly type: number;
  readonly equipnum: number;
  readonly level: number;
  readonly starlv: number;
  readonly attr: string;
  readonly desc: string;
}

export interface DeviceSkillPowerRow {
  readonly quality: number;
  readonly skilllevel: number;
  readonly strength: number;
}

export type DeviceSetting = 'slotLv' | 'levelUp' | 'valueRatio' | 'percentRatio' | 'warhouseNum';
