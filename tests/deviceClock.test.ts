import { expect, test } from 'vitest';
import { clock } from '#engine/clock.ts';
import { App } from '#framework/App.ts';
import { typeName } from '#framework/kit/typeName.ts';
import { content } from '#framework/start/content.ts';
import { startClient } from './support/client.ts';
import { lend } from './support/lend.ts';

const years = 20 * 365 * 86_400_000;

/** Where something holds a moment of the years after a date, in seconds or milliseconds. */
function momentsAfter(date: number, root: object): string[] {
  const found: string[] = [];
  const seen = new Set<unknown>();
  const look = (value: unknown, path: string): void => {
    if (typeof value === 'number' && [value, 1000 * value].some((at) => at > date && at < date + years))
      found.push(path);
    if (typeof value !== 'object' || value === null || seen.has(value)) return;
    seen.add(value);
    const members = value instanceof Map ? value : Object.entries(value);
    for (const [key, member] of members) look(member, `${path}.${key}`);
  };
  look(root, typeName(root));
  return found;
}

test.each([
  ['new', 'nothing counts down that never began', false],
  ['rich', 'nothing counts down that never began', false],
  ['rich', 'an attack that is told before the date ends in its time', true],
])('%s: the device’s clock was ahead as the page loaded, and still %s', async (account, _, isAttacked) => {
  const client = await startClient({ account, enters: false });
  const { ControllerManager } = App;
  const { resetModel } = ControllerManager;
  lend(ControllerManager, {
    resetModel(isSameLord) {
      const date = clock.date();
      clock.setDate(date + years);
      resetModel.call(ControllerManager, isSameLord);
      if (isAttacked) {
        client.server.push('MOVE_PUSH', { id: 1, cd: 60 });
        client.server.push('WORLD_REBELSRIBES_PUSH', { rsbMsgs: [{ cd: 60 }] });
      }
      // Before the request for the lord arrives.
      queueMicrotask(() => clock.setDate(date));
    },
  });
  await client.enter();
  const models = content.modules.flatMap(([module]) => ControllerManager.getControllerModel(module) ?? []);
  expect(models.length).toBeGreaterThan(50);
  expect(models.flatMap((model) => momentsAfter(clock.date() + years / 2, model))).toEqual([]);
});
