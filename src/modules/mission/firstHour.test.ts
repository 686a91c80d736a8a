import { expect, test } from 'vitest';
import { SequeneceUtils } from '#common/popups/SequeneceUtils.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';
import { tapWhatIsShown } from '#tests/support/tutorial.ts';

/** Seconds of play; a lord who is not through by then is stuck. */
const patience = 3000;
/** Seconds after which a player whom a screen shows nothing closes it. */
const boredAfter = 5;

const isThrough = () => App.readyNotify && loadedModel(ControllerConst.Plot).isOpenChatper(2);

/** Plays until the story's second chapter opens. `disturb` comes once at every step; such a player also closes screens. */
async function play(disturb?: (client: Client) => unknown): Promise<void> {
  const client = await startClient({ account: 'wenzhao', tutorial: true });
  const disturbed = new Set<number | undefined>();
  const moves: string[] = [];
  for (let second = 0, idle = 0; second < patience && !isThrough(); second++) {
    const step = App.NewGuideManager?.getCurrStepId();
    if (!disturbed.has(step)) await disturb?.(client);
    disturbed.add(step);
    const tapped = await tapWhatIsShown(client);
    if (tapped) moves.push(`step ${step}: ${tapped}`);
    idle = tapped ? 0 : idle + 1;
    if (disturb && idle === boredAfter) App.ViewManager.closeScenceUi();
  }
  expect(isThrough(), `The last moves:\n${moves.slice(-12).join('\n')}`).toBe(true);
  expect(client.logged.filter((text) => !/网络连接已断开|avatarInfo is null/.test(text))).toEqual([]);
}

test('a new lord gets through the first chapter of the story by tapping only what is shown', () => play(), 60_000);

test.each<[string, (client: Client) => unknown]>([
  ['a popup', () => SequeneceUtils.showAvatarUnLockView({ name: 'Arena', icon: 'icon/medal' })],
  ['a closed screen', () => App.ViewManager.closeScenceUi()],
  [
    'a lost connection',
    async (client) => {
      client.server.fault('close');
      await client.wait(3000);
    },
  ],
  [
    'a lost reply',
    async (client) => {
      // The connection may have been lost at the step before.
      await client.wait(3000);
      client.server.fault('cut');
    },
  ],
])('he can go on after %s at any step', (_what, disturb) => play(disturb), 120_000);
