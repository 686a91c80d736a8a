export interface GodsuitRow {
  readonly id: number;
  /** 1 to 10. */
  readonly position: number;
  readonly grade: number;
  readonly name: string;
  readonly icon: string;
  readonly quality: number;
  /** Rows of `godsuit_attach`: what it gives, and what its stars give. */
  readonly basis: string | number;
  readonly star: string | number;
  /** The kind of piece that is raised to this one, how many others go in, and what it costs besides. */
  readonly compose1?: string;
  readonly compose2?: number;
  readonly consume?: string;
  /** The drop of what it is taken apart into. */
  readonly drop: number;
}

export interface GodsuitAttachRow {
  readonly attribute: number;
  readonly type: number;
  readonly value: number;
  /** Gains of the levels and of the stars. */
  readonly basis: string | number;
  readonly star: string | number;
  readonly quality: number;
  readonly lv: number;
}

/** The price of a level or a star for pieces of one grade. */
export interface GodsuitStepRow {
  readonly grade: number;
  readonly lv: number;
  readonly item: string;
}

export interface GodsuitSuitRow {
  readonly id: number;
  /** The suit of which it is a tier. */
  readonly equiptype: number;
  readonly grade: number;
  readonly position: string | number;
  readonly num: number;
  readonly desc: string;
  readonly addition: string;
}

export interface GodsuitChainRow {
  readonly id: number;
  readonly grade: number;
  readonly star: number;
  readonly num: number;
  readonly desc: string;
  readonly addition: string;
}

export type GodsuitSetting =
  'name' | 'limit' | 'buy' | 'expend' | 'lock' | 'max' | 'deblocking' | 'valueRatio' | 'percentRatio' | 'label';
