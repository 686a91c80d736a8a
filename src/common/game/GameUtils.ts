import type { Part } from '#engine/display/Part.ts';
import { toLocal, toStage } from '#engine/input/touch.ts';
import { App } from '#framework/App.ts';
import { ActivityType } from '#framework/ids/ActivityType.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { later } from '#framework/later.ts';
import { modelOf } from '#framework/modelOf.ts';
import { recordData } from '#framework/start/recordData.ts';
import { ActivityUtil } from '#modules/activity/activity/ActivityUtil.ts';
import * as pairs from '../cells/pairs.ts';
import { copyTab, isClass, isValue } from '../records/copyTab.ts';
import { accSub, product } from '../text/decimals.ts';
import { channelFeatures } from './channelFeatures.ts';
import { recorder } from './recorder.ts';
import { adapterDeal, addClickEff } from './touchRipple.ts';
import { isOpen } from './unlock.ts';

const { toPair, toPairList, str2kv, str2kv1, getXPairs, sumListItem, listToObject } = pairs;

/** Small services that many modules share. */
export const GameUtils = {
  /** 0.07 × 100 is exactly 7. */
  accMul: product,
  accSub,

  toPair,
  toPairList,
  str2kv,
  str2kv1,
  getXPairs,
  sumListItem,
  listToObject,

  /** Cuts a list into pieces of `size` entries. */
  separateTable<Item>(list: readonly Item[] | undefined, size: number | undefined): Item[][] | undefined {
    if (!list || !size) return undefined;
    const pieces: Item[][] = [];
    for (let at = 0; at < list.length; at += size) pieces.push(list.slice(at, at + size));
    return pieces;
  },

  copyTab,
  isClass,
  isValue,

  /** Where on the stage a point lies that is given like the place of a part: in the coordinates of its parent. */
  localToGlobal(point: Point | undefined, part: Part | undefined): Point | undefined {
    return point && part && (part.parent ? toStage(part.parent, point.x, point.y) : point);
  },

  localToLocal(point: Point | undefined, part: Part | undefined, target: Part | undefined): Point | undefined {
    const global = GameUtils.localToGlobal(point, part);
    return global && target && toLocal(target, global.x, global.y);
  },

  isOpen,

  /** "0" to "10"; nothing else has a digit of its own. */
  parseNumberToChinese: (number: number): string =>
    Number.isInteger(number) && number >= 0 && number <= 10 ? String(number) : '',

  recordData,
  ...channelFeatures,

  /** Opens the screen of an event, if it is running. */
  openActView(id: number): void {
    if (!modelOf(ControllerConst.Activity)?.getIsOpen(id)) return;
    const type = ActivityUtil.getActivityModelById(id)?.actData?.type;
    if (type === ActivityType.ACTIVITY) App.ViewManager.open(ViewConst.ActivityMain, id);
    else if (type === ActivityType.WELFARE) App.ViewManager.open(ViewConst.WelfareMain, id);
  },

  addClickEff,
  adapterDeal,

  initMv: recorder.initMv,
  get mv() {
    return recorder.mv;
  },
  get bj() {
    return recorder.bj;
  },
  get mving() {
    return recorder.mving;
  },
  mvst: recorder.mvst,
  mvsp: recorder.mvsp,
};

later.GameUtils = GameUtils;
