import { stage } from '#engine/display/Stage.ts';
import type { TouchEvent } from '#engine/input/touch.ts';
import { AvatarConst } from '#modules/avatar/profile/AvatarConst.ts';
import { HomeConst } from '#modules/home/home/HomeConst.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { ViewConst } from '../ids/ViewConst.ts';
import { later } from '../later.ts';
import { SoundConst } from '../sound/SoundConst.ts';
import { LoadEvent } from '../stage/LoadEvent.ts';
import { MapScene } from './MapScene.ts';

/** The lord's city. */
export class HomeScene extends MapScene {
  override onEnter(entered?: unknown): void {
    super.onEnter();
    this.addLayers();
    App.ViewManager.open(ViewConst.HomeHead);
    App.ViewManager.open(ViewConst.HomeBottom);
    this.warn();
    const modules = App.ControllerManager;
    modules.applyFunc(ControllerConst.Home, HomeConst.openHomeBaseView);
    modules.applyFunc(ControllerConst.Home, HomeConst.openHomeUIView);
    this.tellPlace('city');
    this.showNews();
    modules.applyFunc(ControllerConst.Avatar, AvatarConst.openOfflineView);
    App.GameMain.sendLoadEvent(LoadEvent.SCENE_ENTER);
    this.playOneOf(SoundConst.home_bgm_1, SoundConst.home_bgm_2);
    this.freeClips();
    if (typeof entered === 'function') (entered as () => unknown)();
    stage.on('touchBegin', this.touched, this);
  }

  /** The first chapter has kept all its clips. */
  private freeClips(): void {
    const { MCUtils } = App;
    if (!MCUtils?.isNoDispose) return;
    MCUtils.isNoDispose = false;
    MCUtils.destroyRes(true);
  }

  private touched(event: TouchEvent): void {
    later.GameUtils?.addClickEff(event);
  }
}
