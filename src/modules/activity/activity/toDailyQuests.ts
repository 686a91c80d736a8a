import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';

/** Leads to the daily quests, with which a lord earns more turns. */
export function toDailyQuests(): void {
  App.ViewManager.close(ViewConst.ActivityMain);
  App.ViewManager.open(ViewConst.MissionMain, ViewConst.MissionDaily);
}
