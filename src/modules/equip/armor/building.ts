/*
 * Adds the charts' building with two signs, one for a better chart to wear and one for a chart to
 * strengthen. Tapping either sign or entering the building opens the same view.
 */
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { addBuilding } from '#modules/build/build/features.ts';

const positions = [1, 2, 3, 4, 5, 6];
const enter = () => App.ViewManager.open(ViewConst.ArmorBuildView);
const model = () => modelOf(ControllerConst.Armor);
/**
 * Stops at the first position with something to improve. Without a model the result is undefined,
 * so the sign isn't due.
 */
const mayWear = () => {
  const armor = model();
  return armor && positions.some((position) => armor.getHeroPosRed(armor.getSlotDatas(position)));
};

addBuilding(BuildId.ARMOR, {
  signs: [
    { kind: BuildBubbleType.ARMOR, isDue: mayWear, tapped: enter },
    { kind: BuildBubbleType.ARMOR_STRENGTH, isDue: () => model()?.getMainIsStrengthen(), tapped: enter },
  ],
  enter,
});
