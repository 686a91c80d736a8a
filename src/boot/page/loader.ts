/** Brings the client into its page: loads its scripts, shows how far that is, and starts the engine. */

import { assign, extend } from '#engine/assign.ts';
import { Log } from '#engine/Log.ts';
import { completeSettings } from './completeSettings.ts';
import { element, show } from './elements.ts';
import { tr } from './tr.ts';

interface Manifest {
  /** The engine and all that leads to the login screen. */
  readonly initial: readonly string[];
  /** The game. It is loaded while the player logs in. */
  readonly game: readonly string[];
}

let loaded = 0;
let total = 0;
/** Set once the client shows its first screen: from then on the player sees that, no more the page's bar. */
let isStarted = false;
/** The player has to wait for the game: then a text over the client tells the progress. */
let isWaiting = false;
let loadGame = () => {};
let gameReady = () => {};
const isGameReady = new Promise<void>((ready) => {
  gameReady = ready;
});

const progressText = () => tr('资源加载中,请耐心等待...{0}/{1}', loaded, total);

/** Widths are in rem, of which the page is 16 wide. */
function runMainProgress(percent: number, text?: string): void {
  const width = (percent / 100) * 8.26875;
  element('process1Content').style.width = `${width}rem`;
  // The bright head does not fit into a shorter bar.
  show('startGreen', width >= 2.90625);
  element('startGreen').style.left = `${width - 1.00625}rem`;
  if (text) processMessage(text);
}

function processMessage(text: string): void {
  element('process1Txt').textContent = text;
}

function existLoginScene(): void {
  show('bgImg', false);
  endLoading();
}

/** The client has something to show. While the player looks at it, the game's scripts may keep the browser busy. */
export function endLoading(): void {
  show('loading', false);
  loadGame();
}

function popUiMessage(message: string): void {
  tellFailure(tr('{0} 请点击任意地方重试!', message));
}

function tellFailure(text: string): void {
  element('popmessage').textContent = text;
  show('POP_TIPS', true);
}

function loadSingleScript(path: string, callback: () => void): void {
  const script = document.createElement('script');
  script.type = 'module';
  script.async = false;
  script.src = path;
  script.onload = () => {
    script.remove();
    callback();
  };
  script.onerror = () => popUiMessage(tr('加载失败!'));
  document.body.append(script);
}

/** One after the other. After one that fails no other follows. */
function loadScript([path, ...others]: readonly string[], done: () => void): void {
  if (path === undefined) {
    done();
    return;
  }
  loadSingleScript(path, () => {
    loaded++;
    if (!isStarted) runMainProgress((loaded / total) * 100, progressText());
    if (isWaiting) setloadtxt(progressText());
    loadScript(others, done);
  });
}

function loginGame(): void {
  runMainProgress(1, tr('游戏准备中...'));
  void loadEngineLib();
}

async function loadEngineLib(): Promise<void> {
  preloadConfig();
  try {
    const reply = await fetch(`./manifest.json?v=${Math.random()}`);
    const { initial, game } = (await reply.json()) as Manifest;
    total = initial.length + game.length;
    loadGame = () => {
      loadGame = () => {};
      loadScript(game, gameReady);
    };
    loadScript(initial, () => void startClient());
  } catch (error) {
    Log.error('The list of scripts could not be loaded:', error);
    popUiMessage(tr('加载失败!'));
  }
}

/** `LoginMain` asks for it first, with this address: so it comes beside its script, not after it. */
function preloadConfig(): void {
  const { resURL, version } = globalThis._gameCfg_;
  const href = `${resURL}resource/start.res.json?v=${version}`;
  const link = document.createElement('link');
  document.head.append(assign(link, { rel: 'preload', as: 'fetch', crossOrigin: 'anonymous', href }));
}

async function startClient(): Promise<void> {
  isStarted = true;
  runMainProgress(99, tr('引擎启动中,请耐心等待...'));
  try {
    await startEngine(element('canvas') as HTMLCanvasElement);
  } catch (error) {
    Log.error('The engine could not start:', error);
    // Another try would end in the same way.
    if (!canDraw()) tellFailure(tr('此浏览器无法显示游戏:WebGL不可用或已关闭。'));
    else popUiMessage(tr('加载失败!'));
  }
}

function canDraw(): boolean {
  const canvas = document.createElement('canvas');
  return Boolean(canvas.getContext('webgl2') ?? canvas.getContext('webgl'));
}

/** The player enters. If he is faster than the game's scripts, he sees how far they are. */
async function gameStar(_first: unknown, _second: unknown, ready: () => void, owner: unknown): Promise<void> {
  loadGame();
  document.body.classList.add('entered');
  if (loaded < total) {
    isWaiting = true;
    setloadtxt(progressText());
    await isGameReady;
    isWaiting = false;
    removeLoading();
  }
  ready.call(owner);
}

function setloadtxt(text: string): void {
  element('loadtxt').textContent = text;
  show('loadtxt', true);
}

function removeLoading(): void {
  show('loadtxt', false);
  endLoading();
}

const probe = 'resource/assets/login/dl_btn_jryx.png';
/** Milliseconds. On a slow line a new connection alone takes some seconds. */
const patience = 15_000;

/** Not a literal: a browser that doesn't know it would run nothing of this script. */
const lookbehind = '(?<=a)b';

/** Whether the browser lacks something that the client's scripts or the page's styles use. */
function isTooOld(): boolean {
  try {
    return !(RegExp(lookbehind).test('ab') && 'toSpliced' in Array.prototype && CSS.supports('selector(:has(a))'));
  } catch {
    return true;
  }
}

/** Runs when the page is there. `offline` tells the player that a failed load can't be repeated yet. */
export function startPage(offline: string): void {
  if (isTooOld()) {
    runMainProgress(0);
    tellFailure(tr('此浏览器版本过旧,无法运行游戏。请更新或换用其他浏览器。'));
    return;
  }
  element('POP_TIPS').onclick = async () => {
    if (element('popmessage').hidden) return;
    // So that he sees that his tap counts.
    show('popmessage', false);
    try {
      // Any answer will do: only the way to the server is in question.
      await fetch(probe, { cache: 'no-store', signal: AbortSignal.timeout(patience) });
      location.reload();
    } catch {
      show('popmessage', true);
      if (hasSettings) alert(offline);
    }
  };
  show('server', false);
  show('loading', true);
  // Without them the page has no texts but those of its markup.
  const hasSettings = '_gameCfg_' in globalThis;
  if (hasSettings) {
    completeSettings();
    loginGame();
  } else {
    runMainProgress(0);
    show('POP_TIPS', true);
  }
}

// Other scripts of the page, and those of channels, may call them.
extend(globalThis, { runMainProgress, loadSingleScript, loadScript, loginGame, loadEngineLib });
extend(globalThis, { popUiMessage, processMessage, existLoginScene, gameStar, setloadtxt, removeLoading, endLoading });
