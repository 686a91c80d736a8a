import { expect, onTestFinished, test, vi } from 'vitest';
import { device } from '#engine/device/device.ts';
import { stage } from '#engine/display/Stage.ts';
import { resources } from '#engine/resource/ResourceManager.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Grounds } from '#resource/tables/src/ids/battle.ts';
import { startClient } from '#tests/support/client.ts';
import { lend } from '#tests/support/lend.ts';
import { FightConst } from '../FightConst.ts';
import type { FightView } from '../FightView.ts';
import { sampleReport } from '../samples.ts';

function play(bs: string): FightView {
  App.ControllerManager.applyFunc(ControllerConst.Fight, FightConst.playReport, sampleReport({ bs }));
  return App.ViewManager.getOpenView(ViewConst.Fight) as FightView;
}

test('only on a desktop are the sides of a battleground loaded, also in a window that is widened meanwhile', async () => {
  const { width, height } = stage.windowSize;
  onTestFinished(() => stage.setWindowSize(width, height));
  await startClient({ account: 'mid' });
  // A small phone, whose browser shows its bars.
  stage.setWindowSize(360, 560);
  const { smallWideImg, wideImg } = play(Grounds.river);
  const shown = () => [smallWideImg, wideImg].map(({ source }) => source);
  expect(shown()).toEqual(['', '']);
  lend(device, { isWebPage: true, isMobile: false });
  stage.setWindowSize(506, 900);
  expect(shown()).toEqual(['', '']);
  stage.setWindowSize(1440, 900);
  expect(shown()).toEqual(['small_wide_ground_river_png', 'wide_ground_river_png']);
});

test('in a wide window a ground shows only with its sides', async () => {
  const { width, height } = stage.windowSize;
  onTestFinished(() => stage.setWindowSize(width, height));
  const client = await startClient({ account: 'mid' });
  lend(device, { isWebPage: true, isMobile: false });
  stage.setWindowSize(1440, 900);
  let arrive = () => {};
  const load = resources.loadPicture.bind(resources);
  vi.spyOn(resources, 'loadPicture').mockImplementation(async (name) => {
    if (name.startsWith('small_wide_')) await new Promise<void>((come) => (arrive = come));
    return load(name);
  });
  const { smallWideImg, smallBgImg, bgImg } = play(Grounds.snow);
  const shown = () => [smallWideImg, smallBgImg, bgImg].map(({ source }) => source);
  await client.wait(500);
  expect(shown()).toEqual(['', '', '']);
  arrive();
  await client.wait(100);
  expect(shown()).toEqual(['small_wide_ground_snow_png', 'small_ground_snow_png', Grounds.snow]);
});

test('every battleground has sides', () => {
  const sides = Object.values(Grounds).flatMap((name) => [`small_wide_${name}`, `wide_${name}`]);
  expect(sides.filter((name) => !resources.shapeOf(name))).toEqual([]);
});
