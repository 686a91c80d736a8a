import { expect, onTestFinished, test, vi } from 'vitest';
import { PopupSign } from '#common/bars/RoundSign.ts';
import { clock } from '#engine/clock.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ActivityConfig } from '#modules/activity/activity/ActivityConfig.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { startClient } from '#tests/support/client.ts';
import { lend } from '#tests/support/lend.ts';
import { loadedModel } from '#tests/support/models.ts';
import { partsOf } from '#tests/support/screen.ts';
import { eventSigns } from '../signs/eventSigns.ts';
import type { HomeActIconView } from '../signs/HomeActIconView.ts';
import { ActSlideShowView } from './ActSlideShowView.ts';

const { LIMIT_GIFT, LOGIN_ACT, WISH, SEVENDAY, FIRST_CHARGE } = ActivityIds;

/** Events with their records, whose signs are pictures of their number and index. */
function events(records: Readonly<Record<number, object>>): void {
  const modelById = ActivityUtil.getActivityModelById;
  lend(ActivityUtil, {
    getActivityModelById: (id) =>
      records[id] ? ({ getRedNum: () => 0, actData: { type: 1, parVer: 1, ...records[id] } } as never) : modelById(id),
    getActivityShowIds: () => Object.keys(records).map(Number),
  });
  lend(ActivityConfig, {
    getActivityShow: (_version, id, index) => `${id} ${index}`,
    getActivityShowEffet: () => 0,
    getActivityType: (id) => (id === SEVENDAY ? 2 : 3),
  });
}
/** The signs behind “All”, each with its picture and its time or word. */
const signs = () =>
  partsOf(App.ViewManager.getOpenView(ViewConst.HomeActIconView) as HomeActIconView).flatMap((part) =>
    part instanceof PopupSign && part.name.startsWith('event')
      ? [[part.iconImg.source, part.timeLb.visible ? part.timeLb.text : '']]
      : [],
  );

test('each event has its sign, with what it is about', async () => {
  const client = await startClient({ account: 'mid' });
  events({
    [SEVENDAY]: {},
    [FIRST_CHARGE]: { giftIndex: 2 },
    [LOGIN_ACT]: { getHomeData: () => ({ idx: 3, lab: '<font color="0x2f8f45">Claim</font>' }) },
    [WISH]: { getActivityLeftCD: () => 3661 },
  });
  App.ViewManager.open(ViewConst.HomeActIconView);
  await client.wait(200);
  // What ends comes first.
  expect(signs()).toEqual([
    [`${WISH} 0`, '01:01:01'],
    [`${SEVENDAY} 0`, ''],
    [`${FIRST_CHARGE} 1`, ''],
    [`${LOGIN_ACT} 3`, 'Claim'],
  ]);
  const open = vi.spyOn(App.ViewManager, 'open');
  for (const event of [SEVENDAY, WISH]) {
    App.ViewManager.open(ViewConst.HomeActIconView);
    await client.wait(200);
    await client.tap(`event${event}`);
    App.ViewManager.closeScenceUi();
  }
  expect(open.mock.calls).toEqual(expect.arrayContaining([[ViewConst.WelfareMain, SEVENDAY], [ViewConst.WishView]]));
});

test('in a wide window each sign keeps its place, however urgent the others are', async () => {
  await startClient({ account: 'mid' });
  stage.setContentSize(1820, 3237);
  onTestFinished(() => stage.setContentSize(640, 1138));
  events({ [SEVENDAY]: {}, [LOGIN_ACT]: {}, [WISH]: { getActivityLeftCD: () => 60 } });
  const inOrder = ActivityUtil.getActivityShowIds().map((event) => `event${event}`);
  expect(eventSigns(() => {}).map(({ name }) => name)).toEqual(inOrder);
});

test('offers share one sign: it counts down to the first that ends, then to the next', async () => {
  const client = await startClient({ account: 'mid' });
  const begun = clock.date();
  const left = (seconds: number) => Math.max(0, Math.ceil(seconds - (clock.date() - begun) / 1000));
  const palace = { getPalaceGiftData: () => ({ taskid: 5 }), isBuy: () => false, getTimeCd: () => left(300) };
  const tactics = { isShowActIcon: true, getActivateCD: () => left(2) };
  lend(loadedModel(ControllerConst.PalaceGift), { actData: palace as never });
  lend(loadedModel(ControllerConst.TacticsAct), { actData: tactics as never });
  events({ [LIMIT_GIFT]: {} });
  App.ViewManager.open(ViewConst.HomeActIconView);
  expect(signs()).toEqual([[`${LIMIT_GIFT} 0`, '00:00:02']]);
  await client.wait(2300);
  expect(signs()).toEqual([[`${LIMIT_GIFT} 0`, '00:04:58']]);
  await client.wait(300_000);
  App.ViewManager.open(ViewConst.HomeActIconView);
  expect(signs()).toEqual([[`${LIMIT_GIFT} 0`, '']]);
});

test('banners follow one another, and a finger moves them', async () => {
  const client = await startClient({ account: 'mid' });
  lend(ActivityConfig, { init: { showTime: { value: '5' } } });
  const tapped = vi.fn();
  const show = stage.add(new ActSlideShowView());
  const slides = (count: number) =>
    Array.from({ length: count }, (_, at) => ({ banner: `b${at}`, callback: () => tapped(at) }));
  show.updateSliderShow(slides(6));
  await client.wait(5100);
  expect(show.cur).toBe(1);
  const swipe = (way: number) => {
    stage.touches.begin(300, 569);
    stage.touches.move(300 + way, 569);
    stage.touches.end(300 + way, 569);
    return show.cur;
  };
  expect([swipe(20), swipe(-40), swipe(5), swipe(60), swipe(60), swipe(60)]).toEqual([1, 2, 2, 1, 0, 0]);
  expect(tapped.mock.calls).toEqual([[2]]);
  for (let times = 0; times < 7; times++) swipe(-50);
  expect(show.cur).toBe(5);
  await client.wait(5100);
  expect(show.cur).toBe(0);
  show.cur = 4;
  show.updateSliderShow(slides(3));
  expect(show.cur).toBe(0);
  show.destroy();
  await client.wait(6000);
  expect(show.cur).toBe(0);
});
