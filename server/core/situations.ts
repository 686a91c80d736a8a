import type { AvatarInfo } from '#modules/avatar/profile/messages.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import { Festival } from '#resource/tables/src/ids/festivals.ts';
import { inkStone, universalBookShard } from '#resource/tables/src/ids/gear.ts';
import { heroId } from '#resource/tables/src/ids/heroes.ts';
import {
  chartInk,
  GearPart,
  gearWhetstone,
  ItemEffect,
  relicCore,
  relicPolish,
} from '#resource/tables/src/ids/index.ts';
import { Items, shardOf, speedUp } from '#resource/tables/src/ids/items.ts';
import type { Tables } from './Tables.ts';

/** How far a lord has come. The first letters of his account's name choose it. */
export type Situation = 'new' | 'mid' | 'poor' | 'rich';

export const situationOf = (account: string): Situation =>
  (['mid', 'poor', 'rich'] as const).find((situation) => account.startsWith(situation)) ?? 'new';

/** 0: he begins with the first chapter, as all do whose account is not named after a situation. */
export const prefaceOf = (account: string): 0 | 1 => (account.startsWith(situationOf(account)) ? 1 : 0);

interface Standing {
  level: number;
  vip: number;
  /** Level of the Palace. The lord's level suffices for the next one, and most buildings stand one below it. */
  palace: number;
  gold: number;
  coins: number;
  /** What he has topped up, in cents, also in each event that he finds when he first comes. */
  paid: number;
  /** Amount of each city resource. */
  resources: number;
  /** Troops of each kind. */
  troops: number;
  /** Amount of every other currency. */
  currencies: number;
  /** Military merit, which makes his rank. */
  merit: number;
  items: (row: RowOf<'item_base'>) => number;
}

const gifts = new Map<number, number>([
  [Items.recruitToken, 3],
  [Items.heroBook1, 10],
  [Items.promotionSeal, 1],
  [Items.renameCard, 1],
  [Items.woodenChest, 2],
  [Items.grainSmall, 5],
  [speedUp('any', 5), 5],
]);

/** Enough for the next step of some heroes, and for a try of horns and red packets. */
const forHeroes = new Map<number, number>([
  [Items.recruitToken, 12],
  [Items.grandRecruitToken, 11],
  [Items.heroBook1, 40],
  [Items.heroBook2, 25],
  [Items.heroBook3, 6],
  [Items.promotionSeal, 24],
  [Items.starStone, 5],
  [Items.skillManual, 30],
  [Items.secretManual, 8],
  [Items.bookCharm, 6],
  [inkStone, 24],
  [universalBookShard, 12],
  [Items.horn, 3],
  [Items.redEnvelope, 3],
  [Items.executionOrder, 1],
  [shardOf(heroId('guanYu')), 20],
  [shardOf(heroId('ganNing')), 30],
  ...Object.values(GearPart).map((part) => [gearWhetstone(part, 1), 6] as const),
  [relicPolish(1), 6],
  [relicCore, 1],
  [chartInk(1), 4],
  // For some mooncakes, and a set of placards.
  ...Object.values(Festival).map((thing) => [thing, 4] as const),
]);

/** Each unit of these has a cell of its own in lists, and ink fills the bag of charts. */
const fewOf: Readonly<Record<number, number>> = {
  [ItemEffect.gearExperience]: 30,
  [ItemEffect.relicExperience]: 30,
  [ItemEffect.relicBreakthrough]: 8,
  [ItemEffect.chartExperience]: 20,
  [ItemEffect.featherExperience]: 10,
};

export const standings: Readonly<Record<Situation, Standing>> = {
  new: {
    level: 1,
    vip: 0,
    palace: 1,
    gold: 0,
    coins: 100,
    paid: 0,
    resources: 1000,
    troops: 0,
    currencies: 0,
    merit: 0,
    items: ({ id }) => gifts.get(id) ?? 0,
  },
  mid: {
    level: 39,
    vip: 4,
    palace: 13,
    gold: 500,
    coins: 5000,
    paid: 3000,
    resources: 150_000,
    // Enough for another march after a battle and an attack on his city.
    troops: 20_000,
    currencies: 800,
    merit: 20_000,
    // A few dozen different things, as they gather in two weeks.
    items: ({ id }) => forHeroes.get(id) ?? (id % 3 === 0 ? 1 + (id % 17) : 0),
  },
  poor: {
    level: 39,
    vip: 0,
    palace: 13,
    gold: 0,
    coins: 0,
    paid: 0,
    resources: 0,
    troops: 0,
    currencies: 0,
    merit: 20_000,
    items: () => 0,
  },
  rich: {
    level: 95,
    vip: 14,
    palace: 29,
    gold: 1_000_000,
    coins: 10_000_000,
    paid: 64_800,
    resources: 50_000_000,
    // His barracks hold 87,000, and he must have room to train.
    troops: 70_000,
    currencies: 1_000_000,
    merit: 5_000_000,
    items: ({ effecttype }) => fewOf[effecttype] ?? 999,
  },
};

/** The record and the bag with which a lord appears. */
export function startOf(situation: Situation, tables: Tables): { record: AvatarInfo; items: Map<number, number> } {
  const { level, vip, gold, coins, paid, resources, troops, currencies, merit, items } = standings[situation];
  const isNew = situation === 'new';
  const isPoor = situation === 'poor';
  // Whoever has more has a full Warehouse, and the rest where it is safe.
  const stored = Math.min(resources, 10_000_000);
  const safe = resources - stored;
  const record: AvatarInfo = {
    id: 0,
    n: '',
    lv: level,
    exp: 0,
    s: 0,
    v: vip,
    vp: tables.number('avatar_vip', vip, 'exp'),
    r: paid,
    rs: [],
    vipB: [],
    vipT: Array.from({ length: vip + 1 }, (_, k) => ({ k, v: 0 })),
    g: gold,
    gc: coins,
    gt: 0,
    gct: 0,
    sil: stored,
    w: stored,
    st: stored,
    i: stored,
    f: stored,
    psil: safe,
    pw: safe,
    pst: safe,
    pi: safe,
    pf: safe,
    inf: troops,
    cav: troops,
    arc: troops,
    adv: troops,
    e: isPoor ? 0 : tables.number('avatar_levelup', level, 'powermax'),
    em: tables.number('avatar_levelup', level, 'powermax'),
    ecd: 0,
    dBuy: 0,
    shas: isPoor ? 0 : tables.setting('avatar_init', 'ordersMax'),
    scd: 0,
    sBuy: 0,
    pro: 0,
    pm: 0,
    plv: 1,
    pcd: 0,
    hz: currencies && 100,
    hcd: 0,
    mlv: 0,
    mExpl: merit,
    dMexpl: 0,
    mlgs: [],
    pre: isNew ? 0 : Math.floor(level / 2),
    t: 0,
    icon: 1,
    wig: 1,
    title: 0,
    sign: '',
    cop: currencies,
    jade: currencies,
    git: currencies,
    epd: currencies,
    ac: currencies,
    kc: currencies,
    ic: currencies,
    atf: currencies,
    te: currencies,
    mExpC: currencies,
    armor: currencies,
    cpwc: currencies,
    fc: currencies,
    sc: currencies,
    gs: currencies,
    ds: currencies,
    ss: [],
    spd: 1,
    ct: 0,
    preface: 1,
    fo: 0,
    rating: 0,
    ep: 0,
    jl: 0,
    rm: 0,
  };
  const bag = tables.rows('item_base').map((row) => [row.id, items(row)] as const);
  return { record, items: new Map(bag.filter(([, count]) => count > 0)) };
}
