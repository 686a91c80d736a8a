import { expect, onTestFinished, test, vi } from 'vitest';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { standIn } from '#tests/support/standIn.ts';
import { startLord } from '#tests/support/startLord.ts';
import { startMap } from '#tests/support/worldMap.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { SysCityWarState } from '../../world/WorldEnums.ts';
import { WorldUtils } from '../../world/WorldUtils.ts';
import { WorldMenus } from './WorldMenus.ts';

test('the sign of the city war announces it, counts down and goes', async () => {
  const { client, screen } = await startMap();
  const sign = () => screen.cwoGroup.visible && screen.cwoCdLb.text;
  client.server.push('WORLD_CITYWARACT_PUSH', { s: SysCityWarState.preview, cd: 0, tc: 900 });
  await client.wait(50);
  expect(sign()).toBe(App.tr(3482));
  client.server.push('WORLD_CITYWARACT_PUSH', { s: SysCityWarState.open, cd: 3, tc: 900 });
  await client.wait(1100);
  expect([sign(), screen.cwoRedImg.visible]).toEqual(['00:00:02', true]);
  await client.wait(3000);
  expect(sign()).toBe(false);
});

test('the sign of the bounties shows a minute before their start, and until their end', async () => {
  const { client, screen } = await startMap();
  const sign = () => screen.imperialGp.visible && [screen.imperialTimeLb.text, screen.imperialRedImg.visible];
  const tell = (start: number, end: number) => {
    const imperialcourtVo = { getStartTime: () => start, getEndTime: () => end };
    screen.updateByModel(standIn(ControllerConst.ImperialCourt, { imperialcourtVo, getRedDot: () => 1 }).model);
  };
  tell(62, 500);
  expect(sign()).toBe(false);
  await client.wait(2100);
  expect(sign()).toEqual([App.tr(20654, '00:59'), false]);
  tell(0, 3);
  expect(sign()).toEqual(['00:00:02', true]);
  await client.wait(4000);
  expect(sign()).toBe(false);
});

test('the red border lasts from the latest warning, and lets taps through', async () => {
  const { client, model, screen } = await startMap();
  for (const wait of [20_000, 29_000]) {
    model.setRedCd();
    WorldUtils.showRedBorderCheck();
    await client.wait(wait);
  }
  expect(App.ViewManager.isOpen(ViewConst.WorldRedBorder)).toBe(true);
  await client.tap(screen.cityArrowGroup);
  await client.wait(1100);
  expect(App.ViewManager.isOpen(ViewConst.WorldRedBorder)).toBe(false);
});

test('another size of the stage keeps the same point in the middle', async () => {
  const { client, map, model } = await startMap();
  const { x = 0, y = 0 } = model.getWorldCenterMapPos() ?? {};
  const { width, height } = stage.windowSize;
  onTestFinished(() => stage.setWindowSize(width, height));
  stage.setWindowSize(300, 900);
  await client.wait(100);
  expect([map.width, map.height]).toEqual([stage.width, stage.height]);
  expect(model.getWorldCenterMapPos()).toEqual({ x: expect.closeTo(x), y: expect.closeTo(y) });
});

test('a building that is chosen in the city is placed once the world has loaded', async () => {
  const { client } = await startLord('mid');
  const placed = vi.spyOn(WorldMenus.prototype, 'showLeaguePlaceView').mockReturnValue();
  App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.LEAGUE_PLACE_VIEW, 6, 101);
  await client.wait(1000);
  expect(placed.mock.calls).toEqual([[6, 101]]);
});
