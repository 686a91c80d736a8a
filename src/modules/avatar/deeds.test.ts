import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '#server/core/Lord.ts';
import { talents } from '#server/modules/avatar/talents.ts';
import { social } from '#server/modules/chat/social.ts';
import { at, shown, view } from '#tests/support/deeds/places.ts';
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
  [view(ViewConst.BuyOrderView), 'okBtn', { [coin]: 50 }, 'AVATAR_SHAS_BUY_REQ', { times: 1 }, known({ sBuy: 3 })],
  [view(ViewConst.BuyOrderView), 'plusBtn okBtn', { [coin]: 60 }, 'AVATAR_SHAS_BUY_REQ', { times: 2 }],
  [view(ViewConst.BuyOrderView), 'okBtn', {}, 'AVATAR_SHAS_BUY_REQ', null, known({ sBuy: 4 })],
  [
    view(ViewConst.CurrencyConversion),
    'plusBtn plusBtn convertBtn',
    { [gold]: 1 },
    'AVATAR_CURRENCY_CONVERSION_REQ',
    { num: 1 },
  ],
]);

const packs = view(ViewConst.VipPrivilege, ViewConst.VipPrivilegeGift);
const repair = view(ViewConst.BuyProsperityView);
/** Below 40% of 7,260 it burns. */
const damaged = (pro: number) => ({ asks: '', ...known({ pro }) });
/** One talent point for each level of it, of the two that a lord of level 10 has. */
const learned = (points: number, way: () => unknown) =>
  at(talents, { pages: [{ isActive: true, learned: new Map([[1001, points]]) }] }, way);
const talent = shown('TalentDetailView');
const gift = at(social, {}, shown('SocialMain.gifts'));
const tree = view(ViewConst.AvatarTalentView);
const atOnce = { asks: '', isUnchecked: true };

/** The last that still goes, and the first that doesn't. */
testDeeds('mid', [
  [packs, 'itemScroller/1/getBtn', { [gold]: 30 }, 'AVATAR_VIP_GIFT_BUY_REQ', { v: 1 }],
  [repair, 'littleBtn', { [coin]: 9 }, 'AVATAR_PROSPERITY_BUY_REQ', { percent: 10 }, damaged(2904)],
  [repair, 'littleBtn', { [coin]: 18 }, 'AVATAR_PROSPERITY_BUY_REQ', { percent: 10 }, damaged(2903)],
  [
    learned(1, talent),
    'levelUpBtn',
    {},
    'AVATAR_UPGRADE_TALENT_REQ',
    { pIdx: 0, code: 1001, isFull: 0 },
    known({ lv: 10 }),
  ],
  [learned(2, talent), 'levelUpBtn', {}, 'AVATAR_UPGRADE_TALENT_REQ', null, known({ lv: 10 })],
  [
    tree,
    'pageTabs/1 activeBtn okBtn',
    { [coin]: 100 },
    'AVATAR_ACTIVITY_TALENTPAGE_REQ',
    { pIdx: 1 },
    { ...atOnce, ...known({ lv: 40 }) },
  ],
  [learned(1, tree), 'resetBtn okBtn', { 30004: 1 }, 'AVATAR_RESET_TALENTPAGE_REQ', { pIdx: 0 }, atOnce],
  [
    gift,
    'lordList/1/actionBtn',
    {},
    'SOCIAL_GIFT_OBTAIN_REQ',
    { tid: 900023 },
    { when: 'that just fits', has: { [stamina]: 998 } },
  ],
  [
    gift,
    'lordList/1/actionBtn',
    {},
    'SOCIAL_GIFT_OBTAIN_REQ',
    { tid: 900023 },
    { when: 'that is too much', has: { [stamina]: 999 }, asks: 10630 },
  ],
  ['AvatarPrestigeView', 'tenBtn', { 33900: 10 }, 'AVATAR_PRESTIGE_UP_REQ', { times: 10 }, atOnce],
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
