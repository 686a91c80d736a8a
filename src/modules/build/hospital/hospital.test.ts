/*
 * Plays the infirmary through its window against a test server: the buttons and the bed limit, a
 * whole healing from choice to collection, and the choice after a lost connection. Each test
 * starts its own client, so wounded and healing from one do not reach the next. Steps within a
 * test build on each other, since the window, the record and the server keep their state between
 * taps.
 */
import { beforeEach, expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ResourceConst } from '#framework/ids/ResourceConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { bubbleOf } from '#modules/home/home/building/bubbleOf.ts';
import { bubbleTapped } from '#modules/home/home/building/bubbleTapped.ts';
import { hospital } from '#server/modules/build/hospital.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { BuildBubbleType } from '../build/BuildBubbleType.ts';
import { modelOfCity } from '../build/records/modelOfCity.ts';
import type { HospitalVo } from './HospitalVo.ts';

let client: Client;
let infirmary: HospitalVo;

// The record is fetched after the client has started, because it belongs to the city of that
// client; one kept from an earlier test would be stale.
beforeEach(async () => {
  client = await startClient({ account: 'mid' });
  infirmary = modelOfCity().getBuildDataById(BuildId.HOSPITAL) as HospitalVo;
});

test('while nobody is wounded all buttons are grey; when the beds are full the page says what that means', async () => {
  // All four kinds are set to 0, as a single one left over would give the buttons something to
  // choose.
  infirmary.refreshDatasByService({ hi: 0, hc: 0, har: 0, had: 0 });
  App.ViewManager.open(ViewConst.HospitalView);
  await client.wait(100);
  const isEnabled = (name: string) => client.find(name)?.enabled;
  expect(['btnSel', 'btnFinish', 'btnHeal'].map(isEnabled)).toEqual([false, false, false]);
  // Only infantry is sent, far above the 13,224 beds expected below. The window is then opened
  // afresh for the new count.
  infirmary.refreshDatasByService({ hi: 99_999 });
  App.ViewManager.close(ViewConst.HospitalView);
  App.ViewManager.open(ViewConst.HospitalView);
  expect(client.find('lbBeds').text).toBe('13,224 beds full: any more die');
});

test('the wounded are chosen, healed, and come home', async () => {
  App.ViewManager.open(ViewConst.HospitalView);
  await client.wait(100);
  await client.tap('btnSel');
  // After the tap on btnSel nobody is chosen, so the count below starts from 0: plus, plus and
  // minus leave 1.
  expect(client.find('btnHeal').enabled).toBe(false);
  // The uppermost row is the last one; plus raises the count.
  await client.tap('plusBtn');
  await client.tap('plusBtn');
  await client.tap('subBtn');
  await client.tap('btnHeal');
  const [request] = client.server.requests('BUILD_HEAL_REQ') as { hos: string; costType: number }[];
  // One kind of troops with a count of 1, healed in the ordinary time and not at once.
  expect(request).toMatchObject({ hos: expect.stringMatching(/^\d+:1;$/), costType: 1 });
  expect([infirmary.isHH(), infirmary.getHealNum(), App.ViewManager.isOpen(ViewConst.HospitalView)]).toEqual([
    true,
    1,
    false,
  ]);

  // Seconds become milliseconds here. The two extra seconds leave room for the exchange that ends
  // the healing once the time is up.
  await client.wait(((infirmary.getLeftTime() ?? 0) + 2) * 1000);
  expect([infirmary.isHH(), bubbleOf(infirmary)?.[0]]).toEqual([false, BuildBubbleType.HOSPITAL]);
  // The request has the form `id:1;`, so the part before the colon is the kind of troops, which is
  // also the id under which the lord's stock is read.
  const troops = Number(request?.hos.split(':')[0]);
  const before = modelOf(ControllerConst.Avatar)?.getAvatarRes(troops) ?? 0;
  bubbleTapped(BuildBubbleType.HOSPITAL, infirmary);
  await client.wait(100);
  // The healed soldier joins the stock only after the bubble is tapped, and then nothing is left
  // to collect.
  expect([modelOf(ControllerConst.Avatar)?.getAvatarRes(troops), infirmary.isCanGet()]).toEqual([before + 1, false]);
  expect(client.logged).toEqual([]);
});

test('after a lost connection the same wounded are chosen as before, unless others lie there', async () => {
  App.ViewManager.open(ViewConst.HospitalView);
  await client.wait(100);
  await client.tap('btnSel');
  await client.tap('plusBtn');
  const labels = [client.find('btnHeal').label];
  // The first label is taken before any loss. Coming back to 300 infantry keeps the choice of 1;
  // coming back to 301 drops it, and the button shows text 9003.
  for (const count of [300, 301]) {
    client.server.lord.of(hospital).wounded.set(ResourceConst.INFANTRY, count);
    client.server.fault('close');
    await client.wait(6000);
    labels.push(client.find('btnHeal').label);
  }
  expect(labels).toEqual([App.tr('治疗{0}', 1), App.tr('治疗{0}', 1), App.tr(9003)]);
});
