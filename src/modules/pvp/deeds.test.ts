import { useItem } from '#common/items/useItem.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { arena } from '#server/modules/pvp/arena/arena.ts';
import { duel } from '#server/modules/pvp/duel/duel.ts';
import type { Client } from '#tests/support/client.ts';
import { at, view } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

const { coin, arenaCoin, duelCoin } = Resources;
const tries = view(ViewConst.BuyArenaChallengeTime);
async function opponents(client: Client): Promise<void> {
  App.ViewManager.open(ViewConst.ArenaMain);
  // Their rows slide in.
  await client.wait(1500);
}
const rival = 'showList/0/challengeBtn';
const arenaShop = view(ViewConst.ArenaMain, ViewConst.ArenaShop);
/** Each ticket gives one more fight in the arena. */
const ticket = 30083;
/** With fewer he uses fewer. */
const asMany = { isUnchecked: true };
const duelShop = view(ViewConst.KingBattleMain, ViewConst.KingBattleShop);

testDeeds('mid', [
  // ---- arena: the sixth try of a day is the last one for his VIP level ----
  [at(arena, { vc: 0 }, tries), 'buyBtn', { [coin]: 20 }, 'ARENA_BUY_CHALLENGE_REQ', { ten: 1 }],
  [at(arena, { vc: 1 }, tries), 'plusBtn buyBtn', { [coin]: 70 }, 'ARENA_BUY_CHALLENGE_REQ', { ten: 2 }],
  [at(arena, { vc: 5 }, tries), 'buyBtn', { [coin]: 50 }, 'ARENA_BUY_CHALLENGE_REQ', { ten: 1 }],
  [at(arena, { vc: 6 }, tries), 'buyBtn', {}, 'ARENA_BUY_CHALLENGE_REQ', null],
  [at(arena, { vc: 6 }, view(ViewConst.ArenaMain)), 'addBtn', {}, 'ARENA_BUY_CHALLENGE_REQ', null, { says: 'VIP' }],
  [at(arena, { rf: 0 }, opponents), 'refreshBtn', {}, 'ARENA_RESET_SHOWINFO_REQ', {}],
  [at(arena, { rf: 1 }, opponents), 'refreshBtn', { [coin]: 10 }, 'ARENA_RESET_SHOWINFO_REQ', {}],
  [
    view(ViewConst.ArenaMain),
    'addBtn',
    {},
    'ARENA_BUY_CHALLENGE_REQ',
    null,
    { has: { [ticket]: 1 }, leads: ViewConst.ItemUseView },
  ],
  [at(arena, { c: 1 }, opponents), rival, {}, 'ARENA_FIGHT_REQ', null, { leads: ViewConst.Embattle }],
  [at(arena, { c: 0 }, opponents), rival, {}, 'ARENA_FIGHT_REQ', null, { leads: ViewConst.BuyArenaChallengeTime }],
  [at(arena, { readyAt: 10 ** 10 }, opponents), rival, { [coin]: 10 }, 'ARENA_ELIMINATE_CD_REQ', {}],
  [at(arena, { rfn: 0 }, arenaShop), 'refreshBtn', {}, 'ARENA_REFRESH_SHOP_REQ', {}],
  [at(arena, { rfn: 1 }, arenaShop), 'refreshBtn', { [coin]: 20 }, 'ARENA_REFRESH_SHOP_REQ', {}],
  [
    at(arena, { shop: [1] }, arenaShop),
    'goodsList/0/buyBtn',
    { [arenaCoin]: 40 },
    'ARENA_BUY_SHOP_REQ',
    { buyId: 1, num: 1 },
  ],

  // ---- duel ----
  [at(duel, { rfn: 0 }, duelShop), 'refreshBtn', {}, 'KINGBATTLE_SHOP_REFRESH_REQ', {}],
  [at(duel, { rfn: 1 }, duelShop), 'refreshBtn', { [coin]: 30 }, 'KINGBATTLE_SHOP_REFRESH_REQ', {}],
  [
    at(duel, { shop: [1] }, duelShop),
    'goodsList/0/buyBtn',
    { [duelCoin]: 40 },
    'KINGBATTLE_SHOP_BUY_REQ',
    { buyId: 1, num: 1 },
  ],
]);

const toAll = 'shareBtn btnWorld';

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  ['BloodWarMain', 'goBtn', {}, 'CHALLENGE_CHOOSE_REQ', { chapter: 1 }],
  ['BloodWarMain.fights', 'sweepBtn', {}, 'CHALLENGE_SWEEP_REQ', {}],
  ['BloodWarMain.shop', 'effectList/1/goBtn', {}, 'CHALLENGE_SHOP_BUY_REQ', { itemId: 22 }],
  ['BloodWarMain.noReports', 'readBtn', {}, 'CHALLENGE_READ_REPORT_REQ', null, { says: 'No reports' }],
  ['BloodWarMain.reports', 'list/0', {}, 'CHALLENGE_READ_REPORT_REQ', { type: 1, reportId: 9000 }],
  ['ArenaReportView', 'list/0', {}, 'ARENA_RECORD_READ_REQ', { type: 1, op: 1, reportId: 'sample-0' }],
  [() => useItem(ticket), 'okBtn', { [ticket]: 1 }, 'ARENA_USE_ARENAITEM_REQ', { itemId: ticket, num: 1 }, asMany],
  ['ArenaReportDetailView', toAll, {}, 'ARENA_REPORT_SHARE_REQ', { rid: 'sample-1', channel: 1, type: 1 }],
  ['BloodWarReportDetail', toAll, {}, 'CHALLENGE_SHARE_REPORT_REQ', { rid: 9001, channel: 1 }],
  ['KingBattleReportDetail', toAll, {}, 'KINGBATTLE_SHARE_REPORT_REQ', { rid: 9001, channel: 1 }],
  ['KingBattleMain.segments', 'list/8/getBtn', {}, 'KINGBATTLE_TAKE_SEGMENT_AWARD_REQ', { segment: 7 }],
  ['KingBattleHeroSelect.hero', 'sureBtn', {}, 'KINGBATTLE_CHOICE_HERO_REQ', { hid: 20009, loc: 1 }],
  ['KingBattleMain.waiting', 'cancelBtn', {}, 'KINGBATTLE_EXCEPTION_HANDLING_REQ', { type: 2 }],
]);
