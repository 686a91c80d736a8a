import { registerClass } from '#engine/classes.ts';
import { Log } from '#engine/Log.ts';
import { App } from './App.ts';
import type { BaseController } from './BaseController.ts';
import { typeName } from './kit/typeName.ts';

/** Changes while data was being loaded. */
let missed: (() => void)[] = [];

/** At the end of a load: tells views that stayed open what they have missed, or forgets it. */
export function tellMissed(isTold: boolean): void {
  const changes = missed;
  missed = [];
  if (isTold) for (const tell of changes) tell();
}

/**
 * Base of the models: a module's data, and who wants to hear of its changes. Models are made anew at every login, from
 * their controller alone. A subclass lists its views in its constructor and tells them with a method of its own:
 *
 *     notify(...args: unknown[]): void {
 *       this.notifyView(this, ...args);
 *     }
 */
export class BaseModel {
  private readonly _viewListeners: number[] = [];

  constructor(readonly controller?: BaseController) {}

  init(): void {}

  /** Called when another model takes this one's place. */
  clear(): void {}

  addListenerView(view: number): void {
    if (!this._viewListeners.includes(view)) this._viewListeners.push(view);
  }

  removeListenerView(view: number): void {
    const at = this._viewListeners.indexOf(view);
    if (at >= 0) this._viewListeners.splice(at, 1);
  }

  /** Tells the open ones of the listed views, the last listed first. While data is being loaded it tells nobody. */
  notifyView(model: BaseModel, ...args: unknown[]): void {
    if (!App.readyNotify) {
      missed.push(() => this.notifyView(model, ...args));
      return;
    }
    try {
      for (const id of this._viewListeners.toReversed()) App.ViewManager.getOpenView(id)?.updateByModel(model, ...args);
    } catch (error) {
      Log.error(`A view could not show the change of ${typeName(model)}:`, args[0], error);
    }
  }
}

registerClass('BaseModel', BaseModel);
