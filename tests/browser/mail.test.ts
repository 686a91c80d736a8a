/*
 * Leads two lords through their battle reports and mail by taps alone, and checks that each step
 * reaches the server or opens the right view. `inCity` brings a lord into a city with no windows
 * open, and `leave` reads the client's log before the page goes. In between, `view` writes
 * expressions that are evaluated in the page, not here. Both tests share one server and its list
 * of requests.
 */
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { visits } from '#server/modules/world/visitors.ts';
import { fewTextures, Player } from '#tools/player.ts';
import { root } from '#tools/prepare.mjs';
import { phone, tap, usual } from './fingers.ts';

let player: Player;

beforeAll(async () => {
  player = await Player.start({ probe: join(root, 'tests/browser/probe.ts') });
});
afterAll(() => player?.close());

const view = (id: number) => `game.classes.App.ViewManager.getOpenView(${id})`;
/**
 * Waits for exactly one request of that name since the server started. Each name may therefore be
 * asked for just once in these tests: a second such request would make the count 2 and fail.
 */
const asked = (name: string) => expect.poll(() => player.server.requests(name).length, { timeout: 30_000 }).toBe(1);

async function inCity(account: string): Promise<Page> {
  const page = await player.open(phone, fewTextures);
  await player.enter(page, account);
  await page.addScriptTag({ type: 'module', url: 'probe.js' });
  await page.waitForFunction('globalThis.probe');
  await page.evaluate('game.classes.App.ViewManager.closeScenceUi()');
  return page;
}

async function leave(page: Page): Promise<void> {
  const logged = await page.evaluate<string[]>('game.logged');
  expect(logged.filter((text) => !usual.test(text))).toEqual([]);
  await page.context().close();
}

/**
 * Never set back, because a part keeps the name it was given: with a name used twice, the probe
 * could find the earlier part.
 */
let namesGiven = 0;

/** Rows and tabs have no names: the part that the expression gives gets one, to be found by. */
async function tapUnnamed(page: Page, part: string): Promise<void> {
  const name = `unnamed${++namesGiven}`;
  // While the part is missing, the first half is false and the wait polls again; nothing is named
  // until the row or tab exists.
  await page.waitForFunction(`!!(${part}) && !!Object.assign(${part}, { name: '${name}' })`);
  await tap(page, name);
}

test('the card of a battle leads to its report, which is saved, shared and replayed', async () => {
  const page = await inCity('mid');
  visits.attack(player.server.lord, 1);
  // Until the view is open the expression gives undefined, which isn't 0, so this waits both for
  // the view and for its card to reach its place.
  await page.waitForFunction(`${view(ViewConst.ReportQuick)}?.card.x === 0`);
  await tap(page, 'card');
  await tap(page, 'collectBtn');
  await asked('MAIL_REPORT_SAVE_REQ');
  await tap(page, 'shareBtn');
  await tap(page, 'btnWorld');
  await asked('MAIL_REPORT_SHARE_REQ');
  await tap(page, 'replayBtn');
  await page.waitForFunction(`!!${view(ViewConst.Fight)}`);
  await leave(page);
}, 300_000);

test('from the mailbox a lord deletes, claims, finds an attacker, and attacks what was scouted', async () => {
  const page = await inCity('rich');
  const tapRow = (box: number, at: number) => tapUnnamed(page, `${view(box)}?.list.itemList.rowAt(${at})`);
  const tapTab = (tabs: string, at: number) => tapUnnamed(page, `${tabs}.list.rowAt(${at})`);
  const openBox = async (tab: number) => {
    await tap(page, 'mail');
    await tapTab(`${view(ViewConst.MailReport)}?.boxTabs`, tab);
  };
  // Both are needed: the world has to be open and the mailbox gone before the next tap.
  const inWorld = () => page.waitForFunction(`!!${view(ViewConst.WorldBase)} && !${view(ViewConst.Mail)}`);

  await openBox(0);
  await tapRow(ViewConst.MailReportAtk, 0);
  await tap(page, 'deleteBtn');
  await asked('MAIL_REPORT_DEL_REQ');
  await tapTab(`${view(ViewConst.Mail)}?.tabs`, 1);
  await tap(page, 'claimAllBtn');
  await asked('MAIL_ATTACHE_OBTAIN_REQ');
  await tapTab(`${view(ViewConst.Mail)}?.tabs`, 0);
  await tapTab(`${view(ViewConst.MailReport)}?.boxTabs`, 1);
  await tapRow(ViewConst.MailReportDef, 0);
  await tap(page, 'findBtn');
  await inWorld();

  await openBox(2);
  await tapRow(ViewConst.MailReportDetect, 1);
  await tap(page, 'replayBtn');
  await tap(page, 'sendBtn');
  await asked('CITY_CREATETASK_REQ');
  await inWorld();
  await leave(page);
}, 300_000);
