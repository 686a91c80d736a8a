import { expect, test, vi } from 'vitest';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { MissionType } from '#framework/ids/MissionType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { standIn } from '#tests/support/standIn.ts';
import { partAt } from '#tests/support/taps.ts';
import { tapWhatIsShown } from '#tests/support/tutorial.ts';

test.each([
  [1, 'btn_1', 1, GuideConst.palace_lv_btn],
  [3, 'btn_6', 1, GuideConst.vip_enter_btn],
  [3, 'btn_6', 0, undefined],
])(
  'tab %i, %s, with the first gift bought %i times, starts the lesson at finger %s',
  async (tab, button, buy, finger) => {
    const client = await startClient({ account: 'mid' });
    standIn(ControllerConst.FirstGiftAct, { isRunning: true, actData: { buy } });
    for (const part of ['unfoldBtn', 'guideYouPlayGrp']) await client.tap(part);
    await client.tap(partAt(`tabs/${tab}`));
    await client.tap(button);
    expect([App.ViewManager.isOpen(ViewConst.GuideYouPlay), App.NewGuideManager?.getFingerId()]).toEqual([
      false,
      finger,
    ]);
  },
);

test('a quest that is done after a lesson was left half done shows its popup', async () => {
  const client = await startClient({ account: 'mid' });
  const lesson = client.server.lord.tables.rows('guide_helpmenu').find(({ menu2 }) => menu2 === 'Recruit');
  App.NewGuideManager?.showNewGuideByGuideYouPlayId(Number(lesson?.step), true);
  // What he gets is no hero, at whose page the lesson would end.
  for (let second = 0; second < 4; second++) await tapWhatIsShown(client);
  App.ViewManager.closeScenceUi();
  const quests = loadedModel(ControllerConst.Mission);
  const id = quests.getCurAgencyTask()?.id ?? 0;
  quests.refreshDatasByService({ up: [{ id, ty: MissionType.Mian, ok: 1, get: 0 }] });
  await client.wait(500);
  expect(App.ViewManager.isOpen(ViewConst.MissionFinish)).toBe(true);
});

test('a channel without free gifts has three menus', async () => {
  const client = await startClient({ account: 'mid' });
  vi.spyOn(platform, 'enableFunc').mockImplementation((id) => id !== FunctionID.FREE_WELFARE);
  App.ViewManager.open(ViewConst.GuideYouPlay);
  expect(client.find('tabs').names).toEqual(['Get Strong', 'Develop', 'Fight']);
});
