// Runs around each file of whole-client tests and of the server's. The files of one worker share their modules.
import { dirname } from 'node:path';
import { afterAll, afterEach, beforeAll, beforeEach, expect, vi } from 'vitest';
import { PlatformAdapter } from '#boot/platform/PlatformAdapter.ts';
import { stage } from '#engine/display/Stage.ts';
import { checkConfigs } from './checkConfigs.ts';
import { freshServer } from './freshServer.ts';
import { reset } from './reset.ts';
import { running } from './running.ts';

// Widgets ask the channel to play their sounds, also where a test has started no client.
globalThis.platform = new PlatformAdapter();

beforeAll(() => checkConfigs(dirname(expect.getState().testPath as string)));

beforeEach(({ task }) => (/\/server\/(core|modules)\//.test(task.file.filepath) ? freshServer() : undefined));

beforeEach(() => {
  running.log.length = 0;
});

// A request without an answer, or a function that nobody has bound, stands only there.
afterEach(({ task }) => {
  const [error] = task.result?.errors ?? [];
  const last = running.log.slice(-10).map((text) => text.split('\n', 4).join('\n'));
  if (error && last.length > 0) error.message += `\n\nLogged last:\n${last.join('\n')}\n`;
});

afterAll(() => {
  vi.restoreAllMocks();
  (running.end ?? reset)();
  vi.unstubAllGlobals();
  stage.scaleMode = 'fixedWidth';
  stage.setContentSize(640, 1138);
  stage.setWindowSize(640, 1138);
});
