import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { jumpToTile } from '#modules/world/world/askWorld.ts';

/** The screens that lead to a war give way to the map, or to the city. */
export function closeWarScreens(): void {
  for (const view of [ViewConst.leagueWar, ViewConst.LeagueView, ViewConst.leagueWarMore]) App.ViewManager.close(view);
}

/** Shows where one side of a war is. */
export function goToWar(x: number, y: number): void {
  jumpToTile(x, y, ViewDotType.playerCity);
  closeWarScreens();
}
