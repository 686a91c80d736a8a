import { registerClass } from '#engine/classes.ts';
import { afterimage } from '#engine/display/Afterimage.ts';
import { curtain } from '#engine/display/Curtain.ts';
import { Log } from '#engine/Log.ts';
import { App } from '../App.ts';
import { SceneConsts, type SceneId } from '../ids/SceneConsts.ts';
import { ViewConst } from '../ids/ViewConst.ts';
import { BaseClass } from '../kit/BaseClass.ts';
import { later } from '../later.ts';
import type { BaseScene } from './BaseScene.ts';

/** Resources that are loaded before a scene, by the scene before it and the one that follows. */
const groups: Readonly<Partial<Record<SceneId, Partial<Record<SceneId, string>>>>> = {
  [SceneConsts.GUIDECHAPTER]: { [SceneConsts.HOME]: 'loadingHome' },
  [SceneConsts.WORLD]: { [SceneConsts.HOME]: 'loadingHome' },
  [SceneConsts.HOME]: { [SceneConsts.WORLD]: 'loadingWorld' },
};

/** In these the lord plays. */
const gameScenes: readonly (SceneId | undefined)[] = [SceneConsts.HOME, SceneConsts.WORLD, SceneConsts.GUIDECHAPTER];

/** Leads from one scene to another. */
export class SceneManager extends BaseClass {
  private readonly _scenes = new Map<SceneId, BaseScene>();
  private _currScene: SceneId | undefined;
  /** The change of scene that waits behind the loading bar. */
  private waiting: (() => void) | undefined;

  clear(): void {
    this.exit();
    this._currScene = undefined;
    this._scenes.clear();
  }

  register(id: SceneId, scene: BaseScene): void {
    this._scenes.set(id, scene);
  }

  unregister(id: SceneId): void {
    if (this._scenes.delete(id) && this._currScene === id) this._currScene = undefined;
  }

  /** The arguments go to the scene. */
  runScene(id: SceneId, ...args: unknown[]): void {
    const scene = this._scenes.get(id);
    if (!scene) {
      Log.trace(`场景${id}不存在`);
      return;
    }
    const change = () => {
      App.ViewManager.fullDlgReset();
      this.exit();
      this._currScene = id;
      curtain.drop('scene');
      afterimage.begin();
      scene.onEnter(...args);
    };
    this.loadRes(id, () => (later.SequeneceUtils ? later.SequeneceUtils.holdDuring(change) : change()));
  }

  /** Ends the present scene. What waits behind the loading bar is forgotten, or closing the bar would lead there. */
  exit(): void {
    this.waiting = undefined;
    if (this._currScene) this._scenes.get(this._currScene)?.onExit();
  }

  /**
   * Changes the scene at once, or behind the loading bar when there is something to load. While the bar is up, further
   * changes that need it are refused; any other takes the place of the one that waits, and closes the bar with all views.
   */
  loadRes(target: SceneId, change: () => void): void {
    const group = this._currScene && groups[this._currScene]?.[target];
    if (!group || !App.ViewManager.isRegister(ViewConst.ResLoadingBarView)) {
      change();
      return;
    }
    if (this.waiting) {
      Log.trace('Another change of scene is under way, so none leads to', target);
      return;
    }
    this.waiting = change;
    App.ViewManager.open(ViewConst.ResLoadingBarView, [group], () => {
      if (this.waiting === change) change();
    });
  }

  /** Another scene waits behind the loading bar: a view that is opened now will be closed with all others. */
  get isChanging(): boolean {
    return this.waiting !== undefined;
  }

  getCurrScene(): SceneId | undefined {
    return this._currScene;
  }

  /** False on the login and on the choice of servers. */
  get isInGame(): boolean {
    return gameScenes.includes(this._currScene);
  }

  getScene(id: SceneId | undefined): BaseScene | undefined {
    return id && this._scenes.get(id);
  }
}

registerClass('SceneManager', SceneManager);
