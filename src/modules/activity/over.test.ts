import { expect, test } from 'vitest';
import { Button } from '#engine/controls/Button.ts';
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { phases } from '#server/modules/activity/events.ts';
import { startClient } from '#tests/support/client.ts';
import { hubOf } from '#tests/support/lookAtEvent.ts';
import { partsOf } from '#tests/support/screen.ts';
import { ActivityUtil } from './activity/ActivityUtil.ts';

const { WELFARE, ACTIVITY } = ActivityType;
/** Live buttons of the screen that name a price, in money or in kind. */
const pricesInView = () =>
  partsOf(stage)
    .filter((part) => part instanceof Button && part.enabled && (part.price !== undefined || /\d/.test(part.label)))
    .map((button) => (button as Button).label || (button as Button).price?.amount);

test('no event sells anything once it is over', async () => {
  const client = await startClient({ account: 'mid' });
  const { lord } = client.server;
  const offers: unknown[] = [];
  for (const { actId } of [WELFARE, ACTIVITY].flatMap((type) => ActivityUtil.getActivityList(type))) {
    phases.end(lord, actId);
    await client.wait(50);
    App.ViewManager.open(hubOf(actId), actId);
    await client.wait(200);
    const prices = pricesInView();
    if (prices.length > 0) offers.push([actId, prices]);
    App.ViewManager.closeScenceUi();
    await client.wait(50);
  }
  expect(offers).toEqual([]);
});
