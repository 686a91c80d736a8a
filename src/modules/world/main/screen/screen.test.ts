import { expect, onTestFinished, test, vi } from 'vitest';
import type { RoundSign } from '#common/bars/RoundSign.ts';
import type { StatePlate } from '#common/bars/StatePlate.ts';
import { useItem } from '#common/items/useItem.ts';
import { Countdown } from '#common/time/Countdown.ts';
import { Group } from '#engine/display/Group.ts';
import { stage } from '#engine/display/Stage.ts';
import { toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { visits } from '#server/modules/world/visitors.ts';
import type { Client } from '#tests/support/client.ts';
import { partsOf } from '#tests/support/screen.ts';
import { standIn } from '#tests/support/standIn.ts';
import { startLord } from '#tests/support/startLord.ts';
import { startMap } from '#tests/support/worldMap.ts';
import { gathering, ownArmy } from '../../menus/samples.ts';
import { WorldConst } from '../../world/WorldConst.ts';
import { SysCityWarState, TaskState } from '../../world/WorldEnums.ts';
import { WorldMenus } from './WorldMenus.ts';

const signNamed = (client: Client, name: string) => {
  const sign: RoundSign | undefined = client.find(name);
  return sign && [sign.timeLb.text, sign.dot];
};

test('the sign of the city war announces it, counts down and goes', async () => {
  const { client } = await startMap();
  client.server.push('WORLD_CITYWARACT_PUSH', { s: SysCityWarState.preview, cd: 0, tc: 900, prs: 1 });
  await client.wait(50);
  expect(signNamed(client, 'cwoGroup')).toEqual([App.tr(3482), true]);
  client.server.push('WORLD_CITYWARACT_PUSH', { s: SysCityWarState.open, cd: 3, tc: 900 });
  await client.wait(1100);
  expect(signNamed(client, 'cwoGroup')).toEqual(['00:00:02', true]);
  await client.wait(3000);
  expect(signNamed(client, 'cwoGroup')).toBeUndefined();
});

test('the sign of the bounties shows a minute before their start, and until their end', async () => {
  const { client, screen } = await startMap();
  const tell = async (start: number, end: number) => {
    const [starts, ends] = [new Countdown(start), new Countdown(end)];
    const imperialcourtVo = { getStartTime: () => starts.left, getEndTime: () => ends.left };
    screen.updateByModel(standIn(ControllerConst.ImperialCourt, { imperialcourtVo, getRedDot: () => 1 }).model);
    await client.wait(50);
  };
  await tell(62, 500);
  expect(signNamed(client, 'imperialGp')).toBeUndefined();
  await client.wait(3100);
  expect(signNamed(client, 'imperialGp')).toEqual(['in 00:59', false]);
  await tell(0, 3);
  expect(signNamed(client, 'imperialGp')).toEqual(['00:00:03', true]);
  await client.wait(4000);
  expect(signNamed(client, 'imperialGp')).toBeUndefined();
});

test('two armies, then an attack on the city have plates; a third army is counted', async () => {
  const { client, model, screen } = await startMap();
  for (const army of [...model.getTaskMsgs().keys()]) model.removeTaskPush({ u: army });
  const shown = () => screen.armyGrp.children.map((plate) => (plate as StatePlate).nameLb.text);
  ownArmy(1);
  ownArmy(2, { s: TaskState.back, cd: 200 });
  await client.wait(50);
  expect(shown().slice(0, 2)).toEqual(['Black Mountain', 'Going home']);
  ownArmy(3, gathering);
  await client.wait(50);
  expect(shown().slice(0, 2)).toEqual(['Black Mountain', '2 more armies']);
  await client.tap(screen.armyGrp.children[0]);
  expect(App.ViewManager.isOpen(ViewConst.WorldQueue)).toBe(true);
});

test('the red border lasts from the latest warning, and lets taps through', async () => {
  const { client, screen } = await startMap();
  for (const wait of [20_000, 29_000]) {
    visits.strike(client.server.lord, 60);
    await client.wait(wait);
  }
  expect(App.ViewManager.isOpen(ViewConst.WorldRedBorder)).toBe(true);
  await client.tap(screen.cityArrowGroup);
  await client.wait(1100);
  expect(App.ViewManager.isOpen(ViewConst.WorldRedBorder)).toBe(false);
});

test('the alarm ends as a peace shield rises', async () => {
  const { client, screen } = await startMap();
  const { lord } = client.server;
  const isAlarmed = () => [
    App.ViewManager.isOpen(ViewConst.WorldRedBorder),
    screen.armyGrp.children.some((plate) => (plate as StatePlate).nameLb.text === App.tr(1644)),
  ];
  visits.attack(lord, 60);
  await client.wait(1000);
  expect(isAlarmed()).toEqual([true, true]);
  lord.gain([[Items.shield8Hours, 1]]);
  useItem(Items.shield8Hours);
  await client.wait(1500);
  expect(isAlarmed()).toEqual([false, false]);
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

test('the shade round a ring leaves no line of the land bright', async () => {
  const { screen } = await startMap();
  const { width, height } = stage.windowSize;
  onTestFinished(() => stage.setWindowSize(width, height));
  stage.setWindowSize(390, 844);
  screen.shadeGrp.visible = true;
  const shades = partsOf(screen.shadeGrp).filter((part) => !(part instanceof Group));
  const edges = shades.map((part) => [toStage(part).y, toStage(part, 0, part.height).y] as const);
  let dark = 0;
  for (const [from, to] of edges.toSorted(([one], [other]) => one - other)) if (from <= dark) dark = Math.max(dark, to);
  expect(dark).toBeGreaterThanOrEqual(stage.height);
});

test('a building that is chosen in the city is placed once the world has loaded', async () => {
  const { client } = await startLord('mid');
  const placed = vi.spyOn(WorldMenus.prototype, 'showLeaguePlaceView').mockReturnValue();
  App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.LEAGUE_PLACE_VIEW, 6, 101);
  await client.wait(1000);
  expect(placed.mock.calls).toEqual([[6, 101]]);
});
