import { expect, test } from 'vitest';
import { App } from '#framework/App.ts';
import { ActivityIds } from '#framework/ids/ActivityIds.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { startClient } from '#tests/support/client.ts';
import { standIn } from '#tests/support/standIn.ts';
import { ActivityUtil } from '../ActivityUtil.ts';

const { SupplyAct, PalaceGift } = ControllerConst;
const { LimitActivityView } = ViewConst;

test('packs count down, share one sign, and the list goes with the last of them', async () => {
  const client = await startClient({ account: 'mid' });
  let passed = 0;
  const common = { parVer: 1, showIcon: 'icon/map' };
  const supplies = {
    ...common,
    isBought: false,
    getActivateCD: () => 65 - passed,
    conf: { disPrice: [{ k: 2, v: 980 }] },
  };
  const gift = {
    ...common,
    isBuy: () => false,
    getPalaceGiftData: () => ({ taskid: 1, disprice: '2:1280' }),
    getTimeCd: () => 3 - passed,
  };
  standIn(SupplyAct, { isExist: true, openState: true, actData: supplies });
  standIn(PalaceGift, { isExist: true, openState: true, actData: gift });
  expect(ActivityUtil.getActivityShowIds().filter((id) => id === ActivityIds.LIMIT_GIFT).length).toBe(1);

  App.ViewManager.open(LimitActivityView);
  await client.wait(100);
  const shown = () => {
    const texts: Record<string, string> = {};
    for (const { timeLb, changeBtn } of client.find('itemGp').itemList.children)
      texts[changeBtn.price.amount] = timeLb.text;
    return texts;
  };
  expect(shown()).toEqual({ '1,280': '00:00:03', '980': '00:01:05' });
  passed = 3;
  await client.wait(3100);
  expect(shown()).toEqual({ '1,280': 'Ended', '980': '00:01:02' });
  passed = 65;
  await client.wait(62_000);
  expect(App.ViewManager.isOpen(LimitActivityView)).toBe(false);
});
