import { expect, test } from 'vitest';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { phases } from '#server/modules/activity/events.ts';
import { startClient } from '#tests/support/client.ts';
import { ActivityUtil } from './ActivityUtil.ts';

const { CHICKEN } = ActivityIds;
const meals = () => modelOf(ControllerConst.EatChicken);
const tabs = () => ActivityUtil.getActivityList(ActivityType.WELFARE).map(({ actId }) => actId);

/** How the client sees an event: present, running, new, over, and whether its last run is remembered. */
const seen = () => {
  const model = meals();
  return [model?.isExist, model?.openState, model?.firstLoginRedNum, model?.actData?.actState, model?.actData?.kbn];
};

test('an event starts, ends, leaves and comes back while the lord plays', async () => {
  const client = await startClient({ account: 'mid' });
  const { lord } = client.server;
  const { Activity } = ControllerConst;
  const step = async (change: () => void) => {
    change();
    await client.wait(100);
    return [...seen(), modelOf(Activity)?.getIsOpen(CHICKEN), tabs().includes(CHICKEN)];
  };
  expect(await step(() => lord.push('ACTIVITY_EFFECT_PUSH', { id: CHICKEN, kbn: 7 }))).toEqual([
    true,
    true,
    0,
    1,
    7,
    true,
    true,
  ]);
  expect(await step(() => phases.reset(lord, CHICKEN))).toEqual([true, true, 1, 1, 7, true, true]);
  expect(await step(() => phases.end(lord, CHICKEN))).toEqual([true, false, 0, 2, 7, false, true]);
  expect(await step(() => phases.remove(lord, CHICKEN))).toEqual([false, false, 0, 2, 7, false, false]);
  // Nothing of the last run is left.
  expect(await step(() => phases.start(lord, CHICKEN))).toEqual([true, true, 1, 1, 0, true, true]);
});
