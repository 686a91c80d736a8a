/*
 * Gathers small helpers that several screens share and hands them to `later` as one object.
 */
import { checkFirstGift } from '#common/jumps/checkFirstGift.ts';
import type { Group } from '#engine/display/Group.ts';
import { App } from '#framework/App.ts';
import { later } from '#framework/later.ts';
import { openBuySecondQueue, openHireSecondQueue } from '#modules/build/build/secondBuilder.ts';
import { beat } from './beat.ts';

const sleeping = 'sg_sj_zsz3zlg_01';

/** What other screens do like the home screen. */
export const HomeUtils = {
  openHireSecondQueue,
  openBuySecondQueue,
  checkFirstGift,

  /** Over one who has nothing to do. */
  showSleepEffect(target: Group, x: number, y: number): void {
    // Drawn at half size; with `beat` it changes every 50 milliseconds, like the rest of the city.
    App.SkeletonUtils?.addUIEffect(target, sleeping, x, y, 0, { scaleX: 0.5, scaleY: 0.5, interval: beat });
  },
  removeSleepEffect(target: Group): void {
    // Found by its name, so adding and removing must use the same one.
    App.SkeletonUtils?.removeEffect(target, sleeping);
  },
};

later.HomeUtils = HomeUtils;
