import { expect, test } from 'vitest';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import { openLevel } from '#modules/activity/zhangJiao/ZhangJiaoModel.ts';
import { startClient } from '#tests/support/client.ts';
import { loadedModel } from '#tests/support/models.ts';

/** The level at which a new lord can play all of them. */
const last = 16;

test('level 4 brings a new lord five events with a sign, each further one at most one, and he can play it', async () => {
  const client = await startClient({ account: 'new' });
  const { lord } = client.server;
  const signs = new Map<number, number>();
  for (let level = 4; level <= last; level++) {
    lord.record.lv = level;
    lord.realm.settle(lord);
    lord.report();
    await client.wait(100);
    const added = ActivityUtil.getActivityShowIds().filter((event) => !signs.has(event));
    for (const event of added) signs.set(event, level);
    expect(added.length, `level ${level}`).toBeLessThanOrEqual(level === 4 ? 5 : 1);
    for (const event of added) {
      const model = ActivityUtil.getActivityModelById(event);
      expect([event, model?.isRunning, (model?.getOpenLevel() ?? 0) <= level]).toEqual([event, true, true]);
    }
  }
  expect(signs.size).toBe(13);
  expect(signs.get(ActivityIds.ZHANGJIAO_TRAIN)).toBeGreaterThanOrEqual(openLevel());
  expect(loadedModel(ControllerConst.ZhangJiao).getRedNum()).toBeGreaterThan(0);
});
