import { addShared, openShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Point } from '#framework/kit/MathUtils.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { SharedKind } from '../ChatConst.ts';
import type { SharedThing } from '../messages.ts';

function showPlace(place: Point): void {
  if (App.ViewManager.isOpen(ViewConst.WorldBase)) App.ViewManager.close(ViewConst.ChatMain);
  App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.JUMP_TO_WROLD, place);
}

addShared(SharedKind.place, ({ pv }) => pv && showPlace(pv));
addShared(SharedKind.war, ({ wid }) => wid !== undefined && WorldUtils.showLeagueWarMoreView(wid));

/** Opens what was loaded for a share of that `SharedKind`. */
export function checkShareData(loaded: { readonly share?: SharedThing } | undefined, kind: number): void {
  if (loaded?.share) openShared(kind, loaded.share);
}
