import { join } from 'node:path';
import type { Page } from 'playwright-core';
import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { hush } from '#server/modules/chat/smallTalk.ts';
import { fewTextures, Player } from '#tools/player.ts';
import { root } from '#tools/prepare.mjs';
import { phone, tap, usual } from './fingers.ts';

let player: Player;

beforeAll(async () => {
  player = await Player.start({ probe: join(root, 'tests/browser/probe.ts') });
});
afterAll(() => player?.close());

const views = 'game.classes.App.ViewManager';
const modelOf = (module: number) => `game.classes.App.ControllerManager.getControllerModel(${module})`;

async function enter(account: string): Promise<Page> {
  const page = await player.open(phone, fewTextures);
  await player.enter(page, account);
  await page.addScriptTag({ type: 'module', url: 'probe.js' });
  await page.waitForFunction("globalThis.probe?.find('bag')");
  await page.evaluate(`${views}.closeScenceUi()`);
  return page;
}

async function taps(page: Page, ...parts: string[]): Promise<void> {
  for (const part of parts) {
    await tap(page, part);
    await page.waitForTimeout(700);
  }
}

async function write(page: Page, field: string, text: string): Promise<void> {
  await taps(page, field);
  await page.keyboard.type(text);
}

const reads = (page: Page, text: string) =>
  page.waitForFunction(`${modelOf(ControllerConst.Chat)}.allMsgs.some(({ msg }) => msg === ${JSON.stringify(text)})`);

test('two players talk, become friends, give each other stamina and a red packet, and one blocks the other', async () => {
  const one = await enter('mid1');
  const first = player.server.lord;
  hush(first.realm);
  const other = await enter('mid2');
  const second = player.server.lord;

  await taps(one, 'chatGroup');
  await write(one, 'input', 'Well met @wave#');
  // Or iPhones would enlarge the page.
  const letters = await one.evaluate<string>('getComputedStyle(document.activeElement).fontSize');
  expect(Number.parseFloat(letters)).toBeGreaterThanOrEqual(16);
  const [width, height] = phone;
  await one.setViewportSize({ width, height: height - 250 });
  await one.waitForFunction("document.elementFromPoint(...probe.find('input')) === document.activeElement");
  // With the finger on the button the keyboard goes.
  await one.mouse.move(...(await one.evaluate<[number, number]>("probe.find('sendBtn')")));
  await one.mouse.down();
  await one.setViewportSize({ width, height });
  await one.mouse.up();
  await reads(other, 'Well met @wave#');

  // The uppermost head is that of the newest message.
  await taps(other, 'chatGroup', 'avatarIcon', 'friendBtn', 'chatBtn');
  await write(other, 'input', 'Just');
  // In Safari, the key that only confirms letters of an input method.
  await other.evaluate(
    "document.activeElement.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', keyCode: 229, bubbles: true }))",
  );
  await other.keyboard.type(' us');
  await other.keyboard.press('Enter');
  await reads(one, 'Just us');

  await taps(one, 'socialBtn', 'sendAllBtn');
  await other.waitForFunction(`${modelOf(ControllerConst.Social)}.getGiftAvatar(${first.record.id})`);

  const gold = second.record.g;
  await one.evaluate(`void ${views}.open(${ViewConst.SendRedPacket}, { id: 30010, param: '200' })`);
  await taps(one, 'worldBtn', 'sendBtn');
  await taps(other, 'backBtn', 'chatGroup', 'redPacketGp', 'openBtn');
  await expect.poll(() => second.record.g, { timeout: 30_000 }).toBe(gold + 200);

  await other.evaluate(`${views}.closeScenceUi()`);
  await taps(other, 'chatGroup', 'avatarIcon', 'blackBtn');
  await one.waitForFunction(`!${modelOf(ControllerConst.Social)}.isFriend(${second.record.id})`);

  for (const page of [other, one]) {
    const logged = await page.evaluate<string[]>('game.logged');
    expect(logged.filter((text) => !usual.test(text))).toEqual([]);
    await page.context().close();
  }
}, 400_000);

test('on a phone the word that its keyboard keeps open can be read, and goes out with the first Enter or tap', async () => {
  const page = await enter('mid3');
  hush(player.server.lord.realm);
  const sent = player.server.requests('CHAT_MSG_REQ').length;
  const lines = () => player.server.requests('CHAT_MSG_REQ').slice(sent);
  const device = await page.context().newCDPSession(page);
  const compose = (text: string) =>
    device.send('Input.imeSetComposition', { text, selectionStart: text.length, selectionEnd: text.length });

  await taps(page, 'chatGroup');
  await write(page, 'input', 'Well ');
  await device.send('Emulation.setAutoDarkModeOverride', { enabled: true });
  for (const colorScheme of ['dark', 'light'] as const) {
    await page.emulateMedia({ colorScheme });
    await page.evaluate('document.activeElement.blur()');
    await taps(page, 'input');
    const { x = 0, y = 0, height = 0 } = (await page.locator(':focus').boundingBox()) ?? {};
    const letters = await page.screenshot({ clip: { x, y, width: 40, height } });
    expect((await sharp(letters).stats()).channels[0]?.min, colorScheme).toBeLessThan(100);
  }
  await compose('met');
  // The second one is the phone's own, the first only chooses letters.
  for (const windowsVirtualKeyCode of [229, 13])
    await device.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', key: 'Enter', windowsVirtualKeyCode });
  await expect.poll(lines).toMatchObject([{ content: 'Well met' }]);

  // What is too long is cut before the player's eyes, and only the next tap sends it.
  const most = await page.evaluate<number>(`${views}.getOpenView(${ViewConst.ChatMain}).input.maxChars`);
  await taps(page, 'input');
  await compose('a'.repeat(most + 5));
  await taps(page, 'sendBtn');
  expect(lines().length).toBe(1);
  await taps(page, 'sendBtn');
  await expect.poll(lines).toMatchObject([{ content: 'Well met' }, { content: 'a'.repeat(most) }]);

  // As on iPhones: the keyboard has moved the page up, and it comes back while the finger is on the button.
  for (const aside of [100, 0]) {
    await taps(page, 'input');
    await compose('Again');
    const [x, y] = await page.evaluate<[number, number]>("probe.find('sendBtn')");
    await page.evaluate("document.body.style.height = '200dvh'; canvas.style.position = 'absolute'; scrollTo(0, 330)");
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
      device.send('Input.dispatchTouchEvent', { type, touchPoints });
    await touch('touchStart', { x, y: y - 330 });
    await page.evaluate('scrollTo(0, 0)');
    await touch('touchMove', { x: x - aside, y: y - 330 });
    await touch('touchEnd');
    await page.waitForTimeout(700);
  }
  // The window may show another part of the page as soon as the field closes, while the tap is still being told.
  await write(page, 'input', 'Bye');
  await page.evaluate(`{
    let offsetTop = 100;
    Object.defineProperty(visualViewport, 'offsetTop', { get: () => offsetTop });
    globalThis.scrollTo = () => { offsetTop = 0; };
  }`);
  await taps(page, 'sendBtn');
  await expect.poll(lines).toMatchObject([{}, {}, { content: 'AgainAgain' }, { content: 'Bye' }]);
  await page.context().close();
});
