import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { LoadEvent } from '../stage/LoadEvent.ts';
import { BaseScene } from './BaseScene.ts';
import { LayerManager } from './LayerManager.ts';

export class AvatarCreateScene extends BaseScene {
  override onEnter(): void {
    super.onEnter();
    this.addLayer(LayerManager.UI_Main);
    this.addLayer(LayerManager.UI_Tips);
    App.ControllerManager.applyFunc(ControllerConst.Avatar, AvatarConst.openAvatarCreateView);
    App.GameMain.sendLoadEvent(LoadEvent.SCENE_ENTER);
  }
}
