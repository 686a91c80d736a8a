import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { BuildBubbleType } from '#modules/build/build/BuildBubbleType.ts';
import { addBuilding } from '#modules/build/build/features.ts';

addBuilding(BuildId.ARENA, {
  signs: [
    {
      kind: BuildBubbleType.ARENA,
      isDue: () => Number(modelOf(ControllerConst.Arena)?.c) > 0,
      tapped: () => App.ViewManager.open(ViewConst.ArenaMain, ViewConst.ArenaChallenge),
    },
  ],
  enter: () => AvatarUtil.getIsSysOpen(SystemId.arena) && App.ViewManager.open(ViewConst.ArenaMain),
});
