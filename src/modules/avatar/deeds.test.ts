import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '#server/core/Lord.ts';
import { view } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';
import type { AvatarInfo } from './profile/messages.ts';

const { coin, gold, stamina } = Resources;
const known = (part: Partial<AvatarInfo>) => ({
  when: JSON.stringify(part),
  state: ({ record }: Lord) => Object.assign(record, part),
});

testDeeds('mid', [
  [
    view(ViewConst.BuyVitView),
    'okBtn',
    { [coin]: 20 },
    'AVATAR_ENERGYBUY_REQ',
    { times: 1 },
    { has: { [stamina]: 0 } },
  ],
  [
    view(ViewConst.BuyVitView),
    'plusBtn okBtn',
    { [coin]: 100 },
    'AVATAR_ENERGYBUY_REQ',
    { times: 2 },
    { has: { [stamina]: 0 }, ...known({ dBuy: 1 }) },
  ],
  [
    view(ViewConst.BuyVitView),
    'okBtn',
    { [coin]: 20 },
    'AVATAR_ENERGYBUY_REQ',
    { times: 1 },
    { when: 'with too little room', has: { [stamina]: 990 }, asks: ['20 coins', 10630] },
  ],
  [view(ViewConst.BuyVitView), 'okBtn', {}, 'AVATAR_ENERGYBUY_REQ', null, known({ dBuy: 6 })],
  [view(ViewConst.BuyOrderView), 'okBtn', { [coin]: 80 }, 'AVATAR_SHAS_BUY_REQ', { times: 1 }, known({ sBuy: 3 })],
  [view(ViewConst.BuyOrderView), 'plusBtn okBtn', { [coin]: 60 }, 'AVATAR_SHAS_BUY_REQ', { times: 2 }],
  [view(ViewConst.BuyOrderView), 'okBtn', {}, 'AVATAR_SHAS_BUY_REQ', null, known({ sBuy: 4 })],
  [
    view(ViewConst.CurrencyConversion),
    'plusBtn convertBtn',
    { [gold]: 1 },
    'AVATAR_CURRENCY_CONVERSION_REQ',
    { num: 1 },
  ],
]);

/** With fewer he sends fewer, or is led to more. */
const asMany = { isUnchecked: true };

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  ['SignNameView', 'okBtn', {}, 'AVATAR_SIGN_CHANGE_REQ', { sign: '' }],
  ['AvatarPrestigeView', 'tenBtn', { 2: 50 }, 'ITEM_BACKPACK_BUY_REQ', { items: '33900:10' }],
  ['AvatarPrestigeView', 'onceBtn', { 33900: 1 }, 'AVATAR_PRESTIGE_UP_REQ', { times: 1 }, asMany],
  ['WxhpMainView', 'rateBtn', {}, 'AVATAR_RATING_REWARD_REQ', {}],
  ['Recharge', 'scContent/0/priceBtn', {}, 'AVATAR_GET_RECHGOLD_REQ', { pid: 1 }],
]);
