import { addShared, openShared } from '#common/shares/shares.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { WorldConst } from '#modules/world/world/WorldConst.ts';
import { WorldUtils } from '#modules/world/world/WorldUtils.ts';
import { SharedKind } from '../ChatConst.ts';
import type { SharedThing } from '../messages.ts';

addShared(
  SharedKind.place,
  ({ pv }) => pv && App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.JUMP_TO_WROLD, pv),
);
addShared(SharedKind.war, ({ wid }) => wid !== undefined && WorldUtils.showLeagueWarMoreView(wid));

/** Opens what was loaded for a share of that `SharedKind`. */
export function checkShareData(loaded: { readonly share?: SharedThing } | undefined, kind: number): void {
  if (loaded?.share && !App.ViewManager.hasMovedOn()) openShared(kind, loaded.share);
}
