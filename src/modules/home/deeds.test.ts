import { Resources } from '#resource/tables/src/ids/resources.ts';
import { research } from '#server/modules/home/research.ts';
import { at, shown } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

const { coin, silver, wood, stone, iron } = Resources;
const study = at(research, {}, shown('TnolyResearchView'));
const materials = { [silver]: 17_000, [wood]: 50_000, [stone]: 50_000, [iron]: 50_000 };

testDeeds('mid', [
  [study, 'researchBtn', materials, 'SCIENCE_UP_REQ', { scienceId: 300107, type: 1 }],
  [study, 'finishBtn', { [coin]: 69, ...materials }, 'SCIENCE_UP_REQ', { scienceId: 300107, type: 2 }, { asks: '' }],
]);
