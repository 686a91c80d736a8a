import { expect, onTestFinished, test } from 'vitest';
import { device } from '#engine/device/device.ts';
import type { Image } from '#engine/display/Image.ts';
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

test('only on a desktop are the sides of a battleground loaded, also in a window that is widened meanwhile', async () => {
  const { width, height } = stage.windowSize;
  onTestFinished(() => stage.setWindowSize(width, height));
  await startClient({ account: 'mid' });
  // A small phone, whose browser shows its bars.
  stage.setWindowSize(360, 560);
  App.ControllerManager.applyFunc(ControllerConst.Fight, FightConst.playReport, sampleReport({ bs: Grounds.river }));
  const { wideGround } = App.ViewManager.getOpenView(ViewConst.Fight) as FightView;
  const shown = () => wideGround.children.map((image) => (image as Image).source);
  expect(shown()).toEqual(['', '']);
  lend(device, { isWebPage: true, isMobile: false });
  stage.setWindowSize(506, 900);
  expect(shown()).toEqual(['', '']);
  stage.setWindowSize(1440, 900);
  expect(shown()).toEqual(['small_wide_ground_river_png', 'wide_ground_river_png']);
});

test('every battleground has sides', () => {
  const sides = Object.values(Grounds).flatMap((name) => [`small_wide_${name}`, `wide_${name}`]);
  expect(sides.filter((name) => !resources.shapeOf(name))).toEqual([]);
});
