import { beforeEach, expect, test } from 'vitest';
import { getItemCount } from '#common/items/held.ts';
import { Label } from '#engine/display/Label.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { RequestName } from '#framework/net/Messages.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { devices as D, deviceOil, deviceShard } from '#resource/tables/src/ids/index.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { partsOf } from '#tests/support/screen.ts';
import { taps, toasts } from '#tests/support/taps.ts';
import { DevicesConfig } from './DevicesConfig.ts';
import { DevicesUpType } from './DevicesConst.ts';
import type { DevicesVo } from './DevicesVo.ts';

const { DevicesMainView, DevicesRecView, DevicesPackView, DevicesDetailView, DevicesUpSuccView } = ViewConst;

let client: Client;
let said: string[];
beforeEach(async () => {
  client = await startClient({ account: 'rich' });
  said = toasts();
});

const yard = () => loadedModel(ControllerConst.Devices);
const worn = (slot: number) => yard().wornIn(slot) as DevicesVo;
const sent = (name: RequestName) => client.server.requests(name);
async function open(view: ViewId, ...args: unknown[]) {
  App.ViewManager.open(view, ...args);
  await client.wait(300);
}

test.each<[string, (string | number)[], RequestName, () => unknown]>([
  ['fills a slot', ['slot5', 0, 'wearBtn'], 'DEVICES_ON_REQ', () => ({ uuid: yard().getPackList()[0]?.uuid, loc: 5 })],
  [
    'replaces a device',
    ['slot4', 'replaceBtn', 0, 'wearBtn'],
    'DEVICES_ON_REQ',
    () => ({
      uuid: yard().getPackList()[0]?.uuid,
      loc: 4,
    }),
  ],
  ['takes a device out', ['slot2', 'removeBtn'], 'DEVICES_OFF_REQ', () => ({ loc: 2 })],
  ['strengthens it', ['slot2', 'strengBtn', 'actBtn'], 'DEVICES_STRENGTH_REQ', () => ({ uuid: worn(2).uuid })],
])('the lord %s', async (_what, steps, name, body) => {
  const expected = body();
  const sums = yard().getAllAttr(1);
  await open(DevicesMainView);
  await taps(client, ...steps);
  expect([sent(name), said]).toEqual([[expected], []]);
  expect(yard().getAllAttr(1)).not.toEqual(sums);
});

test('a strengthening costs what the screen says, less what the yard saves', async () => {
  const device = worn(2);
  const oil = getItemCount(deviceOil);
  const saved = Number(DevicesConfig.getYard()?.strreduction);
  const full = Number(DevicesConfig.getStrengthConf(device.conf.quality, device.lv + 1, true)?.match(/:(\d+)/)?.[1]);
  await open(DevicesMainView);
  await taps(client, 'slot2', 'strengBtn');
  const texts = partsOf(client.find('costs')).flatMap((part) => (part instanceof Label ? part.text : []));
  await taps(client, 'actBtn');
  const paid = oil - getItemCount(deviceOil);
  expect([saved > 0, paid]).toEqual([true, Math.floor(full * (1 - saved) + 1e-9)]);
  expect(texts.join(' ')).toMatch(new RegExp(`\\b${paid} of`));
});

test('a star eats new copies of the device and is celebrated; the device is no copy of itself', async () => {
  expect(yard().getItemCount(D.stoneThrower)).toBe(2);
  await open(DevicesMainView);
  await taps(client, 'slot1', 'starBtn', 'actBtn');
  expect([worn(1).slv, yard().getItemCount(D.stoneThrower), App.ViewManager.isOpen(DevicesUpSuccView)]).toEqual([
    4,
    0,
    true,
  ]);
  const [fresh] = yard().getPackList();
  expect([fresh && yard().getItemCount(fresh.tid, fresh.uuid), fresh && yard().getItemCount(fresh.tid)]).toEqual([
    0, 1,
  ]);
});

test('a free single draw is not followed by a paid one while it waits', async () => {
  const tokens = getItemCount(Items.deviceToken);
  await open(DevicesMainView, DevicesRecView);
  expect([yard().ft, client.find('freeLb').text]).toEqual([0, App.tr(10068, 3, 3)]);
  for (const button of ['oneBtn', 'tenBtn', 'oneBtn']) {
    client.server.fault('delay', 'DEVICES_DRAW_REQ', 2000);
    await client.tap(button);
  }
  await client.wait(3000);
  expect(sent('DEVICES_DRAW_REQ')).toEqual([{ type: 1 }, { type: 2 }]);
  expect([tokens - getItemCount(Items.deviceToken), yard().ft, yard().isRecruitRedDot()]).toEqual([10, 1, 0]);
});

test('the free draw comes back when its time is over, and without tokens a paid one leads to the shop', async () => {
  yard().updateData({ cd: 5000 });
  await open(DevicesMainView, DevicesRecView);
  expect(client.find('freeLb').text).toBe(App.tr(10069, '00:00:04'));
  loadedModel(ControllerConst.Pack).refreshItemsData([{ id: Items.deviceToken, c: 0 }]);
  await taps(client, 'oneBtn');
  expect([App.ViewManager.isOpen(ViewConst.ShopQuickBuy), sent('DEVICES_DRAW_REQ')]).toEqual([true, []]);
  App.ViewManager.close(ViewConst.ShopQuickBuy);
  await client.wait(6000);
  expect(client.find('onePriceLb').text).toBe(App.tr(21171));
});

test('drawn devices are shown one by one, and what came along in sums', async () => {
  const ob = [
    { k: D.cloudLadder, v: 3 },
    { k: deviceOil, v: 5 },
  ];
  client.server.answer('DEVICES_DRAW_REQ', { body: { ob, drop: [] } });
  await open(DevicesMainView, DevicesRecView);
  await taps(client, 'tenBtn');
  const view = App.ViewManager.getOpenView(ViewConst.RecruitAwardView);
  expect(view && partsOf(view).filter((part) => part.constructor.name === 'EffectAwardItem')).toHaveLength(4);
});

test('shards make a device, all at once where there are enough, and too few are refused', async () => {
  const owned = () => Object.keys(yard().dsObjVo).length;
  const before = owned();
  await open(ViewConst.DevicesComposeView, deviceShard(D.thunderCart));
  await taps(client, 'composeBtn');
  expect([sent('DEVICES_COMPOSE_REQ'), owned() - before]).toEqual([[{ id: D.thunderCart }], 1]);
  loadedModel(ControllerConst.Pack).refreshItemsData([{ id: deviceShard(D.thunderCart), c: 3 }]);
  await open(ViewConst.DevicesComposeView, deviceShard(D.thunderCart));
  await taps(client, 'composeBtn');
  expect([said, App.ViewManager.isOpen(ViewConst.DevicesComposeView)]).toEqual([[App.tr(7226)], true]);
  App.ViewManager.close(ViewConst.DevicesComposeView);

  await open(DevicesMainView, DevicesPackView);
  const tabs = client.find('storeTabs');
  await client.tap(tabs.list.rowAt(1));
  await taps(client, 'actionBtn', 'okBtn');
  expect([sent('DEVICES_ALLCOMPOSE_REQ').length, yard().getPackList().length]).toEqual([1, 100]);
});

test('a device that leaves closes its details, and its slot counts as empty', async () => {
  await open(DevicesMainView);
  await taps(client, 'slot1');
  client.server.push('ITEM_UPDATE_PUSH', { rmd: [worn(1).uuid] });
  await client.wait(100);
  expect([App.ViewManager.isOpen(DevicesDetailView), yard().wornIn(1), yard().getMyWearTid().length]).toEqual([
    false,
    undefined,
    3,
  ]);
});

test('a late reply that fills the slot anew closes the details of the device that stood there: it could not be taken out', async () => {
  await open(DevicesMainView);
  client.server.fault('delay', 'DEVICES_ON_REQ', 1000);
  await taps(client, 'slot4', 'replaceBtn', 0, 'wearBtn', 'slot4');
  await client.wait(1500);
  expect([sent('DEVICES_ON_REQ').length, App.ViewManager.isOpen(DevicesDetailView)]).toEqual([1, false]);
});

test('of the sets for which there are slots only the last one reached counts', () => {
  const set = (levels: readonly number[]) => {
    const ds = levels.map((lv, at) => ({ tid: D.woodenOx + at, uuid: `t${at}`, lv, slv: 0, on: true }));
    yard().updateData({ ds, loc: Object.fromEntries(ds.map(({ uuid }, at) => [at + 1, uuid])) });
  };
  const { Strength } = DevicesUpType;
  set([12, 11, 6, 3]);
  expect(yard().getMaxVo(Strength)).toMatchObject({ equipnum: 2, level: 5 });
  set([15, 15, 15, 15]);
  expect(yard().getMaxVo(Strength)).toMatchObject({ equipnum: 4, level: 15 });
  Object.assign(loadedModel(ControllerConst.Build).getBuildDataById(19) ?? {}, { level: 1 });
  expect([yard().getMaxVo(Strength), DevicesConfig.getMySlotNum()]).toEqual([undefined, 1]);
  Object.assign(loadedModel(ControllerConst.Build).getBuildDataById(19) ?? {}, { level: 0 });
  expect([DevicesConfig.getNeedLV(1), yard().isIconRedDot(yard().slotState(6))]).toEqual([false, 0]);
});
