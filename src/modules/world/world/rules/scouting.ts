import type { Pair } from '#common/cells/pairs.ts';
import { toPair } from '#common/cells/pairs.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { ItemUtils } from '#common/items/ItemUtils.ts';
import { say } from '#common/tips/say.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { AvatarConfig } from '#modules/avatar/profile/AvatarConfig.ts';
import { awaited } from '#modules/awaited.ts';
import { CampConfig } from '../CampConfig.ts';
import { WorldConfig } from '../WorldConfig.ts';
import { WorldConst } from '../WorldConst.ts';

/** An object on the map, as far as marches and scouts need it. */
export interface MapObject {
  getType(): ViewDotType;
  /** Its row in the table of its kind. */
  getTid(): number;
  getX(): number;
  getY(): number;
  getStartDotKey(): number;
  /** Name and level of its row. */
  getDotName(): string;
  getDotLv(): number;
  /** Of the lord whose city it is. */
  getName(): string;
  getPlayerLv(): number;
  /** What is left of its peace shield. */
  getProtectCd(): number;
}

/** The row that names the price of scouting, for each kind that can be scouted. */
const rows: Partial<Record<ViewDotType, (id: number, dot: MapObject) => { readonly spy?: string } | undefined>> = {
  [ViewDotType.rebel]: WorldConfig.getRebel,
  [ViewDotType.rebelBoss]: WorldConfig.getHead,
  [ViewDotType.mine]: WorldConfig.getMine,
  [ViewDotType.camp]: WorldConfig.getCamp,
  [ViewDotType.playerCity]: (_, dot) => AvatarConfig.getLevelupInfoByLevel(dot.getPlayerLv()),
  [ViewDotType.fort]: (id) => awaited.LeagueConfig?.getFort(id),
  [ViewDotType.dz_rebel]: (id) => awaited.DongZhuoConfig?.getNpc(id),
  [ViewDotType.dongzhou]: (id) => awaited.DongZhuoConfig?.getBoss(id),
  [ViewDotType.zj_rebel]: (id) => awaited.ZhangJiaoConfig?.getNpc(id),
  [ViewDotType.nm_rebel]: (id) => awaited.NanmanConfig?.getNpc(id),
  [ViewDotType.nanman]: (id) => awaited.NanmanConfig?.getBoss(id),
  [ViewDotType.imperialCourt]: (id) => awaited.ImperialCourtConfig?.getNpc(id),
  [ViewDotType.threeCamp]: CampConfig.getNpc,
  [ViewDotType.threeBoss]: CampConfig.getBossDataById,
};

export const scoutPriceOf = (dot: MapObject): Pair => toPair(rows[dot.getType()]?.(dot.getTid(), dot)?.spy ?? '0:0');

/** Sends a scout, after a question unless `isDirect`: then the caller has shown the price, and knows that it can be paid. */
export function showDetectAlert(dot: MapObject, opensReport = true, isDirect = false): void {
  const { k: id, v: c } = scoutPriceOf(dot);
  const handler = () => {
    if (dot.getProtectCd() > 0) say(3200);
    else if (isDirect || ItemUtils.isItemEnough(id, c))
      App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.SCOUT_REQ, dot.getX(), dot.getY(), opensReport);
    else if (ItemConfig.getItemName(id)) {
      say(12168, ItemConfig.getItemName(id));
      App.ViewManager.open(ViewConst.GetResource, id);
    }
  };
  if (isDirect) handler();
  else {
    const content = App.tr(3139, c, escapeMarkup(dot.getDotName()));
    App.ViewManager.open(ViewConst.DetectInquiry, { content, consumeVo: { id, c }, handler });
  }
}
