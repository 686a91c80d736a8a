import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { addBuilding } from '#modules/build/build/features.ts';

const enter = () => App.ViewManager.open(ViewConst.OfficialMain);

/** Offices can be filled once they are open. */
function isDue(): boolean | undefined {
  const model = AvatarUtil.getIsSysOpen(SystemId.offices, false) ? modelOf(ControllerConst.Official) : undefined;
  return model?.isInterior() || model?.isMilitary();
}

addBuilding(BuildId.PALACE, { signs: [{ kind: BuildBubbleType.PALACE_OFFICIAL, isDue, tapped: enter }], enter });
