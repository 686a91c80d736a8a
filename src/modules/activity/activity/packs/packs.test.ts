import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { offers } from '#server/modules/activity/offers.ts';
import { startClient } from '#tests/support/client.ts';
import { ActivityUtil } from '../ActivityUtil.ts';

const { LimitActivityView, ShopMain } = ViewConst;
const { PALACE_GIFT, TACTICS } = ActivityIds;

test('packs count down, share one sign, and the list goes with the last of them', async () => {
  const client = await startClient({ account: 'mid' });
  App.ViewManager.open(ShopMain);
  offers.palace(client.server.lord);
  offers.tactics(client.server.lord);
  client.server.push('ACTIVITY_EFFECT_PUSH', { id: PALACE_GIFT, cd: 3 });
  client.server.push('ACTIVITY_EFFECT_PUSH', { id: TACTICS, cd: 65 });
  await client.wait(0);
  expect(ActivityUtil.getActivityShowIds().filter((id) => id === ActivityIds.LIMIT_GIFT).length).toBe(1);

  App.ViewManager.open(LimitActivityView);
  await client.wait(100);
  const shown = () => {
    const texts: Record<string, string> = {};
    for (const { timeLb, changeBtn } of client.find('itemGp').itemList.children)
      texts[changeBtn.price.amount] = timeLb.text;
    return texts;
  };
  expect(shown()).toEqual({ '280': '00:00:03', '30': '00:01:05' });
  await client.wait(3100);
  expect(shown()).toEqual({ '280': 'Ended', '30': '00:01:02' });
  await client.wait(62_000);
  expect(App.ViewManager.isOpen(LimitActivityView)).toBe(false);
});
