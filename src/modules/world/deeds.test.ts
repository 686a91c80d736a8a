import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  ['PlayerCityInfo', 'zanBtn', {}, 'WORLD_ZAN_REQ', { zid: 900 }],
  ['PlayerCityInfo', 'blackBtn', {}, 'SOCIAL_BLOCK_REQ', { tid: 900 }],
  ['PlayerCityInfo', 'friendBtn', {}, 'SOCIAL_FRIEND_REQ', { tid: 900 }],
  ['CollectPointSel', 'btnPoint', {}, 'WORLD_COLLETPOINT_REQ', { x: 212, y: 87, cType: 1, lv: 0, name: '' }],
]);
