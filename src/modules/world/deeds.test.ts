import { App } from '#framework/App.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import type { Lord } from '#server/core/Lord.ts';
import type { FieldArmy } from '#server/modules/world/armies/FieldArmy.ts';
import { worldOf } from '#server/modules/world/surroundings.ts';
import { warOf } from '#server/modules/world/war/warState.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';
import { perform } from './menus/ring/deeds.ts';
import { dotNear } from './menus/samples.ts';
import { recallOnTheWay } from './world/armyOrders.ts';
import { ArmyOrderKind, TaskState, WorldActionType } from './world/WorldEnums.ts';
import { WorldUtils } from './world/WorldUtils.ts';

const { FAST_MOVE, RETREAT } = ItemIds;
const { coin, order, silver } = Resources;
const recall = { taskUUID: 1, orderNumber: ArmyOrderKind.recall, costItem: RETREAT };
const hurry = { taskUUID: 1, orderNumber: ArmyOrderKind.speedUp, costItem: FAST_MOVE };
const retreat = () => recallOnTheWay(1);
const out = {
  order: {},
  army: { units: [] },
  state: TaskState.go,
  marchShown: { left: 60, hasten() {} },
  tell() {},
  goHome() {},
};
const wonTheWar = {
  state(lord: Lord) {
    Object.assign(warOf(lord), { merit: 100_000, place: 1, reward: 1 });
    lord.push('WORLD_CITYWARACT_PUSH', { prs: 1 });
  },
};
const isOut = {
  isUnchecked: true,
  has: { [FAST_MOVE]: 0, [RETREAT]: 0 },
  state: (lord: Lord) => worldOf(lord).armies.set(1, out as unknown as FieldArmy),
};

const rebels = (tid: number) => () => App.ViewManager.open(ViewConst.RebelView, dotNear({ t: ViewDotType.rebel, tid }));
const scout = (target: Parameters<typeof dotNear>[0]) => () => WorldUtils.showDetectAlert(dotNear(target));
const city = { t: ViewDotType.playerCity, al: 20 };
const { protect, teamAtk } = WorldActionType;
/** What the ring round a lord's city does. */
const ringOf = (action: WorldActionType) => () => perform(action, dotNear({ t: ViewDotType.playerCity }));

/** Orders to an army on its way take an item. Who has none buys it, and is asked first. */
testDeeds('mid', [
  ['ArmyAddSpeed', 'list/0/useBtn', { [FAST_MOVE]: 1 }, 'TASK_INPUTORDER_REQ', { ...hurry, ifbuy: 0 }, isOut],
  ['ArmyAddSpeed', 'list/0/useBtn', { [coin]: 40 }, 'TASK_INPUTORDER_REQ', { ...hurry, ifbuy: 1 }, isOut],
  [retreat, 'list/0/useBtn', { [RETREAT]: 1 }, 'TASK_INPUTORDER_REQ', { ...recall, ifbuy: 0 }, isOut],
  [retreat, 'list/0/useBtn', { [coin]: 50 }, 'TASK_INPUTORDER_REQ', { ...recall, ifbuy: 1 }, isOut],
]);

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  [ringOf(protect), 'list/0/useBtn', { [coin]: 100 }, 'ITEM_BACKPACK_USE_REQ', { useItem: '30401:1', type: 2 }],
  [ringOf(teamAtk), 'okBtn', {}, 'LEAGUE_JOIN_APPLY_REQ', null, { leads: ViewConst.LeagueJoin }],
  ['RebelBossView', 'detectBtn sureBtn', {}, 'WORLD_SCOUT_REQ', { x: 82, y: 397 }],
  ['WorldQueue.enemies', 'list/1/doBtn', {}, 'INVADE_GIVEUP_REQ', {}, { asks: 3101 }],
  ['SysCityWarActivity.awards', 'list/0/getBtn', {}, 'WORLD_CITYGETREWARD_REQ', { type: 1 }, wonTheWar],
  [rebels(10), 'atkOrSearchBtn', {}, 'WORLD_FINDPOINTS_REQ', { lv: 9, cType: 1, cs: 1, x: 78, y: 394 }],
  [rebels(9), 'atkOrSearchBtn', {}, 'TASK_INPUTORDER_REQ', null, { has: { [order]: 2 }, leads: ViewConst.Embattle }],
  [
    'TeamAttack',
    'attackBtn',
    {},
    'TASK_INPUTORDER_REQ',
    null,
    { has: { [order]: 8 }, asks: 20209, leads: ViewConst.EmbattleSingle },
  ],
  ['TeamAttack', 'attackBtn', {}, 'TASK_INPUTORDER_REQ', null, { has: { [order]: 7 }, says: 'Not enough' }],
  ['PlayerCityInfo', 'zanBtn', {}, 'WORLD_ZAN_REQ', { zid: 900 }],
  ['PlayerCityInfo', 'blackBtn', {}, 'SOCIAL_BLOCK_REQ', { tid: 900 }],
  ['PlayerCityInfo', 'friendBtn', {}, 'SOCIAL_FRIEND_REQ', { tid: 900 }],
  ['CollectPointSel', 'btnPoint', {}, 'WORLD_COLLETPOINT_REQ', { x: 212, y: 87, cType: 1, lv: 0, name: '' }],
  ['RebelView.share', 'btnWorld', {}, 'WORLD_SHAREDOT_REQ', { x: 1, y: 1, ca: 1 }],
  ['WorldQueue.armies', 'list/1/doBtn', {}, 'TASK_INPUTORDER_REQ', { taskUUID: 2, orderNumber: 2 }],

  [
    scout({ t: ViewDotType.fort, tid: 101 }),
    'sureBtn',
    {},
    'WORLD_SCOUT_REQ',
    null,
    { has: { [silver]: 4999 }, says: 'Not enough' },
  ],
  // ---- a scout costs by the lord's level ----
  [scout(city), 'sureBtn', {}, 'WORLD_SCOUT_REQ', { x: 84, y: 399 }, { has: { [silver]: 1400 } }],
  [scout(city), 'sureBtn', {}, 'WORLD_SCOUT_REQ', null, { has: { [silver]: 1399 }, says: 'Not enough' }],
]);
