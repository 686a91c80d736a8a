import { beforeAll, expect, test } from 'vitest';
import { BuildId } from '#framework/ids/BuildId.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import type { BuildVo } from '#modules/build/build/records/BuildVo.ts';
import { modelOfCity } from '#modules/build/build/records/modelOfCity.ts';
import { startClient } from '#tests/support/client.ts';
import { bubbleOf } from './home/building/bubbleOf.ts';
import { modelOfResearch } from './research/modelOfResearch.ts';
import { ScienceConfig } from './research/ScienceConfig.ts';
import { priceWithoutFree } from './research/study/price.ts';

beforeAll(async () => {
  await startClient({ account: 'mid' });
});

const [study, levelOne] = [3001, 300_101];

/** With `step` 0 at the limit, with 1 beyond it. */
test.each<[what: string, value: (step: 0 | 1) => unknown, at: unknown, beyond: unknown]>([
  ['the free minutes of study of VIP 4', (step) => priceWithoutFree(180 + step).c, 0, 1],
  [
    'the free help with a study',
    (step) => {
      modelOfResearch().refreshData({ ns: levelOne, cd: 900, free: step === 0 ? 1 : 0, rh: 1 });
      return bubbleOf(modelOfCity().getBuildDataById(BuildId.TECHNOLOGY) as BuildVo)?.[0];
    },
    BuildBubbleType.TNOLYFREESPEED,
    undefined,
  ],
  [
    'the highest level of a study',
    (step) => {
      const highest = ScienceConfig.getScienceById(study)?.maxlv ?? 0;
      modelOfResearch().refreshData({ sciences: [{ id: study, tid: study * 100 + highest - 1 + step }] });
      return modelOfResearch().getIsTnolyFullLv(study);
    },
    false,
    true,
  ],
])('%s: at its limit and beyond', (_, value, at, beyond) => {
  expect([value(0), value(1)]).toEqual([at, beyond]);
});
