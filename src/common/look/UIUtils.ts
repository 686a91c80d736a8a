/*
 * Gathers sizes, tab styles, filters, the mark for news and the pooled parts in one object, so
 * that a screen needs a single import for them. Much of it is passed on from neighbouring modules;
 * the functions written out here choose a star's size, slide rows in and stop a scroller.
 */
import { assign } from '#engine/assign.ts';
import type { Part } from '#engine/display/Part.ts';
import { stageOf } from '#engine/display/Stage.ts';
import type { Scroller } from '#engine/scroll/Scroller.ts';
import { Tween } from '#engine/tween/Tween.ts';
import { getButtonList } from '../tabs/getButtonList.ts';
import { firstTabFont, getFirstTabParam, getSecTabParam, secTabFont } from '../tabs/tabStyles.ts';
import { setGrayFilter, setImageColor } from './filters.ts';
import { StarType } from './IconUtils.ts';
import { setNewImg } from './newMark.ts';
import { pools } from './pools.ts';

const size = (width: number, height: number) => ({ width, height }) as const;

/** What recurs on all screens. */
export const UIUtils = {
  fullScreenSize: size(640, 1138),
  commonDlgWidth: 580,
  heroKindTabSize: size(118, 82),
  starItemSizeSS: size(13, 13),
  starItemSizeS: size(14, 14),
  starItemSizeL: size(32, 32),
  heroCardSize: size(142, 183),
  operateTabSize: size(121, 54),
  gainTabSize: size(259, 59),
  btnTabSize: size(135, 60),
  TabViewSize1: size(640, 64),
  TabViewSize2: size(640, 69),
  TabViewSize3: size(580, 69),
  /** A second tap within these milliseconds does not count. */
  ClickDelay: 200,

  firstTabFont,
  secTabFont,
  getFirstTabParam,
  getSecTabParam,
  getButtonList,

  setGrayFilter,
  setImageColor,
  setNewImg,
  ...pools,

  // An unknown type counts as large here, 32 by 32, while IconUtils gives it the picture of a
  // little star.
  getStarItemSizeByType(type: number) {
    if (type === StarType.S) return UIUtils.starItemSizeS;
    return type === StarType.SS ? UIUtils.starItemSizeSS : UIUtils.starItemSizeL;
  },

  /** Rows slide in one after the other. */
  doAddToStageAction(row: Part, index = 0): void {
    // The row starts unseen, its own width to the right, so its width must be known by now. It
    // ends at x 0, wherever it stood before. The row with index 3 waits 300 ms, slides for 500 and
    // rests after 800.
    assign(row, { alpha: 0, x: row.width });
    Tween.get(row)
      .wait(100 * index)
      .to({ x: 0, alpha: 1 }, 500)
      .call(() => stageOf(row)?.snapTexts(row));
  },

  /** Ends a throw at once. */
  scrollerFinish: (scroller: Scroller): void => scroller.stop(),
};
