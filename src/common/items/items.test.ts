import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { Log } from '#engine/Log.ts';
import { controllerOf } from '#framework/modelOf.ts';
import { reset } from '#tests/support/reset.ts';
import { standIn } from '#tests/support/standIn.ts';
import { tablesWith } from '#tests/support/tables.ts';
import '#engine/layout/register.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import '#framework/start/services.ts';
import { PackConst } from '#modules/items/bag/PackConst.ts';
import type { CostRequest } from '../alerts/costType.ts';
import { DataIdKind, getDataIdKind } from './DataIdKind.ts';
import { startsOf } from './floatItems.ts';
import { ItemConfig } from './ItemConfig.ts';
import { ItemUtils } from './ItemUtils.ts';

const item = (id: number, row: object) => ({ id, name: `item ${id}`, ...row });
const tables = await tablesWith({
  item_base: {
    30990: item(30990, { price: 5, effecttype: PackEff.Wood, linked: '2:11;2:36;3:30991;3:30992;4:1;9:9' }),
    30991: item(30991, { price: 5, effecttype: PackEff.Wood }),
    30992: item(30992, { icon: 'no-such-picture', price: 1, effecttype: PackEff.Wood }),
  },
  drop_base: { 900: { id1: 31002, num1: 3, isg1: 0, id3: 7, num3: 1, isg3: 1, id4: 8, id5: 30016, num5: 1, isg5: 0 } },
  drop_group: { 1: { gid: 7, id: 31001, num: 2 }, 2: { gid: 7, id: 0, num: 9 }, 3: { gid: 7, id: 31002, num: 5 } },
});
const held: Record<number, number> = { 30990: 1, 30992: 2, 4: 1500 };

let stop: () => void;
afterEach(() => {
  stop();
  reset();
});
beforeEach(() => {
  stop = Log.listen(() => undefined);
  reset();
  globalThis.platform = new PlatformAdapter();
  ItemConfig.initConfig(tables);
  standIn(ControllerConst.Pack, { getItemCount: (id: number) => held[id] ?? 0 });
  standIn(ControllerConst.Avatar, { avatarInfo: { w: 1000 }, getAvatarRes: (id: number) => held[id] ?? 0 });
  standIn(ControllerConst.Devices, { getItemCount: (_id: number, except: number) => (except === 1 ? 0 : 1) });
});

test.each([
  [DataIdKind.RES, [1, '99']],
  [DataIdKind.HERO, [20001]],
  [DataIdKind.ITEM, [30001, 39998]],
  [DataIdKind.ARMOR, [80011]],
  [DataIdKind.FEATHER, [81001, 82998]],
  [DataIdKind.DEVICES, [110001]],
  [DataIdKind.INVALID, [0, 100, 29999, 39999, 80010, 82999, 110999, 'x', undefined]],
])('ids of kind %i', (kind, ids) => {
  expect(ids.map(getDataIdKind)).toEqual(ids.map(() => kind));
});

test('every kind of thing has its row, and what has none keeps its id for a name', () => {
  const ids = [4, 20001, 30001, 40001, 50001, 60001, 70001, 80011, 81001, 82021, 90001, 110001];
  expect(ids.filter((id) => ItemConfig.getItemData(id)?.id !== id)).toEqual([]);
  expect([ItemConfig.getItemName(82000), ItemConfig.getItemIcon(82000), ItemConfig.getItemIcon(30992)]).toEqual([
    '82000',
    undefined,
    '',
  ]);
});

test('a drop lists its things in the order of its slots, with those of its groups', () => {
  const things = [
    [31002, 3],
    [31001, 2],
    [31002, 5],
    [30016, 1],
  ].map(([id, c]) => ({ id, c }));
  expect([ItemConfig.getDropById('900'), ItemConfig.getDropById(1)]).toEqual([things, []]);
});

test('items by what they do', () => {
  expect(ItemConfig.getResItems(PackEff.Wood)).toEqual([30992, 30990]);
  const general = ItemConfig.getItemsByEffect(PackEff.SpeedUp);
  const ofBuildings = ItemConfig.getItemsByEffect(PackEff.CreateBuildSpeedUp);
  expect(ItemConfig.buildSpeedItems.map(({ id }) => id)).toEqual([...general, ...ofBuildings].sort((a, b) => a - b));
  expect(ItemConfig.getintensifyItemIds()).toEqual(
    [1, 2, 3, 4, 5, 6].flatMap((part) => ItemConfig.getintensifyItemIds(part)),
  );
  expect(ItemConfig.getArmorintensifyItemIds()).not.toEqual([]);
});

test('ways to an item that are not open to the player are left out', () => {
  const ways = () => ItemConfig.getItemLinkedParam(30990).map(({ linkType, param }) => `${linkType} ${param}`);
  expect(ways()).toEqual(['2 11', '2 36', '3 30992', '4 4,1']);
  platform.disableArray.push(FunctionID.RECHARGE);
  expect(ways()[0]).toBe('2 36');
});

test('what is held of resources, items and devices', () => {
  const ids = [4, 100, 30992, 110001, 20001, 39999];
  expect(ids.map((id) => ItemUtils.getItemCount(id))).toEqual([1500, 0, 2, 1, 0, 0]);
  expect(ItemUtils.getItemCount(110001, 1)).toBe(0);
  expect([ItemUtils.isItemEnough(4, 1200), ItemUtils.isUnprotectedResEnough(4, 1200)]).toEqual([true, false]);
  expect(ItemUtils.isUnprotectedResEnough(30992, 1)).toBe(false);
});

test('gained heroes are shown one after the other, all else rises in lines', () => {
  const open = vi.spyOn(App.ViewManager, 'open').mockReturnValue(undefined);
  const rewards = [
    { k: 2, v: 100 },
    { k: 20005, v: 1 },
    { k: 30016, v: 0 },
    { k: 20001, v: 1 },
  ];
  ItemUtils.showItems(rewards);
  const lines = () => LayerManager.UI_Tips.children.length;
  expect([lines(), open.mock.calls.map(([, id]) => id)]).toEqual([1, [20005]]);
  for (const at of [0, 1]) (open.mock.calls[at] as [number, number, number, () => void])[3]();
  expect(open.mock.calls.map(([view, id]) => [view, id])).toEqual([
    [ViewConst.RecruitShowHeroView, 20005],
    [ViewConst.RecruitShowHeroView, 20001],
  ]);
  ItemUtils.showItems(rewards, false, false);
  expect([lines(), open.mock.calls.length]).toEqual([4, 2]);
  const starts = startsOf(11, 320, 500, () => 0);
  expect(starts.map(({ x }) => x).slice(0, 4)).toEqual([270, 370, 290, 370]);
  expect([starts[9]?.y, starts[10]?.y, starts[10]?.delay]).toEqual([689, 510, 2500]);
});

test('buying asks first; buying and using leaves it to the player whether he is asked', () => {
  const sent: unknown[] = [];
  const note = (...args: unknown[]) => void sent.push(...args);
  standIn(
    ControllerConst.Pack,
    {},
    { [PackConst.ITEM_BACKPACK_BUY_REQ]: note, [PackConst.ITEM_BACKPACK_USE_REQ]: note },
  );
  const asked: CostRequest[] = [];
  vi.spyOn(App.ViewManager, 'open').mockImplementation((_view, request) => void asked.push(request as CostRequest));
  Object.assign(controllerOf(ControllerConst.Avatar) as object, {
    openCommonCostView: (request: CostRequest) => asked.push(request),
  });
  App.localStrings = { 10339: '{0} for {1} {2}', 10373: 'use {0}' };
  const used = vi.fn();
  ItemUtils.buyItem(30990, 3);
  ItemUtils.buyAndUseItem(30990, 2, undefined, used);
  expect(asked).toMatchObject([
    { content: '15 for 3 item 30990', cost: 15, costTp: 2 },
    { content: 'use 10', cost: 10, costTp: 2, isShowCheckBox: true },
  ]);
  expect([sent, used.mock.calls.length]).toEqual([[], 0]);
  for (const { handler } of asked) handler?.();
  expect([sent, used.mock.calls.length]).toEqual([['30990:3', '30990:2', 2], 1]);
});
