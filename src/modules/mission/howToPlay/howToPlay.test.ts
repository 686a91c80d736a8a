import { expect, test, vi } from 'vitest';
import { FunctionID } from '#boot/platform/FunctionID.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { GuideConst } from '#framework/ids/GuideConst.ts';
import { MissionType } from '#framework/ids/MissionType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import { standIn } from '#tests/support/standIn.ts';
import { partAt } from '#tests/support/taps.ts';
import { tapFinger, tapWhatIsShown } from '#tests/support/tutorial.ts';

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

const ask = (client: Client, label: string) => {
  const entry = client.server.lord.tables.rows('guide_helpmenu').find(({ menu2 }) => menu2 === label);
  App.NewGuideManager?.showNewGuideByGuideYouPlayId(Number(entry?.step), true);
};

test.each([
  ['Level Up', ViewConst.HeroAttr],
  ['Promote', ViewConst.HeroExercise],
  ['Skills', ViewConst.HeroSkill],
  ['Gear', ViewConst.HeroDetail],
  ['Bonds', ViewConst.HeroFetter],
  ['Recruit', ViewConst.RecruitHeroView],
  ['Research', ViewConst.TnolyMainView],
  ['Train Troops', ViewConst.CampNew],
  ['Talents', ViewConst.AvatarTalentView],
])('"%s" ends on its page, where the lord chooses', async (label, page) => {
  const client = await startClient({ account: 'mid' });
  ask(client, label);
  for (let second = 0; second < 6; second++) await tapWhatIsShown(client);
  expect([App.NewGuideManager?.currStep, App.ViewManager.isOpen(page)]).toEqual([undefined, true]);
});

test('without an Academy, "Research" begins with building it', async () => {
  const client = await startClient({ account: 'new', tutorial: true });
  ask(client, 'Research');
  expect(App.NewGuideManager?.getFingerId()).toBe(GuideConst.tnoly_create_btn);
});

test.each([
  ['Rebels', 1],
  ['Talents', 2],
])('the finger of "%s" doesn’t come back to the button that has told why it is closed', async (label, taps) => {
  const client = await startClient({ account: 'new', tutorial: true });
  const told = vi.spyOn(Toast, 'showTipsDownToUp');
  ask(client, label);
  for (let tap = 0; tap < taps; tap++) {
    await client.wait(1000);
    await tapFinger(client);
  }
  await client.wait(7000);
  expect([told.mock.lastCall?.[0], App.NewGuideManager?.guideFinger?.onStage]).toEqual([
    expect.stringContaining('needed'),
    false,
  ]);
});

test('the finger comes back if what has told why it is closed only lay above its control', async () => {
  const client = await startClient({ account: 'new', tutorial: true });
  const told = vi.spyOn(Toast, 'showTipsDownToUp');
  lordRecord().lv = 5;
  ask(client, 'Talents');
  for (const part of ['chatGroup', 'socialBtn']) {
    await client.wait(1000);
    await client.tap(part);
  }
  App.ViewManager.close(ViewConst.ChatMain);
  await client.wait(7000);
  expect([told.mock.lastCall?.[0], App.NewGuideManager?.guideFinger?.onStage]).toEqual([
    expect.stringContaining('needed'),
    true,
  ]);
});

test('while the army of a lesson is out, the next lesson for one doesn’t begin, and the page says why', async () => {
  const client = await startClient({ account: 'mid' });
  ask(client, 'Gather');
  for (let second = 0; second < 12; second++) await tapWhatIsShown(client);
  App.ViewManager.open(ViewConst.GuideYouPlay);
  await client.tap(partAt('tabs/2'));
  const told = vi.spyOn(Toast, 'showTipsDownToUp');
  await client.tap('btn_2');
  expect([told.mock.calls, App.NewGuideManager?.currStep]).toEqual([[['Your army is still on its way']], undefined]);
});

test('a quest that is done after a lesson was left half done shows its popup', async () => {
  const client = await startClient({ account: 'mid' });
  ask(client, 'Palace');
  await tapWhatIsShown(client);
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
