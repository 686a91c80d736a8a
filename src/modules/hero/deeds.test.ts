import { ViewConst } from '#framework/ids/ViewConst.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { tavern } from '#server/modules/hero/tavern.ts';
import { at, shown, view } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

const { jade } = Resources;
const { recruitToken, grandRecruitToken } = Items;
const draws = view(ViewConst.RecruitHeroView);
const later = 10 ** 10;

testDeeds('mid', [
  [at(tavern, { usedFree: 4 }, draws), 'nromRecruitOneBtn', {}, 'STORE_LOTTER_REQ', { type: 1 }],
  [at(tavern, { usedFree: 5 }, draws), 'nromRecruitOneBtn', { [recruitToken]: 1 }, 'STORE_LOTTER_REQ', { type: 1 }],
  [at(tavern, { normalAt: later }, draws), 'nromRecruitOneBtn', { [recruitToken]: 1 }, 'STORE_LOTTER_REQ', { type: 1 }],
  [draws, 'nromRecruitTenBtn', { [recruitToken]: 10 }, 'STORE_LOTTER_REQ', { type: 2 }],
  [at(tavern, { highAt: 0 }, draws), 'highRecruitOneBtn', {}, 'STORE_LOTTER_REQ', { type: 3 }],
  [
    at(tavern, { highAt: later }, draws),
    'highRecruitOneBtn',
    { [grandRecruitToken]: 1 },
    'STORE_LOTTER_REQ',
    { type: 3 },
  ],
  [draws, 'highRecruitTenBtn', { [grandRecruitToken]: 10 }, 'STORE_LOTTER_REQ', { type: 4 }],
  [shown('RecruitHeroView.jade'), 'jadeRecruitOneBtn', { [jade]: 200 }, 'STORE_LOTTER_REQ', { type: 6 }],
]);
