/*
 * Plays the client in a real browser against a game server, and checks both what the page shows
 * and which requests the server got. One player serves all these tests, while each test opens a
 * page of its own and closes its context at the end. The list of requests outlives a test, so
 * requests are counted from a number taken beforehand. Parts of the game are drawn on a canvas and
 * can't be clicked as elements: where a test needs them, `probe.js` is put into the page, and taps
 * go to the places that it finds.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { serve } from '#server/serve.ts';
import { buildClient } from '#tools/build/client.ts';
import { filesBelow } from '#tools/build/files.ts';
import { fewTextures, Player, windowOf } from '#tools/player.ts';
import { root } from '#tools/prepare.mjs';
import { phone, tap, usual } from './fingers.ts';
import { Line } from './line.ts';

let player: Player;

beforeAll(async () => {
  player = await Player.start({ probe: join(root, 'tests/browser/probe.ts') });
});
afterAll(() => player?.close());

/** Taps whatever asks for it until the player is there. The game's time runs ahead wherever there is nothing to tap. */
async function tapAlong(page: Page, isThere: () => Promise<boolean>, most: number): Promise<void> {
  // With `most` at 30, rounds 0 to 29 may tap and the next one fails here, so a button that leads
  // nowhere can't keep the loop going for ever.
  for (let taps = 0; ; taps++) {
    expect(taps).toBeLessThan(most);
    await page.evaluate('probe.pass(600)');
    // With nothing to tap, `void` makes the result undefined and the wait polls again 30 ms later;
    // meanwhile `pass(1000)` has moved the game on by 34 frames of 30 ms, that is 1020 ms. A place
    // that is found ends the wait and becomes the point of the tap.
    const look = 'globalThis.probe.whatIsShown() ?? void probe.pass(1000)';
    const shown = await page.waitForFunction<[number, number]>(look, undefined, { polling: 30 });
    if (await isThere()) return;
    await page.touchscreen.tap(...(await shown.jsonValue()));
  }
}

test('a new player registers, and fights his way into his city by tapping what is shown', async () => {
  const page = await player.open(phone, fewTextures);
  await page.click('#registerBtn');
  await page.click('#fastReg');
  await page.click('#loginBtn');
  await page.evaluate('game.enter()');
  await page.addScriptTag({ type: 'module', url: 'probe.js' });
  player.server.fault('refuse', 'DRAGON_FIGHT_REQ');
  await tapAlong(page, async () => Boolean(await page.evaluate("probe.find('bag')")), 90);
  expect(player.server.lord.record.preface).toBe(1);
  const logged = await page.evaluate<string[]>('game.logged');
  expect(logged.filter((text) => !usual.test(text))).toEqual([]);
  await page.context().close();
}, 120_000);

test('who registers anew types over his last name, and Enter registers the new one', async () => {
  const page = await player.open([1280, 800]);
  for (const account of ['first', 'second']) {
    await page.click('#registerBtn');
    // Keys go to whatever has the focus, and no field is clicked: the dialog must focus the
    // account field by itself, and the text in it must give way to the typing. Otherwise the
    // second round could end with `firstsecond`.
    for (const [text, key] of [
      [account, 'Tab'],
      [`of ${account}`, 'Enter'],
    ] as const) {
      await page.keyboard.type(text);
      await page.keyboard.press(key);
    }
    const login = ['#accountInput', '#passwordInput'].map((field) => page.inputValue(field));
    expect(await Promise.all(login)).toEqual([account, `of ${account}`]);
  }
  // Or he begins in the dialog that he sees first.
  await page.keyboard.type('third');
  await page.click('#registerBtn');
  expect(await page.inputValue('#regAccountInput')).toBe('third');
  await page.context().close();
});

test('the login stands above the keyboard of a phone', async () => {
  const free = 340;
  const page = await player.open(
    phone,
    "Object.defineProperty(globalThis, 'visualViewport', { value: Object.assign(new EventTarget(), { offsetTop: 0, scale: 1 }) })",
  );
  await page.evaluate(`Object.assign(visualViewport, { height: ${free} }).dispatchEvent(new Event('resize'))`);
  const [field, button] = await Promise.all(['#accountInput', '#loginBtn'].map((id) => page.locator(id).boundingBox()));
  // A missing box must not pass: without the field, -1 > 0 is false, and without the button, 340 +
  // 0 < 340 is false too.
  expect([(field?.y ?? -1) > 0, (button?.y ?? free) + (button?.height ?? 0) < free]).toEqual([true, true]);
  await page.context().close();
});

test('the page’s title stays until the game’s sign is seen, and takes no taps from the login screen', async () => {
  const page = await player.open(phone, fewTextures);
  await page.evaluate("loginUserAccount('mid', 'secret')");
  await page.waitForSelector('body.titled');
  const title = "document.querySelector('h1')";
  const isSeen = (opacity: number) => page.waitForFunction(`getComputedStyle(${title}).opacity === '${opacity}'`);
  await isSeen(0);
  // One pixel inside the title's upper left corner. The title keeps its box at opacity 0, so only
  // the answer `CANVAS` shows that a finger there reaches the game.
  const touched = `(({ left, top }) => document.elementFromPoint(left + 1, top + 1))(${title}.getBoundingClientRect())`;
  expect(await page.evaluate(`${touched}.tagName`)).toBe('CANVAS');
  // As in a channel whose own login takes its time.
  await page.evaluate('document.getElementById("loading").hidden = false');
  await isSeen(1);
  await page.context().close();
});

test('a new player enters, looks around, loses the connection and comes back', async () => {
  const page = await player.open(phone, fewTextures);
  await player.enter(page, 'new-visitor');
  const { record } = player.server.lord;
  await page.addScriptTag({ type: 'module', url: 'probe.js' });
  await page.waitForFunction("globalThis.probe?.find('bag')");
  await page.evaluate('probe.skipTutorial()');

  await tap(page, 'bag');
  // `framesDrawn` returns a promise, which `waitForFunction` awaits: the condition holds once 300
  // ms have gone by without a drawn frame. So an open window at rest must draw nothing, while the
  // city behind it must draw again within a second.
  await page.waitForFunction("probe.find('backBtn') && probe.framesDrawn(300).then((frames) => frames === 0)");
  await tap(page, 'backBtn');
  expect(await page.evaluate('probe.framesDrawn(1000)')).toBeGreaterThan(0);
  await tap(page, 'avatarHead');
  await page.waitForFunction("probe.find('backBtn')");
  await page.keyboard.press('Escape');
  await page.waitForFunction("!probe.find('backBtn')");

  const logins = player.server.requests('ACCOUNT_LOGIN_REQ').length;
  // Changed on the server before the connection ends, so the client has to take over the lord's
  // data again to show 4321.
  record.g = 4321;
  player.server.fault('close');
  await page.waitForFunction('game.classes.App.readyNotify === false');
  await page.evaluate('game.enter()');
  expect(player.server.requests('ACCOUNT_LOGIN_REQ')).toHaveLength(logins + 1);
  const lord = `game.classes.App.ControllerManager.getControllerModel(${ControllerConst.Avatar})`;
  expect(await page.evaluate(`${lord}.getAvatarInfo().g`)).toBe(4321);

  const [first, kept, without, again, restored, grey = ''] = await page.evaluate<string[]>(
    "probe.unloaded('badge/vip-9')",
  );
  // `0,0,0,255` is the black fill beneath the picture, which may show only when the picture
  // returns to the stage without its file. While it stays on the stage it keeps its look although
  // the file was given up, and a lost drawing context must not change it either.
  expect([kept, without, again, restored]).toEqual([first, '0,0,0,255', first, first]);
  expect(first).not.toBe(without);
  const [red, green, blue] = grey.split(',');
  // Grey means equal channels: `90,90,90,255` would pass, `90,80,90,255` would not. The last item
  // demands that the colour has changed at all.
  expect([red, red, red, again === grey]).toEqual([red, green, blue, false]);
  // The offsets of the nested clips add up and leave x from 50 to 200 and y from 100 to 300, less
  // a corner of 80 at the lower right. So 220 is too far right, 80 too high, 40 too far left, and
  // (190, 290) falls into the cut corner.
  const [within, right, above, corner, left] = ['[120, 150]', '[220, 150]', '[120, 80]', '[190, 290]', '[40, 150]'];
  // `undefined` gives no clip a layer of its own, 0 to 3 give one to each clip in turn, and the
  // answers must not differ. The first five are for the board where it was made, the others for
  // the moved board.
  for (const layer of [undefined, 0, 1, 2, 3]) {
    const clipped = await page.evaluate(`probe.clipped([${[within, right, above, corner, left]}], ${layer})`);
    expect(clipped).toEqual([true, false, false, false, false, true, false, false, false, false]);
  }
  // Light is added channel by channel: in hexadecimal 20 + 30, 40 + 20 and 60 + 10 make 50, 60 and
  // 70, which are 80, 96 and 112.
  expect(await page.evaluate("probe.lit('#204060', '#302010')")).toBe('80,96,112,255');
  const [start, moved, round] = await page.evaluate<string[]>("probe.streamed('v1_img_lvjian_png', 0, 0.5, 0)");
  expect([round, moved === start]).toEqual([start, false]);
  await page.evaluate('probe.emptied()');
  const logged = await page.evaluate<string[]>('game.logged');
  expect(logged.filter((text) => !usual.test(text))).toEqual([]);
  await page.context().close();
});

/** As on phones that know only the first version of WebGL. */
const firstVersion = `{
  const { prototype } = HTMLCanvasElement;
  const { getContext } = prototype;
  prototype.getContext = function (kind, ...others) {
    return kind === 'webgl2' ? null : getContext.call(this, kind, ...others);
  };
}`;

test('a page that could not load the game says so; a tap tries again, however slow the line', async () => {
  const line = await Line.to(player.served.url);
  const page = await (await player.browser.newContext(windowOf(...phone))).newPage();
  await page.route('**/config.js', (route) => route.abort(), { times: 1 });
  await page.goto(line.url);
  // Slow only now, so the first, failing load is quick. The infinite rate leaves just the delay: a
  // new connection takes 800 ms to open, then a request and its answer take 400 ms each.
  line.slow({ delay: 800, rate: Number.POSITIVE_INFINITY });
  await page.getByText('The game could not be loaded. Tap anywhere to try again.').tap();
  await page.waitForRequest('**/manifest.json?*');
  line.free();
  await page.waitForSelector('#loginDialog', { state: 'visible' });
  await page.context().close();
  line.close();
});

test.each([
  ['the login screen', 'secret'],
  ['the notice of a refused login', ''],
])('%s is seen also where the adapter of the channel takes no loading picture away', async (_, pwd) => {
  const page = await (await player.browser.newContext(windowOf(...phone))).newPage();
  const settings = { platform: 'ios', testAccount: { acc: 'mid', pwd } };
  // The init script runs before `_gameCfg_` exists, so it waits until the document has been parsed
  // to lay the settings over it.
  await page.addInitScript(
    `addEventListener('DOMContentLoaded', () => Object.assign(_gameCfg_, ${JSON.stringify(settings)}))`,
  );
  await page.goto(`${player.served.url}host.html`);
  await page.waitForSelector('#loading', { state: 'visible' });
  await page.waitForSelector('#loading', { state: 'hidden' });
  await page.context().close();
});

/** As Safari before 16.4. */
const knowingNoLookbehind = (known: RegExpConstructor) =>
  new Proxy(known, {
    apply(_, __, [source, flags]) {
      if (source.includes('(?<=')) throw new SyntaxError();
      return known(source, flags);
    },
  });

test.each([
  ['can draw nothing', 'HTMLCanvasElement.prototype.getContext = () => null', 'WebGL is missing or switched off'],
  ['is too old', 'delete Array.prototype.toSpliced', 'This browser is too old'],
  ['knows no lookbehind', `RegExp = ${knowingNoLookbehind}(RegExp)`, 'This browser is too old'],
])('a browser that %s says why', async (_, lack, text) => {
  const context = await player.browser.newContext(windowOf(...phone));
  await context.addInitScript(lack);
  const page = await context.newPage();
  await page.goto(player.served.url);
  await page.getByText(text).waitFor();
  await context.close();
});

test('with the first version of WebGL no picture turns black', async () => {
  const page = await player.open(phone, firstVersion);
  const refused: string[] = [];
  // Browsers report a refused WebGL call in the console, with names such as `INVALID_OPERATION`,
  // and throw nothing. Listening must start before the player enters, or the first pictures would
  // go unheard.
  page.on('console', (message) => message.text().includes('INVALID') && refused.push(message.text()));
  await player.enter(page, 'mid');
  await page.waitForTimeout(2000);
  expect(refused).toEqual([]);
  await page.context().close();
});

test('the tutorial leads a new lord from his name to a grown Palace', async () => {
  const page = await player.open(phone, fewTextures);
  await player.enter(page, 'new-pupil');
  await page.addScriptTag({ type: 'module', url: 'probe.js' });
  const claimed = player.server.requests('MISSION_FINISH_REQ').length;
  await tapAlong(page, async () => player.server.requests('MISSION_FINISH_REQ').length >= claimed + 2, 30);
  await page.context().close();
});

test('the client for distribution needs only a key, which stays through builds, and tests have no hold on it', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'client-'));
  const settings = join(folder, 'config.js');
  // Written before the build into the same folder, and handed to the page afterwards: a build that
  // replaced this file would take the key from the page.
  writeFileSync(settings, `var _gameCfg_ = { encryptKey: '${player.server.encryptKey}' };`);
  await buildClient(folder, { development: false });
  const files = filesBelow(folder).map((file) => [file, readFileSync(join(folder, file), 'utf8')]);
  const { url, close } = await serve(player.server, { client: Object.fromEntries(files) });
  const page = await (await player.browser.newContext(windowOf(...phone))).newPage();
  await page.addInitScript(fewTextures);
  await page.route('**/config.js', (route) => route.fulfill({ path: settings }));
  await page.goto(url);
  await page.waitForSelector('#loginDialog', { state: 'visible' });
  const errors: string[] = [];
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  page.on('pageerror', (error) => errors.push(String(error)));
  const entered = player.server.requests('AVATAR_LOAD_REQ').length;
  await page.evaluate("loginUserAccount('new-in-town', 'secret')");
  await expect.poll(() => player.server.requests('AVATAR_LOAD_REQ').length, { timeout: 30_000 }).toBe(entered + 1);
  expect([await page.evaluate('typeof game'), errors]).toEqual(['undefined', []]);
  await page.context().close();
  close();
  rmSync(folder, { recursive: true });
});
