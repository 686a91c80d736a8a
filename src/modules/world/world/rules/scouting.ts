/*
 * Prices a scout and sends it. `showDetectAlert` puts the checks and the request into one handler,
 * which runs at once for a direct call and otherwise goes to the inquiry view along with the
 * question.
 */
import type { Pair } from '#common/cells/pairs.ts';
import { toPair } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { dotRowOf } from '../mapObjects.ts';
import type { ViewDotMsg } from '../records/ViewDotMsg.ts';
import { WorldConst } from '../WorldConst.ts';

/** A lord's city costs by his level, all else by its own row. */
export function scoutPriceOf(dot: ViewDotMsg): Pair {
  const isCity = dot.t === ViewDotType.playerCity;
  const row = isCity ? AvatarConfig.getLevelupInfoByLevel(dot.getPlayerLv()) : dotRowOf(dot.t, dot.tid);
  // An object without a row, or whose row has no `spy`, gets the pair 0:0.
  return toPair(row?.spy ?? '0:0');
}

export function sayScoutIsTooDear(item: number): void {
  say(12168, ItemConfig.getItemName(item));
  App.ViewManager.open(ViewConst.GetResource, item);
}

/** Sends a scout, after a question unless `isDirect`: then the caller has shown the price, and knows that it can be paid. */
export function showDetectAlert(dot: ViewDotMsg, opensReport = true, isDirect = false): void {
  const { k: id, v: c } = scoutPriceOf(dot);
  // Protection and stock are looked up when this runs, not when the question opens, as both may
  // change in between. A direct call skips the stock check but still stops at protection.
  const handler = () => {
    if (dot.getProtectCd() > 0) say(3200);
    else if (isDirect || ItemUtils.isItemEnough(id, c))
      App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.SCOUT_REQ, dot.getX(), dot.getY(), opensReport);
    else sayScoutIsTooDear(id);
  };
  if (isDirect) handler();
  else {
    // A price that cannot be paid only changes colour; the question opens all the same, and the
    // handler turns the scout down.
    const price = ItemUtils.isItemEnough(id, c) ? formatCount(c) : `<font color='0xf07a4a'>${formatCount(c)}</font>`;
    // The text is read as markup because of the coloured price, so the name is escaped to keep its
    // own signs from acting as tags.
    const content = App.tr(3139, price, escapeMarkup(dot.getDotName()));
    App.ViewManager.open(ViewConst.DetectInquiry, { content, consumeVo: { id, c }, handler });
  }
}
