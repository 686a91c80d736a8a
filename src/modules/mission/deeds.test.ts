import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [['PlotView', 'tagList/1/goBtn', {}, 'PLOT_TAKE_TARGET_AWARD_REQ', { tid: 702 }]]);
