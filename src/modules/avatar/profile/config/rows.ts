/** Rows of the player's tables. Cells that hold several values are texts, whose form stands beside them. */

export interface SettingRow {
  readonly value: string | number;
}

export interface LevelRow {
  /** Experience that leads to the next level. */
  readonly exp: number;
  /** Stamina for reaching this one, and its maximum from then on. */
  readonly getpower: number;
  readonly powermax: number;
  readonly strength: number;
  /** Price of scouting a city whose lord has this level, `3:260`. */
  readonly spy: string;
}

/** What a VIP level allows, mostly as numbers a day. */
export interface VipRow {
  readonly lv: number;
  /** VIP points that lead here. */
  readonly exp: number;
  readonly icon: string;
  readonly quality: number;
  /** Lines of a kind and a text, `2:Buy stamina;1:…`. */
  readonly describe: string;
  /** The pack that can be bought: a drop, its price and the former one. */
  readonly giftid: number;
  readonly nowprice: number;
  readonly orgprice: number;
  /** The free gift and what it is worth. */
  readonly giftdrop: number;
  readonly giftprice: number;
  readonly buyenemy: number;
  readonly buyorders: number;
  readonly queuenum: number;
  /** Seconds of a building work and of a study that are free. */
  readonly bulidspeed: number;
  readonly sciencespeed: number;
  readonly trainqueue: number;
  readonly trapnum: number;
  /** Added to the chance of more prestige, as 0.1. */
  readonly prestigeprob: number;
  readonly producenum: number;
  readonly buyarena: number;
  readonly buyelite: number;
  readonly buyhard: number;
  readonly buydrill: number;
  readonly teambuy: number;
  readonly expedreset: number;
  /** 1: ten fights at once, in the campaign and against rebels. */
  readonly canraid: number;
  readonly rebelnum: number;
  readonly bookprob: number;
  readonly summon2: number;
}

export interface RankRow {
  readonly ranklv: number;
  readonly name: string;
  readonly icon: string;
  /** Merit and level that the rank needs, and how many lords may hold it; -1 for any number. */
  readonly mexp: number;
  readonly limitlv: number;
  readonly limitnum: number;
  /** Attributes, `201:48;202:8`. */
  readonly rankattrs: string;
  readonly strength: number;
  readonly reward: string;
}

export interface PrestigeRow {
  readonly presattrs: string;
  readonly strength: number;
  /** `33900:10`, the token of prestige first. */
  readonly item: string;
  readonly showpro: number;
  readonly limitlv: number;
}

interface HeadRow {
  readonly id: number;
  readonly icon: string;
}

export interface IconRow extends HeadRow {
  readonly img: string;
  readonly colour: number;
  readonly tips: string;
  readonly showgroup: number;
  readonly showname: string;
}

export interface BoxRow extends HeadRow {
  readonly uiy: number;
  readonly tips: string;
  readonly showgroup: number;
  readonly showname: string;
}

export interface TitleRow extends HeadRow {
  readonly name: string;
  readonly color: string;
  readonly desc: string;
  /** 0 never listed, 1 always, 2 until it has run out. */
  readonly show: number;
}

/** One level of a talent. */
export interface TalentRow {
  readonly id: number;
  readonly talentid: number;
  readonly talentlv: number;
  /** Points that this level costs. */
  readonly numcost: number;
  readonly buffid: number;
  /** Talents and levels that come first, `1001,5;1011,1`. */
  readonly unlock?: string;
  readonly strength: number;
}

export interface TalentShowRow {
  readonly talentid: number;
  /** `TalentType`. */
  readonly type: number;
  readonly row: number;
  readonly rank: number;
  readonly name: string;
  readonly icon: string;
  readonly desc: string;
  readonly maxlv: number;
  /** Only talents that are used as a skill have one; it begins with a `TalentSkillType`. */
  readonly parm: string;
}

export interface NameRow {
  readonly first?: string;
  readonly mid?: string;
  readonly last?: string;
}

export interface ProsperityRow {
  readonly level: number;
  readonly value: number;
  readonly produce: number;
  readonly troops: number;
  readonly cityicon: string;
  readonly anchorx: number;
  readonly anchory: number;
  readonly firesize: number;
  readonly uiy: number;
}

/** A system that opens in the course of the game. */
export interface OpenRow {
  readonly id: number;
  /** A `SysOpenKind` and its number, `1:30`. */
  readonly condition?: string;
  /** What is said while it is closed. */
  readonly skill: string;
  readonly icon: string;
  readonly icon2: string;
  readonly name: string;
  readonly kind: number;
  readonly open: string;
  /** Place among the things to come; 0 for none. */
  readonly order: number;
  readonly desc?: string;
  readonly guide?: number;
}

export interface RechargeRow {
  readonly pid: number;
  readonly channel: string;
  readonly gold: number;
  readonly type: number;
  readonly price: number;
  /** The currency. */
  readonly money: string;
  readonly extendmoney: number;
  readonly desc: string;
  readonly icon: string;
  /** More gold, and how many purchases bring it. */
  readonly doublerebate: number;
  readonly doublerebatecount: number;
  /** Purchases so far. */
  hasRebateNum?: number;
}

export interface DetailRow {
  readonly id: number;
  /** `AvatarDetailKind`. */
  readonly type: number;
  readonly name: string;
  /** 1 for a percentage. */
  readonly showtype: number;
  readonly buff?: string | number;
  readonly officertype?: number;
}

export interface FreeRow {
  readonly weig1: number;
  /** Codes of `TaskFreeGuide`, with ";". */
  readonly condition: string;
  readonly describe: string;
  readonly linked: string;
}

export interface SubscribeRow {
  readonly id: number;
  readonly subscribeid: string;
  readonly ticktext: string;
  readonly ishide: number;
}
