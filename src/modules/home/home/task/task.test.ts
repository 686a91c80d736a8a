import { beforeEach, expect, test, vi } from 'vitest';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { BaseModel } from '#framework/BaseModel.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { ItemIds } from '#framework/ids/ItemIds.ts';
import { MissionState } from '#framework/ids/MissionState.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Services } from '#framework/Services.ts';
import { MissionConst } from '#modules/mission/mission/MissionConst.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { standIn } from '#tests/support/standIn.ts';
import type { HomePlot, HomeTask } from '../bars/models.ts';
import { IdleFinger } from './IdleFinger.ts';

let client: Client;
const claimed = vi.fn();

beforeEach(async () => {
  claimed.mockClear();
  client = await startClient({ account: 'new' });
});

/** What quests and story give the line to show. */
function tell(task?: Partial<HomeTask>, plot?: HomePlot, red = 0): void {
  const quests = Object.assign(new BaseModel(), {
    getHomeTaskData: () =>
      task && { id: 7, desc: 'Build a farm', curNum: 1, targetNum: 3, linked: ['4', '9'], ...task },
    getTaskRed: () => red,
    getCurAgencyTask: () => undefined,
  });
  quests.addListenerView(ViewConst.HomeHead);
  standIn(ControllerConst.Mission, quests, { [MissionConst.MISSION_FINISH_REQ]: claimed });
  standIn(ControllerConst.Plot, { getHomeShowPlotTag: () => plot });
  quests.notifyView(quests);
}
const texts = () =>
  ['taskLb', 'taskNumLb', 'nextPlotLb', 'goLb'].map((name) => client.find(name)?.text).filter(Boolean);

test('a quest leads to where it is done, and is claimed in the same place', async () => {
  expect(client.find('taskSysGp')).toBeUndefined();
  const jump = vi.spyOn(ShowUtils, 'jump').mockReturnValue(undefined);
  tell({ state: MissionState.NotFinish }, undefined, 4);
  expect([texts(), client.find('taskEnterGp').dot]).toEqual([['Build a farm', '1/3', 'Go'], 4]);
  await client.tap('taskSysGp');
  expect([jump.mock.calls, claimed.mock.calls]).toEqual([[[['4', '9']]], []]);
  tell({ state: MissionState.CanGet });
  expect([texts(), client.find('getEffGp')?.visible]).toEqual([['Build a farm', '1/3', 'Claim'], true]);
  await client.tap('taskSysGp');
  expect([jump.mock.calls.length, claimed.mock.calls]).toEqual([1, [[7]]]);
  tell();
  expect(client.find('taskSysGp')).toBeUndefined();
});

test('the story comes before quests, also while its next chapter is locked', async () => {
  const open = vi.spyOn(App.ViewManager, 'open');
  tell({ state: MissionState.CanGet }, { x: 2, y: 2, desc: 'All goals', canTake: true });
  expect(texts()).toEqual(['All goals', '2/2', 'Claim']);
  await client.tap('taskSysGp');
  await client.tap('taskPlotGrp');
  tell(undefined, { lock: true, lvl: 12, next: 3 });
  expect([texts(), client.find('getEffGp')]).toEqual([['Reach lord level 12 to open chapter 3', 'Go'], undefined]);
  await client.tap('taskSysGp');
  expect(open.mock.calls).toEqual([
    [ViewConst.PlotView, false],
    [ViewConst.PlotView, false],
    [ViewConst.GetItemGuideView, ItemIds.EXPERIENCE],
  ]);
});

test('a new lord who does nothing is shown his quest, if nothing else is open', async () => {
  const now = () => Math.floor(clock.date() / 1000);
  const guide = {
    breakTime: now(),
    standbyTime: 15,
    resetBreakTime() {
      this.breakTime = now();
    },
    setFingerInUi: vi.fn(),
    showCloseGuideByStep() {},
  };
  vi.spyOn(Services, 'NewGuideManager', 'get').mockReturnValue(guide as never);
  const finger = new IdleFinger(() => client.find('hero'));
  finger.start();
  const fingers = () => guide.setFingerInUi.mock.calls.splice(0).length;
  App.ViewManager.open(ViewConst.PackMainView);
  await client.wait(40_000);
  expect(fingers()).toBe(0);
  App.ViewManager.close(ViewConst.PackMainView);
  await client.wait(14_000);
  expect(fingers()).toBe(0);
  await client.wait(3000);
  expect(guide.setFingerInUi.mock.calls).toEqual([[client.find('hero'), false, GuideConst.home_task_layer]]);
  fingers();
  client.server.push('AVATAR_UPDATE_PUSH', { lv: 30 });
  await client.wait(40_000);
  finger.stop();
  expect(fingers()).toBe(0);
});
