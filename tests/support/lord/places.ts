/** Where each goal is worked on: there a task's "Go" must lead. */
import { stage } from '#engine/display/Stage.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import type { ViewId } from '#framework/view/Screens.ts';
import { BuildActionType } from '#modules/build/build/BuildActionType.ts';
import { ItemBuildActionView } from '#modules/home/home/ring/ItemBuildActionView.ts';
import type { Row } from '#resource/tables/load.ts';
import { type GoalName, Mode } from '#resource/tables/src/ids/goals.ts';
import { partsOf, press } from '../screen.ts';
import { isUppermost } from '../whatIsShown.ts';

/**
 * A goal counts as reached when one of its views is open, and this table names those views.
 * `reachPlace` looks them up by the mode of a task's row. Building goals have no entry here,
 * because for them the building shown on the upgrade screen must match as well. Such a check can
 * also tap a button, so it is not a mere query.
 */
const places: Partial<Record<GoalName, readonly ViewId[]>> = {
  alliance: [ViewConst.LeagueApply, ViewConst.LeagueView],
  arena: [ViewConst.ArenaMain],
  bloodWar: [ViewConst.BloodWarMain],
  bond: [ViewConst.HeroMain],
  boss: [ViewConst.BossMain],
  expedition: [ViewConst.PassKillGeneralMain],
  gather: [ViewConst.WorldBase],
  heal: [ViewConst.HospitalView],
  help: [ViewConst.LeagueHelp],
  heroLevel: [ViewConst.HeroMain],
  lordLevel: [ViewConst.AvatarMain],
  maze: [ViewConst.Maze],
  office: [ViewConst.OfficialMain],
  plunder: [ViewConst.WorldBase],
  power: [ViewConst.AvatarMain],
  rebels: [ViewConst.WorldBase],
  recruit: [ViewConst.RecruitHeroView],
  relic: [ViewConst.HeroMain],
  stage: [ViewConst.Battle, ViewConst.ChapterPost],
  study: [ViewConst.TnolyMainView],
  train: [ViewConst.CampNew],
  trap: [ViewConst.TrapMainView],
  wings: [ViewConst.FeatherMain],
};
/**
 * Rows carry the value of `Mode` and not the goal's name, so the table is keyed anew by that
 * value.
 */
const byMode = new Map(Object.entries(places).map(([name, views]) => [Mode[name as GoalName], views]));

/** Whether what shows has to do with the goal. Where a building shows its ring of actions, its “Upgrade” is tapped first. */
export function reachPlace({ mode, goal, linked }: Partial<Row<'mode' | 'goal' | 'linked'>>): boolean {
  const isShown = (view: ViewId) => App.ViewManager.isOpen(view);
  // What does not stand yet is built in the city.
  if (linked === `1:${ViewMapingIndex.HomeBase}`) return isShown(ViewConst.HomeBase);
  // Rows linked to the city have returned by now, even those of building mode. A mode without an
  // entry gives false, and of several views one open view is enough.
  if (mode !== Mode.building) return byMode.get(mode as (typeof Mode)[GoalName])?.some(isShown) ?? false;
  const actions = partsOf(stage).filter((part) => part instanceof ItemBuildActionView);
  const upgrade = actions.find((action) => action.getType() === BuildActionType.LVUP)?.clickBtn;
  // The button is pressed only when nothing covers it. Without a ring, or without an upgrade in
  // it, `upgrade` is undefined and only the screen is checked.
  if (upgrade && isUppermost(upgrade)) press(upgrade);
  // An upgrade screen that shows some other building does not count, and a closed one yields
  // undefined, which equals no building's id.
  return App.ViewManager.getOpenView(ViewConst.BuildUpgrade)?.getCurBuildData()?.id === goal;
}
