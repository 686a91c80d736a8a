import { askFirst } from '#common/alerts/askFirst.ts';
import { showBuilding } from '#common/jumps/inCity.ts';
import { say } from '#common/tips/say.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { HeroKind } from '#framework/ids/HeroKind.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { Order } from '../kinds/BattleKind.ts';

/** Where each kind of troops is trained. */
const barracksOf = {
  [HeroKind.Infantry]: BuildId.INFANTRY,
  [HeroKind.Sowar]: BuildId.SOWAR,
  [HeroKind.Archer]: BuildId.ARCHER,
  [HeroKind.Adviser]: BuildId.SCHEMER,
} as const;
type TroopKind = keyof typeof barracksOf;

/** Text id of the first kind; the others follow it. */
const firstKindText = 3260;

/** Offers the way to where troops of that kind are trained. */
export function askForBarracks(kind: TroopKind): void {
  const id = barracksOf[kind];
  const barracks = modelOf(ControllerConst.Build)?.getBuildDataById(id);
  if (!barracks) return;
  const handler = () => {
    if (barracks.isCreated) App.ViewManager.open(ViewConst.CampNew, id);
    else showBuilding(barracks, { hasRing: false });
  };
  askFirst(App.tr(3265, barracks.name), handler);
}

/** Whether each hero leads somebody. If not, the player is told which troops are missing. */
export function checkTroops({ placed }: Order): boolean {
  const hero = placed.find(({ troops }) => troops <= 0)?.hero;
  if (hero) say(3268, hero.name, App.tr(firstKindText + hero.kind - HeroKind.Infantry));
  return hero === undefined;
}
