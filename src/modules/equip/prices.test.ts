import { expect, test } from 'vitest';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { startClient } from '#tests/support/client.ts';
import { ArmorConfig } from './armor/ArmorConfig.ts';
import { ArtifactTables } from './artifact/ArtifactTables.ts';
import { BookConfig } from './book/BookConfig.ts';
import { EquipConfig } from './equip/EquipConfig.ts';
import { FeatherConfig } from './feather/FeatherConfig.ts';
import { GodsuitConfig } from './godsuit/GodsuitConfig.ts';

const { silver } = Resources;

test('prices rise step by step, the last one stays where there is no end, and nothing is sold beyond the end', async () => {
  await startClient({ account: 'mid' });
  const amounts = (priceOf: (step: number) => number | undefined, ...steps: number[]) => steps.map(priceOf);
  expect({
    gearRoom: amounts((step) => EquipConfig.getExpandCost(step)?.cost.c, 0, 1),
    chartRoom: amounts((step) => ArmorConfig.getDilatationData(step)?.coin, 0, 9, 10),
    chartPlaces: amounts(ArmorConfig.getCapacity, 0, 1, 10),
    regaliaRoom: amounts((step) => GodsuitConfig.getPackCost(step)?.c, 0, 9, 10),
    regaliaPlaces: amounts((step) => GodsuitConfig.getLimitVolume(step) ?? undefined, 0, 1, 10, 11),
    locks: amounts((step) => GodsuitConfig.getWashLockMaterial(step)?.c, 0, 1, 2, 3),
    lowSummons: amounts((step) => FeatherConfig.getLowCost(step).costNum, 0, 1, 5, 6),
    highSummons: amounts((step) => FeatherConfig.getHighCost(step).costNum, 0, 1, 5, 6),
  }).toEqual({
    gearRoom: [50, 75],
    chartRoom: [50, 500, undefined],
    chartPlaces: [1000, 1020, 1200],
    regaliaRoom: [50, 500, undefined],
    regaliaPlaces: [100, 120, 300, undefined],
    locks: [0, 1, 3, 6],
    lowSummons: [0, 10, 50, 50],
    highSummons: [80, 100, 200, 200],
  });
});

test('what strengthening costs, and what the workshop gives back of it', async () => {
  await startClient({ account: 'mid' });
  expect([EquipConfig.getEquipLvUpCost(10), ArtifactTables.getArtifactLvUpCost(10)]).toEqual([
    { id: silver, c: 20 },
    { id: silver, c: 20 },
  ]);
  expect([EquipConfig.getStrengCost(1, 0, 5), EquipConfig.getStrengCost(1, 2, 3)]).toEqual([
    undefined,
    [{ k: silver, v: 36 }],
  ]);
  expect([BookConfig.getStrengCost(2, 3), FeatherConfig.getTenCost(3)]).toEqual([
    [{ k: silver, v: 2288 }],
    { costID: silver, costNum: 30_000 },
  ]);
});
