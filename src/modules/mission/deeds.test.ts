import { plot } from '#server/modules/mission/plot.ts';
import { at, shown } from '#tests/support/deeds/places.ts';
import { testDeeds } from '#tests/support/deeds/testDeeds.ts';

const chapter = (claimed: number, isTaken = false) =>
  at(plot, { chapter: 1, claimed: new Set([101, 102, 103, 104, 105].slice(0, claimed)), isTaken }, shown('PlotView'));

/** What the buttons of its screens send, in the states that `openings.ts` names. */
testDeeds('mid', [
  ['PlotView', 'tagList/1/goBtn', {}, 'PLOT_TAKE_TARGET_AWARD_REQ', { tid: 702 }],
  [chapter(1), 'tagList/0/goBtn', {}, 'PLOT_TAKE_TARGET_AWARD_REQ', null, { when: 'again', says: 'Claimed already' }],
  [chapter(4), 'takeBtn', {}, 'PLOT_TAKE_CHAPTER_AWARD_REQ', null, { when: 'before the last goal', says: 'all goals' }],
  [chapter(5), 'takeBtn', {}, 'PLOT_TAKE_CHAPTER_AWARD_REQ', {}],
  [chapter(5, true), 'takeBtn', {}, 'PLOT_TAKE_CHAPTER_AWARD_REQ', null, { when: 'when it is taken' }],
]);
