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

test.each(['new', 'rich'])(
  '%s: the device’s clock was ahead as the page loaded, and still nothing counts down that never began',
  async (account) => {
    const client = await startClient({ account, enters: false });
    const { ControllerManager } = App;
    const { resetModel } = ControllerManager;
    lend(ControllerManager, {
      resetModel(isSameLord) {
        const date = clock.date();
        clock.setDate(date + years);
        resetModel.call(ControllerManager, isSameLord);
        // Before the request for the lord arrives.
        queueMicrotask(() => clock.setDate(date));
      },
    });
    await client.enter();
    const models = content.modules.flatMap(([module]) => ControllerManager.getControllerModel(module) ?? []);
    expect(models.length).toBeGreaterThan(50);
    expect(models.flatMap((model) => momentsAfter(clock.date() + years / 2, model))).toEqual([]);
  },
);
