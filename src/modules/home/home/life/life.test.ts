import { expect, test, vi } from 'vitest';
import { XLBDialogView } from '#common/tips/XLBDialogView.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import { App } from '#framework/App.ts';
import { BuildCell } from '#framework/ids/BuildCell.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { cityPlan, type Place } from '#modules/build/build/cityPlan.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { lend } from '#tests/support/lend.ts';
import { standIn } from '#tests/support/standIn.ts';
import type { HomeBaseView } from '../HomeBaseView.ts';
import { rowsOf } from './Formation.ts';
import { facing, Soldier } from './Soldier.ts';

let client: Client;
let map: HomeBaseView;
async function enterCity(): Promise<void> {
  client = await startClient({ account: 'mid' });
  map = App.ViewManager.getOpenView(ViewConst.HomeBase) as HomeBaseView;
}

test('a few recruits walk for all, and the rows grow when the last one has arrived', async () => {
  await enterCity();
  client.server.lord.record.inf = 5000;
  client.server.lord.report();
  await client.wait(100);
  const rows = () =>
    map.buildGroup.children.filter((part) => part instanceof Image && part.source === 'city/rank-infantry').length;
  const walkers = vi.spyOn(App.MCUtils as NonNullable<typeof App.MCUtils>, 'addUIEffect');
  Object.assign(modelOf(ControllerConst.Avatar)?.avatarInfo ?? {}, { inf: 12_000 });
  map.soldierRun(BuildId.INFANTRY, 7000);
  map.soldierRun(BuildId.INFANTRY, 7000);
  await client.wait(6000);
  expect([walkers.mock.calls.length, rows()]).toEqual([5, 1]);
  await client.wait(3000);
  expect(rows()).toBe(3);
  expect([0, 5000, 5001, 30_000, 30_001, 500_000].map(rowsOf)).toEqual([0, 1, 2, 6, 7, 7]);
});

test('soldiers talk now and then, and when they are tapped; under the quiz sign there is no room for that', async () => {
  await enterCity();
  const bubble = map.bubbleGroup.children.find((part) => part instanceof XLBDialogView) as Part;
  const squad = map.buildGroup.children.find(
    (part) => part instanceof Soldier && part.route[0]?.join() === cityPlan.patrols.squads[0]?.[0]?.join(),
  ) as Soldier;
  const seen: boolean[] = [];
  for (const time of [4000, 2000, 4000, 13_000]) {
    await client.wait(time);
    seen.push(bubble.visible);
  }
  expect(seen).toEqual([false, true, false, true]);
  map.bubbleGroup.add(new Image(''));
  squad.emit('tap', {} as never);
  await client.wait(1000);
  expect([Math.abs(bubble.x - squad.x) < 5, bubble.visible]).toEqual([true, true]);
  expect(map.bubbleGroup.children.at(-1)).toBe(bubble);

  const quiz = { open: 1, notify: () => undefined };
  standIn(ControllerConst.Answer, quiz);
  App.ViewManager.close(ViewConst.HomeBase);
  App.ViewManager.open(ViewConst.HomeBase);
  squad.emit('tap', {} as never);
  expect(bubble.visible).toBe(false);
  expect(map.homeGroup.find('XLBAnswer')?.visible).toBe(true);
});

test.each([
  [10, 5, 'left', 1],
  [-10, 5, 'left', -1],
  [-10, -5, 'right', 1],
  [10, -5, 'right', -1],
])('a patrol that walks %i, %i shows its %s side, scaled by %i', (across, down, label, scaleX) => {
  expect(facing(across, down)).toEqual({ label, scaleX });
});

/** The buildings through whose walls somebody would be seen now. */
function walkedThrough(): string[] {
  const { children } = map.buildGroup;
  const walkers = children.filter((part) => part instanceof Soldier);
  return Object.values(modelOfCity().getAllBuilds()).flatMap(({ name, showData }) => {
    const house = children.find((part) => part instanceof Image && part.source === showData?.buildImg);
    if (!house || !showData) return [];
    const { x, buildW: width, at } = showData;
    const isWrong = (walker: Part) =>
      Math.abs(walker.x - x - width / 2) < width * 0.3 &&
      // Just at its foot his place in the order may be a moment old.
      Math.abs(walker.y - at[1]) > 10 &&
      children.indexOf(walker) > children.indexOf(house) !== walker.y > at[1];
    return walkers.some(isWrong) ? name : [];
  });
}

test('patrols are drawn before the houses that they pass, and behind those that hide them', async () => {
  await enterCity();
  for (let looks = 0; looks < 20; looks++) {
    await client.wait(5000);
    expect(walkedThrough()).toEqual([]);
  }
});

test('it grows dark while the page is open, and lamps burn only where something stands', async () => {
  await enterCity();
  const hour = vi.spyOn(Date.prototype, 'getHours').mockReturnValue(12);
  await client.wait(60_000);
  const look = () => [map.floorGroup.tint === 0xffffff, map.lampGroup.visible, map.sunlight.visible];
  expect(look()).toEqual([true, false, true]);
  hour.mockReturnValue(21);
  await client.wait(60_000);
  expect(look()).toEqual([false, true, false]);
  const burns = ({ at: [x, y] }: Place) =>
    map.lampGroup.children.some((lamp) => lamp.visible && Math.hypot(lamp.x - x, lamp.y - y) < 40);
  const { BOOK: library, FEATHER: emptySite, SOWAR: stables } = cityPlan.places;
  expect([library, emptySite].map((place) => place && burns(place))).toEqual([true, false]);
  const behindStables = () => {
    const [x, y] = stables?.behind?.[0] ?? [];
    return map.lampGroup.children.some((lamp) => lamp.visible && lamp.x === x && lamp.y === y);
  };
  expect(behindStables()).toBe(false);
  lend(modelOfCity().getSomeBuildByCell(BuildCell.SOWAR) as BuildVo, { level: 2 });
  map.updateByModel(modelOfCity());
  expect(behindStables()).toBe(true);
});
