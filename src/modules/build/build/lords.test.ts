import { expect, test } from 'vitest';
import { BuildId } from '#framework/ids/BuildId.ts';
import { startClient } from '#tests/support/client.ts';
import type { BuildVo } from './records/BuildVo.ts';
import { modelOfCity } from './records/modelOfCity.ts';
import { canUpgrade } from './records/upgrade.ts';

const { PALACE, INFANTRY, HOSPITAL, TECHNOLOGY } = BuildId;

test.each([
  ['new', [PALACE], true],
  ['mid', [PALACE, INFANTRY, HOSPITAL, TECHNOLOGY], true],
  ['rich', [PALACE, INFANTRY, HOSPITAL, TECHNOLOGY], true],
  ['poor', [PALACE, INFANTRY, HOSPITAL, TECHNOLOGY], false],
])('%s has buildings that may rise', async (account, ids, canPay) => {
  await startClient({ account });
  const buildings = ids.map((id) => modelOfCity().getBuildByCell(id) as BuildVo);
  expect(buildings.map((each) => [canUpgrade(each, false), canUpgrade(each, true)])).toEqual(
    ids.map(() => [true, canPay]),
  );
});
