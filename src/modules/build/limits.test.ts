/*
 * Checks rules of the city exactly at their limits: each table row gives a value for step 0, the
 * last case inside, and for step 1, the first beyond. A last test checks the price of several
 * speed-ups. All of them share one client, so what a row changes in the records is still there for
 * the next; each row therefore sets the values that it depends on.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { type Client, startClient } from '#tests/support/client.ts';
import { shown } from '#tests/support/deeds/places.ts';
import { lend } from '#tests/support/lend.ts';
import { loadedModel } from '#tests/support/models.ts';
import { BuildConfig } from './build/BuildConfig.ts';
import type { BuildVo } from './build/records/BuildVo.ts';
import { modelOfCity } from './build/records/modelOfCity.ts';
import { timeAndPrice } from './build/upgrade/upgradeRules.ts';
import type { CampVo } from './camp/CampVo.ts';

let client: Client;
beforeAll(async () => {
  client = await startClient({ account: 'mid' });
});

const at = (building: number) => modelOfCity().getBuildDataById(building) as BuildVo;
const lord = () => loadedModel(ControllerConst.Avatar);
/** Barracks with so many soldiers more than there is room for. */
function barracksWith(more: number): CampVo {
  const barracks = at(BuildId.INFANTRY) as CampVo;
  // Measured from the barracks' own capacity, so the rows hold at any level: -1 leaves one place,
  // 0 leaves none.
  lord().updateAvatarData({ inf: barracks.getTotalCpy() + more });
  return barracks;
}

/** With `step` 0 at the limit, with 1 beyond it. */
test.each<[what: string, value: (step: 0 | 1) => unknown, at: unknown, beyond: unknown]>([
  [
    'the free minutes of VIP 4',
    (step) => {
      // A building time of 720 is still free, while 721 already costs 1.
      vi.spyOn(BuildConfig, 'getBuildUpTime').mockReturnValue(720 + step);
      const { isFree, price } = timeAndPrice(at(BuildId.PALACE));
      return [isFree, price.c];
    },
    [true, 0],
    [false, 1],
  ],
  [
    'a builder for one more work',
    (step) => {
      // Step 0 slices from 1 and leaves one work, so a builder is free; step 1 slices from 0 and
      // keeps both, so none is.
      modelOfCity().buildUpdingList = [BuildId.PALACE, BuildId.INFANTRY].slice(1 - step).map(at);
      return modelOfCity().getHasFreeWorkingQueue();
    },
    true,
    false,
  ],
  [
    'the second builder of VIP 3',
    (step) => {
      // The limit lies below here: VIP 3 has the second builder, VIP 2 does not.
      lord().updateAvatarData({ v: 3 - step });
      return modelOfCity().getIsOpenSecondQueue();
    },
    true,
    false,
  ],
  [
    'a building that follows the Palace',
    (step) => {
      // One level under the Palace may still rise; at the same level it may not.
      at(BuildId.ARCHER).level = at(BuildId.PALACE).level - 1 + step;
      return at(BuildId.ARCHER).getIsCanUpgrade();
    },
    true,
    false,
  ],
  [
    'the highest level',
    (step) => {
      const { maxLevel } = at(BuildId.SOWAR);
      // One level short of the highest is not yet the end; the highest itself is.
      at(BuildId.SOWAR).level = maxLevel - 1 + step;
      return at(BuildId.SOWAR).isReachMaxLevel();
    },
    false,
    true,
  ],
  ['room for one more soldier', (step) => barracksWith(step - 1).getIsFull(), false, true],
  ['a team for one more soldier', (step) => !!barracksWith(step - 1).getFreeTeams(2), true, false],
])('%s: at its limit and beyond', (_, value, inside, beyond) => {
  // Step 0 is evaluated before step 1, and both results are compared together.
  expect([value(0), value(1)]).toEqual([inside, beyond]);
});

test('several speed-ups show what they cost together', async () => {
  // The player owns no items, so the whole count has to be bought and the label shows its price.
  lend(loadedModel(ControllerConst.Pack), { getItemCount: () => 0 });
  shown('SpeedUp')();
  await client.wait(100);
  const price = () => Number.parseInt(client.find('buyLb').text, 10);
  const one = price();
  await client.tap('plusBtn');
  await client.tap('plusBtn');
  // The count starts at 1 and two taps make it 3. A price above 0 is required as well, since 0
  // would equal three times 0.
  expect([one > 0, price()]).toEqual([true, 3 * one]);
});
