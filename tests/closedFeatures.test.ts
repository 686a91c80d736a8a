import { beforeAll, expect, test, vi } from 'vitest';
import { PushUtils } from '#common/notifications/PushUtils.ts';
import { TipsConst } from '#common/notifications/TipsConst.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SocialConst } from '#modules/chat/social/SocialConst.ts';
import { TnolyConst } from '#modules/home/research/TnolyConst.ts';
import { ShopConst } from '#modules/items/shop/ShopConst.ts';
import { playOf } from '#modules/modes/warhall/plays.ts';
import { WarPlayConst } from '#modules/modes/warhall/WarHallConst.ts';
import { type Client, startClient } from './support/client.ts';
import { loadedModel, lordRecord } from './support/models.ts';
import { toasts } from './support/taps.ts';

const { Shop, Social, Tnoly } = ControllerConst;
const { ARENA, MAZE, Boss, DRILL, ImperialCourt, Altar, Boat, Teamwar } = WarPlayConst;
const modules = () => App.ControllerManager;
const play = (id: WarPlayConst) => () => playOf(id)?.enter();
const openViews = () => App.ViewManager.registered.filter(({ key }) => App.ViewManager.isOpen(key));

let client: Client;
beforeAll(async () => {
  client = await startClient({ account: 'new' });
  lordRecord().lv = 1;
});

test.each([
  ['the shop', 4, () => modules().applyFunc(Shop, ShopConst.openShopMainView)],
  ['friends', 7, () => modules().applyFunc(Social, SocialConst.openSocialMainView)],
  ['the academy', 4, () => modules().applyFunc(Tnoly, TnolyConst.openTnolyMainView)],
  ['the arena', 12, play(ARENA)],
  ['the maze', 19, play(MAZE)],
  ['the world boss', 21, play(Boss)],
  ['the drill', 36, play(DRILL)],
  ['the bounty hunt', 26, play(ImperialCourt)],
  ['the altars', 42, play(Altar)],
  ['the boat race', 20, play(Boat)],
  ['the team war', 55, play(Teamwar)],
])('%s: closed, and says that level %i opens it', async (_, level, enter) => {
  const [said, before] = [toasts(), openViews()];
  enter();
  await client.wait(100);
  expect([openViews(), said]).toEqual([before, [expect.stringContaining(`level ${level} needed`)]]);
});

test('the device calls a lord only to what is open to him', () => {
  loadedModel(ControllerConst.Boss).refreshDatasByService({ cd: 60_000 });
  loadedModel(ControllerConst.ImperialCourt).imperialcourtVo?.updateData({ t: 60 });
  const alarm = vi.spyOn(PushUtils, 'setAlarmNotif');
  const calls = [1, 90].map((level) => {
    lordRecord().lv = level;
    alarm.mockClear();
    PushUtils.initAlarmNotif();
    return alarm.mock.calls.map(([tip]) => tip);
  });
  expect(calls).toEqual([[], [TipsConst.cityWar, TipsConst.bossBattle, TipsConst.imperialCourt]]);
});
