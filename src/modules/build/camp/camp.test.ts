/*
 * Plays the barracks through a client and a game server: orders are tapped in the views, then the
 * teams, the requests sent and the texts shown are compared. Before each test a new client is
 * started for the account 'mid', and `client` and `barracks` are replaced together. Time passes
 * only through `client.wait`, in milliseconds, whereas the barracks count in seconds. Several
 * tests delay an answer or let a countdown end between two taps.
 */
import { beforeEach, expect, test } from 'vitest';
import { rests } from '#engine/input/rest.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { GameServer } from '#server/core/GameServer.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { slowLine } from '#tests/support/lag.ts';
import { partsOf } from '#tests/support/screen.ts';
import { tablesWith } from '#tests/support/tables.ts';
import { BuildActionType } from '../build/BuildActionType.ts';
import { BuildConfig } from '../build/BuildConfig.ts';
import { modelOfCity } from '../build/records/modelOfCity.ts';
import { CampConst } from './CampConst.ts';
import { CampUtil } from './CampUtil.ts';
import type { CampVo } from './CampVo.ts';
import { e_camp_item } from './e_camp_item.ts';

const { ing, wait, finish, free, more } = e_camp_item;
let client: Client;
let barracks: CampVo;

/**
 * Sets both shared variables, so a test that needs another account can call it again. `barracks`
 * is the infantry's in each case.
 */
async function start(account: string): Promise<void> {
  client = await startClient({ account });
  barracks = CampUtil.getCampVo(BuildId.INFANTRY) as CampVo;
}
beforeEach(() => start('mid'));

/**
 * Kinds in the order of the list, sorted by their number: trains, waits, ready, free, more.
 */
const kinds = () => barracks.getAllTeams().map(({ type }) => type);
const troops = () => CampUtil.getBingNumByBuildId(BuildId.INFANTRY);

test('teams train one after the other, and come when they are called', async () => {
  expect(kinds()).toEqual([free, free, more]);
  App.ViewManager.open(ViewConst.CampNew, BuildId.INFANTRY);
  await client.wait(100);
  client.find('count').value = 20;
  await client.tap('trainBtn');
  // The next choice starts with all that can be trained.
  await client.tap('trainBtn');
  const sent = client.server.requests('BUILD_TRAINING_REQ');
  expect(sent).toMatchObject([{ num: 20 }, { num: BuildConfig.getTrainLimitByLv(barracks.level, 9) }]);
  // The empty list means that no place is left. It is not `undefined`, because the places are
  // counted before the room for troops.
  expect([kinds(), barracks.getFreeTeams(2)]).toEqual([[ing, wait, more], []]);
  // No third team: nothing is sent.
  await client.tap('trainBtn');
  expect(sent).toHaveLength(2);

  // Two seconds past the end, since the city check reports a team only once its countdown is 0,
  // and the answer has to come back.
  await client.wait((barracks.getWordCd() + 2) * 1000);
  expect(kinds()).toContain(finish);
  const before = troops();
  App.ControllerManager.applyFunc(ControllerConst.Camp, CampConst.BUILD_GETTRAINEE_REQ, barracks.location);
  await client.wait(100);
  // Just the first team is collected: the second began when the first was done and still trains.
  expect(troops()).toBe(before + 20);
  expect(client.logged).toEqual([]);
});

test.each([BuildId.INFANTRY, BuildId.SOWAR])(
  'an order that is confirmed late leaves the number that was chosen since, in building %i',
  async (building) => {
    // The order goes to the infantry. The view is then opened again, for the same barracks or for
    // the cavalry's, while the confirmation is still 1000 ms away.
    App.ViewManager.open(ViewConst.CampNew, BuildId.INFANTRY);
    client.server.fault('delay', 'BUILD_TRAINING_REQ', 1000);
    await client.tap('trainBtn');
    App.ViewManager.open(ViewConst.CampNew, building);
    const count = client.find('count');
    await client.tap(count.reduceBtn);
    const chosen = count.value;
    await client.wait(1500);
    // The wait of 1500 ms has let the confirmation in: the infantry has its team, and the chosen
    // number is unchanged.
    expect([kinds(), count.value]).toEqual([[ing, free, more], chosen]);
  },
);

test('a second tap does not train all that can be, where fewer were ordered', async () => {
  App.ViewManager.open(ViewConst.CampNew, BuildId.INFANTRY);
  const train = client.find('trainBtn');
  await client.tap(train);
  // Taken after an order for the full number, when the button does not rest. After the reduced
  // order it does.
  const before = rests(train);
  await client.tap(client.find('count').reduceBtn);
  await client.tap(train);
  expect([before, rests(train)]).toEqual([false, true]);
});

test('a tap that is on its way to one waiting team does not dismiss another', async () => {
  // This account has three teams, so one can train while two wait. No place is left for a higher
  // VIP level to open.
  await start('rich');
  App.ViewManager.open(ViewConst.CampNew, BuildId.INFANTRY);
  for (let team = 0; team < 3; team++) {
    client.find('count').value = 500;
    await client.tap('trainBtn');
  }
  expect(kinds()).toEqual([ing, wait, wait]);
  await client.wait(1000);
  // Row 0 trains, row 1 is the first that waits. Once it is dismissed, the other waiting team
  // moves up into row 1, under the same button, which must rest by then.
  const cancel = client.find('itemList').itemList.rowAt(1).cancelBtn;
  const before = rests(cancel);
  await client.tap(cancel);
  await client.wait(50);
  expect([before, kinds(), rests(cancel)]).toEqual([false, [ing, wait, free], true]);
});

test('who agrees to finish a team that is ready by then pays nothing for the next one', async () => {
  App.ViewManager.open(ViewConst.CampNew, BuildId.INFANTRY);
  // Two teams, so that another one starts training while the question about the first is still
  // open.
  for (const count of [20, 100]) {
    client.find('count').value = count;
    await client.tap('trainBtn');
  }
  await client.wait(500);
  await client.tap('speedupBtn');
  await client.wait(500);
  await client.tap('finishBtn');
  // Lets the team of 20 finish before the player agrees.
  await client.wait((barracks.getWordCd() + 3) * 1000);
  expect([kinds(), App.ViewManager.isOpen(ViewConst.SpeedUp)]).toEqual([[ing, finish, more], false]);
  await client.tap('okBtn');
  // The late consent changes no team and sends no request.
  expect([kinds(), client.server.requests('BUILD_TRAININGSPEED_REQ')]).toEqual([[ing, finish, more], []]);
});

test('a full barracks trains nobody', async () => {
  client.server.push('AVATAR_UPDATE_PUSH', { inf: 10_000_000 });
  await client.wait(0);
  // There are free places here, so the room is checked, and mode 2 answers `undefined` instead of
  // an empty list.
  expect([barracks.getIsFull(), barracks.getFreeTeams(2)]).toEqual([true, undefined]);
  App.ViewManager.open(ViewConst.CampNew, BuildId.INFANTRY);
  await client.wait(100);
  expect([client.find('trainBtn').enabled, client.find('finishBtn').enabled]).toEqual([false, false]);
  await client.tap('trainBtn');
  expect([client.find('mostLabel').text, client.find('txtLb').text]).toEqual([App.tr(5843), App.tr(5843)]);
});

test.each([
  [ViewConst.CampNew, 'timeLabel'],
  [ViewConst.HospitalView, 'lbTime'],
])('while the lord is loaded anew over a slow line, view %i goes on showing what he has', async (view, time) => {
  const server = new GameServer({ tables: await tablesWith() });
  const line = slowLine(server);
  client = await startClient({ server, account: 'mid' });
  App.ViewManager.open(view as typeof ViewConst.CampNew, BuildId.INFANTRY);
  await client.wait(300);
  // Joins the time and the costs into one string; parts without a text add nothing.
  const said = () => [client.find(time), ...partsOf(client.find('costs'))].flatMap((part) => part.text ?? []).join();
  const before = said();
  line.lag = 1500;
  server.fault('close');
  const meanwhile = new Set<string>();
  // The first loop waits until the loss of the connection is noticed, the second samples the view
  // until the client is ready again.
  while (App.readyNotify) await client.wait(200);
  while (!App.readyNotify) {
    await client.wait(200);
    // Asked once more because loading may have ended during the 200 ms.
    if (!App.readyNotify) meanwhile.add(said());
  }
  // Exactly one text, the one from before. An empty set would fail too, so at least one sample
  // must fall into the loading.
  expect([...meanwhile]).toEqual([before]);
});

test('the ring offers what the barracks can do now', async () => {
  const { INFO, LVUP, LVUPSPEED } = BuildActionType;
  expect(barracks.getBuildActionBtns()?.slice(0, 2)).toEqual([INFO, LVUP]);
  client.server.push('BUILD_PUSH', {
    bqs: [{ loc: barracks.location, tid: barracks.id, ft: 600, isF: 1, rh: 0, qid: 1, t: 2 }],
  });
  await client.wait(0);
  // Looks the building up by its cell again, so the check does not depend on the record fetched at
  // the start.
  expect(modelOfCity().getBuildByCell(barracks.location)?.getBuildActionBtns()).toContain(LVUPSPEED);
});
