import { WorldConst, type WorldEntry } from '#modules/world/world/WorldConst.ts';
import { App } from '../App.ts';
import { ControllerConst } from '../ids/ControllerConst.ts';
import { ViewConst } from '../ids/ViewConst.ts';
import { SoundConst } from '../sound/SoundConst.ts';
import { LoadEvent } from '../stage/LoadEvent.ts';
import { MapScene } from './MapScene.ts';

/** The map of the world. */
export class WorldScene extends MapScene {
  override onEnter(entry?: WorldEntry): void {
    super.onEnter();
    this.addLayers();
    App.ViewManager.open(ViewConst.WorldBase, entry);
    this.warn();
    App.GameMain.sendLoadEvent(LoadEvent.SCENE_ENTER);
    this.tellPlace('world');
    this.showNews();
    this.playOneOf(SoundConst.world_bgm_1, SoundConst.world_bgm_2);
    this.tellServer(1);
  }

  override onExit(): void {
    super.onExit();
    this.tellServer(0);
  }

  /** Tells the server whether the map is seen: only then it sends what happens there. */
  private tellServer(isSeen: 0 | 1): void {
    App.ControllerManager.applyFunc(ControllerConst.World, WorldConst.WORLD_WINUPDATE_REQ, isSeen);
  }
}
