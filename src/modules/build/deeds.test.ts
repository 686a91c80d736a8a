import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  ['BuildUpgrade.create', 'createBtn', {}, 'BUILD_BUILDBEGIN_REQ', { tid: 4, loc: 4, t: 1 }],
  ['BuildReformView', 'okBtn', {}, 'BUILD_REFORM_REQ', { loc: 4 }],
]);
