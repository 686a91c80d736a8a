/*
 * Opens popups and pages on a client that is started anew for each test, and looks at what they
 * show and what they leave behind: open views, texts, log lines, timers, tweens and the queue of
 * waiting popups. Time passes only where a test waits for loading, rolling or closing. Tests that
 * change the window size of the shared stage register its return before they do so. The last two
 * tests fill the popup queue and interrupt it, by a change of scene and by a lost connection.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { ShowSeqType } from '#common/popups/ShowSeqType.ts';
import { Toast } from '#common/tips/Toast.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import type { Part } from '#engine/display/Part.ts';
import { stage } from '#engine/display/Stage.ts';
import { TextInput } from '#engine/input/TextInput.ts';
import { toStage } from '#engine/input/touch.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { App } from '#framework/App.ts';
import { SceneConsts } from '#framework/ids/SceneConsts.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import { type Opening, openingsOf, openView, viewNamed } from '#tools/gallery/views.ts';
import { type Client, startClient } from './support/client.ts';

const { EmojiView, HelpDetailView, ResLoadingBarView, ScoreFly, SubmitAlertView, CommonTipView } = ViewConst;
/**
 * Replaced before each test, so helpers have to read it when they run.
 */
let client: Client;
beforeEach(async () => {
  client = await startClient({ account: 'mid' });
});
const isOpen = (view: number) => App.ViewManager.isOpen(view);

test('emojis go into the field as long as it has room, and a tap beside them closes the panel', async () => {
  const field = Object.assign(new TextInput(), { x: 100, y: 900, width: 200, height: 50 });
  LayerManager.UI_Main.add(field);
  App.ViewManager.open(EmojiView, field, field, 12);
  await client.wait(200);
  const panel = client.find('grpDlg');
  // The lower edge of the panel stands 24 above the field, which begins at 900.
  expect(panel.y + panel.height).toBe(900 - 24);
  const emojis = () => client.find('pageViewGp').children[0].grpContent.children[0].children;
  await client.tap(emojis()[0]);
  await client.tap(emojis()[3]);
  expect([field.text, isOpen(EmojiView)]).toEqual(['@smile#@wink#', true]);
  // The second emoji was still taken at 7 characters and made 13 of them, although 12 was passed
  // on opening. The third one changes nothing and brings a toast instead.
  await client.tap(emojis()[3]);
  expect([field.text, Toast.contentList.length]).toEqual(['@smile#@wink#', 1]);
  await client.tap('grpMain');
  expect(isOpen(EmojiView)).toBe(false);
  const picked = vi.fn();
  // With a callback and no second field, a pick is reported and not written: the emoji at index 6
  // gives 7, and the panel closes at once.
  App.ViewManager.open(EmojiView, field, undefined, undefined, picked);
  await client.wait(200);
  await client.tap(emojis()[6]);
  expect([picked.mock.calls, isOpen(EmojiView), client.logged]).toEqual([[[7]], false, []]);
  // So high up there is no room for the whole panel above the field, so it stops at the upper edge
  // and doesn't get a negative y.
  field.y = 200;
  App.ViewManager.open(EmojiView, field, field);
  expect(client.find('grpDlg').y).toBe(0);
});

const { LoginGiveHero, PackEquipFilter, WorldQueue } = ViewConst;
test.each([EmojiView, LoginGiveHero, PackEquipFilter, WorldQueue])(
  'view %i closes at a tap beside it, also behind the notch and at the foot of a tall phone',
  async (view) => {
    const { width, height } = stage.windowSize;
    // This also runs when an expectation fails, so that the tall window doesn't reach the tests
    // that follow.
    onTestFinished(() => stage.setWindowSize(width, height));
    stage.setWindowSize(640, 1385);
    // The first tap falls into the topmost 50, which views leave free in a window of this size,
    // and the second 5 above its lower end. Each tap closes the view, so it is opened again for
    // the next.
    for (const y of [5, 1380]) {
      openView(openingsOf(view)[0] as Opening);
      await client.wait(500);
      expect(isOpen(view)).toBe(true);
      stage.touches.begin(5, y);
      stage.touches.end(5, y);
      expect(isOpen(view), `after a tap at ${y}`).toBe(false);
    }
  },
);

test('when a phone is turned, what is open leaves the room below the notch, and takes it again', async () => {
  const { width, height } = stage.windowSize;
  onTestFinished(() => stage.setWindowSize(width, height));
  const hasStrip = () =>
    LayerManager.UI_Tips.children.some((part) => part instanceof Image && part.source === 'common_bt_dataitou_png');
  const shop = App.ViewManager.open(ViewConst.ShopMain);
  App.ViewManager.open(ViewConst.Mail);
  const bars = App.ViewManager.getOpenView(ViewConst.HomeHead);
  const page = App.ViewManager.open(ViewConst.MailInbox);
  // The first size comes again at the end, since the room has to be given back and then taken once
  // more. The third figure is where the views have to begin.
  for (const [wide, high, top] of [
    [640, 1385, 50],
    [1385, 640, 0],
    [640, 1385, 50],
  ] as const) {
    stage.setWindowSize(wide, high);
    await client.wait(50);
    // What is lost above is taken from the height, so the lower edge stays at the end of the
    // stage: beginning at 50 on a stage of 1385, a view is 1335 high.
    expect([shop, bars].map((view) => [view?.y, Math.round(view?.height ?? 0)])).toEqual([
      [top, stage.height - top],
      [top, stage.height - top],
    ]);
    // The page stays at 0 in each window, so the 50 is not added to it a second time.
    expect([hasStrip(), page?.y]).toEqual([top > 0, 0]);
  }
});

test.each([
  ['AnswerMain.question', 'panel'],
  ['BookMain', 'keeperImg'],
  ['BuildUpgrade', 'nowGrp'],
  ['ChapterPost', 'seenGp'],
  ['FirstCharge', 'restGrp'],
  ['HelpDetailView.long', 'grpDlg'],
  ['HomeActIconView', 'passingGrp'],
  ['LeagueBuild.depot', 'cardGp'],
  ['MailReporDetDetail.MINE', 'wordsGp'],
])('%s arranges its %s anew for another stage', async (view, name) => {
  const { width, height } = stage.windowSize;
  onTestFinished(() => stage.setWindowSize(width, height));
  // Gives the box of the part and of its first child in stage coordinates, so a move of any parent
  // counts too. A part that is no Group, or has no children, gives undefined for the second box.
  const placed = async () => {
    await client.wait(1000);
    const part: Part = client.find(name);
    const first = part instanceof Group ? part.children[0] : undefined;
    return [part, first].map((each) => each && [toStage(each).x, toStage(each).y, each.width, each.height]);
  };
  // The view is first opened at this size to learn how it looks when nothing had to be rearranged.
  // It must then look different in the tall window, or a view that never moves would pass, and be
  // the same again after the return.
  stage.setWindowSize(768, 1024);
  const [opening] = viewNamed(view);
  openView(opening as Opening);
  // A map may have been scrolled by a pixel.
  const fresh = (await placed()).map((box) => box?.map((length) => expect.closeTo(length, -0.5)));
  stage.setWindowSize(640, 1385);
  expect(await placed()).not.toEqual(fresh);
  stage.setWindowSize(768, 1024);
  // The lengths in fresh are closeTo matchers with a precision of -0.5, which accept a difference
  // below 10 ** 0.5 / 2, about 1.58.
  expect(await placed()).toEqual(fresh);
});

test('the power rolls to its new value and goes by itself, or leaves nothing when it is closed', async () => {
  const seen = new Set<string>();
  App.ViewManager.open(ScoreFly, 9876, 10_234);
  for (let time = 0; time < 1000; time += 50) {
    await client.wait(50);
    seen.add(client.find('sorceBit').text);
  }
  // The new value '10,234' has six characters and no 9. A sample such as '9,876' has five and a 9,
  // and would fail on both counts.
  expect([...seen].every((power) => power.length === 6 && !power.includes('9'))).toBe(true);
  await client.wait(300);
  // The difference is 10,234 - 9,876 = 358; further down, 4200 - 5000 gives -800.
  expect([client.find('sorceBit').text, client.find('subBit').text]).toEqual(['10,234', '+358']);
  await client.wait(700);
  expect(isOpen(ScoreFly)).toBe(false);
  // Counted before the second opening, because the view is closed after 400 ms, long before it
  // would go by itself, and must take its own timers and tweens with it.
  const [timers, tweens] = [App.TimerManager.count(), Tween.of().length];
  App.ViewManager.open(ScoreFly, 5000, 4200);
  await client.wait(400);
  expect(client.find('subBit').text).toBe('-800');
  App.ViewManager.close(ScoreFly);
  await client.wait(100);
  expect([App.TimerManager.count(), Tween.of().length, client.logged]).toEqual([timers, tweens, []]);
});

test('a scene is entered when its pictures are there, also if one is missing or the bar was asked for again', async () => {
  App.ResourceUtils.createGroup('loadingWorld', ['ui/panel-light', 'nothing_png']);
  App.SceneManager.runScene(SceneConsts.WORLD);
  // The change of scene is already under way, and this asks for the same bar once more. Until the
  // group is done, the current scene remains HOME.
  App.ViewManager.open(ResLoadingBarView, ['loadingWorld']);
  expect([isOpen(ResLoadingBarView), App.SceneManager.getCurrScene()]).toEqual([true, SceneConsts.HOME]);
  await client.wait(3000);
  expect([isOpen(ResLoadingBarView), App.SceneManager.getCurrScene()]).toEqual([false, SceneConsts.WORLD]);
});

test('help has a row for each line; what is said with one button closes before it goes on', async () => {
  App.ViewManager.open(HelpDetailView, 'Help', 'one\n<font color="0xff0000">two</font>\n');
  const rows = client.find('listGrp').children[0].itemList;
  // The line break at the end makes a third, empty row, and the font tags don't appear in the
  // text.
  expect([0, 1, 2].map((index) => rows.rowAt(index).nameLb.text)).toEqual(['one', 'two', '']);
  await client.tap('btnClose');
  // The handler opens the very view that is just closing. If the closing came after the handler,
  // it would take the new question away too, and 'again' would not be found.
  const again = () => App.ViewManager.open(SubmitAlertView, { content: 'again' });
  App.ViewManager.open(SubmitAlertView, { content: 'once', handler: again });
  await client.tap('infoBtn');
  expect([isOpen(HelpDetailView), client.find('descLb').text]).toEqual([false, 'again']);
  await client.tap('infoBtn');
  const told: string[] = [];
  const checkBoxData = { checkBoxCallback: () => told.push('box') };
  const callback = () => told.push('done');
  App.ViewManager.open(CommonTipView, { contentLb: 'Go?', checkBoxData, callback });
  await client.tap('okBtn');
  App.ViewManager.open(CommonTipView, { contentLb: 'Go?', viewLayout: 1, callback });
  expect(client.find('cancelBtn')).toBeUndefined();
  await client.tap('okBtn');
  // The first tap reports the box before the answer. The second window was given no checkBoxData
  // and adds only 'done'.
  expect(told).toEqual(['box', 'done', 'done']);
});

test('a popup that waits while the scene changes shows in the new scene', async () => {
  SequeneceUtils.showVipUpgradeView(2);
  // This one has to wait behind the VIP window, which is still open when the scene changes.
  SequeneceUtils.showLvUpView({ ...client.server.lord.record }, 20);
  App.SceneManager.runScene(SceneConsts.HOME);
  await client.wait(100);
  const { VipUpgrade, CongratulateLvUpView } = ViewConst;
  expect([isOpen(VipUpgrade), App.ViewManager.getOpenView(CongratulateLvUpView)?.onStage]).toEqual([false, true]);
  App.ViewManager.close(CongratulateLvUpView);
  // It would stay false if the VIP window, which the change of scene took away, still counted as
  // being shown.
  expect(SequeneceUtils.getIsSequeneceFree()).toBe(true);
});

test('a lost connection takes back all battles that were to come', async () => {
  SequeneceUtils.showVipUpgradeView(2);
  // Both battles wait behind the VIP window. Nothing here plays them or reports their end, so the
  // queue can only be free at the end if the lost connection dropped them.
  for (let times = 0; times < 2; times++) SequeneceUtils.showSequenceFunc(ShowSeqType.Fight);
  client.server.fault('close');
  await client.wait(2000);
  App.ViewManager.close(ViewConst.VipUpgrade);
  expect(SequeneceUtils.getIsSequeneceFree()).toBe(true);
});
